#pragma once

#include <QStringList>
#include <QVariantList>
#include <optional>

#include "PetCatalogue.h"
#include "Shown.h"

class GameManager;
class PetMain;

// A pet as its tile shows it, in any window.
class PetEntry : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Name, QString)
  SHOWN(Picture, QString)
  SHOWN(Rarity, int)
  SHOWN(Flies, bool)
  SHOWN(Owned, bool)
  SHOWN(Available, bool)
  SHOWN(Whereabouts, QString)
  SHOWN(Equipped, bool)  // in the team that the window shows
  SHOWN(InExpedition, bool)
  SHOWN(PromotionMax, bool)
  SHOWN(Level, QString)
  SHOWN(LevelShare, double)
  SHOWN(LevelExp, QString)
  SHOWN(LevelLine, QString)  // "Level 12 (40.00%)"
  SHOWN(Rank, QString)
  SHOWN(RankShare, double)
  SHOWN(RankExp, QString)
  SHOWN(RankLine, QString)

 public:
  PetEntry(int ID, Shown& screen, const GameManager& gm) : Shown(&screen), ID(ID), GM(gm) {}

 private:
  const PetData& Data() const;

  const int ID;
  const GameManager& GM;
};

// What is chosen in the pet window. It has a side for the farmer and one for expeditions. A pet is put into a
// team by choosing first the pet and then a slot; a loadout is edited as a copy until it is saved.
class PetScreen : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Pets, PetEntry)  // by their number

 public:
  PetScreen(PetMain& pets, GameManager& gm);

  void Forget();
  void Opened();
  void Closed() { LeaveLoadout(); }
  SHOWN(ExpeditionSide, bool)
  SHOWN(SidesOffered, bool)
  Q_INVOKABLE void ClickSwitchRuzoza();
  Q_INVOKABLE void ClickSwitchDungeon();
  SHOWN(Animated, bool)
  SHOWN(Tokens, QString)
  SHOWN(Stock, QString)  // of this side's currency

  // The collection
  SHOWN(Order, QVariantList)
  SHOWN(Sorts, QStringList)
  SHOWN(Sort, int)
  SHOWN(Filters, QStringList)
  SHOWN(Filter, int)
  Q_INVOKABLE void SetSecondSort(int index);
  Q_INVOKABLE void SortBy(int filter);
  SHOWN(Selected, int)
  Q_INVOKABLE void SelectPet(int ID);
  SHOWN(Hint, int)  // for a first team: 1 choose the first pet, 2 choose its slot, 0 done

  // Combos
  SHOWN(CombosOpen, bool)
  Q_INVOKABLE void OpenPetComboWindow();
  SHOWN(ComboKinds, QStringList)
  SHOWN(ComboKind, int)
  SHOWN(Combos, QVariantList)  // {pets, power, active}
  Q_INVOKABLE void ChooseComboKind(int index);

  // The team
  std::vector<int32_t>& Team() const;
  SHOWN(Slots, QVariantList)  // {slot, pet, air, fits}
  SHOWN(SelectedSlot, int)
  Q_INVOKABLE void SelectSlot(int slot);
  SHOWN(CanUnequip, bool)
  Q_INVOKABLE void UnequipSlotSelectedPet();
  SHOWN(Loadouts, QStringList)  // those that are open, and the next
  SHOWN(Loadout, int)
  SHOWN(Unsaved, bool)
  Q_INVOKABLE void SelectLoadout(int index);
  Q_INVOKABLE void SaveLoadout();
  Q_INVOKABLE void EquipLoadout();
  Q_INVOKABLE void ChangeLoadoutName(const QString& name);
  // However a changed loadout is left, the player is asked whether to save it.
  SHOWN(SaveQuestion, QString)
  Q_INVOKABLE void AnswerSaveQuestion(bool save);

  // The description: of a pet, else of an empty slot or a locked loadout, else of the team.
  SHOWN(Described, int)
  SHOWN(Title, QString)
  SHOWN(CanRename, bool)
  SHOWN(Lines, QVariantList)
  SHOWN(Notes, QString)

  // Purchases for the selected pet
  SHOWN(TokenOffered, bool)
  SHOWN(TokenAffordable, bool)
  SHOWN(TokenQuestion, QString)
  Q_INVOKABLE void ClickPetTokenBuyYes();
  SHOWN(PromotionOffered, bool)
  SHOWN(PromotionAffordable, bool)
  SHOWN(PromotionPrice, QString)
  SHOWN(PromotionCurrency, QString)
  SHOWN(PromotionQuestion, QString)
  Q_INVOKABLE void ConfirmPromotionBuy();

 private:
  static constexpr int noSlot = -1;

  // A loadout of the side that is shown.
  struct Saved {
    QString& Name;
    std::vector<int32_t>& IDs;
    bool open;
  };
  Saved LoadoutAt(int index) const { return LoadoutAt(index, expeditionSide); }
  Saved LoadoutAt(int index, bool forExpeditions) const;
  void LeaveLoadout();
  void Save(const Saved& loadout, const std::vector<int32_t>& pets);
  int LoadoutCount() const;
  bool Editable() const { return !expeditionSide || LoadoutID != 0; }
  bool SlotShown(int slot) const;
  void PutIntoLoadout(int ID);
  void JudgeLoadout();
  void Deselect();
  void Reorder();
  bool PaysCandy() const;
  const PetData& SelectedPet() const;

  PetMain& PETM;
  GameManager& GM;
  PlayerData& PD;

  bool expeditionSide = false;
  bool combosOpen = false;
  int comboKind = 0;
  int PetID = 0;
  int SlotID = noSlot;
  int LoadoutID = 0;  // 0: the farmer's current team, or none
  bool lockedLoadout = false;
  struct Draft {
    int loadout;
    bool forExpeditions;
    std::vector<int32_t> pets;
  };
  std::optional<Draft> left;
  std::vector<int32_t> order;  // kept, so that no tile moves away under a finger
};
