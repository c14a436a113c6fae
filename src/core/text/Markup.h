#pragma once

#include <QObject>
#include <QVariant>
#include <QtQmlIntegration>

// What the screens do with texts. A text may hold these tags, closed or not, in any order:
//   <b> <i> <s>   <color=red|green|grey|#rrggbb>   <size=20>   <align=left|center|right>
//   <sprite=1> or <sprite=gem>: an icon by its number or name
//   name<line-height=0>\n<align=right>value<line-height=1em>: both on one line, at its two ends
// Anything else is drawn as it stands.
class Markup : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_SINGLETON

 public:
  // The rich text that Qt draws, for letters of `size` units and with the colours' names looked up in
  // `colours`. Empty if there is no tag in it: plain text is cheaper.
  Q_INVOKABLE static QString RichText(const QString& tagged, int size, const QVariantMap& colours);

  // As in Text.h: Markup.Fill(qsTrId("TranslationOneTime.LevelUnlock"), [12])
  Q_INVOKABLE static QString Fill(const QString& text, const QVariantList& values);

  // For a narrow place: a Japanese name that breaks only where its katakana begin or end, or before their
  // commonest last words ("bonus", "chance", "loadout").
  Q_INVOKABLE static QString Wordwise(const QString& name);
};
