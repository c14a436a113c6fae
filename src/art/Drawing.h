#pragma once

#include <QHash>
#include <QImage>
#include <QSizeF>
#include <QString>

using Palette = QHash<QString, QString>;  // colour by name, without "--": {"skin", "#d9a35b"}

// The colour that lies this part of the way from one to the other.
QString Mix(const QString& colour, const QString& other, double part);

// The palette with every colour's "-shade" and "-light" beside it: "skin" brings "skin-shade" and
// "skin-light".
Palette Shaded(const Palette& colours);

// A picture put together from the parts under art/. A part is a whole SVG file that lies on the box without
// moving; where it writes `var(--skin, #d9a35b)`, the palette's colour comes in.
class Drawing {
 public:
  explicit Drawing(QSizeF box = {256, 256}) : box(box) {}

  // `part` is the file's name without its end: "potato/body-round". The transform is SVG's:
  // "translate(0 12) rotate(8 128 128)". Later parts lie on top. A file may mark pieces as `<g
  // class="sails">`: "scenery/mill:sails" is then that piece alone, and "scenery/mill:" the rest.
  Drawing& Add(const QString& part, const Palette& colours = {}, const QString& transform = {});
  // Lays a whole drawing on top. Only one of the two may have parts with ids.
  Drawing& Add(const Drawing& other) {
    layers += other.layers;
    return *this;
  }

  // Makes all that is drawn so far this one colour.
  Drawing& Fill(const QString& colour);

  bool IsEmpty() const { return layers.isEmpty(); }
  QSizeF Box() const { return box; }
  // Where the paint really is.
  QRectF Bounds() const;
  QByteArray Svg() const;

  // An image of this size with the whole box in its middle, as large as fits. A side of 0 or less follows
  // the box's proportions.
  QImage Paint(QSize pixels) const;

 private:
  QSizeF box;
  QString layers;
  int count = 0;
};
