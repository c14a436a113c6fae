/*
 * Checks the card rules of a new game, mostly by setting fields of PD, calling CardMain and
 * reading the fields back; the last test goes through the screen instead. State builds up within a
 * test, so the order of its calls matters. Charge time is passed in as seconds.
 */
#include <gtest/gtest.h>

#include "CardScreen.h"
#include "NewGame.h"
#include "Playtest.h"

namespace {

struct CardsTest : testing::Test, NewGame {
  CardMain& CAMA = *GM.CAMA;
  CardData& Card(int slot) { return PD.CardsCollection[slot]; }
};

TEST_F(CardsTest, PowersMultiplyEachOtherAndTheLevelTheirEffect) {
  const struct {
    int slot;
    double temporary, permanent, level, bonus;
  } cases[] = {
      {1, 0, 0, 50, 1},
      {1, 1.69, 0, 0, 1 + 0.018 * 1.44},
      {1, 1, 1.3, 50, 1 + (1.018 * (1 + 0.009 * 1.2) - 1) * 2},
      {24, 64, 49, 0, (1 + 0.018 * 1.09 * 1.09) * (1 + 0.0135 * 1.21)},
      {26, 1e100, 1e50, 400, 1 + (1.1 * 1.02 - 1) * 2},
      {29, 1600, 0, 1000, 1 + 0.0504 * 2},
  };
  // In the third row the powers make 1.018 * 1.0108 = 1.0289944, and level 50 doubles what exceeds
  // 1, which gives 1.0579888. The first row has no powers, so there is nothing to double.
  for (const auto& [slot, temporary, permanent, level, bonus] : cases) {
    Card(slot).PowerTempBD = temporary;
    Card(slot).PowerPermaBD = permanent;
    Card(slot).Level = int(level);
    EXPECT_NEAR(ToDouble(CAMA.GetCardBonus(slot)), bonus, 1e-9) << slot;
  }
}

TEST_F(CardsTest, LevelsOutlastAscensionsFromTheFifteenthOn) {
  CAMA.ExpGained(Card(0), 2100);
  EXPECT_EQ(PD.CurrentCardLevel, 2);
  EXPECT_NEAR(ToDouble(Card(0).ExpNeededBD), 1102.5, 0.001);
  Card(0).PowerTempBD = Card(0).PowerPermaBD = 5;
  PD.AscensionCount = 15;
  CAMA.Ascend();
  EXPECT_EQ(Card(0).Level, 2);
  EXPECT_EQ(Card(0).PowerTempBD, 0);
  PD.AscensionCount = 14;
  CAMA.Ascend();
  EXPECT_EQ(Card(0).Level, 0);
  EXPECT_EQ(Card(0).PowerPermaBD, 5);
  CAMA.Transcend();
  EXPECT_EQ(Card(0).PowerPermaBD, 0);
}

TEST_F(CardsTest, ChargesComeOneACallAndNoTimeIsBankedWhileFull) {
  PD.SoulOldClock = 1;
  PD.WAPCardChargeTimer = 10;
  // Time enough for more than two charges, yet one call yields one. The next call takes the second
  // from what was banked, and two more leave the full wait of 29'160 seconds.
  CAMA.ChargeTimerPass(200'000);
  EXPECT_EQ(PD.CurrentCardCharge, 1);
  for (int second = 0; second < 3; ++second) CAMA.ChargeTimerPass(1);
  EXPECT_EQ(PD.CurrentCardCharge, 2);
  EXPECT_DOUBLE_EQ(PD.CardChargeTimeleft, 29'160);
  EXPECT_FALSE(CAMA.ChargesWait()) << "there is no card to spend them on";
  Card(0).Found = 1;
  EXPECT_TRUE(CAMA.ChargesWait());

  PD.PetsSpecial[67].Active = 1;
  PD.CurrentCardCharge = 0;
  // 29'160 / 1.1 is 26'509.09 seconds, so the 26'510 below are just enough.
  EXPECT_EQ(CAMA.Screen->NextCharge(), "07:21:49") << "29,160 seconds, a tenth faster";
  CAMA.ChargeTimerPass(26'510);
  EXPECT_EQ(PD.CurrentCardCharge, 1);
}

TEST_F(CardsTest, AChargeMakesPowerPermanentAndIsNeverWasted) {
  PD.AscensionCount = 6;
  PD.CurrentCardCharge = Card(0).Found = Card(2).Found = 1;
  Card(0).PowerTempBD = 1000;
  Playtest play(GM);
  play.Open("Card");
  play.Click("card/2");
  // Card 2 was given no power, so the charge must stay unspent: the steps below need it to move 25
  // of card 0's 1000.
  EXPECT_FALSE(play.Shows("charge") || CAMA.SpendCharge(2));
  play.Click("card/17");
  play.Click("charge");
  play.Click("yes");
  EXPECT_TRUE(play.Shows("Charge spent"));
  play.Click("yes");
  EXPECT_TRUE(play.Shows("You have no Charges left"));
  EXPECT_NEAR(ToDouble(Card(0).PowerTempBD), 975, 1e-6);
  EXPECT_NEAR(ToDouble(Card(0).PowerPermaBD), 25, 1e-6);
}

}  // namespace
