#pragma once

#include "Manager.h"

class GrasshopperMain;

// A contagion: grasshoppers gnaw at it, and each time it is cleaned a bonus grows.
class Contagion : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Requirement, QString)  // nothing once it is open
  SHOWN(Picture, QString)
  SHOWN(Icons, QStringList)  // of what it raises
  SHOWN(Title, QString)
  SHOWN(Description, QString)
  SHOWN(DamageText, QString)
  SHOWN(TimeLeft, QString)
  SHOWN(LevelText, QString)
  SHOWN(BonusText, QString)
  SHOWN(Health, double)  // 0 to 1
  SHOWN(HealthText, QString)
  SHOWN(GrasshopperText, QString)
  SHOWN(Attacked, bool)

 public:
  // By what they raise. `FriesShare` is what fries give to healthy potatoes.
  // clang-format off
  enum Kind {
    HealthyPotatoes, Fries, PlantRankExp, Production, Growth, FriesShare, ManualHarvest, Protein,
    PotatoesClassExp, SkullsConfection, WormsLarvae, PoopMilk,
  };
  // clang-format on

  Contagion(int index, GrasshopperMain& lab, GameManager& gm);

  Q_INVOKABLE void ClickContagion();
  Q_INVOKABLE void ClickAddGrasshopper();
  Q_INVOKABLE void ClickRemoveGrasshopper();

  LargeNumber GetHP() const;
  LargeNumber GetDamageDone(double seconds = 1) const;
  // However long the time, it is cleaned once at most.
  void LoseHP(double seconds);
  void CheckDmg();

 private:
  GrasshopperData& Data() const { return PD.GrasshopperCollection[index]; }
  // Whether potatoes or skulls, which it raised too, have evolved away.
  bool LostABonus() const;
  QList<int32_t> Bonuses() const;

  int index;
  GrasshopperMain& lab;
  GameManager& GM;
  PlayerData& PD;
};

// The lab, where the grasshoppers that fries have earned are set on the twelve contagions.
class GrasshopperMain : public Manager {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Contagions, Contagion)
  SHOWN_MEMBER(Selected, Contagion*, selected)
  SHOWN(GrasshopperText, QString)  // free ones and all
  SHOWN(NextGrasshopperText, QString)

 public:
  explicit GrasshopperMain(GameManager& gm);
  void Prepare() override;
  void CreateGrasshopperContagion();
  void Transcend();

  LargeNumber GetBonus(int contagion) const;
  void Fight(double seconds);
  // After the contagions' health has fallen.
  void CheckContagionLevel();
  void CheckUnlockCondition();

  void CalcNextGrasshopper();
  // The fries, in all, that bring one grasshopper more than these.
  static LargeNumber GetGrasshopperOnPrestigeCost(LargeNumber owned);

  void Unselect() { selected = nullptr; }

  Contagion* selected = nullptr;
};
