// What the simulated player does in each window.
#include <ranges>

#include "Areas.h"
#include "Bag.h"
#include "CardScreen.h"
#include "ChallengeRules.h"
#include "EnhancingItemController.h"
#include "ExpeditionScreen.h"
#include "Managers.h"
#include "PetScreen.h"
#include "SimulatedPlayer.h"
#include "TalentTree.h"
#include "TradeCenter.h"

namespace {

constexpr int mostClicks = 1000;  // on one thing, before he tires

// Takes the list by value, so the screen's own list stays whole, and keeps its order. std::invoke
// lets a member function, a std::not_fn or a lambda serve as the test.
template <class Row, class Test>
QList<Row*> Those(QList<Row*> rows, Test test) {
  rows.removeIf([&](const Row* row) { return !std::invoke(test, row); });
  return rows;
}

// So much that each of `takers` gets the same; at least 1.
void EnterShare(AmountField& field, LargeNumber stock, int takers) {
  // A stock of 1000 for 3 takers gives 333 each. With 2 for 5 takers the share rounds down to 0
  // and is raised to 1; no takers count as one, which avoids a division by 0.
  const LargeNumber share = Max(1, Floor(stock / std::max(1, takers)));
  field.Enter(QString("%1e%2").arg(share.mantissa).arg(share.exponent));
}

// The pets that he has, the best first.
std::vector<int> PetsBy(const PlayerData& PD, double (*worth)(const PetData&)) {
  std::vector<int> pets;
  for (const PetData& pet : PD.PetsCollection)
    if (pet.ID != 0 && Pet::Available(pet)) pets.push_back(pet.ID);
  // Pets of equal worth keep their order in the collection, so the ranking repeats from run to
  // run. The lookup relies on a pet's ID being its index there.
  std::ranges::stable_sort(pets, std::greater(), [&](int pet) { return worth(PD.PetsCollection[pet]); });
  return pets;
}

// The three parts weigh the same: 3 bonuses, rarity 2 and promotion 1 make 6.
double WorthInAFight(const PetData& pet) {
  return pet.BonusList.size() + pet.Rarity + pet.promotion;
}

}  // namespace

bool SimulatedPlayer::Open(const char* window) {
  if (!GM.OCF->IsOpen(window)) GM.OCF->Open(window);
  // Asked again after the attempt, because a window can stay shut; the answer tells the chore
  // whether it can go on.
  return GM.OCF->IsOpen(window);
}

void SimulatedPlayer::DoTheRounds() {
  BuyCards("BattleUpgrade", *GM.BUM);
  BuyCards("BattleDeathScreen", *GM.BDU);
  BuyAll("ReincarnationShop", *GM.RCS);
  Dress();
  LearnTalents();
  FeedWorms();
  Farm();
  PushOn(0);
  Whack();
  GM.OCF->CloseAll();
}

void SimulatedPlayer::BeginAnew() {
  Reincarnate();
  Ascend();
  Transcend();
  BuyAll("Ascend", *GM.ASM);
  FryPotatoes();
}

void SimulatedPlayer::PrepareToLeave(double hours) {
  ClaimQuests();
  SpendSouls();
  BuyAll("WreckAPotato", *GM.WAPS);
  BuyAll("CowFactory", *GM.COFS);
  BuyAll("Expedition", *GM.EXPS);
  BuyAll("Portal", *GM.POSH);
  BuyAll("Evolution", *GM.SPM);
  BuyAll("Evolution", *GM.SKPO);
  Enhance();
  PourMilk();
  SowAnew();
  // Bought before the next two steps, which rank the pets that are available at that moment.
  BuyPets();
  ChoosePets();
  SendTeams(hours);
  ChargeCards();
  Settle();
  LearnSubclass();
  PushOn(15);
  // Comes after PushOn, whose choice of area it may replace. The values 0 and 3 have no case, so
  // in those turns he stays where PushOn(15) sent him.
  switch (InTurn("absence", 4)) {
    case 1:
      // In fives, so that in time each of the six classes comes to the portal.
      InTurn("afternoon", 5) % 2 == 0 ? HuntPets() : EnterPortal();
      break;
    case 2:
      TryHarder();
      break;
  }
  Wait(3);
}

// Shops

// The cheapest first: by hundreds, by tens, by ones. What can buy itself is told to.
void SimulatedPlayer::BuyCards(const char* window, CardShop& shop) {
  if (!Open(window) || shop.Free()) return;
  QList<ShopCard*> cards;
  for (const CardPage* page : shop.Pages) cards << page->Cards;
  for (ShopCard* card : Those(cards, std::not_fn(&ShopCard::Auto))) card->ClickAuto();
  for (const int quantity : {2, 1, 0}) {
    shop.ClickQuantity(quantity);
    // The bound holds for each quantity separately, and ends the buying even if some card stays
    // affordable for ever.
    for (int click = 0; click < mostClicks; ++click) {
      // Searched anew for every click, since a purchase can change the prices and what he can
      // afford. -1 means that nothing can be bought in this quantity, and of equal prices the
      // first card wins.
      int cheapest = -1;
      for (int card = 0; card < cards.size(); ++card)
        if (shop.CanBuy(card) && (cheapest < 0 || shop.Prepared(card).price < shop.Prepared(cheapest).price))
          cheapest = card;
      if (cheapest < 0) break;
      cards[cheapest]->Buy();
    }
  }
}

void SimulatedPlayer::BuyTiles(Shop& shop, const QList<ShopTile*>& tiles) {
  // A multimap, because two tiles may cost the same and neither may be lost.
  std::multimap<LargeNumber, ShopTile*> byPrice;
  for (ShopTile* tile : Those(tiles, &ShopTile::ForSale)) byPrice.emplace(tile->Price(), tile);
  for (int click = 0; click < 10 * mostClicks && !byPrice.empty(); ++click) {
    // The tile leaves the map before the purchase, as its key is the old price. It comes back
    // under its new price if it was bought and is still for sale; one that couldn't be bought
    // stays out, and the next dearer one gets its chance.
    ShopTile* cheapest = byPrice.extract(byPrice.begin()).mapped();
    shop.Select(cheapest);
    if (shop.ClickBuy() && cheapest->ForSale()) byPrice.emplace(cheapest->Price(), cheapest);
  }
}

void SimulatedPlayer::BuyAll(const char* window, Shop& shop) {
  if (Open(window)) BuyTiles(shop, shop.Tiles);
}

// The fight

void SimulatedPlayer::Travel(int area, int difficulty, bool onward) {
  if (!Open("BattleMap")) return;
  // The click flips the setting, so it is made only when the setting differs from the wish. It
  // stands before the return below, and so takes effect even if he stays where he is.
  if (!PD.portalActive && bool(PD.AreaAuto) != onward) GM.BFUI->ClickAreaAuto();
  // Areas count from 1 and lists from 0. Were a world 10 areas long, area 23 would be Areas[2] of
  // Worlds[2].
  MapArea* place = GM.BTM->Worlds[(area - 1) / areasOfWorld]->Areas[(area - 1) % areasOfWorld];
  MapDifficulty* level = GM.BTM->Difficulties[difficulty - 1];
  if (place->Locked() || !level->Offered() || (place->FarmerHere() && level->Selected())) return;
  place->Click();
  level->Click();
  GM.BTM->ClickEnterArea();
}

// To the furthest open area in which he has come to this stage.
void SimulatedPlayer::PushOn(int knownTo) {
  // With best stages of 80, 50 and 12 in the first three areas, PushOn(0) goes to area 3, the
  // first below 50. PushOn(15) stops at area 2, as he hasn't come to stage 15 in the third.
  int area = 1;
  while (area < lastArea && BestStage(PD, area) >= 50 && BestStage(PD, area + 1) >= knownTo) ++area;
  Travel(area, 1, true);
}

// The hardest difficulty, from the first area that he hasn't cleared on it.
void SimulatedPlayer::TryHarder() {
  // The number of open difficulties serves as the number of the hardest one, which holds as long
  // as they open in order. With only the first open there is nothing harder to try.
  const int hardest = Those(GM.BTM->Difficulties, std::not_fn(&MapDifficulty::Locked)).size();
  if (hardest == 1 || Challenge::Running(PD)) return;
  // With areas 1 to 4 cleared he goes to 5; with all cleared he ends at the last one.
  int area = 1;
  while (area < lastArea && (PD.*difficulties[hardest - 1].clear)[area]) ++area;
  Travel(area, hardest, true);
}

// He stays in an area that he has passed and where a pet is still wild.
void SimulatedPlayer::HuntPets() {
  std::vector<int> areas;
  for (const PetData& pet : PD.PetsCollection)
    if (const int area = pet.areaToCapture; area >= 1 && area <= lastArea && !Pet::Owned(pet))
      if (BestStage(PD, area) >= 50 && !Pet::AchievementWorld(pet.ID)) areas.push_back(area);
  // An area with two wild pets is in the list twice and so has two places in the turns. `onward`
  // is false, or the farmer would move on and leave the pet behind.
  if (!areas.empty() && !Challenge::Running(PD)) Travel(areas[InTurn("hunt", areas.size())], 1, false);
}

void SimulatedPlayer::Dress() {
  Open("BattleStatsMenu");
  Bag& bag = *GM.E2M->bag;
  for (int page = 0; page < bag.Pages(); ++page) {
    bag.OpenPage(page);
    for (InventoryItemController* slot : Those(bag.Slots, &InventoryItemController::Filled)) {
      if (slot->Better() <= 0) continue;
      slot->Click();
      bag.WearSelected();
    }
  }
  // Only after every page has been gone through, or a better item on a later page would be thrown
  // away unseen.
  bag.TrashAll();
}

void SimulatedPlayer::Enhance() {
  Open("BattleStatsMenu");
  EnhancingItemController& anvil = *GM.E2M->anvil;
  if (!anvil.Unlocked()) return;
  // The lowest rarity that he wears decides which piles are converted: if it is 2, those are piles
  // 0 to 2, and the higher ones are kept.
  const int tier = std::ranges::min(PD.EquippedItems, {}, &ItemData::ItemRarity).ItemRarity;
  for (MaterialPile* pile : anvil.Piles.first(tier + 1)) pile->ConvertRefineMaterials();
  // std::exchange reads the flag and clears it in one go, so another round follows only if the
  // last one could pay for at least one item.
  for (bool bought = true; std::exchange(bought, false);)
    for (InventoryItemController* worn : GM.E2M->bag->Worn) {
      worn->Click();
      anvil.Click();
      // Asked before the refining, since afterwards the answer would be about the next step and
      // its price.
      bought |= anvil.Affordable();
      anvil.RefineSelectedItem();
    }
}

void SimulatedPlayer::LearnTalents() {
  if (GM.BAT->Unspent() == 0 || !Open("BattleTalent")) return;
  // Goes round until a whole pass learns nothing, so a node that becomes buyable through a later
  // one in the list is still found.
  for (bool learned = true; std::exchange(learned, false);)
    for (const Talents::Node& node : Talents::Nodes()) {
      if (!GM.BAT->CanBuy(node)) continue;
      GM.BAT->ClickNode(node.ID());
      GM.BAT->ClickSpendMAX();
      learned = true;
    }
}

void SimulatedPlayer::EnterPortal() {
  if (!Open("Portal")) return;
  if (!PD.autoFloorActive) GM.POMA->AutoFloorOnOff();
  GM.POMA->EnterPortal();
}

void SimulatedPlayer::LearnSubclass() {
  if (!Open("SubclassTalent")) return;
  for (int click = 0; click < mostClicks && GM.PTH->UnspentPoints() > 0; ++click) {
    // Listed anew for each point, as spending one can change which nodes are ready.
    const auto ready = Those(GM.PTH->Nodes, &TalentPoint::Ready);
    if (ready.isEmpty()) return;
    TalentPoint* node = ready[InTurn("subclass talent", ready.size())];
    // A node that isn't selected needs one click to select it before the click that spends the
    // point.
    if (GM.PTH->Selected() != node) node->Click();
    node->Click();
  }
}

// The farmyard

// He needs 0.4 s for a potato, and leaves the green ones alone.
void SimulatedPlayer::Whack() {
  WreckAPotatoMain& game = *GM.WAP;
  if (!game.Ready() || !Open("WreckAPotato")) return;
  if (PD.AutoWhackAutoOn == 0) game.AutoWhackAutoOnOff();
  game.PressStart();
  while (game.Playing()) {
    Wait(0.35);
    // Read after the wait, so he judges and taps the potato that is up now and not the one he saw
    // before.
    if (game.Current().kind != WreckAPotatoMain::Green) game.Tap(game.Current().hole);
  }
}

void SimulatedPlayer::FeedWorms() {
  if (!Open("WormsBreeding")) return;
  const auto open = Those(GM.WBM->Confections, std::not_fn(&Confection::Locked));
  EnterShare(*GM.IPV->worms, PD.CurrentWormPoopBD, open.size());
  for (Confection* confection : open) confection->AddWormPoop();
  // Poop and larvae share one amount field, so all the poop has to be handed out before the
  // larvae's share is typed.
  EnterShare(*GM.IPV->worms, PD.CurrentWormLarvaBD, open.size());
  // Stops when less than one larva is left. A confection for which the game would ask first is
  // passed over, but its turn counts.
  for (int share = 0; share < open.size() && PD.CurrentWormLarvaBD >= 1; ++share)
    if (Confection* next = open[InTurn("larva", open.size())]; !GM.WBM->AsksBeforeLarvae())
      next->AddWormLarva();
}

void SimulatedPlayer::PourMilk() {
  if (!Open("CowFactory")) return;
  QList<DairyStation*> vats;
  for (const DairyLine* line : GM.COFM->Lines)
    vats << Those(line->Stations.first(2), &DairyStation::TakesMilk);
  // The vats of all lines are counted before the amount is entered: 900 milk for 3 vats makes 300
  // each, whichever line they stand in.
  EnterShare(*GM.IPV->cows, PD.CurrentMilkBD, vats.size());
  for (DairyStation* vat : vats) vat->AddMilk();
}

void SimulatedPlayer::Farm() {
  if (!Open("Farming")) return;
  GM.FAMA->guide->SkipTutorial();
  for (PlotRow* plot : Those(GM.FAMA->Plots, &PlotRow::Ripe)) plot->Click();
  // After the harvest, because only empty plots are sown.
  Sow();
  BuyTiles(*GM.FAMS, GM.FAMS->Tiles);

  const auto open = Those(GM.GHLM->Contagions, [](auto* dish) { return dish->Requirement().isEmpty(); });
  // Only those without a dish are shared out: with 100 in all, 40 assigned and 3 open dishes, each
  // gets 20.
  EnterShare(*GM.IPV->grasshoppers, PD.GrasshopperTotal - PD.GrasshopperAssigned, open.size());
  for (int share = 0; share < open.size() && PD.GrasshopperTotal > PD.GrasshopperAssigned; ++share)
    open[InTurn("grasshopper", open.size())]->ClickAddGrasshopper();
  // Each round gives every line one try, so the first line doesn't get all of its twenty before
  // the others have had any.
  for (int click = 0; click < 20; ++click)
    for (AssemblyLine* line : GM.ASMA->Lines) line->TryToLevelUp();
}

// The newest plant in the first plot, the older ones in the others.
void SimulatedPlayer::Sow() {
  // Must not come out empty: the first plot takes the last entry without asking.
  const auto plants = Those(GM.FAMA->Plants, [](auto* plant) { return plant->Requirement().isEmpty(); });
  for (int plot = 0; plot < GM.FAMA->Plots.size(); ++plot) {
    // Passes over plots that have a plant already. In spite of the name, a `Locked` of 0 is what
    // rules a plot out here.
    if (PD.PlotSetup[plot].ID != 0 || PD.PlotSetup[plot].Locked == 0) continue;
    PlantRow* plant = plot == 0 ? plants.last() : plants[InTurn("plant", plants.size())];
    if (!plant->Selected()) plant->Click();
    GM.FAMA->Plots[plot]->Click();
  }
}

// When it doubles his fries, or the run is a week old.
void SimulatedPlayer::FryPotatoes() {
  if (!Open("Farming")) return;
  GM.FAMA->ClickFriesPrestigeButton();
  // With 500 fries he resets for 501 or more, as those on top of the old ones more than double
  // them.
  if (GM.FAMA->FriesOnReset() > PD.FrenchFriesTotal || PD.TimePassedFarming > 7 * day)
    GM.FAMA->PrestigeToGetFries();
}

// A plot that harvests itself would keep its first plant for ever.
void SimulatedPlayer::SowAnew() {
  if (!Open("Farming")) return;
  GM.FAMA->ClickDeleteAll();
  Sow();
}

// Pets and their journeys

void SimulatedPlayer::BuyPets() {
  if (!Open("Pet")) return;
  PetScreen& screen = *GM.PETM->Screen;
  screen.ClickSwitchRuzoza();
  // From the highest number down, so the later pets have the first claim on what he can spend; 0
  // stands for no pet. Each pet's promotion is looked at after its purchase.
  for (int pet = Pet::count - 1; pet > 0; --pet) {
    screen.SelectPet(pet);
    if (screen.Purchases->TokenOffered() && !screen.Pets[pet]->Owned())
      screen.Purchases->ClickPetTokenBuyYes();
    if (screen.Purchases->PromotionOffered() && screen.Pets[pet]->Equipped())
      screen.Purchases->ConfirmPromotionBuy();
  }
}

void SimulatedPlayer::ChoosePets() {
  if (!Open("Pet")) return;
  PetScreen& screen = *GM.PETM->Screen;
  screen.ClickSwitchRuzoza();
  const std::vector<int> pets = PetsBy(PD, WorthInAFight);
  for (int slot = 1; slot < Pet::farmerSlots; ++slot) {
    // Searched anew for each slot, since filling one changes which pets fit the next.
    const auto best =
        std::ranges::find_if(pets, [&](int pet) { return GM.PETM->Fits(pet, PD.EquipedPetID, slot); });
    // A place in `pets` is a rank. In the ranking 7, 3, 9 a holder 3 stays if the best that fits
    // is 9, while a holder 9 gives way to 7. A holder that isn't in the list counts as last and is
    // replaced.
    const int holder = PD.EquipedPetID[slot];
    if (best == pets.end() || (holder != 0 && std::ranges::find(pets, holder) < best)) continue;
    screen.SelectPet(*best);
    screen.SelectSlot(slot);
  }
}

// The five strongest make the first team, and so on.
void SimulatedPlayer::FormTeams() {
  GM.EXPM->Screen->Places[0]->OpenPetSelection();
  GM.EXPM->Screen->ClickCreateOrModifyTeam();
  PetScreen& screen = *GM.PETM->Screen;
  const std::vector<int> pets = PetsBy(PD, Pet::TotalDungeonDamage);
  for (int team = 0; team < PD.ExpeditionLimit; ++team) {
    screen.SelectLoadout(team + 1);
    // If the loadout didn't change, the pets would go into the team still on show, so he stops.
    if (screen.Loadout() != team + 1) return;
    // Emptied first, so that a team with fewer pets than slots keeps none of its old members.
    for (int slot = 0; slot < Pet::expeditionSlots; ++slot) {
      screen.SelectSlot(slot);
      screen.UnequipSlotSelectedPet();
    }
    // With five slots the first team takes ranks 0 to 4 and the second 5 to 9. Seven pets leave
    // the second team with two.
    for (int slot = 0, next = team * Pet::expeditionSlots;
         slot < Pet::expeditionSlots && next < std::ssize(pets); ++slot) {
      screen.SelectPet(pets[next++]);
      screen.SelectSlot(slot);
    }
    screen.SaveLoadout();
  }
}

void SimulatedPlayer::SendTeams(double hours) {
  if (!Open("Expedition")) return;
  FormTeams();
  // Once more, because forming the teams led him to the pets' screen.
  Open("Expedition");
  ExpeditionScreen& screen = *GM.EXPM->Screen;
  const auto open = Those(screen.Places, [](auto* place) { return place->Requirement().isEmpty(); });
  for (int team = 1; team <= PD.ExpeditionLimit && !open.isEmpty(); ++team) {
    open[InTurn("expedition", open.size())]->OpenPetSelection();
    screen.SelectLoadout(team);
    // The slider runs from 0 for one hour to 1 for the longest journey. Were the longest 15 hours,
    // an absence of 8.5 would give (8 - 1) / 14 = 0.5; less than one hour would fall below the
    // range.
    screen.RefreshSliderValue((std::floor(hours) - 1) / (Expedition::longestHours - 1));
    screen.ClickSendTeam();
  }
}

void SimulatedPlayer::CallTeamsHome() {
  if (!Open("Expedition")) return;
  for (ExpeditionRun* run : Those(GM.EXPM->Screen->Runs, &ExpeditionRun::Place))
    run->ClickCancelExpedition();  // pays in full where the time is up
}

void SimulatedPlayer::ChargeCards() {
  if (!Open("Card")) return;
  CardScreen& screen = *GM.CAMA->Screen;
  const auto cards = Those(screen.Cards, [](auto* card) { return card->InSight() && card->Chargeable(); });
  if (cards.isEmpty() || PD.CurrentCardCharge < 1) return;
  cards[InTurn("card", cards.size())]->SelectCard();
  screen.SpendCharge();
}

// The town has the first pick of the minerals, the miners' shop gets the rest.
void SimulatedPlayer::Settle() {
  // The steps below only turn the pages of the expedition window, so it has to be open before
  // them.
  if (!GM.SHU->Unlocked(ShowUnlock::Outposts) || !Open("Expedition")) return;
  Mine();
  Build();
  Trade();
  GM.EXPM->Screen->OpenPage(ExpeditionScreen::Miners);
  BuyTiles(*GM.MIMA, GM.MIMA->Tiles);
}

// The oldest outposts first. A miner's page lies on the tour's way to the town.
void SimulatedPlayer::Mine() {
  GM.EXPM->Screen->OpenPage(ExpeditionScreen::Outposts);
  GM.OTPM->CloseCaptureNotif();
  // The first outpost in the collection gets miner 1, the second miner 2, and so on.
  for (int miner = 1; const OutpostData& outpost : PD.OutpostsCollection) {
    GM.OTPM->ClickOutpost(outpost.ID);
    GM.OTPM->ClickMinerInList(miner++);
    GM.OTPM->ClickAssignMiner();
  }
  GM.EXPM->Screen->OpenPage(ExpeditionScreen::Miners);
  GM.MIMA->OpenPage(1);
}

void SimulatedPlayer::Build() {
  GM.EXPM->Screen->OpenPage(ExpeditionScreen::Town);
  if (GM.EXPM->Screen->Page() != ExpeditionScreen::Town) return;
  GM.OTPM->FinishFirstTimeOutpostFinalPart();
  const auto& sites = GM.TOMA->Buildings;
  for (int site = 0; site < sites.size() && GM.TOMA->BuilderFree(); ++site)
    sites[InTurn("building", sites.size())]->ClickBuild();
}

// Every deal that he can pay, with all his charges.
void SimulatedPlayer::Trade() {
  // Counts down to 0 inclusive: with 2 charges he visits the stalls three times, the first time
  // for the deals that are already there.
  for (int charges = PD.TradeCenterCurrentCharge; charges >= 0; --charges) {
    for (int stall = 0; stall < std::ssize(PD.Deal); ++stall) GM.TRC->ClickTradeDeal(stall);
    GM.TRC->NewTrade();
  }
}

// Souls

void SimulatedPlayer::ClaimQuests() {
  if (!Open("Quest")) return;
  for (DailyQuest* quest : GM.QUM->Quests) quest->ClickClaim();
}

// He buys what lasts, and drinks the potions that he is given.
void SimulatedPlayer::SpendSouls() {
  Open("SoulShop");
  SoulMain& shop = *GM.SOM;
  // A potion is known by the folder of its icon. A potion with an icon from elsewhere would be
  // bought along with the lasting goods and not drunk.
  const auto potion = [](auto* tile) { return tile->Icon().startsWith("potion/"); };
  BuyTiles(shop, Those(shop.Tiles, std::not_fn(potion)));
  for (ShopTile* tile : Those(shop.Tiles, potion)) {
    shop.Select(tile);
    shop.ClickUse();
  }
}

// New beginnings

// The first that is open and unwon. One that he has had to give up waits for ten days.
bool SimulatedPlayer::TakeChallenge() {
  if (!Open("Challenge")) return false;
  for (const ChallengeEntry* entry : GM.CHAM->Entries) {
    const int code = entry->Code();
    // One that he began on day 30 is passed over until day 40.
    if (challengeTriedOn.contains(code) && Days() < challengeTriedOn[code] + 10) continue;
    // Labor begone costs a life, and is worth it where it saves a world.
    const int labor = Challenge::LaborDifficulty(code);
    // 0 means that the challenge is of another kind. Were a world 10 areas long and the start at
    // area 11, his best area would have to be 21 or more.
    if (labor != 0 && Challenge::StartArea(PD, labor) + areasOfWorld > PD.AscensionBestArea) continue;
    GM.CHAM->Select(code);
    GM.CHAM->SelectClass(1);
    // Asked after both selections, since the answer is about the chosen challenge and class.
    if (!GM.CHAM->CanStart()) continue;
    challengeTriedOn[code] = Days();
    GM.CHAM->EnterChallenge();
    return true;
  }
  return false;
}

// Once a day, into a challenge or the next class.
void SimulatedPlayer::Reincarnate() {
  GM.CHAM->CloseWinBox();
  if (PD.CurrentReincarnationTimer < 20 * hour) return;
  if (Open("Challenge")) GM.CHAM->GiveUpChallenge();
  if (!Open("Reincarnation")) return;
  // When the turn is 0 no challenge is tried at all. Otherwise an ordinary reincarnation follows
  // only if none could be taken, and its window is opened again because TakeChallenge has opened
  // another.
  if (InTurn("challenge", 2) == 0 || !TakeChallenge()) {
    Open("Reincarnation");
    GM.RCM->SelectClass(1 + InTurn("class", classCount));
    GM.RCM->ClickReincarnation();
  }
  Wait(3);
}

void SimulatedPlayer::Ascend() {
  GM.ASM->CloseEvoBox();
  if (!GM.ASM->RequirementMet() || GM.ASM->Offered() != AscendMain::Ascension || !Open("Ascend")) return;
  GM.ASM->Confirm(AscendMain::Ascension);
  // After an ascension every challenge may be tried again without the wait of ten days.
  challengeTriedOn.clear();
  Wait(5);
}

void SimulatedPlayer::Transcend() {
  if (!GM.TR->Available() || !Open("Transcendence")) return;
  GM.TR->Confirm();
  Wait(6);
}
