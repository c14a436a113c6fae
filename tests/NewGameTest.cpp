/*
 * Starts a new game on top of a long one, in each of the three kinds, and checks what is
 * forgotten, what stays and what is given. OldGame first fills the record and then begins anew in
 * its constructor, so a test sees only the result. Many checks add up several flags or amounts and
 * compare the sum, which keeps a whole group in one line.
 */
#include <gmock/gmock.h>

#include "NewGame.h"

namespace {

using Mode = NewGameScript::GameMode;

// A long game, with something in each of the groups that the three kinds treat differently.
struct OldGame : NewGame {
  // The base class has already begun one game, so these values overwrite a fresh record.
  // Step1(mode) has to stay last: whatever is written after it would count as kept.
  explicit OldGame(Mode mode) {
    PD.TimePlayed = 1e6;
    PD.AscensionCount = PD.AscensionCountTotal = 45;
    PD.PotatoCurrentBD = PD.WormAttackLevelBD = PD.ACUMilkBD = 1e30;
    PD.AreaEasyProgress.fill(100);
    PD.portalActive = true;
    PD.avaiblePoints.fill(9);
    PD.SkullEvolutionDone = 1;
    PD.ExpeShopGroundSlotLevel = 3;
    PD.FreeSoul = PD.TotalSoul = 500;
    PD.SoulOldClock = PD.SoulAdsBanner = PD.SoulSeedDetector = PD.SoulPetToken = 1;
    PD.CouponReward[0] = PD.CouponReward[24] = 1;
    PD.DailyQuest1 = 7;
    PD.HoerLoadoutName[1] = "Mine";
    PD.HoerL2Node[3] = 5;
    PD.NumberFormatting = 2;
    PD.CurrentMusicVolume = 0;
    PD.XmasCartCosmetic = PD.TutorialPart19 = 1;
    PD.uuid = "known";
    PD.BestArea = 45;
    GM.NGS->Step1(mode);
  }
};

TEST(NewGameKinds, AllForgetTheGameAndKeepThePlayer) {
  for (const Mode mode : {Mode::FreshGame, Mode::NewGame, Mode::NewGamePlus}) {
    SCOPED_TRACE(mode);
    OldGame game(mode);
    const PlayerData& PD = game.PD;
    EXPECT_EQ(PD.TimePlayed + PD.AscensionCount + PD.AreaEasyProgress[81], 0);
    EXPECT_EQ(PD.PotatoCurrentBD + PD.WormAttackLevelBD + PD.ACUMilkBD, 0);
    EXPECT_EQ(PD.portalActive + PD.avaiblePoints[5] + PD.SkullEvolutionDone, 0);
    EXPECT_EQ(PD.NumberFormatting, 2);
    EXPECT_EQ(PD.XmasCartCosmetic + PD.TutorialPart19 + PD.CouponReward[24], 3);
    EXPECT_EQ(PD.uuid, "known");
    EXPECT_EQ(PD.CartUnlocked[4], 1);
    EXPECT_EQ(PD.GameMode, mode == Mode::NewGamePlus);
    // Only a fresh game brings the settings back to their defaults, here a volume of 25. The other
    // two kinds leave the music off, as the player had it, and keep the loadouts too.
    EXPECT_EQ(PD.CurrentMusicVolume, mode == Mode::FreshGame ? 25 : 0);
    EXPECT_EQ(PD.HoerL2Node[3], mode == Mode::FreshGame ? 0 : 5);
    EXPECT_EQ(PD.HoerLoadoutName[1] == "Mine", mode != Mode::FreshGame);
    EXPECT_EQ(PD.DailyQuest1, mode == Mode::NewGame ? 7 : 0);
    // The new game must also run: within 20 seconds something has to be killed.
    game.Wait(20);
    EXPECT_GT(PD.ACUDediradiKilled, 0);
  }
}

TEST(NewGameKinds, SoulsStayWithThePlayer) {
  // Souls outlast this kind of new game, but what was bought in the expedition shop doesn't: the 3
  // ground slots are gone.
  const OldGame game(Mode::NewGame);
  EXPECT_EQ(game.PD.TotalSoul, 500);
  EXPECT_EQ(game.PD.PetTokenCurrent, 2);
  EXPECT_EQ(game.PD.CardChargeTimeleft, 32'400);
  EXPECT_EQ(game.PD.ExpeShopGroundSlotLevel, 0);
}

TEST(NewGameKinds, TheLeagueBeginsWithoutSoulsButWithGifts) {
  const OldGame game(Mode::NewGamePlus);
  const PlayerData& PD = game.PD;
  EXPECT_EQ(PD.TotalSoul + PD.SoulAdsBanner + PD.SoulSeedDetector + PD.PetTokenCurrent + PD.CouponReward[0],
            0);
  EXPECT_EQ(PD.AscensionCountTotal, 0) << "for the ranking";
  EXPECT_EQ(PD.CardChargeTimeleft, 43'200);
  // More than the 3 slots of the old game, so this is a gift and no remainder.
  EXPECT_EQ(PD.ExpeShopGroundSlotLevel, 4);
  EXPECT_EQ(PD.SlotGround, 2);
  EXPECT_EQ(PD.MaxInventory, 12);
  EXPECT_EQ(PD.NodeT2Unlocked, 6);
  EXPECT_EQ(PD.AreaAuto + PD.BAUAttackAuto + PD.TutorialPart17 + PD.CurrentLeague + PD.BaseStatsNodeLevel1,
            5);
}

}  // namespace
