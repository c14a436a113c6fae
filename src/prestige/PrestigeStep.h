/*
 * Shows one step of a list, with an icon, two phrases and whether a count has come far enough.
 */
#pragma once

#include "ShopItem.h"
#include "Shown.h"

// What one ascension or transcendence on the way brings for good.
class PrestigeStep : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  Q_PROPERTY(QString Icon MEMBER icon CONSTANT)
  SHOWN(Title, QString)
  SHOWN(Description, QString)
  SHOWN(Reached, bool)

 public:
  PrestigeStep(Shown& owner, const int32_t& done, int needed, const char* icon, Phrase title,
               Phrase description)
      : Shown(&owner), done(done), needed(needed), icon(icon), title(title), description(description) {}

 private:
  // A reference, so Reached follows the live count: with 3 needed, 2 is false and 3 is true. The
  // count must outlive this object.
  const int32_t& done;
  const int needed;
  const QString icon;
  const Phrase title, description;
};

inline QString PrestigeStep::Title() const {
  return title(0);
}
inline QString PrestigeStep::Description() const {
  return description(0);
}
inline bool PrestigeStep::Reached() const {
  return done >= needed;
}
