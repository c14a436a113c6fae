#include "NewGameScript.h"

#include "AudioManager.h"
#include "BattleGameOver.h"
#include "EquipmentBonus.h"
#include "OfflineMath.h"
#include "Text.h"

namespace {

constexpr double aDay = 86'400;

ItemData StarterWeapon() {
  ItemData item;
  item.ItemImage = 1;
  item.BonusList = {{EquipmentBonus::STR, 5, 5}};
  return item;
}

// All that isn't 0 in a game that begins.
void SetFirstDay(PlayerData& PD) {
  PD.NewGame = 2;
  PD.GameOver = 1;
  PD.AutoSave = PD.CurrentFPS = 1;
  PD.GameVersion = 10530;
  PD.NextAdReward = 3540;
  PD.DayPassed = 1;

  // The first area, on Easy
  PD.CurrentDifficulty = PD.DifficultySelected = PD.DifficultyPreSelected = 1;
  PD.CurrentWorld = PD.WorldSelected = PD.WorldPreSelected = 1;
  PD.CurrentArea = PD.AreaSelected = PD.AreaPreSelected = 1;
  PD.CurrentStage = PD.StageSelected = 1;
  PD.BestProgress = PD.BestArea = PD.AscensionBestArea = 1;
  PD.PerkZoneModifier = 2;
  PD.MaxMobCount = 50;
  PD.AreaStageRequired = 100;
  PD.StageKillRequired = PD.StageKillMinimum = 5;
  PD.AreaCritLimit = PD.AreaEvadeLimit = 25;
  PD.AreaDropLimit = PD.AreaBonusesLimit = 1;
  PD.AreaDropModifier = PD.AreaCritModifier = PD.AreaEvadeModifier = PD.AreaAttackSpdModifier = 1;
  PD.AreaMobSpawnCountLimit = PD.AreaAttackSpdLimit = 5;
  PD.AreaSpawnSpeedLimit = 0.25;

  // The farmer
  PD.PlayerHPBD = PD.PlayerMaxHPBD = 500;
  PD.PlayerHPRegenBD = 1;
  PD.PlayerDmgBD = 80;
  PD.PlayerAttackSpeed = 2;
  PD.PlayerCritChanceBD = PD.PlayerFinalCritChanceBD = 2.5;
  PD.PlayerCritDmgBD = 1.5;
  PD.PlayerEvadeChanceBD = PD.PlayerFinalEvadeChanceBD = 2.5;
  PD.PlayerDropChanceBD = PD.PlayerFinalDropChanceBD = 2.5;
  PD.PlayerBonusesChanceBD = PD.PlayerFinalBonusesChanceBD = 5;
  PD.PlayerFightingEfficiencyBD = 100;
  PD.ExpToLevelBD = 50;
  PD.TotalLevel = PD.CurrentLevel = PD.CurrentClass = 1;
  PD.PreviousLifeClassLevel = 1;
  PD.Class1Level = PD.Class2Level = PD.Class3Level = 1;
  PD.Class4Level = PD.Class5Level = PD.Class6Level = 1;
  PD.Class1HighestLevel = PD.Class2HighestLevel = PD.Class3HighestLevel = 1;
  PD.Class4HighestLevel = PD.Class5HighestLevel = PD.Class6HighestLevel = 1;
  PD.CurrentSTRBD = PD.CurrentCONBD = PD.CurrentDEXBD = PD.CurrentAGIBD = PD.CurrentLCKBD = 5;
  PD.BaseSTR = PD.BaseCON = PD.BaseDEX = PD.BaseAGI = PD.BaseLCK = 5;
  PD.ClassLevelSTR = PD.ClassLevelCON = PD.ClassLevelDEX = PD.ClassLevelAGI = PD.ClassLevelLCK = 2;

  // What a level gives, by class
  PD.Class1STR = 2, PD.Class1CON = 2, PD.Class1DEX = 2, PD.Class1AGI = 2, PD.Class1LCK = 2;
  PD.Class2STR = 4, PD.Class2CON = 2, PD.Class2DEX = 1, PD.Class2AGI = 2, PD.Class2LCK = 1;
  PD.Class3STR = 2, PD.Class3CON = 4, PD.Class3DEX = 2, PD.Class3AGI = 1, PD.Class3LCK = 1;
  PD.Class4STR = 1, PD.Class4CON = 2, PD.Class4DEX = 4, PD.Class4AGI = 1, PD.Class4LCK = 2;
  PD.Class5STR = 2, PD.Class5CON = 1, PD.Class5DEX = 1, PD.Class5AGI = 4, PD.Class5LCK = 2;
  PD.Class6STR = 2, PD.Class6CON = 2, PD.Class6DEX = 1, PD.Class6AGI = 1, PD.Class6LCK = 4;

  // Talents
  PD.CurrentPointsRequired = 500;
  PD.CurrentNodeOrder = PD.NodeOrderToSet = 1;
  PD.TalentLoadoutUnlocked = PD.SoulTalentLoadout;
  for (auto* names : {&PD.RuzozaLoadoutName, &PD.SmasherLoadoutName, &PD.HoerLoadoutName,
                      &PD.HarvesterLoadoutName, &PD.RancherLoadoutName, &PD.FreeloaderLoadoutName})
    for (size_t i = 0; i < names->size(); ++i)
      (*names)[i] = Text("TranslationOneTime.Loadout") + ' ' + QString::number(i + 1);

  // Worms
  PD.WormInputBD = 5;
  PD.WormCustomUnlocked = PD.SoulWormCustomInput + 1;
  PD.WormCustomInput1BD = PD.WormCustomInput2BD = PD.WormCustomInput3BD = PD.WormCustomInput4BD = 1;
  PD.WormChance = 1;
  PD.WormPityCounterTarget = 25'000;
  PD.LarvaChance = 0.1;
  PD.LarvaPityCounterTarget = 2500;
  PD.SilkChance = 0.01;
  PD.BreedingTime = 60;
  PD.ConfeptionExpBonusBD = 1;

  // Cows
  PD.CowInputBD = 1;
  PD.CowCustomUnlocked = PD.SoulCowCustomInput + 1;
  PD.CowCustomInput1BD = PD.CowCustomInput2BD = PD.CowCustomInput3BD = PD.CowCustomInput4BD = 1;
  PD.MilkTimer = 30;
  PD.ResidueCounter = 20;

  PD.DailyQuestTimer = aDay;
  PD.ACUW3A8MoutainValue = 1;

  // Reincarnation, ascension and challenges
  PD.ReincarnationExpRequiredBD = PD.ChallengeReincarnationPointBD = 5;
  PD.ChallengeStartingArea = PD.ChallengeMediumArea = PD.ChallengeHardArea = PD.ChallengeEternalArea = 1;
  PD.AscensionReincLevelRequired = 2500;

  // The whack game
  PD.NextPlay = 300;
  PD.WreckPotatoSpeed = 2;
  PD.WreckDuration = 30;
  PD.WreckStartMultiplier = 1;
  PD.GoldPotatoChance = 10;

  // What all bonuses together multiply
  for (const auto bonus : {&PlayerData::DediradiBonusesBD,
                           &PlayerData::SweetDediradiBonusesBD,
                           &PlayerData::PlayerExpBonusesBD,
                           &PlayerData::DeathPerkBonusesBD,
                           &PlayerData::SkullPowderBonusesBD,
                           &PlayerData::ReincarnationBonusesBD,
                           &PlayerData::ReincPtsBonusesBD,
                           &PlayerData::PoopBonusesBD,
                           &PlayerData::PetDamageBonusesBD,
                           &PlayerData::ItemRatingBonusesBD,
                           &PlayerData::WhackScoreBonusesBD,
                           &PlayerData::MilkBonusesBD,
                           &PlayerData::BrewingExpBonusesBD,
                           &PlayerData::CalciumBonusesBD,
                           &PlayerData::FermentingBonusesBD,
                           &PlayerData::LarvaQtyBonusBD,
                           &PlayerData::LarvaEfficiencyBonusBD,
                           &PlayerData::WormQtyBonusBD,
                           &PlayerData::ResidueBonusesBD,
                           &PlayerData::DediradiUpgradeBonusesBD,
                           &PlayerData::SkullsUpgradeBonusesBD,
                           &PlayerData::PetLevelExpBonusesBD,
                           &PlayerData::PetRankExpBonusesBD,
                           &PlayerData::CardPowerBonusesBD,
                           &PlayerData::CardExpBonusesBD,
                           &PlayerData::MiningPowerBonuses,
                           &PlayerData::MiningExpBonuses,
                           &PlayerData::OutpostMineralQuantityBonuses,
                           &PlayerData::OutpostMineralQtyBonusTrade,
                           &PlayerData::MinerUpgradePriceReductionBonuses,
                           &PlayerData::PlantTotalProductionBonus,
                           &PlayerData::PlantManualHarvestBonus,
                           &PlayerData::PlantGrowingSpeedBonus,
                           &PlayerData::PlantRankExpBonus,
                           &PlayerData::HealthyPotatoBonus,
                           &PlayerData::FrenchFriesBonus,
                           &PlayerData::FrenchFriesSCBonus,
                           &PlayerData::GrasshopperDamageBonus,
                           &PlayerData::ContagionHPReductionBonus,
                           &PlayerData::ProteinBonus,
                           &PlayerData::AssemblyCostReductionBonus,
                           &PlayerData::HealthyPotatoBonusUniqueShop,
                           &PlayerData::FriesBonusUniqueShop,
                           &PlayerData::GHDmgBonusUniqueShop,
                           &PlayerData::ContagionBonusUniqueShop,
                           &PlayerData::ProteinBonusUniqueShop})
    PD.*bonus = 1;
  for (const auto bonus : {&PlayerData::DungeonDamageBonuses, &PlayerData::DungeonRewardBonuses,
                           &PlayerData::ExpeditionResourceBonuses, &PlayerData::ExpeditionTokenBonuses,
                           &PlayerData::WhackTimerBonuses, &PlayerData::NodeBaseStatsBonuses,
                           &PlayerData::PetCaptureChanceBonuses, &PlayerData::MineralTypeChanceBonuses,
                           &PlayerData::TownBuildFasterBonuses, &PlayerData::TownRenownBonuses})
    PD.*bonus = 1;
  PD.OutpostDropChanceR = 1;

  // Equipment
  PD.EquippedItems[0] = StarterWeapon();
  PD.EnhancingMaterialQtyD = 1;
  PD.AscensionBestItemRatingBD = PD.MultiplayerBestItemRatingBD = 5;

  // Pets, expeditions and cards
  PD.SlotGround = 1;
  PD.PetTokenCurrent = PD.SoulPetToken + (PD.CouponReward[24] > 0);
  PD.ExpeditionLimit = PD.ExpeditionResourceReward = PD.ExpeditionCardReward = 1;
  PD.HighestTotalExpeditionWave = 10;
  PD.PotatoSkinCap = 1e8;
  PD.SpaceCandyCap = 25'000;
  PD.MaxCardCharge = PD.SoulStorageBox + 2;
  PD.CardChargeTimeleft = (1 - 0.25 * PD.SoulOldClock) * aDay / 2;
  PD.ChargeTransfertPowerTemp = PD.ChargeTransfertPowerPerma = 0.025;

  // Outposts and the town
  PD.OutpostLimit = 5;
  PD.NextDecentOutpostPity = 2;
  PD.CurrentBuilder = PD.TotalBuilder = 1;
  PD.TradeCenterDealTime = 10'800;
  PD.TradeCenterMaxCharge = 3;

  // Farming
  PD.GrasshopperInputBD = 1;
  PD.GrasshopperCustomUnlocked = PD.SoulGrasshopperCustomInput + 1;
  PD.GrasshopperCustomInput1BD = PD.GrasshopperCustomInput2BD = 1;
  PD.GrasshopperCustomInput3BD = PD.GrasshopperCustomInput4BD = 1;

  // The portal and gems
  PD.SubClassLevel.fill(1);
  PD.maxFloor = PD.currentFloor = 1;
  PD.autoFloorActive = PD.hidePortalShopMaxUpgrade = true;
  PD.selectedSubclassTalentLoadout.fill(-1);
  PD.EquipedArtifacts.fill(-1);
}

}  // namespace

void NewGameScript::Step1() {
  PlayerData first;
#define FIELD(name, ...) first.name = PD.name;
#include "cosmetics.fields"
#include "event.fields"
#include "milestones.fields"
#include "settings.fields"
#include "souls.fields"
#include "tutorial.fields"
  FIELD(Anniversary1Pet)
  FIELD(Anniversary2Pet)
  FIELD(AutoMaterialConversionOn)
  FIELD(CompareBase)
  FIELD(League1CanClaimReward)
  FIELD(League1RewardClaimed)
  FIELD(OneClickBuyMax)
  FIELD(OneClickSetting)
  FIELD(PetAnimationSetting)
  FIELD(dropdownPositions)
  FIELD(leagueSeed)
#undef FIELD
  first.TimePlayed = first.TimeSaved = first.Delta2ms = first.Delta100ms = 0;
  first.TutoSpeed = 0;
  first.TutorialOn = first.BattlefieldDisplay = first.TrashAllConfirmation = first.UsePotionOffline = 0;
  if (first.MusicMuted == 0 && first.CurrentMusicVolume == 0) first.CurrentMusicVolume = 25;
  if (first.SoundMuted == 0 && first.CurrentSoundVolume == 0) first.CurrentSoundVolume = 25;
  SetFirstDay(first);
  PD = std::move(first);

  GM.GetTimeAndSeed();
  PD.TimeSaved = 0;
  StartGame();
}

void NewGameScript::StartGame() {
  GM.BGO->ForgetRun();
  GM.WaitingForOffline = 1;
  GM.OFM->DoingOfflineMath = 0;
  PD.GameOver = 0;
  PD.TutoSpeed = 1;
  GM.RefreshBonus = 1;
  GM.UpdateEveryStatsBonuses();
  PD.PlayerHPBD = PD.PlayerMaxHPBD;
  GM.ADM->PlayList();
}
