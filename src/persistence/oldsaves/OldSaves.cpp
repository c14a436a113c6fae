// What each version of the game changed for the saves before it.
#include "OldSaves.h"

#include "Achievements.h"
#include "AscendMain.h"
#include "AssemblerMain.h"
#include "CardMain.h"
#include "CowFactoryMain.h"
#include "Durations.h"
#include "ExpeditionMain.h"
#include "FarmingMain.h"
#include "FarmingShop.h"
#include "GrasshopperMain.h"
#include "Item.h"
#include "MinerMain.h"
#include "PetMain.h"
#include "PortalShop.h"
#include "SaveManager.h"
#include "SavedIndexes.h"
#include "SeasonMain.h"
#include "Secrets.h"
#include "SoulMain.h"
#include "Text.h"
#include "TownMain.h"
#include "Twins.h"

namespace {

using P = PlayerData;

template <class Number>
void Cap(Number& number, std::type_identity_t<Number> cap) {
  if (number > cap) number = cap;
}

void NewGoods(GameManager& GM, int32_t P::*flag, bool reached) {
  if (reached && GM.PD.*flag == 0) GM.SOM->NewGoods(flag);
}

// Pets

// By the numbers of `BonusID`.
void SetBonuses(P& PD, int pet, const std::vector<int32_t>& bonuses) {
  PD.PetsCollection[pet].BonusList = Pet::GenerateBonusList(bonuses);
}

// For a pet that may be promoted already.
void GiveBonuses(P& PD, int pet, const std::vector<int32_t>& bonuses) {
  SetBonuses(PD, pet, bonuses);
  PetPromotion::AddPrestigeBoni(PD.PetsCollection[pet]);
}

void NameExpeditionLoadout(P& PD, int loadout) {
  PD.PetsExpeditionLoadout[loadout].Name = Text("TranslationOneTime.LoadoutNumber", loadout);
}

// To the places where today's catalogue has them.
void MovePetsHome(GameManager& GM) {
  for (int ID = 1; ID < Pet::count; ++ID) {
    const PetData today = Pet::FromCatalogue(ID);
    GM.PD.PetsCollection[ID].areaToCapture = today.areaToCapture;
    GM.PD.PetsCollection[ID].CaptureDungeon = today.CaptureDungeon;
  }
  GM.PETM->PopulateDictionaryNew();
}

int PromotionCap(const P& PD) {
  return 10 + PD.portalShopLevels[51];
}
bool GivesPromotions(int area) {
  return area > 27 && area != Pet::portal;
}

// The first pet of each area gets one for each world beyond the third.
void GrantPromotions(GameManager& GM) {
  for (const auto& [area, pets] : GM.PETM->worldPetCaptureDictionary) {
    if (!GivesPromotions(area) || area > 81 || pets.empty()) continue;
    int32_t& promotion = GM.PD.PetsCollection[pets[0]].promotion;
    promotion = std::min(promotion + (area - 19) / 9, PromotionCap(GM.PD));
  }
}

// Expeditions and the farm

// A room's health depends on what the features prepare from the record.
void CapHealthAfterwards(GameManager& GM) {
  GM.Delayed.Invoke(GM.EXPM, &ExpeditionMain::LowerHPToBase, 0);
}

LargeNumber ProductOf(const std::vector<int32_t>& levels, double step) {
  LargeNumber product = 1;
  for (const int32_t level : levels) product *= level * step + 1;
  return product;
}

// The portal

void ReturnTalentPoints(P& PD) {
  PD.AgroTalents = PD.DemoTalents = PD.DiggerTalents = PD.ReaperTalents = PD.CowboyTalents =
      PD.ScroungerTalents = {};
  for (int subclass = 0; subclass < 6; ++subclass)
    PD.avaiblePoints[subclass] = std::max(0, ToInt((PD.SubClassLevel[subclass] - 735) / 15));
}

// For a price that rose by this amount with every level.
void Refund(P& PD, int item, double amount) {
  const double level = PD.portalShopLevels[item];
  PD.megaSeeds += amount * (level * (level + 1) / 2);
}

constexpr std::pair<int, int> cheaperPortalItems[] = {
    {0, 550},     {1, 13650},    {2, 27500},    {3, 50},       {4, 1725},    {5, 2275},  {7, 1075},
    {10, 1225},   {11, 3650},    {13, 6250},    {15, 495},     {16, 1975},   {18, 10},   {19, 1600},
    {24, 4250},   {25, 365000},  {26, 1050000}, {27, 525},     {28, 1300},   {29, 3100}, {30, 400},
    {31, 185000}, {32, 1450000}, {33, 1175},    {34, 3100},    {35, 4000},   {36, 35},   {37, 275},
    {38, 2875},   {40, 80},      {42, 25},      {45, 2325000}, {48, 6750},   {51, 1225}, {52, 138750},
    {56, 400},    {58, 1250},    {60, 112950},  {64, 1250},    {66, 112950}, {71, 25},   {73, 2250}};

// Worms

bool IsWormExp(const Twin& twin) {
  return twin.name.startsWith("Worm") && twin.name.endsWith("CurrentExp");
}
bool CameWithTheWorms(const Twin& twin) {
  return IsWormExp(twin) || (twin.name.startsWith("Worm") && twin.name.endsWith("Level")) ||
         twin.name == "ConfeptionExpBonus";
}

// The table below says which saves need which.
struct Changes {
  GameManager& GM;
  P& PD;

  void BeginPetsAndRefundPerks() {
    PD.SlotGround = 1;
    PD.ReincarnationPointCurrent += 2 * PD.MinDropRatingLevel;
    PD.ReincarnationPointInvested -= 2 * PD.MinDropRatingLevel;
    for (double* field : {&PD.BrewingWormsQtyLevel, &PD.BrewingWormsQtyExp, &PD.BoostWormsQtyCalcium,
                          &PD.BrewingLarvaQtyLevel, &PD.BrewingLarvaQtyExp, &PD.BoostLarvaQtyCalcium,
                          &PD.WormsLarvaQtyFermentingLevel, &PD.WormsLarvaQtyFermentingExp})
      *field = 0;
    NewGoods(GM, &P::Area20SoulUnlock, PD.BestArea >= 20);
    PD.AscensionPointSpent += (PD.ASCMilkingTimer >= 1) - (PD.ASCBuyCowNoWorms >= 1) - (PD.ASCSkullUp >= 1);
    Cap(PD.WAPAutoPlay, 5);
  }

  void LengthenPetTeams() {
    PD.EquipedPetID.assign(PD.EquipedPetsID.begin(), PD.EquipedPetsID.end());
    for (PetLoadout& loadout : PD.PetsLoadout) loadout.IDs.assign(loadout.ID.begin(), loadout.ID.end());
  }

  void BeginExpeditions() {
    PD.HighestTotalExpeditionWave = 10;
    NewGoods(GM, &P::Ascension3Unlock, PD.AscensionCount >= 3);
    for (PetData& pet : PD.PetsCollection) {
      PD.HighestTotalPetLevel += pet.Level;
      pet.RankExpRequiredBD = PetMain::ExpRequiredRank(pet.Rank);
      pet.RankExpRequired = ToDouble(pet.RankExpRequiredBD);
    }
    PD.CurrentTotalPetLevel = PD.HighestTotalPetLevel;
    PD.CurrentCowDouble = PD.TotalCowDouble * (PD.AscensionCount >= 7 ? PD.AscensionCount - 5 : 1);
    PD.ExpeditionLimit = 1;
    PD.ExpeditionResourceReward = 1;
    PD.ExpeditionCardReward = 1;
    SetBonuses(PD, 8, {8, 3, 1006, 1012});
    SetBonuses(PD, 9, {9, 4, 1007, 1011});
    // Their last bonus was half of today's.
    for (const int pet : {8, 9}) {
      PetDataBonus& last = PD.PetsCollection[pet].BonusList.back();
      last.Power = last.powerBase = 0.025;
    }
  }

  void RetuneExpeditionBonuses() {
    if (PD.GameVersion < 2700) return;
    SetBonuses(PD, 6, {6, 1005, 1011});
    SetBonuses(PD, 7, {7, 1, 1008, 1013});
    SetBonuses(PD, 8, {8, 3, 1006, 1012});
    SetBonuses(PD, 9, {9, 4, 1007, 1011});
    SetBonuses(PD, 10, {13, 7, 1003, 1013});
    SetBonuses(PD, 11, {11, 6, 1005, 1011});
    SetBonuses(PD, 12, {12, 8, 1004, 1013});
    SetBonuses(PD, 14, {14, 9, 1002, 1012});
    SetBonuses(PD, 16, {16, 10, 1006, 1011});
    SetBonuses(PD, 17, {13, 11, 1007, 1012});
    SetBonuses(PD, 18, {12, 14, 1008, 1013});
  }

  void RemakeCombos() {
    PD.PetsSpecial.clear();
    GM.PETM->CreatePet();
    for (ExpeditionTeamData& team : PD.ExpeditionTeam)
      if (team.InExpedition >= 1) team.CaptureRandom = {50'000, 50'000};
  }

  void EndWhackBuffs() {
    for (auto* timer :
         {&PD.WAPAttackTimer, &PD.WAPHPTimer, &PD.WAPPotatoTimer, &PD.WAPExpTimer, &PD.WAPDeathPerkTimer,
          &PD.WAPConfectionTimer, &PD.WAPDropTimer, &PD.WAPPoopTimer, &PD.WAPMilkTimer, &PD.WAPBrewTimer,
          &PD.WAPCalciumTimer, &PD.WAPFermentingTimer, &PD.WAPResidueTimer})
      *timer = 0;
  }

  void RecountGroundSlots() { PD.SlotGround = PD.ExpeShopGroundSlotLevel + PD.WAPSlotGround + 1; }

  void ClearSpoiltStocks() {
    for (double* stock :
         {&PD.PotatoCurrent,   &PD.ACUDediradiEarned, &PD.CurrentExp,       &PD.PerkCurrent,
          &PD.ACUDeathPerk,    &PD.CurrentWorm,       &PD.TotalWorm,        &PD.ACUTotalWorm,
          &PD.CurrentWormPoop, &PD.TotalWormPoop,     &PD.ACUTotalWormPoop, &PD.CurrentWormLarva,
          &PD.ACUTotalLarva,   &PD.WreckCurrentPoint, &PD.WreckTotalPoint,  &PD.ACUWhackScore,
          &PD.CurrentMilk,     &PD.TotalMilk,         &PD.ACUMilk,          &PD.CurrentResidue,
          &PD.TotalResidue,    &PD.ACUResidue})
      if (std::isnan(*stock)) *stock = 0;
  }

  void BeginCardCharges() {
    PD.CurrentCardCharge = 0;
    PD.MaxCardCharge = 2;
    PD.CardChargeTimeleft = 43'200;
    NewGoods(GM, &P::Ascension6Unlock, PD.AscensionCount >= 6);
  }

  void MarkPetsOnExpedition() {
    for (const ExpeditionTeamData& team : PD.ExpeditionTeam)
      for (const int32_t pet : team.ExpeditionTeamID)
        if (pet >= 1 && pet < Pet::count) PD.PetsCollection[pet].InExpedition = 1;
  }

  void OpenCowsAndAscensionEarlier() {
    if (PD.BestArea >= 15) PD.CowFactoryUnlock = 1;
    NewGoods(GM, &P::Area18SoulUnlock, PD.BestArea >= 15);
    if (PD.BestArea >= 26) GM.ACM->ReportOnce(PD.SAAscensionUnlock, "ASCENSIONUNLOCK");
  }

  void ResetCardLevels() {
    for (CardData& card : PD.CardsCollection) {
      card.Level = 0;
      card.CurrentExp = 0;
      card.ExpNeeded = 1000;
    }
  }

  void RetunePetsAndExpeditions() {
    PD.SearchID = 0;
    SetBonuses(PD, 47, {1, 15, 11, 1003, 1007, 1012});
    SetBonuses(PD, 12, {7, 8, 1004, 1013});
    for (int loadout = 0; loadout < std::ssize(PD.PetsExpeditionLoadout); ++loadout)
      NameExpeditionLoadout(PD, loadout);
    PD.ExpeditionsCollection[2].CardFound = {2, 7, 9};
    PD.ExpeditionsCollection[8].CardFound = {3, 10, 4};
    GM.EXPM->ExpeditionToUnlock();
    for (ExpeditionTeamData& team : PD.ExpeditionTeam) {
      if (team.InExpedition < 1) continue;
      team.CardPowerGain += Expedition::RewardTime(team) * 0.01 * PD.CardPowerBonuses;
      team.CardExpGain += Expedition::RewardTime(team) * 0.03 * PD.CardExpBonuses;
    }
    const std::vector<int32_t> combos[] = {{33, 37, 40}, {35, 38, 49}, {26, 41, 50}};
    for (int ID = 34; ID <= 36; ++ID)
      PD.PetsSpecial[ID] = {
          .ID = ID, .BonusID = 5008, .BonusPower = 10, .PetID = combos[ID - 34], .Additive = 1};
  }

  void FindBestItemRating() {
    ForEachItem(PD, [&](const ItemData& item) {
      if (IsItem(item) && item.AreaDropped <= PD.AscensionBestArea)
        PD.AscensionBestItemRating = Max(PD.AscensionBestItemRating, ToDouble(item.TotalItemRating));
    });
  }

  void EnlargeWormNumbers() {
    // The confections' experience had another measure before version 3000.
    for (const Twin& twin : TwinsOf(PD))
      if (CameWithTheWorms(twin)) *twin.large = IsWormExp(twin) && PD.GameVersion <= 2999 ? 0 : twin.plain;
  }

  void RetunePets42And49() {
    SetBonuses(PD, 42, {3, 15, 10, 1016, 1009, 1005});
    SetBonuses(PD, 49, {11, 10, 14, 1016, 1005, 1006});
  }

  void RetunePets52And56() {
    SetBonuses(PD, 52, {9, 15, 13, 22, 1004, 1008, 1016});
    SetBonuses(PD, 56, {6, 3, 22, 21, 1001, 1016, 1015});
  }

  void BeginCoconutsAndResidueCounter() {
    PD.ACUCoconutsPicked = {};
    PD.ResidueCounter = 20 - std::clamp(2 * PD.AscensionCount - 28, 0, 10);
    NewGoods(GM, &P::Ascension10Unlock, PD.AscensionCount >= 10);
  }

  void EnlargeAllNumbers() {
    ConvertLists(PD);
    for (const Twin& twin : TwinsOf(PD))
      if (!CameWithTheWorms(twin) && twin.name != "ACUBestItemRating") twin.Convert();
  }

  void RefundWhatBecameFree() {
    const int level = std::exchange(PD.ExpeShopAscensionPointLevel, 0);
    PD.ExpeditionToken += level == 1 ? 50 : level == 2 ? 300 : level == 3 ? 1550 : 0;
    // Two perks became free, and two soul items went.
    if (PD.AscensionCount >= 6 && std::exchange(PD.ASCSkullUp, 1) != 0) PD.AscensionPointSpent -= 2;
    if (PD.AscensionCount >= 9 && std::exchange(PD.ASCPotatoUp, 1) != 0) PD.AscensionPointSpent -= 1;
    PD.FreeSoul += 10'000 * ((PD.SoulAutoUpgrade >= 1) + (PD.SoulAutoPerk >= 1));
  }

  void EnlargeBoostSpendingAndRoomHealth() {
    PD.TotalREP3RPSpentBD = PD.TotalREP3RPSpent;
    std::vector<ExpeditionData>& expeditions = PD.ExpeditionsCollection;
    for (int ID = 1; ID <= 15; ++ID)
      if (expeditions[ID].BaseHPBD == 0) expeditions[ID] = {};
    GM.EXPM->CreateDungeon();
  }

  void GivePetsFarmBonuses() {
    SetBonuses(PD, 5, {23, 5, 1009, 1014});
    SetBonuses(PD, 6, {29, 6, 1005, 1011});
    SetBonuses(PD, 17, {13, 28, 11, 1007, 1012});
    SetBonuses(PD, 25, {29, 2, 6, 12, 1003, 1007, 1014});
    SetBonuses(PD, 26, {28, 7, 10, 15, 1004, 1006, 1009});
    SetBonuses(PD, 58, {23, 3, 11, 12, 13, 1003, 1008, 1010});
    SetBonuses(PD, 34, {29, 14, 3, 1009, 1011});
    SetBonuses(PD, 36, {28, 10, 16, 1015, 1007});
    SetBonuses(PD, 45, {23, 8, 4, 9, 1006, 1008, 1009});
    SetBonuses(PD, 63, {29, 2, 7, 9, 10, 1002, 1005, 1008});
  }

  void BeginGrasshopperInputs() {
    PD.GrasshopperInputBD = PD.GrasshopperCustomInput1BD = PD.GrasshopperCustomInput2BD =
        PD.GrasshopperCustomInput3BD = PD.GrasshopperCustomInput4BD = 1;
    PD.GrasshopperCustomUnlocked = PD.SoulGrasshopperCustomInput + 1;
  }

  void OpenExpeditions16To18() {
    std::vector<ExpeditionData>& expeditions = PD.ExpeditionsCollection;
    if (expeditions[4].Room > 19) SetOpen(expeditions[16]);
    if (expeditions[9].Room > 59) SetOpen(expeditions[17]);
    if (expeditions[14].Room > 149) SetOpen(expeditions[18]);
  }

  void RemakeLatePlants() {
    std::fill_n(PD.PlantCollection.begin() + 5, 3, PlantData());
    GM.FAMA->CreatePlant();
  }

  void DropDoubledAscensionTimes() {
    PD.AscensionTimeBackup = PD.AscensionTime;
    int last = 0;
    std::erase_if(PD.AscensionTime, [&](const AscensionStats& entry) {
      return std::exchange(last, entry.AscensionCount) == entry.AscensionCount;
    });
  }

  void RetuneCombos77And78() { PD.PetsSpecial[77].BonusPower = PD.PetsSpecial[78].BonusPower = 25; }

  void CapRoomsAndBeginTokenBonus() {
    CapHealthAfterwards(GM);
    PD.ExpeditionTokenBonuses = 1;
  }

  void AnnounceGrasshopperGoods() { NewGoods(GM, &P::GrasshopperSoulUnlock, PD.GrasshopperUnlocked >= 1); }

  void RaiseRarityUpgrade() {
    if (PD.ExpeShopEquipmentBonusOnRarityLevel == 5) PD.ExpeShopEquipmentBonusOnRarityLevel = 10;
  }

  void ClearNegativeWorms() {
    if (PD.CurrentWormBD < 0) PD.CurrentWormBD = 0;
    if (PD.WormAttackCurrentExpBD < 0)
      for (const Twin& twin : TwinsOf(PD))
        if (IsWormExp(twin)) *twin.large = 0;
  }

  void NameLoadouts13And14() {
    for (const int loadout : {13, 14}) NameExpeditionLoadout(PD, loadout);
  }

  void MultiplyUniqueUpgrades() {
    PD.HealthyPotatoBonusUniqueShop = ProductOf(PD.FarmingShopUniqueHealthy, 1);
    PD.FriesBonusUniqueShop = ProductOf(PD.FarmingShopUniqueFries, 1);
    PD.GHDmgBonusUniqueShop = ProductOf(PD.FarmingShopUniqueGrasshopperDmg, 1);
    PD.ContagionBonusUniqueShop = ProductOf(PD.FarmingShopUniqueContagionHP, 1);
    PD.ProteinBonusUniqueShop = ProductOf(PD.FarmingShopUniqueProtein, 0.5);
  }

  void CapLightPathAndResetClocks() {
    PD.LightActivated = 1;
    if (PD.ChallengeStartingArea >= 64) {
      PD.ChallengeStartingArea = 63;
      PD.CurrentArea = PD.AreaSelected = PD.AreaPreSelected = 58;
      PD.CurrentWorld = PD.WorldSelected = PD.WorldPreSelected = 7;
    }
    PD.Delta2ms = PD.Delta100ms = 0;
  }

  void MarkItemsBroken() {
    ForEachItem(PD, [](ItemData& item) { item.BrokenAsc = true; });
  }

  void CatchUpCowChallengeAndProtein() {
    if (PD.CowFactoryUnlock == 1) PD.CurrentCowDouble += 1;
    if (PD.BestArea >= 18) PD.Challenge7Unlock = 1;
    NewGoods(GM, &P::ProteinSoulUnlock, PD.ProteinUnlocked >= 1);
  }

  void GiveAnniversaryPet() {
    if (PD.Anniversary1Pet >= 1) SetOpen(PD.PetsCollection[Pet::firstAnniversary]);
  }

  void AddPlantImprovementsAndCards() {
    PD.FarmingShopPlantImprovement.resize(9);
    for (int card = 0; card < 20; ++card) PD.CardsCollection[card].ExpExpo = 0.05f;
    PD.ExpeditionsCollection[16].CardFound = {23, 8, 4};
    PD.ExpeditionsCollection[17].CardFound = {7, 17, 29};
    PD.ExpeditionsCollection[18].CardFound = {13, 28, 18};
  }

  void BeginOutpostsAndTown() {
    PD.CurrentBuilder = PD.TotalBuilder = 1;
    PD.OutpostLimit = 5;
    PD.TradeCenterMaxCharge = 3;
    PD.TradeCenterDealTime = 10'800;
    for (ExpeditionTeamData& team : PD.ExpeditionTeam)
      if (team.InExpedition >= 1) team.OutpostRandom = float(GM.Dice.Range(0., 100.));
    NewGoods(GM, &P::Ascension12Unlock, PD.AscensionCount >= 12);
  }

  void RetuneCaptureOdds() {
    int pet = 83;
    for (const double chance :
         {2500, 12500, 3750, 18750, 5000, 25000, 7500, 37500, 10000, 50000, 30000, 150000}) {
      PD.PetsCollection[pet].CaptureChance = chance;
      PD.PetsCollection[pet++].CapturePity = 2 * chance;
    }
  }

  void BeginOutpostPity() {
    PD.NextDecentOutpostPity = 2;
    PD.OutpostMineralQtyBonusTrade = 1;
  }

  void TakeBackEarlyMinerals() {
    if (PD.AscensionCount <= 11) {
      PD.CurrentMinerals = PD.TotalMinerals = {};
      PD.FirstTimeOutpost = {};
    }
  }

  void SetSoftCapsOfTown() {
    for (int building = 0; const int cap : {90, 90, 90, 90, 90, 45, 35, 35, 35, 15})
      PD.TownCollection[building++].SoftCapLevel = cap;
  }

  void CapWhackCombo() {
    Cap(PD.WAPComboMax, 25'000);
    Cap(PD.WAPComboIncrease, 2500);
  }

  void PaySoulsForAscensions() { PD.FreeSoul += PD.AscensionCount * 900; }

  void RestartWormsAndPoop() {
    for (ExpeditionTeamData& team : PD.ExpeditionTeam) team.RewardAvg.PoopBD = 1;
    PD.CurrentWormBD = PD.TotalWormBD = PD.ACUTotalWormBD = Round(PD.WormQtyBonusBD);
    PD.CurrentWormPoopBD = PD.TotalWormPoopBD = PD.ACUTotalWormPoopBD =
        Round(PD.CurrentWormBD * PD.PoopBonusesBD);
  }

  void SetHardCapsOfTown() {
    for (int building = 0; const int cap : {200, 200, 200, 200, 200, 100, 75, 100, 100, 25})
      PD.TownCollection[building++].HardCapLevel = cap;
  }

  void RecountCows() {
    if (PD.AscensionCount >= 20) GM.COFM->EnlargeHerd();
  }

  void MovePetsAndRetuneRarest() {
    MovePetsHome(GM);
    PD.PetsCollection[56].CaptureChance = 1e8;
    PD.PetsCollection[81].CaptureChance = 2.5e8;
    PD.PetsCollection[103].CaptureChance = 2e9;
  }

  void GiveLeagueInventorySlots() { PD.ReincMaxInvSlot += 2; }

  void ShuffleLeaguePetsAndGiveAutoWhack() {
    GM.SEMA->PetShuffleBonuses();
    if (std::exchange(PD.SoulWhackAllDay, 1) == 1) PD.SpentSoul -= 10'000;
    PD.WAPAutoPlay = PD.WAPAutoPlayCurrent = PD.WAPAutoPlaySpeed = PD.WAPAutoWhackAutoTimer = 5;
    PD.SoulAutoWhackMinimum += 1;
    PD.AutoWhackAutoTimer = 300;
  }

  void GiveLeaguePetSlots() {
    if (PD.ExpeShopGroundSlotLevel == 0) {
      PD.ExpeShopGroundSlotLevel = 1;
      PD.SlotGround += 1;
    }
    if (PD.ExpeShopAirSlotLevel == 0) {
      PD.ExpeShopAirSlotLevel = 1;
      if (PD.SlotAir < 2 || (PD.SlotAir == 2 && PD.CowShopSlotAir >= 1)) PD.SlotAir += 1;
    }
    if (PD.SoulPetLoadout <= 4) PD.SoulPetLoadout += 2;
  }

  void ResetLeagueRecords() {
    PD.HighestTotalExpeditionWave = 0;
    PD.ACUTotalWaveExpedition = 0;
    Cap(PD.LastAscensionReincarnationLevel, 0);
  }

  void BeginPromotions() {
    for (PetData& pet : PD.PetsCollection) {
      for (PetDataBonus& bonus : pet.BonusList) {
        bonus.powerBase = bonus.Power;
        bonus.gainBase = bonus.Gain;
      }
      pet.promotion = 0;
      const int place = pet.areaToCapture >= 28   ? pet.areaToCapture
                        : pet.CaptureDungeon >= 5 ? pet.CaptureDungeon
                                                  : 0;
      if (InLeague(PD)) pet.CapturePity /= place * 0.1 + 1;
    }
  }

  void PayLeaguePrizes() {
    const int claimed = PD.League1RewardClaimed;
    if (InLeague(PD))
      GM.SEMA->CurrentRewardMilestone();
    else if ((claimed >= 9 && claimed <= 12) || (claimed >= 23 && claimed <= 32))
      PD.PetTokenCurrent += 1;
  }

  void MakeMissedPotatoEvolution() {
    if (!Evolution::SweetPotatoes(PD)) return;
    GM.ASM->Ascension30PotatoEvolution();
    GM.Delayed.Invoke(GM.ASM, &AscendMain::TellOfPotatoEvolution, 0);
  }

  void TakeBackExcessSweetPotatoes() {
    if (PD.ACUSweetDediradiEarnedBD < 1e9) return;
    PD.ACUSweetDediradiEarnedBD = PD.SweetDediradi = 0;
    for (auto* level : {&PD.SPExpeToken, &PD.SPProtein, &PD.SPPetLevelExp, &PD.SPReincPoint, &PD.SPGHDmg,
                        &PD.SPCaptureChance, &PD.SPOutpostLevel, &PD.SPFries, &PD.SPAscReqReduc, &PD.SPPetDmg,
                        &PD.SPItemRating, &PD.SPCardPow, &PD.SPMiningPow, &PD.SPRenownExp})
      *level = 0;
  }

  void UndoEarlyPotatoEvolution() {
    if (Evolution::SweetPotatoes(PD) || PD.PotatoEvolutionDone < 1) return;
    const auto restore = [&](int line, size_t slot, AssemblerDataBonus bonus) {
      std::vector<AssemblerDataBonus>& bonuses = PD.AssemblerCollection[line].BonusList;
      if (slot < bonuses.size()) bonuses[slot] = bonus;
    };
    PD.PotatoEvolutionDone = 0;
    restore(1, 0, {1, 0, 0.05});
    restore(4, 1, {1, 25, 0.1});
    restore(21, 1, {1, 25, 1.25});
  }

  void CapPromotionCurrencies() {
    PD.PotatoSkinCap = 1e8;
    PD.SpaceCandyCap = 25'000;
  }

  void MakeMissedSkullEvolution() {
    if (!Evolution::SkullPowder(PD)) return;
    GM.ASM->Ascension40SkullEvolution();
    GM.Delayed.Invoke(GM.ASM, &AscendMain::TellOfSkullEvolution, 0);
  }

  void FinishSkullBuilding() {
    if (!Evolution::SkullPowder(PD) || PD.TownCollection[1].InWork < 1) return;
    TownData& building = PD.TownCollection[1];
    PD.TownAutoBuild[1] = 0;
    building.Level += 1;
    building.InWork = 0;
    building.TimeSpentBuilding = 0;
    PD.CurrentBuilder += 1;
  }

  void CapFarmingShop() {
    for (int32_t& level : PD.FarmingShopPlantImprovement) Cap(level, 250);
    Cap(PD.FarmingShopPlantManualHarvestFormula, 3500);
    Cap(PD.FarmingShopPlantHealthyPotatoEarning, 4000);
    Cap(PD.FarmingShopFriesEarning, 2500);
    Cap(PD.FarmingShopFriesHealthyBonus, 3500);
    Cap(PD.FarmingShopFriesGrasshopperDamage, 2000);
    Cap(PD.FarmingShopFriesContagionHP, 300);
    Cap(PD.FarmingShopFriesProtein, 1500);
    Cap(PD.FarmingShopFriesAssemblyCost, 250);
  }

  void RescaleRenown() {
    if (PD.TownRenownRank >= 51) PD.TownRenownRank = PD.TownRenownRank * 10 - 450;
  }

  void CountTalentLoadouts() { PD.TalentLoadoutUnlocked = PD.SoulTalentLoadout + PD.WAPTalentLoadout; }

  void BeginPerkResetTimer() { PD.ASCResetTime = aDay; }

  void ResetEvent() {
    PD.EventChecked = PD.SeasonRewardClaimed = 0;
    PD.CurrentEventPoint = 0;
    PD.CurrentSpecialEventPoint = 0;
  }

  void BeginPortal() {
    PD.SubClassLevel.fill(1);
    PD.SubClassCurrentExp = {};
    PD.maxFloor = PD.currentFloor = 1;
    PD.autoFloorActive = PD.hidePortalShopMaxUpgrade = true;
    PD.portalActive = false;
    std::ranges::fill(PD.portalShopLevels, 0);
    NewGoods(GM, &P::Ascension20Unlock, PD.AscensionCount >= 20);
  }

  void RetunePortalPets() {
    GiveBonuses(PD, 108, {5, 1015, 10, 1016, 29, 1006, 13, 1009, 16, 1001});
    GiveBonuses(PD, 123, {21, 1010, 13, 1009, 23, 1003, 11});
    GiveBonuses(PD, 128, {6, 34, 13, 1009, 28, 23, 9, 1007, 1013});
    GiveBonuses(PD, 130, {5, 1015, 34, 16, 10, 4, 35, 1006, 1011});
  }

  void RetuneExpeditions25To30() {
    for (int ID = 25; const double power : {0.002, 0.01, 0.0025, 0.001, 0.005, 0.001})
      PD.ExpeditionsCollection[ID++].BonusPower = power;
  }

  void MendTotalLevel() {
    if (PD.TotalLevel < 0) PD.TotalLevel = std::numeric_limits<int32_t>::max();
  }

  void RefundPortalPrices() {
    Cap(PD.portalShopLevels[9], 10);
    if (PD.portalShopLevels[21] >= 1)
      for (const auto& [item, amount] : {std::pair{21, 75}, {22, 1500}, {23, 5625}}) {
        Refund(PD, item, amount);
        PD.portalShopLevels[item] = 0;
      }
    CapHealthAfterwards(GM);
    for (const auto& [item, amount] : cheaperPortalItems) Refund(PD, item, amount);
  }

  void RetunePortalPetsAgain() {
    GiveBonuses(PD, 116, {40, 1009, 11, 6, 10, 13, 35, 21, 1010});
    GiveBonuses(PD, 120, {40, 1009, 41, 1002, 6, 12, 29, 4, 1012});
    GiveBonuses(PD, 123, {21, 1010, 13, 1009, 23, 1012, 11});
    GiveBonuses(PD, 125, {41, 1014, 6, 35, 9, 1007});
    GiveBonuses(PD, 126, {40, 1002, 41, 1004, 1011, 10, 23, 1014, 22});
    GiveBonuses(PD, 127, {21, 1010, 10, 16, 1006, 1013});
    GiveBonuses(PD, 129, {37, 1002, 5, 4, 15, 1006});
  }

  void ResetBeacons() { PD.ACUBeacons = PD.ACUWomenAndChildrenFirst = {}; }

  // The league's pets stay where they were shuffled to.
  void MovePetsOutsideLeague() {
    if (!InLeague(PD)) MovePetsHome(GM);
  }

  void RetuneLatePetsAndCombos() {
    GiveBonuses(PD, 132, {5, 2, 22, 40, 1015, 1002, 1016});
    GiveBonuses(PD, 136, {6, 2, 37, 41, 7, 1005, 1010, 1008});
    for (int combo = 101; combo <= 112; ++combo)
      PD.PetsSpecial[combo].BonusPower = combo <= 105 ? 25 : combo <= 110 ? 20 : 35;
    PD.PetsSpecial[101].PetID = {77, 96, 107};
    PD.PetsSpecial[102].PetID = {106, 119, 132};
    PD.PetsSpecial[103].PetID = {114, 134, 120};
    PD.PetsSpecial[106].PetID = {48, 94, 111};
    PD.PetsSpecial[107].PetID = {109, 113, 136};
    PD.PetsSpecial[108].PetID = {117, 137, 115};
  }

  void GrantPromotionsAndReopenBossReward() {
    GrantPromotions(GM);
    PD.BossRewardClaimed = 0;
  }

  void MoveCowsToNewFields() {
    // A save that has its cows in the newer fields already keeps them.
    PD.TotalCowDouble = Max(PD.TotalCowDouble, PD.TotalCow);
    PD.CurrentCowDouble = Max(PD.CurrentCowDouble, PD.CurrentCow);
    if (PD.ASCBuyCowNoWorms > 0 || Evolution::SweetPotatoes(PD)) GM.COFM->ReincarnationBuyACow(true);
    PD.TotalCow = PD.CurrentCow = 0;
  }

  void ClearOverspentTalentLoadouts() {
    for (const auto& [points, bonuses] : {std::pair{&PD.RuzozaLoadoutPointUsed, &PD.RuzozaL1Bonus},
                                          {&PD.SmasherLoadoutPointUsed, &PD.SmasherL1Bonus},
                                          {&PD.FreeloaderLoadoutPointUsed, &PD.FreeloaderL1Bonus},
                                          {&PD.HarvesterLoadoutPointUsed, &PD.HarvesterL1Bonus},
                                          {&PD.HoerLoadoutPointUsed, &PD.HoerL1Bonus},
                                          {&PD.RancherLoadoutPointUsed, &PD.RancherL1Bonus}})
      if (points->front() >= 3721) {
        points->front() = 0;
        *bonuses = {};
      }
  }

  void ResetChangedPortalItems() {
    if (std::exchange(PD.portalShopLevels[11], 0) >= 1) CapHealthAfterwards(GM);
    for (const int item : {14, 20, 26, 46, 47, 49, 50, 52, 53, 59, 65, 68}) PD.portalShopLevels[item] = 0;
  }

  void CapPromotions() {
    PD.TotalPetPromotion = 0;
    for (PetData& pet : PD.PetsCollection) {
      Cap(pet.promotion, PromotionCap(PD));
      PetPromotion::AddPrestigeBoni(pet);
      PD.TotalPetPromotion += pet.promotion;
    }
  }

  void TakeBackEarlySecrets() {
    if (PD.BestArea <= 72) {
      PD.ACUGiveThemHell = PD.ACUTacticalNukeIncoming = PD.ACUISayWeTakeItOffAnd = PD.ACUThisIsIt = false;
      PD.ACUBeacons = PD.ACUWomenAndChildrenFirst = {};
      PD.StartedNukes = 0;
    }
    Cap(PD.ACUCurrentToken, 1140);
  }

  void RecountAchievementTokens() {
    if (PD.ACUPortalFloor750 == 0 && PD.AscensionCount >= 20) GM.ACM->PortalFloor();
    for (auto* count : {&PD.ACUTotalBronze, &PD.ACUTotalSilver, &PD.ACUTotalGold}) Cap(*count, 47);
    // A set that is only begun doesn't count: it is paid when it is full.
    const int hidden =
        std::ranges::count_if(Secrets(), [&](const Secret& secret) { return secret.earned(PD); });
    PD.ACUTotalToken = 3 * (PD.ACUTotalBronze + hidden) + 6 * PD.ACUTotalSilver + 12 * PD.ACUTotalGold;
  }

  void DropImpossibleItems() {
    for (ItemData& item : PD.InventoryItems)
      if (item.ItemRarity >= 27) item = {};
  }

  void GrantMissedPromotions() {
    bool unpromoted = false;
    for (const auto& [area, pets] : GM.PETM->worldPetCaptureDictionary)
      for (const int32_t pet : pets)
        unpromoted |= GivesPromotions(area) && PD.PetsCollection[pet].promotion == 0;
    unpromoted ? GrantPromotions(GM) : GM.PETM->Promotion.CheckAndAddFreePromotionLevel();
  }

  void MendUntouchedFarm() {
    if (PD.FirstTimeFarming[0] == 1 && PD.HealthyPotatoTotal == 0) PD.FirstTimeFarming = {};
    if (!std::isfinite(PD.HealthyPotatoLog10)) PD.HealthyPotatoLog10 = 0;
  }

  void TakeOffOutfits126To131() {
    if (PD.CosmeticEquipped >= 126 && PD.CosmeticEquipped <= 131) PD.CosmeticEquipped = 0;
  }

  void ResetEternalAndJewels() {
    PD.EternalUnlocked = 0;
    PD.Artifacts.clear();
    PD.EquipedArtifacts.fill(-1);
  }

  void NameLoadouts15To22() {
    for (int loadout = 15; loadout <= 22; ++loadout)
      if (PD.PetsExpeditionLoadout[loadout].Name.isEmpty()) NameExpeditionLoadout(PD, loadout);
  }

  void ResetSubclassTalents() {
    ReturnTalentPoints(PD);
    for (std::vector<int32_t>* order : SubclassTalentOrders(PD)) order->clear();
    PD.selectedSubclassTalentLoadout = {};
  }

  void BeginAscensionTotalAndJewelLoadouts() {
    PD.AscensionCountTotal = PD.AscensionCount;
    PD.ArtifactLoadouts.clear();
  }

  void EmptyTranscendedSubclasses() {
    if (PD.Transcendence < 1) return;
    ReturnTalentPoints(PD);
    PD.avaiblePoints = {};
  }

  void ResetPerks() {
    GM.ASM->CalculateAscPoint();
    if (PD.AscensionPointSpent > 0) GM.Delayed.Invoke(GM.ASM, &AscendMain::TellOfRefund, 0);
    GM.ASM->ResetPerkNoReset();
  }

  void AnimatePets() { PD.PetAnimationSetting = true; }

  void ReturnTranscendedTalentPoints() {
    if (PD.Transcendence >= 1 && PD.AscensionCount <= 49) ReturnTalentPoints(PD);
  }
};

struct Change {
  int upTo;  // the last version whose saves need it
  void (Changes::*make)();
  bool (*also)(const P& PD) = [](const P&) { return true; };
};

// In the order in which they are made. Afterwards the features prepare themselves and all bonuses are
// computed, so none of them does that; what needs a prepared game, or is for the player to see, is put off
// until then.
const Change changes[] = {
    {2599, &Changes::BeginPetsAndRefundPerks},
    {2601, &Changes::LengthenPetTeams},
    {2699, &Changes::BeginExpeditions},
    {2799, &Changes::RetuneExpeditionBonuses},
    {2799, &Changes::RemakeCombos},
    {2899, &Changes::EndWhackBuffs},
    {2899, &Changes::RecountGroundSlots},
    {2900, &Changes::ClearSpoiltStocks},
    {2999, &Changes::BeginCardCharges},
    {2999, &Changes::MarkPetsOnExpedition},
    {2999, &Changes::OpenCowsAndAscensionEarlier},
    {3000, &Changes::ResetCardLevels},
    {3099, &Changes::RetunePetsAndExpeditions},
    {3099, &Changes::FindBestItemRating},
    {3199, &Changes::EnlargeWormNumbers},
    {3199, &Changes::RetunePets42And49},
    {3205, &Changes::RetunePets52And56},
    {3299, &Changes::BeginCoconutsAndResidueCounter},
    {3399, &Changes::EnlargeAllNumbers},
    {3399, &Changes::RefundWhatBecameFree},
    {3499, &Changes::EnlargeBoostSpendingAndRoomHealth},
    {3499, &Changes::GivePetsFarmBonuses},
    {3499, &Changes::BeginGrasshopperInputs},
    {3499, &Changes::OpenExpeditions16To18},
    {3599, &Changes::RemakeLatePlants},
    {3600, &Changes::DropDoubledAscensionTimes},
    {3600, &Changes::RetuneCombos77And78},
    {3700, &Changes::CapRoomsAndBeginTokenBonus},
    {3799, &Changes::AnnounceGrasshopperGoods},
    {3800, &Changes::RaiseRarityUpgrade},
    {3802, &Changes::ClearNegativeWorms},
    {3899, &Changes::NameLoadouts13And14},
    {3899, &Changes::MultiplyUniqueUpgrades},
    {3949, &Changes::CapLightPathAndResetClocks},
    {3951, &Changes::MarkItemsBroken},
    {4099, &Changes::CatchUpCowChallengeAndProtein},
    {4200, &Changes::GiveAnniversaryPet},
    {4499, &Changes::AddPlantImprovementsAndCards},
    {4499, &Changes::BeginOutpostsAndTown},
    {4510, &Changes::RetuneCaptureOdds},
    {4519, &Changes::BeginOutpostPity},
    {4530, &Changes::TakeBackEarlyMinerals},
    {4530, &Changes::SetSoftCapsOfTown},
    {4599, &Changes::CapWhackCombo},
    {4599, &Changes::PaySoulsForAscensions},
    {4909, &Changes::RestartWormsAndPoop},
    {4909, &Changes::SetHardCapsOfTown},
    {5099, &Changes::RecountCows},
    {5099, &Changes::MovePetsAndRetuneRarest},
    {5109, &Changes::GiveLeagueInventorySlots, InLeague},
    {5199, &Changes::ShuffleLeaguePetsAndGiveAutoWhack, InLeague},
    {5209, &Changes::GiveLeaguePetSlots, InLeague},
    {5300, &Changes::ResetLeagueRecords, InLeague},
    {5399, &Changes::BeginPromotions},
    {5499, &Changes::PayLeaguePrizes},
    {5599, &Changes::MakeMissedPotatoEvolution},
    {5600, &Changes::TakeBackExcessSweetPotatoes},
    {5601, &Changes::UndoEarlyPotatoEvolution},
    {5699, &Changes::CapPromotionCurrencies},
    {5899, &Changes::MakeMissedSkullEvolution},
    {5900, &Changes::FinishSkullBuilding},
    {6099, &Changes::CapFarmingShop},
    {6099, &Changes::RescaleRenown},
    {6099, &Changes::CountTalentLoadouts},
    {6199, &Changes::BeginPerkResetTimer},
    {6299, &Changes::ResetEvent},
    {10099, &Changes::BeginPortal},
    {10119, &Changes::RetunePortalPets},
    {10129, &Changes::RetuneExpeditions25To30},
    {10139, &Changes::MendTotalLevel},
    {10139, &Changes::RefundPortalPrices},
    {10199, &Changes::RetunePortalPetsAgain},
    {10199, &Changes::ResetBeacons},
    {10329, &Changes::MovePetsOutsideLeague},  // out of turn, because promotions go by place
    {10299, &Changes::RetuneLatePetsAndCombos},
    {10299, &Changes::GrantPromotionsAndReopenBossReward},
    {10301, &Changes::MoveCowsToNewFields},
    {10301, &Changes::ClearOverspentTalentLoadouts},
    {10319, &Changes::ResetChangedPortalItems},
    {10319, &Changes::CapPromotions},
    {10319, &Changes::TakeBackEarlySecrets},
    {10329, &Changes::RecountAchievementTokens},
    {10330, &Changes::DropImpossibleItems},
    {10330, &Changes::GrantMissedPromotions},
    {10330, &Changes::MendUntouchedFarm},
    {10400, &Changes::TakeOffOutfits126To131},
    {10499, &Changes::ResetEternalAndJewels},
    {10503, &Changes::NameLoadouts15To22},
    {10504, &Changes::ResetSubclassTalents},
    {10504, &Changes::BeginAscensionTotalAndJewelLoadouts},
    {10505, &Changes::EmptyTranscendedSubclasses},
    {10519, &Changes::ResetPerks},
    {10529, &Changes::AnimatePets},
    {10529, &Changes::ReturnTranscendedTalentPoints},
};

// The changes reach into the catalogues, which were shorter once.
void FillCatalogues(GameManager& GM) {
  GM.POSH->Prepare();
  GM.PETM->CreatePet();
  GM.EXPM->CreateDungeon();
  GM.CAMA->CreateCard();
  GM.FAMA->CreatePlant();
  GM.FAMS->CreateFarmingShopUpgrade();
  GM.GHLM->CreateGrasshopperContagion();
  GM.ASMA->CreateAssemblyLine();
  GM.MIMA->AddMissingMiners();
  GM.TOMA->AddMissingBuildings();
}

}  // namespace

void ChangeOnNewBuild(GameManager& GM) {
  PlayerData& PD = GM.PD;
  if (PD.GameVersion < SaveManager::gameVersion) {
    qInfo("Version : %d", PD.GameVersion);
    FillCatalogues(GM);
    for (const Change& change : changes)
      if (PD.GameVersion <= change.upTo && change.also(PD)) (Changes{GM, PD}.*change.make)();
    if (std::ssize(PD.SortOrder) < Pet::count) PD.SearchID = 0;
    PD.GameVersion = SaveManager::gameVersion;  // at once: no save may bring the refunds a second time
  }
  CheckIndexes(PD);
}
