/*
 * Checks the gems from their formula up to their window: how a bonus grows with the amount, how
 * drops are drawn, which sockets count and what a jewel upgrade takes. The fixture plays a new
 * game at Transcendence 1. Its tests set amounts straight in PD.Artifacts, then act through the
 * handler or by clicks, and read the result from BonusList. A gem's own bonus shows there only
 * once the gem sits in an open socket.
 */
#include <gmock/gmock.h>

#include "BonusesFunction.h"
#include "GemKinds.h"
#include "Jewel.h"
#include "NewGame.h"
#include "Playtest.h"
#include "Transcendence.h"

namespace {

using ID = BonusIDEnum;
using testing::ElementsAre;

// The same numbers index PD.Artifacts, GemKinds() and the gem buttons of the window.
constexpr int fighter = 0, potato = 1, scholar = 2, confectioner = 4, milk = 6, fries = 26;

class GemsTest : public testing::Test, protected NewGame {
 protected:
  GemsTest() { PD.Transcendence = 1; }

  double Total() const {
    double total = 0;
    for (const ArtifactData& owned : PD.Artifacts) total += owned.Amount;
    return total;
  }
  void Own(std::initializer_list<int> kinds, double amount = 1) {
    for (const int kind : kinds) PD.Artifacts[kind].Amount = amount;
  }

  ArtifactHandler& gems = *GM.ARH;
};

TEST(Gems, TheCurveBendsAtItsMilestones) {
  using enum Milestone::Type;
  GemKind gem{};
  gem.BonusID = ID::MILKBONUS;
  gem.Rarity = 4;
  gem.DropchancePPM = 1000;
  gem.Bonus = 2;
  gem.Gain = 1.01;
  gem.Milestones = {
      {{BonusMultiplier, 3}, {DropChance, 1.5}, {GainMultiplier, 2}, {GainPower, 2}, {BonusPower, 1}}};
  // Early gems weigh more: the factor is 5 at no gems, about 2.47 at 80, and sinks towards 1.
  const auto damping = [](double amount) { return 1 + 4 * std::exp(-amount / 80); };
  // The first 75 gems count one and a half times in the exponent: 49 gems give 49 + 24.5 - 1 =
  // 72.5, and 250 give 250 + 37.5 - 1 = 286.5.
  const auto grown = [&](double gain, double amount) {
    return (std::pow(gain, amount + 0.5 * std::min(amount, 75.0) - 1) - 1) * damping(amount);
  };
  // The amounts sit at the edges of the milestones. At 50 the growth is tripled, at 250 the gain
  // of 1.01 has become 1.02, and by 1000 it is squared to 1.0404 and the whole growth is squared
  // too. The first gem's 2 stays outside all of this.
  const std::pair<double, double> bonuses[] = {{0, 0},
                                               {1, 2},
                                               {49, 2 + grown(1.01, 49)},
                                               {50, 2 + 3 * grown(1.01, 50)},
                                               {250, 2 + 3 * grown(1.02, 250)},
                                               {1000, 2 + std::pow(3 * grown(1.0404, 1000), 2)}};
  for (const auto& [amount, bonus] : bonuses)
    EXPECT_NEAR(ToDouble(gem.GetBonus(amount)), bonus, bonus * 1e-9);
  EXPECT_EQ(gem.Dropchance(99, 0), 1000);
  // The milestone at 100 gems makes 1000 into 1500, and the second argument brings the remaining
  // factor of 4.
  EXPECT_EQ(gem.Dropchance(100, 20), 6000);

  for (const int slowed : {ID::PETDMG, ID::FRIESBONUS}) {
    gem.BonusID = slowed;
    // For these two bonuses 2500 gems count as 1507: the first 1500 in full, the other 1000 as
    // only 7. Logarithms are compared because the values are huge.
    EXPECT_NEAR(Log10(gem.GetBonus(2500)), 2 * std::log10(3 * grown(1.0404, 1500 + 5 + 2)), 1e-6);
  }
  gem.BonusID = ID::RESIDUEBONUS;
  gem.Gain = 0.1;
  // This bonus grows by a fraction and not by a power: ten gems give 3 + 4.53 * 10 / 2510, about
  // 3.018.
  EXPECT_NEAR(ToDouble(gem.GetBonus(10)), 2 + 1 + damping(10) * 10 / 2510, 1e-9);

  for (const auto& [total, factor] : {std::pair{0, 1}, {100, 10}, {1100, 60}, {11'100, 150}, {115'100, 651}})
    EXPECT_DOUBLE_EQ(PassiveFactor(total), factor);
}

TEST(Gems, EveryKindHasABonusOfItsOwnAndEveryGemIsWorthHaving) {
  // Seeded with two bonuses that no gem may carry, so a kind that uses one fails the insert below
  // like a duplicate.
  std::set<int> bonuses = {ID::REINCARNATIONEXP, ID::ITEMRATING};
  for (const GemKind& gem : GemKinds()) {
    EXPECT_LE(gem.TranscendenceUnlock, lastTranscendence);
    EXPECT_TRUE(bonuses.insert(gem.BonusID).second) << gem.BonusID;
    constexpr int last = 5000;
    // Stops at the first gem that adds nothing, so a failure names the amount where the curve goes
    // flat or falls.
    int amount = 1;
    while (amount < last && gem.GetBonus(amount + 1) > gem.GetBonus(amount)) ++amount;
    EXPECT_EQ(amount, last) << gem.BonusID;
  }
}

TEST_F(GemsTest, GemsDropWhereAndWhenTheyMay) {
  gems.DropGems({{1, 3000}, {9, 3000}}, false);
  EXPECT_EQ(gems.Amount(fighter), 1) << "the areas count together";
  gems.DropGems({{81, 1e5}}, false);
  EXPECT_EQ(gems.Amount(scholar), 16);
  for (size_t kind = 0; kind < GemKinds().size(); ++kind)
    EXPECT_EQ(gems.Amount(kind) > 0,
              GemKinds()[kind].source == GemKind::World && GemKinds()[kind].TranscendenceUnlock == 1);
  // Each gem adds 9% here, whatever its kind and without a socket.
  EXPECT_DOUBLE_EQ(ToDouble(gems.BonusList[ID::REINCARNATIONEXP]), 1 + 0.09 * Total());

  double before = Total();
  gems.DropExpeditionGems(0.99);
  EXPECT_EQ(Total(), before);
  gems.DropExpeditionGems(300);
  // 300 * 1.5 / 1.26 is about 357 gems; the margin leaves room for the dice.
  EXPECT_NEAR(Total() - before, 300 * 1.5 / 1.26, 40);
  EXPECT_NEAR(gems.Amount(confectioner), 300 * 1.5 * gems.Chance(confectioner), 40);

  // Three more draws, each scaled by 0.55, beside the first.
  for (const auto& [plant, often] : {std::pair{3, 1.0}, {9, 1 + 3 / 0.55}}) {
    // Harvests taken one by one or ten at a time must bring the same, so the loop below steps by
    // atOnce and both runs come to 15'000 harvests.
    for (const int atOnce : {1, 10}) {
      Own({milk, milk + 1}, 0);
      for (int harvest = 0; harvest < 15'000; harvest += atOnce) gems.DropPlantGem(plant, atOnce);
      // Plant 3 should bring about 24, give or take 15, and plant 9 about 155, give or take 38.
      // The margin grows with the root of the mean, as the spread of a random count does.
      EXPECT_NEAR(gems.Amount(milk), 24 * often, 15 * std::sqrt(often)) << plant << ", " << atOnce;
    }
  }
  PD.Transcendence = 5;
  for (int harvest = 0; harvest < 20'000; ++harvest) gems.DropPlantGem(8, 1);
  EXPECT_NEAR(gems.Amount(fries), 20'000 * gems.Chance(fries), 20);
}

TEST_F(GemsTest, OnlyWhatSitsInTheJewelWorks) {
  Own({fighter, potato, scholar});
  // Calculated before any gem is set, to have the value without one. SetSocket has to repeat the
  // calculation by itself for the doubled value below.
  GM.BOF->DediradiBonusesCalc();
  const LargeNumber potatoes = PD.DediradiBonusesBD;
  gems.SetSocket(0, fighter);
  gems.SetSocket(1, potato);
  gems.SetSocket(2, scholar);
  EXPECT_EQ(PD.DediradiBonusesBD, 2 * potatoes);
  EXPECT_EQ(gems.BonusList[ID::CLASSEXP], 1) << "that socket is closed";

  gems.SaveLoadout(0, " ");
  gems.SetSocket(0, potato);
  gems.SetSocket(1, scholar);
  for (const int loadout : {0, 1}) gems.LoadLoadout(loadout);  // the second was never saved
  // The loadout brings back the first two sockets, and loading the unsaved one must not empty
  // them; -1 is an empty socket.
  EXPECT_THAT(PD.EquipedArtifacts, ElementsAre(fighter, potato, -1, -1, -1, -1));
  EXPECT_EQ(gems.BonusList[ID::POTATO], 2);
  EXPECT_EQ(gems.BonusList[ID::CLASSEXP], 1);

  Own({potato}, 80);
  gems.Transcend();
  EXPECT_EQ(gems.Amount(potato), 50);
  // The potato is still in its socket, so its bonus has to follow the amount down from 80 to 50 at
  // once.
  EXPECT_EQ(gems.BonusList[ID::POTATO], GemKinds()[potato].GetBonus(50));
  GM.NGS->Step1();
  EXPECT_THAT(gems.BonusList, testing::Each(LargeNumber(1)));
}

TEST_F(GemsTest, AnUpgradeIsPaidWholeOrNotAtAll) {
  Own({potato});
  gems.SetSocket(0, potato);
  PD.CurrentResidueBD = 3e50;
  PD.ProteinCurrent = 1e25;
  PD.CurrentMinerals[1] = 5000;
  // One mineral alone falls short, and the protein must stay untouched for it. With 2501 the same
  // call goes through and takes all the protein.
  PD.CurrentMinerals[2] = 2499;
  gems.UpgradeJewel();
  EXPECT_EQ(PD.ProteinCurrent, 1e25);
  PD.CurrentMinerals[2] = 2501;
  gems.UpgradeJewel();
  EXPECT_EQ(PD.ArtifactTier, 1);
  EXPECT_EQ(PD.ProteinCurrent, 0);
  // A single potato gives 2, and the first tier adds a tenth to it.
  EXPECT_DOUBLE_EQ(ToDouble(gems.BonusList[ID::POTATO]), 2.2);

  // With plenty of everything, only Transcendence can still hold back the second tier.
  PD.CurrentResidueBD = PD.ProteinCurrent = PD.SweetDediradi = PD.SkullPowder = 1e200;
  PD.CurrentMinerals.fill(1e200);
  EXPECT_FALSE(gems.CanUpgradeJewel());
  PD.Transcendence = 2;
  EXPECT_TRUE(gems.CanUpgradeJewel());

  PD.Transcendence = lastTranscendence;
  PD.ArtifactTier = 4;
  EXPECT_FALSE(gems.jewel->InvitesUpgrade());
  gems.jewel->SelectJewel();
  EXPECT_THAT(gems.jewel->Description().toStdString(), testing::EndsWith("Coming soon"));
}

TEST_F(GemsTest, GemsAreSocketedAndKeptAsALoadoutInTheWindow) {
  Own({fighter, potato, scholar}, 260);
  Playtest play(GM);
  play.Open("Artefact");
  // The potato goes to the socket that is clicked, the fighter by Equip to the free one. The last
  // click meets a full socket and must not replace its gem.
  for (const char* step : {"gem1", "socket1", "gem0", "Equip", "gem2", "socket1"}) play.Click(step);
  EXPECT_THAT(PD.EquipedArtifacts, ElementsAre(fighter, potato, -1, -1, -1, -1))
      << "a full socket is selected";
  // Equip does replace the gem, in the socket selected just before.
  for (const char* step : {"gem2", "Equip"}) play.Click(step);
  EXPECT_THAT(PD.EquipedArtifacts, ElementsAre(fighter, scholar, -1, -1, -1, -1));

  for (const char* step : {"Loadout 1", "Loadout 2", "Save", "name"}) play.Click(step);
  play.Type("b");
  // The second loadout is now found by its new name, while the third is saved without one and
  // keeps its number. The first socket is emptied last, so that Load has something to bring back.
  for (const char* step : {"yes", "b", "Loadout 3", "Save", "yes", "Loadout 3", "b", "socket0", "Unequip"})
    play.Click(step);
  EXPECT_EQ(PD.ArtifactLoadoutNames[1], "b");
  EXPECT_EQ(PD.ArtifactLoadoutNames[2], "") << "a number isn't a name, it changes with the language";
  EXPECT_EQ(PD.EquipedArtifacts[0], -1);
  play.Click("Load");
  EXPECT_EQ(PD.EquipedArtifacts[0], fighter);

  play.Click("socket4");
  EXPECT_TRUE(play.Shows("Upgrade Jewel to Tier 1"));
  play.Click("gem4");
  EXPECT_TRUE(play.Shows("36.08%")) << "of the hours, as three kinds can come";
  play.DoubleClick("jewel");
  EXPECT_FALSE(play.Shows("Upgrade Jewel to Tier 1")) << "it turns over once";
}

}  // namespace
