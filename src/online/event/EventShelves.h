#pragma once

#include "Cells.h"
#include "Messages.h"
#include "Shown.h"

class EventDisplay;
class GameManager;

struct EventTile {
  CELLS(EventTile, eventTile)
  CELL(icon, QString)
  CELL(name, QString)
  CELL(note, QString)
  CELL(locked, bool)
  CELL(done, bool)
};

// A page of the boss event with tiles, of which the selected one is described. Levels and prices are the
// server's, and so is the last word on every purchase.
class EventShelf : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  Q_PROPERTY(QList<EventTile> Tiles READ Stock NOTIFY changed)
  // -1 while nothing is.
  SHOWN_MEMBER(Selected, int, selected)
  SHOWN(Title, QString)
  SHOWN(Description, QString)
  SHOWN(Price, QString)
  SHOWN(Affordable, bool)
  SHOWN(ForSale, bool)

 public:
  EventShelf(EventDisplay& event, GameManager& gm);

  Q_INVOKABLE void Select(int tile);
  void Unselect() { selected = -1; }

 protected:
  struct Offer {
    QString title, description, price = {};
    bool affordable = true, forSale = false;
  };
  virtual QList<EventTile> Stock() const = 0;
  virtual Offer OnCounter() const = 0;

  EventDisplay& event;
  GameManager& GM;
  BossOverviewMessage& overview;
  int selected = -1;
};

// What golden potatoes buy for the player's own hits.
class BossUpgrades : public EventShelf {
  Q_OBJECT
  MADE_BY_GAME

 public:
  using EventShelf::EventShelf;
  Q_INVOKABLE void ClickUpgradeBuyButton();

 private:
  QList<EventTile> Stock() const override;
  Offer OnCounter() const override;
};

// What anybody may pay into, for everybody's next boss.
struct CommunityBuff {
  const char *icon, *title, *description;
  const char* wireName;
  MessageType buy;
  int32_t BossOverviewMessage::*now, BossOverviewMessage::*next;
};
extern const CommunityBuff communityBuffs[3];

// What golden souls buy: three buffs, four upgrades for the season, and two potions.
class GoldenSoulShop : public EventShelf {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(BuffSelected, bool)
  SHOWN(PotionSelected, bool)
  SHOWN(PotionHeld, bool)
  SHOWN(BuffInput, QString)
  SHOWN(BuffRange, QString)
  SHOWN_MEMBER(Anonymous, bool, anonymous)
  SHOWN_MEMBER(SuccessfulPurchaseText, QString, popup)
  // Who has paid into a buff: name, time and amount, row by row. Without a title the list is shut.
  SHOWN(BuffTitle, QString)
  SHOWN(Buyers, QList<FactRow>)  // the remark is when
  SHOWN(BuyersKnown, bool)

 public:
  using EventShelf::EventShelf;
  void Listen();

  Q_INVOKABLE void GoldenSoulInputUpdate(const QString& typed);
  Q_INVOKABLE void clickAnonymous() { anonymous = !anonymous; }
  Q_INVOKABLE void ClickBuyBuff();
  Q_INVOKABLE void ClickUsePotion();
  Q_INVOKABLE void CloseSuccessfulPurchasePopup() { popup.clear(); }
  Q_INVOKABLE void RequestBuffDisplay(int buff);
  Q_INVOKABLE void CloseBuffDisplay() { listedBuff = nullptr; }

 private:
  QList<EventTile> Stock() const override;
  Offer OnCounter() const override;
  qint64 Cost() const;
  qint64 Held(const Items& item) const;
  void OpenSuccessfulSoulUpgrade();

  int BuffInputINT = 200;  // 0: what was typed is no number
  bool anonymous = false;
  int ordered = -1;  // the tile whose purchase was sent last
  QString popup;
  const CommunityBuff* listedBuff = nullptr;
  std::optional<QList<FactRow>> buyers;
};

// What the event's points do for the rest of the game. It needs no server.
class EventPoints : public EventShelf {
  Q_OBJECT
  MADE_BY_GAME

 public:
  using EventShelf::EventShelf;

 private:
  QList<EventTile> Stock() const override;
  Offer OnCounter() const override;
};
