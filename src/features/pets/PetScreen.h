#pragma once

#include <QStringList>
#include <optional>

#include "Cells.h"
#include "PetCatalogue.h"
#include "PetComboPage.h"
#include "PetEntry.h"
#include "PetPurchases.h"
#include "PetSorting.h"
#include "Shown.h"

class GameManager;
class PetMain;

struct TeamPlace {
  CELLS(TeamPlace, teamPlace)
  CELL(slot, int)
  CELL(pet, int)
  CELL(air, bool)
  CELL(fits, bool)  // the selected pet could go there
};

// What is chosen in the pet window. It has a side for the farmer and one for expeditions. A pet is put into a
// team by choosing first the pet and then a slot; a loadout is edited as a copy until it is saved.
class PetScreen : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  Q_PROPERTY(PetSorting* Sorting MEMBER Sorting CONSTANT)
  Q_PROPERTY(PetComboPage* ComboPage MEMBER ComboPage CONSTANT)
  Q_PROPERTY(PetPurchases* Purchases MEMBER Purchases CONSTANT)
  ROWS(Pets, PetEntry)  // by their number

 public:
  PetScreen(PetMain& pets, GameManager& gm);
  PetSorting* Sorting;
  PetComboPage* ComboPage;
  PetPurchases* Purchases;

  void Forget();
  void Opened();
  void Closed() { LeaveLoadout(); }
  SHOWN_MEMBER(ExpeditionSide, bool, expeditionSide)
  SHOWN(SidesOffered, bool)
  Q_INVOKABLE void ClickSwitchRuzoza();
  Q_INVOKABLE void ClickSwitchDungeon();
  SHOWN_MEMBER(Animated, bool, PD.PetAnimationSetting)

  // The collection
  SHOWN_MEMBER(Selected, int, PetID)
  Q_INVOKABLE void SelectPet(int ID);
  SHOWN(Hint, int)  // for a first team: 1 choose the first pet, 2 choose its slot, 0 done

  // Combos
  SHOWN_MEMBER(CombosOpen, bool, combosOpen)
  Q_INVOKABLE void OpenPetComboWindow();

  // The team
  std::vector<int32_t>& Team() const;
  SHOWN(Slots, QList<TeamPlace>)
  SHOWN_MEMBER(SelectedSlot, int, SlotID)
  Q_INVOKABLE void SelectSlot(int slot);
  SHOWN(CanUnequip, bool)
  Q_INVOKABLE void UnequipSlotSelectedPet();
  SHOWN(Loadouts, QStringList)  // those that are open, and the next
  SHOWN_MEMBER(Loadout, int, LoadoutID)
  SHOWN(Unsaved, bool)
  Q_INVOKABLE void SelectLoadout(int index);
  Q_INVOKABLE void SaveLoadout();
  SHOWN(EquipRefusal, QString)
  Q_INVOKABLE void EquipLoadout();
  Q_INVOKABLE void ChangeLoadoutName(const QString& name);
  // However a changed loadout is left, the player is asked whether to save it.
  SHOWN(SaveQuestion, QString)
  Q_INVOKABLE void AnswerSaveQuestion(bool save);

  // The description: of a pet, else of an empty slot or a locked loadout, else of the team.
  SHOWN(Described, int)
  SHOWN(Title, QString)
  SHOWN(CanRename, bool)
  SHOWN(Lines, QList<FactRow>)
  SHOWN(Notes, QString)

 private:
  static constexpr int noSlot = -1;

  // A loadout of the side that is shown.
  struct Saved {
    QString& Name;
    std::vector<int32_t>& IDs;
    bool open;
    QString title;
  };
  Saved LoadoutAt(int index) const { return LoadoutAt(index, expeditionSide); }
  Saved LoadoutAt(int index, bool forExpeditions) const;
  void LeaveLoadout(bool toWear = false);
  void Save(int index, bool forExpeditions, const std::vector<int32_t>& pets);
  int LoadoutCount() const;
  bool Editable() const { return !expeditionSide || LoadoutID != 0; }
  bool SlotShown(int slot) const;
  void PutIntoLoadout(int ID);
  void JudgeLoadout();
  void Unselect();

  PetMain& PETM;
  GameManager& GM;
  PlayerData& PD;

  bool expeditionSide = false;
  bool combosOpen = false;
  int PetID = 0;
  int SlotID = noSlot;
  int LoadoutID = 0;  // 0: the farmer's current team, or none
  bool lockedLoadout = false;
  struct Draft {
    int loadout;
    bool forExpeditions;
    std::vector<int32_t> pets;
    bool toWear;  // once the player has answered
  };
  std::optional<Draft> left;
};
