#pragma once

#include <QVariant>

#include "Cells.h"
#include "Shown.h"

class CardMain;
class CardScreen;
class GameManager;
struct CardData;

struct ChargePreview {
  CELLS(ChargePreview, chargePreview)
  CELL(temporary, QString)
  CELL(permanent, QString)
  CELL(bonus, QString)
  CELL(better, bool)
};

// A card in the album.
class CardEntry : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Picture, QString)
  SHOWN(Name, QString)
  SHOWN(Exp, QString)
  SHOWN(ExpShare, double)
  SHOWN(Level, QString)
  SHOWN(TemporaryPower, QString)
  SHOWN(PermanentPower, QString)
  SHOWN(LevelBonus, QString)
  SHOWN(TemporaryBonus, QString)
  SHOWN(PermanentBonus, QString)
  SHOWN(FinalBonus, QString)
  SHOWN(Chargeable, bool)
  SHOWN(AfterCharge, ChargePreview)

 public:
  CardEntry(int slot, CardScreen& screen, GameManager& gm);
  Q_INVOKABLE void SelectCard();
  // Found, and not replaced by what its currency has evolved into.
  bool InSight() const;

  const int slot;

 private:
  const CardData& Data() const;

  CardScreen& screen;
  GameManager& GM;
};

// What is chosen in the card window.
class CardScreen : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Cards, CardEntry)      // by their slots
  SHOWN(Album, QVariantList)  // the slots of those that are in sight
  SHOWN_MEMBER(Selected, CardEntry*, selected)
  SHOWN(Charges, QString)
  SHOWN(NextCharge, QString)
  SHOWN_MEMBER(Message, QString, message)

 public:
  CardScreen(CardMain& cards, GameManager& gm);

  void Unselect() { Select(nullptr); }
  void Select(CardEntry* card);

  // Brings `AfterCharge` up to date.
  Q_INVOKABLE void PreviewCharge();
  Q_INVOKABLE void SpendCharge();

 private:
  void ClickNoChargePopup() { message.clear(); }

  GameManager& GM;
  CardEntry* selected = nullptr;
  QString message;
};
