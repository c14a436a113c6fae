/*
 * Tests how windows are reached: which buttons are in sight or locked, which drawer or menu holds
 * them, what their badges report and how keys travel between drawer, window and box. Some tests
 * ask the managers directly, others click in a real view through Playtest. Progress fields decide
 * what a button shows, and a drawer's badge follows from the buttons inside it. Where a test needs
 * an advanced game, BeginGame comes before the Playtest that displays it. The last tests cover the
 * settings and the number notation.
 */
#include <gmock/gmock.h>

#include <QTest>

#include "Form.h"
#include "Inventory2Main.h"
#include "Item.h"
#include "LateGame.h"
#include "NewGame.h"
#include "NotificationManager.h"
#include "OnlineGame.h"
#include "OpenCloseFeature.h"
#include "Playtest.h"
#include "ReincarnationShop.h"
#include "SettingsManager.h"
#include "Windows.h"

namespace {

using testing::UnorderedElementsAre;

// Callers have to name Row explicitly. A lambda converts to the function pointer wanted, but
// template deduction doesn't consider that conversion, so a call that leaves Row to be deduced
// wouldn't compile.
template <class Row>
QStringList InSight(const QList<Row*>& rows, QString (Row::*name)() const, bool (*wanted)(const Row*)) {
  QStringList names;
  for (const Row* row : rows)
    if (row->InSight() && wanted(row)) names << (row->*name)();
  return names;
}

struct DockTest : testing::Test, NewGame {
  WindowButton* Button(const QString& name) {
    for (WindowButton* button : GM.OCF->Buttons)
      if (button->Name() == name) return button;
    // An unknown name gives null, and the tests use the result at once, so a name must match the
    // button's exactly.
    return nullptr;
  }
};

TEST_F(DockTest, EveryOpenWindowIsTwoTapsAwayOnAPhone) {
  BeginGame(GM, Age::Evolved);
  Playtest play(GM, {1340, 603});
  // False just means that the item isn't on screen, which lets the caller try the drawer first. An
  // item that is found must lie wholly inside the view and measure at least 88 both ways before it
  // is clicked. The checks are EXPECT, because ASSERT can't be used in a function that returns a
  // value.
  const auto tap = [&](const QString& name) {
    const QQuickItem* item = play.Find(name);
    if (!item) return false;
    const QRectF place = item->mapRectToScene(item->boundingRect());
    EXPECT_TRUE(QRectF(QPointF(), play.view->size()).contains(place)) << qPrintable(name);
    EXPECT_GE(std::min(item->width(), item->height()), 88) << qPrintable(name);
    play.Click(name);
    return true;
  };

  int reached = 0;
  for (const WindowButton* button : GM.OCF->Buttons) {
    if (!button->InSight()) continue;
    // Starting with everything closed keeps the count honest: one tap if the button is in view,
    // otherwise one for the drawer or menu and one for the button.
    GM.OCF->CloseAll();
    const QString name = "open " + button->Name();
    if (!tap(name)) {
      const Window::Place place = PlaceOf(button->window, GM);
      ASSERT_TRUE(tap(place == Window::Menu ? QString("open SubMenu")
                                            : QString("drawer " + GM.OCF->Drawers[place]->Title())));
      play.Wait(0.2);  // it slides out
      ASSERT_TRUE(tap(name)) << qPrintable(name);
    }
    EXPECT_EQ(GM.OCF->Current(), button->Name());
    ++reached;
  }
  // Guards against a loop that skips nearly all buttons as out of sight and so passes without
  // testing anything.
  EXPECT_GE(reached, 30);
}

TEST_F(DockTest, TheBackKeyPushesTheDrawerInBeforeItClosesTheWindow) {
  BeginGame(GM, Age::Late);
  Playtest play(GM);
  play.Open("BattleMap");
  play.Click("drawer Farmer");
  EXPECT_TRUE(play.Shows("open Pet"));
  // The first Escape takes the drawer away and leaves BattleMap open; the second closes the
  // window, so the current name is empty.
  for (const char* window : {"BattleMap", ""}) {
    QTest::keyClick(play.view, Qt::Key_Escape);
    play.Wait(0.1);
    EXPECT_FALSE(play.Shows("open Pet"));
    EXPECT_EQ(GM.OCF->Current(), window);
  }
}

TEST_F(DockTest, ABoxKeepsTheKeysFromADrawerThatIsJustPulled) {
  BeginGame(GM, Age::Late);
  Playtest play(GM);
  // The exit box opens while the finger is still down on the drawer, so the drawer is pulled after
  // the box has appeared. Escape must still reach the box and close it.
  play.Press("drawer Farmer");
  GM.EXM->ClickExit();
  play.Wait(0.1);
  play.Release();
  QTest::keyClick(play.view, Qt::Key_Escape);
  EXPECT_FALSE(GM.EXM->ExitBox());
}

TEST_F(DockTest, ANoticeLeavesThePulledDrawerFree) {
  BeginGame(GM, Age::Late);
  Playtest play(GM, {1680, 720});
  play.Click("drawer Rebirth");
  GM.NTM->ShowNotice("Choose a Loadout and how long it stays out, then send it");
  play.Wait(0.5);
  const auto place = [&](const char* name) {
    const QQuickItem* item = play.Find(name);
    return item->mapRectToScene(item->boundingRect());
  };
  // Scene coordinates grow downwards, so a notice whose bottom is less than the button's top lies
  // wholly above it.
  EXPECT_LT(place("Choose a Loadout").bottom(), place("open Ascend").top());
}

TEST_F(DockTest, OnlyAServerPutsTheEventOverTheFightAndTheCloudIntoTheMenu) {
  const auto offers = [](GameManager& gm) {
    Playtest play(gm, {1280, 720});
    // Looked up before the menu opens, since the event has to stand over the fight itself, while
    // saveOnline belongs to the menu. Both games are of the same age, so the server makes the
    // difference.
    const bool event = play.Find("open MPEvent");
    play.Open("SubMenu");
    return std::pair(event, bool(play.Find("saveOnline")));
  };
  BeginGame(GM, Age::Late);
  EXPECT_EQ(offers(GM), std::pair(false, false));
  OnlineGame online(Age::Late);
  EXPECT_EQ(offers(online.GM), std::pair(true, true));
}

TEST_F(DockTest, ANewPlayerSeesTheNextThreeLocks) {
  const auto locks = [&] {
    return InSight<WindowButton>(GM.OCF->Buttons, &WindowButton::Name,
                                 [](auto* row) { return row->Locked(); });
  };
  EXPECT_THAT(locks(), UnorderedElementsAre("BattleDeathScreen", "BattleTalent", "Quest"));
  EXPECT_FALSE(GM.OCF->Drawers[Window::Rebirth]->InSight());
  GM.PD.BestProgress = 40;
  // Quest drops out of the locks and BattleMap moves up, so three are on show again.
  EXPECT_THAT(locks(), UnorderedElementsAre("BattleDeathScreen", "BattleMap", "BattleTalent"));
}

TEST_F(DockTest, ADrawerWearsTheBadgeOfWhatIsOpenInIt) {
  static const Window shed = {.name = "Shed",
                              .icon = "icon/town",
                              .place = Window::Farm,
                              .feature = ShowUnlock::Map,
                              .badge = [](auto& GM) { return int(GM.PD.DayPassed); }};
  GM.OCF->Buttons << new WindowButton(shed, *GM.OCF, GM);
  // A button appended by hand gets into its drawer by this call; without it the Farm drawer
  // wouldn't count the shed.
  GM.OCF->PlaceButtons();
  GM.PD.DayPassed = 7;
  EXPECT_EQ(GM.OCF->Drawers[Window::Farm]->Badge(), 0);
  GM.PD.BestProgress = 60;
  GM.PD.ReincarnationCount = 1;
  EXPECT_EQ(Button("Shed")->Badge(), 7);
  // The drawer shows 1 for one button that calls, not the 7 on the button itself. Before the
  // unlock it showed 0 although DayPassed was already 7.
  EXPECT_EQ(GM.OCF->Drawers[Window::Farm]->Badge(), 1);
}

TEST_F(DockTest, BadgesLeadToTheFirstNodeAndTheFirstEnhancing) {
  PD.ReincarnationCount = 1;
  PD.ReincarnationPointCurrentBD = 0;
  EXPECT_EQ(Button("ReincarnationShop")->Badge() + Button("BattleStatsMenu")->Badge(), 0);
  PD.ReincarnationPointCurrentBD = 10;
  PD.EquippedItems[IT_SHIELD] = StarterItem(IT_SHIELD, EquipmentBonus::CON);
  GM.E2M->AddRefineMaterial(0, 100);
  EXPECT_EQ(Button("ReincarnationShop")->Badge() + Button("BattleStatsMenu")->Badge(), 2);
  GM.RCS->Tiles[0]->Buy();
  // The material left over doesn't keep the badge alight: it leads to the first enhancing and goes
  // out once a level is there.
  PD.EquippedItems[IT_SHIELD].RefineLevel = 1;
  EXPECT_EQ(Button("ReincarnationShop")->Badge() + Button("BattleStatsMenu")->Badge(), 0);
}

TEST_F(DockTest, TheAscensionCallsWhenItOpensWhenItIsDueAndForItsPoints) {
  const auto calls = [this](const char* name) { return Button(name)->Badge() != 0; };
  EXPECT_FALSE(calls("Ascend"));
  PD.BestArea = 26;
  EXPECT_TRUE(calls("Ascend"));
  GM.OCF->Open("Ascend");
  EXPECT_FALSE(calls("Ascend"));

  PD.ReincarnationCount = 1;
  PD.ReincarnationPointInvestedBD = 1;
  PD.ReincarnationLevel = 2800;
  PD.CurrentAscensionTimer = 100;
  EXPECT_TRUE(calls("Ascend"));
  // A point already invested keeps the shop quiet. After the ascension the first node is to be
  // bought again, so it calls.
  EXPECT_FALSE(calls("ReincarnationShop"));
  GM.ASM->Confirm(AscendMain::Ascension);
  EXPECT_TRUE(calls("Ascend")) << "for its perk";
  EXPECT_TRUE(calls("ReincarnationShop"));
  GM.ASM->Tiles[0]->Buy();
  EXPECT_FALSE(calls("Ascend"));
}

TEST_F(DockTest, TheMapsBadgeTellsOfWhatHasOpened) {
  PD.ReincarnationCount = 1;
  PD.AreaEasyProgress[1] = 60;
  PD.BestProgress = 60;
  const auto told = [this] { return Button("BattleMap")->Badge() != 0; };
  EXPECT_FALSE(told()) << "1-2 is open, but pays him less";
  GM.OCF->Open("BattleMap");
  GM.OCF->CloseAll();
  PD.AreaEasyProgress[1] = 100;
  EXPECT_TRUE(told());
  // Preparing the map again must not count as having seen it; an area that opened before leaving
  // the game still calls afterwards.
  GM.BTM->Prepare();
  EXPECT_TRUE(told()) << "he has left the game without a look";
  GM.OCF->Open("BattleMap");
  EXPECT_FALSE(told());
  PD.AreaAuto = 1;
  PD.AreaEasyProgress[2] = 100;
  EXPECT_FALSE(told()) << "he goes there by himself";
  // Area 3 opened through the progress of area 2. Standing in it silences the badge even with
  // AreaAuto off again.
  GM.BTM->GoTo(3, 1);
  PD.AreaAuto = 0;
  EXPECT_FALSE(told()) << "he is there";
  PD.MediumUnlocked = 1;
  EXPECT_TRUE(told());
  GM.BTM->Opened();

  // A new life opens it all again.
  PD.AreaAuto = PD.AreaEasyProgress[2] = 0;
  // No frame runs between the fall to 0 and the rise to 100, so a memory of seen areas that is
  // refreshed just by frames would miss the new life and stay silent.
  GM.BTM->GoTo(1, 1);
  PD.AreaEasyProgress[2] = 100;
  EXPECT_TRUE(told());
}

TEST_F(DockTest, EvolutionTakesOverTheUpgradesButton) {
  for (const auto& [ascensions, name] : {std::pair(29, "BattleUpgrade"), std::pair(30, "Evolution")}) {
    GM.PD.AscensionCount = ascensions;
    // Only() yields the drawer's single button, so this also fails if both buttons share the
    // drawer. The change comes at exactly 30 ascensions.
    EXPECT_EQ(GM.OCF->Drawers[Window::Upgrades]->Only(), Button(name));
  }
}

TEST_F(DockTest, SettingsKeepOnlyChoicesThatExist) {
  GM.STM->ChooseFrameRate(7);
  GM.STM->ChooseNumberFormat(-1);
  GM.TOT->Choose(99);
  EXPECT_EQ(std::tuple(GM.PD.CurrentFPS, GM.PD.NumberFormatting, GM.PD.Language), std::tuple(2, 0, 0));
}

TEST_F(DockTest, ANotationDoesNotOutliveItsGame) {
  GM.STM->ChooseNumberFormat(1);
  // The choice reaches Form with the next frame. Form is asked without a game, so its notation
  // outlives one, and creating the next GameManager has to put it back.
  GM.Advance(0.02f);
  EXPECT_EQ(Form::Numb(1.5e9, Form::wide), "1.500e9");
  const GameManager next{StillMachine()};
  EXPECT_EQ(Form::Numb(1.5e9, Form::wide), "1.50B");
}

TEST_F(DockTest, SettingsAppearWithTheirFeatures) {
  const auto rows = [&] {
    return InSight<SettingRow>(GM.STM->Toggles, &SettingRow::Title, [](auto*) { return true; });
  };
  EXPECT_EQ(rows().size(), 10);
  BeginGame(GM, Age::Late);
  GM.PD.ExpeShopAutoRestartLevel = 0;
  EXPECT_EQ(rows().size(), 17);
  GM.PD.ExpeShopAutoRestartLevel = 1;
  EXPECT_EQ(rows().size(), 18);
  // Goes through the whole list, including rows that are out of sight, so a toggle that isn't
  // wired to its setting fails under its own title.
  for (SettingRow* row : GM.STM->Toggles) {
    const bool wasOn = row->On();
    row->Click();
    EXPECT_NE(row->On(), wasOn) << qPrintable(row->Title());
  }
}

}  // namespace
