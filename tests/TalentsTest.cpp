/*
 * Plays the talent tree through the clicks a player would make and checks what lands in the
 * player's record. The fixture hands out points, buys nodes, starts new lives and saves loadouts;
 * the talents and the loadouts work on one shared PD, so what is bought through one is what the
 * other saves, compares or buys again. Points have to be given before a purchase, because a
 * refused one raises no error and just leaves the record as it was. The table test needs no game,
 * and the last test goes through the window with mouse, wheel and touch.
 */
#include <gmock/gmock.h>

#include <QTest>

#include "BattleTalentLoadout.h"
#include "CellTexts.h"
#include "NewGame.h"
#include "NotificationManager.h"
#include "Playtest.h"
#include "SaveText.h"
#include "TalentTexts.h"
#include "TalentTreeView.h"
#include "Text.h"

using namespace Talents;
using testing::HasSubstr;

namespace {

class TalentsTest : public testing::Test, public NewGame {
 protected:
  // The points are set, not added: Give(9) and then Give(15) leave 15 to count with, not 24. The
  // recalculation carries the new figure into what can be spent.
  void Give(int points) {
    PD.RewardTalentPoints = points;
    talents.CalculateCurrentTalentPoints();
  }
  // Buys in the order given, which is the order NodeOrder records, and takes as many levels of a
  // node as its cap and the points allow.
  void Buy(std::initializer_list<int> ids) {
    for (const int id : ids) {
      talents.ClickNode(id);
      talents.ClickSpendMAX();
    }
  }
  // Writes the levels straight into the record, past prices, neighbours and gates.
  // TalentPointsInvested and NodeOrder therefore know nothing of them.
  void Max(std::initializer_list<int> ids) {
    for (const int id : ids) Level(PD, id) = NodeOf(id).Cap();
  }
  // The automatic save has to come first, because the resets empty the tree and the order it would
  // save.
  void NewLife() {
    loadouts.LoadoutAutoSave();
    talents.ResetTalentTree();
    talents.ResetOrderNode();
  }
  // Slots are numbered through the classes in pairs: 0 and 1 belong to Ruzoza, 2 is the first of
  // Smasher.
  void SaveAndLoad(int slot) {
    loadouts.Slots[slot]->Click();
    loadouts.LoadoutSave();
    loadouts.LoadoutSelect();
  }
  // The title, description and facts are joined by '|', so one expected string can reach across
  // the end of the description into the facts.
  std::string Told(int id) {
    talents.ClickNode(id);
    return QStringList(
               {talents.Title(), talents.Description(), QString::fromStdString(Cells(talents.Facts()))})
        .join('|')
        .toStdString();
  }

  BattleTalents& talents = *GM.BAT;
  BattleTalentLoadout& loadouts = *GM.BATL;
};

TEST(TalentTable, SectionsHaveOneShapeAndNodesHaveRoom) {
  std::set<int> ids;
  for (const Node& node : Nodes()) {
    ids.insert(node.ID());
    // Comparing addresses takes each pair of nodes once and keeps a node from being measured
    // against itself.
    for (const Node& other : Nodes())
      if (&other < &node) ASSERT_GT(QLineF(node.Place(), other.Place()).length(), 0.99) << node.ID();
  }
  EXPECT_EQ(ids.size(), 462u);
  EXPECT_EQ(Lines().size(), 510u);
  // Start is no node and has no place, so the lines that leave it can't be measured.
  for (const Line& line : Lines())
    if (line.from != Start)
      EXPECT_LT(QLineF(NodeOf(line.from).Place(), NodeOf(line.to).Place()).length(), 3.5) << line.to;
}

TEST_F(TalentsTest, EveryClassCanBuyTheWholeTreeByHand) {
  PD.RuzozaNodeT2Unlocked = PD.SmasherNodeT2Unlocked = PD.HoerNodeT2Unlocked = 1;
  PD.HarvesterNodeT2Unlocked = PD.RancherNodeT2Unlocked = PD.FreeloaderNodeT2Unlocked = 1;
  Give(5000);
  // The record's own class is the loop counter, so whatever reads PD.CurrentClass follows along
  // without a further step.
  for (PD.CurrentClass = 1; PD.CurrentClass <= classCount; ++PD.CurrentClass) {
    NewLife();
    // One pass in table order can reach a node before its neighbour is at its cap or its gate is
    // open. The passes repeat until one of them invests nothing more; the -1 makes sure that there
    // is a first.
    for (int before = -1; before != PD.TalentPointsInvested;) {
      before = PD.TalentPointsInvested;
      for (const Node& node : Nodes()) Buy({node.ID()});
    }
    EXPECT_EQ(PD.TalentPointsInvested, wholeTree) << PD.CurrentClass;
    EXPECT_EQ(SkillLevel(PD, PD.CurrentClass), 6);
    EXPECT_EQ(PointSpentRequired(PD), 3650);
  }
}

TEST_F(TalentsTest, LevelsGivePoints) {
  // The figures agree with a point for each full hundred of a class's highest level: 99, 100 and
  // 250 give 0, 1 and 2, which with the 4 given make 7. The current level of 29 brings the sum to
  // 9.
  PD.Class1HighestLevel = 99, PD.Class2HighestLevel = 100, PD.Class6HighestLevel = 250;
  PD.CurrentLevel = 29;
  Give(4);
  EXPECT_EQ(PD.PermaTalentPoints, 7);
  EXPECT_EQ(PD.ACUTalentsPoint, 9);
  EXPECT_EQ(talents.Unspent(), 9);
  // In this challenge the 9 points neither show as unspent nor buy anything.
  PD.CurrentChallenge = 8;
  Buy({S(1)});
  EXPECT_EQ(PD.Node[1], 0);
  EXPECT_EQ(talents.Unspent(), 0);
}

TEST_F(TalentsTest, APurchaseAsksForNeighboursPointsAndCap) {
  Give(8);
  // Neither node has a bought neighbour yet, so 8 points in hand don't help.
  Buy({S(4), S(58)});
  EXPECT_EQ(PD.TalentPointsInvested, 0);
  talents.ClickNode(S(1));
  talents.ClickSpend();
  Buy({S(4)});
  EXPECT_EQ(PD.TalentPointsInvested, 1) << "the neighbour isn't at its cap";

  // From here a click on a node also buys it. S(1) has one level and takes the 4 that are left to
  // its cap of 5, so 3 of the 8 points remain for S(4).
  talents.OneClickBuyMaxOnOff();
  talents.ClickNode(S(1));
  talents.ClickNode(S(4));
  EXPECT_EQ(PD.Node[1], 5);
  EXPECT_EQ(PD.Node[4], 3);
  EXPECT_EQ(PD.NodeOrder[4], 2);
  EXPECT_EQ(talents.LastMaxed(), S(1));
  EXPECT_EQ(talents.FirstTimeArrows(), QList{S(2)});
  EXPECT_EQ(std::ranges::count_if(Lines(), [&](const Line& line) { return line.Lit(PD); }), 2);
}

TEST_F(TalentsTest, TheSecondTierLiesUnderACloudAndBehindARisingGate) {
  Max({S(26)});
  // The tier asks how much has been invested, so the total is set by hand. Max alone wouldn't move
  // it.
  PD.TalentPointsInvested = 500;
  Give(600);
  Buy({S(43)});
  EXPECT_EQ(PD.Node[43], 0);
  PD.RuzozaNodeT2Unlocked = 1;
  // Buying S(43) raises the gate for the next node of the tier. The 500 points were enough for the
  // first, but S(44) then asks for 10 more.
  Buy({S(43), S(44)});
  EXPECT_EQ(PD.Node[43], 1);
  EXPECT_EQ(PD.Node[44], 0);
  EXPECT_THAT(Told(S(44)), HasSubstr("nodes\nYou also need to spend 10 more"));
  EXPECT_EQ(Told(S(43)),
            "LCK & Skulls Bonus|Multiply the total node bonus from LCK & Skulls by 5%|"
            "Level 1/1 Cost 5 Talent Point");
}

TEST_F(TalentsTest, NodesTellWhatTheyGive) {
  for (const Node& node : Nodes()) Max({node.ID()});
  PD.SmasherNodeT2Unlocked = PD.RuzozaNodeT2Unlocked = 1;
  // The factor of 3 shows in the first case: CON gives 30 a level, and 5 levels make 150.
  PD.NodeBaseStatsBonuses = 3;
  // Some rows differ only in the ascensions, to catch the change on its exact count: S(7) still
  // gives 20% at 29 and has expired at 30, and B(2) gains its second bonus at 7.
  const struct {
    int id, job, ascensions;
    const char* told;
  } cases[] = {
      {S(2), 1, 0, "CON provides by 30|Level 5/5 Bonus 150 Cost 1 "},
      {S(7), 1, 29, "by 20%|Level 5/5 Bonus 100% "},
      {S(7), 1, 30, "by 0% (Expired)|Level 5/5 Bonus 0% "},
      {B(2), 1, 6, "by 1|Level 3/3 Bonus 3 Cost 5 "},
      {B(2), 1, 7, "by 1 & Larva Efficiency by 10%|Level 3/3 Bonus 3 & 30% "},
      {B(6), 1, 5, "by 25% & Item rating by 5%|Level 3/3 Bonus 75% & 15% "},
      {B(3), 1, 0, "by x0.3|Level 3/3 Bonus 0.9 "},
      {B(4), 1, 0, "by 10% for 0.5s\n\n(this node is exclusive to Ruzoza)|Level 3/3 Bonus 60% & 3.0s "},
      {B(4), 2, 0, "adjacent nodes|Cost 5 "},
      {B(18), 2, 0, "Bonus 30% Cost"},
      {B(46), 4, 0, "Bonus 30% & 6 Kill "},
      {B(60), 5, 0, "Rancher & Reach 2-8-50)|Level 3/3 Bonus 30% & 6s "},
      {B(74), 6, 0, "Bonus 15.0% & 60s "},
      {B(10), 1, 0, "by 25%|Level 1/1 Cost 15 "},
      {S(101), 1, 0, "STR Bonus|Multiply the total node bonus from STR by 10%|"},
      {G(12), 1, 0, "from STR & Potato by 50%|Level 1/1 Cost 25 "},
      {G(12), 1, 30, "STR & Potato Bonus|Multiply the total node bonus from STR & Potato (Expired) by 50%|"},
      {G(4), 1, 0, "All Stats|Multiply all the Stat nodes (STR, CON, DEX, AGI & LCK) by 10%|"},
  };
  for (const auto& [id, job, ascensions, told] : cases) {
    PD.CurrentClass = job;
    PD.AscensionCount = ascensions;
    EXPECT_THAT(Told(id), HasSubstr(told));
  }
}

TEST_F(TalentsTest, EnoughPointsBuyEverythingButOtherClassesSkills) {
  PD.CurrentClass = 2;
  // With one point too few nothing is bought by itself, not even a part of the tree. The full
  // price buys it within a tenth of a second.
  Give(wholeTree - 1);
  Wait(0.1);
  EXPECT_EQ(PD.TalentPointsInvested, 0);
  Give(wholeTree);
  Wait(0.1);
  EXPECT_EQ(PD.CurrentTalentPoints, 0);
  // B(18) is a skill of class 2, the current one, and B(4) is exclusive to Ruzoza.
  EXPECT_EQ(PD.BigNode[18], 3);
  EXPECT_EQ(PD.BigNode[4], 0);
  EXPECT_NE(loadouts.SaveRefusal(), "");
  PD.AutoTalentSetting = 1;
  PD.CurrentReincarnationTimer = 900;
  GM.RCM->SelectClass(1);
  EXPECT_EQ(GM.RCM->Question(), "") << "the next life has the whole tree, too";

  // The multipliers of the second tier are multiplied with each other, not added: 1.05^8 * 1.1^7 *
  // 1.5^2 is about 6.478. Stats without the factor are untouched by that tier.
  const double tier2 = std::pow(1.05, 8) * std::pow(1.1, 7) * std::pow(1.5, 2);
  const double summaries[statCount] = {
      240 * tier2, 240 * tier2, 240 * tier2, 240 * tier2, 240 * tier2, 24 * tier2, 12 * tier2, 12,
      12 * tier2,  9 * tier2,   9,           36 * tier2,  36 * tier2,  3,          6,          9,
      18,          1.5,         1.5,         6,           3,           6};
  for (int stat = 0; stat < statCount; ++stat)
    EXPECT_NEAR(Summary(Stat(stat), PD), summaries[stat], 1e-9) << stat;
  // 240 * 6.478 is about 1554.74, and five times that rounds to 7,774.
  EXPECT_EQ(talents.Sums[CON]->Value(), "7,774");
  EXPECT_EQ(talents.Sums[WormChance]->Value(), "900%");
  EXPECT_EQ(talents.Sums[CritDmg]->Value(), "5.4");
}

TEST_F(TalentsTest, ALoadoutIsBoughtAgainInItsOrder) {
  PD.TalentLoadoutUnlocked = 1;
  Give(100);
  // The prices matter below: six small nodes of 5 points make 30, B(1) takes 15 and S(1) the last
  // 5, together 50.
  Buy({S(2), S(7), S(10), S(15), S(16), S(17), B(1), S(1)});
  EXPECT_FALSE(loadouts.Guides(1));
  SaveAndLoad(0);
  EXPECT_TRUE(loadouts.Guides(1));
  const auto order = PD.NodeOrder;
  talents.AutoSpendOnOff();

  NewLife();
  // After the first 30 points only 3 are left. They would pay for levels of S(1), but the replay
  // keeps to the saved order and doesn't pass over B(1).
  Give(33);
  Wait(5);
  EXPECT_EQ(PD.TalentPointsInvested, 30) << "it waits for the big node";
  talents.ExportTalentTree();
  EXPECT_EQ(talents.Unspent(), 0);
  Give(100);
  // New points aren't noticed at once. A replay that ran short pauses for more than 4 seconds
  // before it tries again, and has finished 9 seconds after the points came.
  Wait(4);
  EXPECT_EQ(PD.TalentPointsInvested, 30);
  Wait(5);
  EXPECT_EQ(PD.TalentPointsInvested, 50);
  EXPECT_EQ(PD.NodeOrder, order);
  EXPECT_EQ(PD.AutoStillRunning, 0);
  talents.ImportTalentTree();
  Wait(5);
  EXPECT_EQ(PD.TalentPointsInvested, 50);

  NewLife();
  Give(100);
  GM.phase = Phase::CatchingUp;
  // A single frame of no length has to buy the whole loadout here, where the live replay spreads
  // it over seconds.
  GM.Advance(0);
  EXPECT_EQ(PD.TalentPointsInvested, 50) << "an absence has few frames";
}

TEST_F(TalentsTest, AReplayOverABoughtTreeLeavesNoGapInTheOrder) {
  PD.TalentLoadoutUnlocked = 1;
  Give(100);
  // B(6) is filled without a place in the order, so G(1) is the first node that has one. The
  // replay then finds its node already bought and mustn't use up a number, or S(1) would come
  // third.
  Max({B(6)});
  Buy({G(1)});
  SaveAndLoad(0);
  talents.AutoSpendOnOff();
  Wait(1);
  Buy({S(1)});
  EXPECT_EQ(PD.NodeOrder[1], 2);
}

TEST_F(TalentsTest, AnImportBringsTheOrderAlong) {
  Give(20);
  Buy({S(2), S(1)});
  GM.RecomputeNow();
  const LargeNumber health = PD.PlayerMaxHPBD;
  talents.ExportTalentTree();
  NewLife();
  talents.ExportTalentTree();  // an empty tree doesn't take the copy's place
  // The copied tree costs 10 points. An import is all or nothing, so 9 points buy no part of it.
  Give(9);
  talents.ImportTalentTree();
  EXPECT_EQ(PD.TalentPointsInvested, 0);
  Give(15);
  GM.RefreshBonus = 1;
  talents.ImportTalentTree();
  // No frame runs between the import and this check, so the import itself has to bring the bonuses
  // up to date.
  EXPECT_EQ(PD.PlayerMaxHPBD, health) << "or the next moment would cut it";
  Buy({S(4)});
  EXPECT_EQ(PD.CurrentTalentPoints, 0);
  EXPECT_EQ((std::array{PD.NodeOrder[2], PD.NodeOrder[1], PD.NodeOrder[4]}), (std::array{1, 2, 3}));

  GM.ReplaceRecord(*FromText(ToText(PD)));
  EXPECT_EQ(talents.ImportRefusal(), "") << "the copy waits for him, whatever farm he has been on";
}

TEST_F(TalentsTest, SavingKeepsToTheClassAndTheAutomaticOneToTheLargerTree) {
  PD.TalentLoadoutUnlocked = PD.SoulAutoSaveTalent = 1;
  Give(20);
  Buy({S(1), S(2)});
  SaveAndLoad(1);
  EXPECT_EQ(PD.RuzozaAutoSelected, 0) << "the second slots are locked";
  loadouts.Slots[2]->Click();
  loadouts.LoadoutSave();
  EXPECT_THAT(loadouts.PopupText().toStdString(), HasSubstr("Your current Class is Ruzoza"));
  EXPECT_EQ(PD.SmasherLoadoutPointUsed[0], 0);

  NewLife();
  EXPECT_EQ(PD.RuzozaLoadoutPointUsed[0], 0);
  // Only now does a new life save the tree by itself. The NewLife before left the slot at 0
  // points.
  loadouts.AutoLoadoutOnOff();
  Buy({S(1), S(2)});
  NewLife();
  // This tree costs 10 points like the saved one, so it isn't larger and won't replace it,
  // although its order differs.
  Buy({S(2), S(1)});
  EXPECT_TRUE(loadouts.Unsaved()) << "the other order would be lost";
  NewLife();
  Buy({S(1)});
  EXPECT_FALSE(loadouts.Unsaved()) << "the saved order begins like this";
  EXPECT_EQ(PD.RuzozaLoadoutPointUsed[0], 10);
  // S(1) is still first in the saved order. Had the second tree been saved, it would stand at 2.
  EXPECT_EQ(PD.RuzozaL1Node[1], 1);
  EXPECT_EQ(PD.RuzozaL1Bonus[STR], 10);
}

TEST_F(TalentsTest, ThePlayerFindsHisClassBuysAndKeepsHisView) {
  PD.TotalLevel = PD.TutorialPart4 = PD.TalentLoadoutUnlocked = 10;
  PD.CurrentClass = 3;
  Playtest play(GM);
  // Turns a node into a point to click: its centre in the tree, less the corner that is scrolled
  // to, times the pixels per unit. It has to be asked anew after any zoom or scroll.
  const auto placeOf = [&](int id) {
    const auto* tree = play.view->findChild<TalentTreeView*>();
    const QPointF inSight = tree->boxOf(id).center() - tree->property("corner").toPointF();
    return tree->mapToScene(inSight * tree->property("pixels").toDouble()).toPoint();
  };
  Give(0);
  play.Open("BattleTalent");
  const QPoint autoSpend = play.Find("Auto Spend")->mapToScene({20, 20}).toPoint();
  // Switched on and off again, so that the points given later aren't spent before the player
  // clicks.
  for (const int on : {1, 0}) {
    play.Click(autoSpend);
    EXPECT_EQ(PD.AutoTalentSetting, on);
  }
  play.Click(placeOf(S(115)));
  play.Click("Spend");
  EXPECT_EQ(GM.NTM->Notice(), Text("Controls.NotEnough"));
  Give(20);
  play.Wait(0.1);
  play.Click("Spend Max");
  EXPECT_EQ(PD.Node[115], 5);

  play.Wheel("talent tree", -1);
  play.Drag(placeOf(S(116)), placeOf(S(116)) + QPoint(-100, 40));
  EXPECT_EQ(talents.CurrentTalent(), S(115)) << "a drag chooses nothing";
  play.Wait(1);
  const QPoint left = placeOf(S(116));
  play.Open("BattleTalent");
  EXPECT_LE((placeOf(S(116)) - left).manhattanLength(), 2);
  for (const QSize size : {QSize(1600, 720), play.view->size()}) {
    play.Resize(size);
    play.Wait(0.1);
  }
  EXPECT_LE((placeOf(S(116)) - left).manhattanLength(), 2);

  const std::unique_ptr<QPointingDevice> glass(QTest::createTouchDevice());
  const double zoom = talents.property("ViewZoom").toDouble();
  // The temporary sequence sends its event when the statement ends, so the two fingers chained in
  // one statement move in the same event.
  const auto touch = [&] { return QTest::touchEvent(play.view, glass.get()); };
  touch().press(0, QPoint(350, 400));
  touch().move(0, QPoint(349, 400)).press(1, QPoint(450, 400));
  // The fingers begin 100 pixels apart and end 320 apart, far more than the zoom of 1.5 that is
  // asked for below.
  for (int apart = 60; apart <= 160; apart += 10) {
    touch().move(0, QPoint(400 - apart, 400)).move(1, QPoint(400 + apart, 400));
    play.Wait(0.02);
  }
  touch().release(0, QPoint(240, 400)).release(1, QPoint(560, 400));
  EXPECT_GT(talents.property("ViewZoom").toDouble(), 1.5 * zoom);
  EXPECT_EQ(talents.CurrentTalent(), 0) << "nor does a pinch";

  // Enough steps to reach the widest view. Zooming in again from there must keep the middle where
  // it was.
  for (int step = 0; step < 8; ++step) play.Click("icon/minus");
  const QPointF widest = talents.property("ViewMiddle").toPointF();
  play.Click("icon/plus");
  EXPECT_LT((talents.property("ViewMiddle").toPointF() - widest).manhattanLength(), 10);

  play.Click("Loadout");
  play.Click("Hoer slot 1");
  play.Click("loadout name");
  play.Type("!");
  play.Click("Save");
  EXPECT_EQ(PD.HoerLoadoutName[0], "!");
  EXPECT_EQ(PD.HoerLoadoutPointUsed[0], 5);
  play.Click("Bonuses");
  play.DoubleClick("CON Up");
  EXPECT_TRUE(play.Shows("filter")) << "its nodes are marked";
}

}  // namespace
