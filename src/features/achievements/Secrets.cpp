/*
 * Lists the hidden achievements and answers, from a PlayerData alone, whether each is earned.
 * Nothing is remembered here: every row carries a plain function that reads the record afresh, so
 * SecretsMain::Try can ask before and after a step and pay for the difference. Steps such as
 * SecretsMain::Stoke write the fields that these tests read, so a mark here and the value a step
 * leaves there have to agree.
 */
#include "Secrets.h"

#include <algorithm>

#include "PlayerData.h"
#include "Text.h"

namespace {

// The field and the mark are template arguments, not captures, so each instance is an ordinary
// function that fits the `earned` pointer. A flag needs only the default 1. A counter names its
// own mark: ToggleWindow lifts ACUAtLeastItsFunny from 10 straight to 11, and 11 is the mark in
// its row.
template <auto field, int mark = 1>
bool Reached(const PlayerData& PD) {
  // The braces accept a bool or an int32_t but refuse, at compile time, a type that could lose
  // value, such as double. With >= a counter that runs on past its mark stays earned.
  return int{PD.*field} >= mark;
}

// Reached compares one number, while this secret spans a whole range of them.
// SecretsMain::BreachReady makes the same demand before the breach can open.
bool GardensSaved(const PlayerData& PD) {
  // std::identity lets each element be its own test, so a single zero makes the answer false. An
  // empty range would count as saved.
  return std::ranges::all_of(PD.ACUWomenAndChildrenFirst, std::identity());
}

// clang-format off
const Secret secrets[] = {
    {"ThisIsMine", 1, "thing/1/nugget", Reached<&PlayerData::ACUThisIsMine>},
    {"KnockKnock", 1, "thing/1/house", Reached<&PlayerData::ACUKnockKnock>},
    {"PinkButterfly", 2, "thing/2/butterfly", Reached<&PlayerData::ACUPinkButterfly>},
    {"BlueBird", 3, "thing/3/bird", Reached<&PlayerData::ACUBlueBird>},
    {"QuackQuack", 4, "thing/4/pond:duck", Reached<&PlayerData::ACUQuackQuack>},
    {"Splash", 6, "thing/6/dung", Reached<&PlayerData::ACUSplash>},
    {"SpinSpin", 9, "thing/9/mill", Reached<&PlayerData::ACUSpinSpin>},
    {"BreakAndLeak", 7, "thing/7/water-tower", Reached<&PlayerData::ACUBreakAndLeak>, "BREAKANDLEAK"},
    {"LetMeIn", 5, "thing/5/hen", Reached<&PlayerData::ACULetMeIn>},
    {"Caught", 8, "thing/8/mouse", Reached<&PlayerData::ACUCaught>, "CATCHME"},
    {"Hello", 10, "thing/10/townhouse", Reached<&PlayerData::ACUHello>},
    {"FasterFaster", 12, "thing/12/wheel-house", Reached<&PlayerData::ACUFasterFaster>},
    {"HiddenWaterfall", 13, "thing/13/waterfall", Reached<&PlayerData::ACUHiddenWaterfall>},
    {"HelpMe", 15, "thing/15/kitten", Reached<&PlayerData::ACUHelpMe>, "HELPME"},
    {"Finally", 16, "thing/16/townhouse-blue", Reached<&PlayerData::ACUFinally>},
    {"CastleBreaker", 18, "thing/18/castle", Reached<&PlayerData::ACUCastleBreaker>, "CASTLEBREAKER"},
    {"NoManLand", 19, "thing/19/adobe", Reached<&PlayerData::ACUNoManLand>},
    {"TerraScraper", 20, "thing/20/mesa-cut", Reached<&PlayerData::ACUTerraScraper>},
    {"CanHeGrow", 23, "thing/23/sapling", Reached<&PlayerData::ACUCanHeGrow>},
    {"ManLand", 24, "thing/24/doorway", Reached<&PlayerData::ACUManLand>},
    {"DidIJustMovedIt", 26, "thing/26/mesa", Reached<&PlayerData::ACUDidIJustMovedIt>, "DIDIJUSTMOVEDIT"},
    {"Teepeeeeee", 27, "thing/27/teepee", Reached<&PlayerData::ACUTeepeeeeee>},
    {"Abandonned", 28, "thing/28/cabin", Reached<&PlayerData::ACUAbandonned>},
    {"LumberjackDream", 31, "thing/31/pine", Reached<&PlayerData::ACULumberjackDream>},
    {"TheyIgnoreMe", 32, "thing/32/open-window", Reached<&PlayerData::ACUTheyIgnoreMe, 5>},
    {"NotADreamAnymore", 33, "thing/33/logs", Reached<&PlayerData::ACUNotADreamAnymore, 6>},
    {"AtLeastItsFunny", 34, "thing/34/long-house", Reached<&PlayerData::ACUAtLeastItsFunny, 11>},
    {"TheyExist", 36, "thing/36/saucer", Reached<&PlayerData::ACUTheyExist>, "THEYEXIST"},
    {"GotUsedToIt", 38, "thing/38/crooked-house", Reached<&PlayerData::ACUGotUsedToIt>},
    {"LadderToHeaven", 40, "thing/40/cloud-ladder", Reached<&PlayerData::ACULadderToHeaven>},
    {"GottaCatchThemAll", 39, "thing/39/wisp-jar", Reached<&PlayerData::ACUGottaCatchThemAll, 10>},
    {"WindBlower", 37, "thing/37/mill", Reached<&PlayerData::ACUWindBlower>},
    {"HighwayToHell", 45, "thing/45/brazier", Reached<&PlayerData::ACUHighwayToHell>, "HIGHWAYTOHELL"},
    {"BecomeARealRuzoza", 54, "thing/54/seed", Reached<&PlayerData::ACUBecomeARealRuzoza>},
    {"BeginningOfLife", 47, "thing/47/lotus-pond:lotus", Reached<&PlayerData::ACUBeginningOfLife>},
    {"ChooseWithYourHeart", 49, "thing/49/crystals", Reached<&PlayerData::ACUChooseWithYourHeart>},
    {"OfferingToTheGods", 51, "thing/51/obelisk", Reached<&PlayerData::ACUOfferingToTheGods>},
    {"ANewLife", 53, "thing/53/eggshell", Reached<&PlayerData::ACUANewLife>},
    {"BeFriendWithLife", 54, "thing/54/pagoda", Reached<&PlayerData::ACUBeFriendWithLife>, "BEFRIENDWITHLIFE"},
    {"BudgetFriendlyActivity", 55, "thing/55/conch", Reached<&PlayerData::ACUBudgetFriendlyActivity>},
    {"CoconutsParadise", 55, "thing/55/coconut", Reached<&PlayerData::ACUCoconutsParadise, 15>},
    {"WavinFlag", 59, "thing/59/boat", Reached<&PlayerData::ACUWavinFlag>},
    {"SinCity", 61, "thing/61/volcano", Reached<&PlayerData::ACUSinCity>},
    {"Cannonball", 62, "thing/62/cannon", Reached<&PlayerData::ACUCannonball>},
    {"PeaceAndLove", 63, "thing/63/warship", Reached<&PlayerData::ACUPeaceAndLove>},
    {"GustOfWind", 65, "thing/65/fan", Reached<&PlayerData::ACUGustOfWind>},
    {"GetTheFactoryReady", 67, "thing/67/power-pole", Reached<&PlayerData::ACUGetTheFactoryReady>},
    {"RebootTheSupplyLine", 68, "thing/68/conveyor", Reached<&PlayerData::ACURebbotTheSupplyLine>},
    {"TheStokerMethod", 70, "thing/70/train", Reached<&PlayerData::ACUTheStokerMethod, 5>},
    {"VisitingTheStars", 72, "thing/72/rocket", Reached<&PlayerData::ACUVisitingTheStars>},
    {"GiveThemHell", 74, "thing/74/missiles", Reached<&PlayerData::ACUGiveThemHell>},
    {"TacticalNukeIncoming", 76, "thing/76/silo", Reached<&PlayerData::ACUTacticalNukeIncoming>},
    {"WomenAndChildrenFirst", 78, "thing/78/terraformer", GardensSaved},
    {"ISayWeTakeOffAnd", 73, "thing/73/lander", Reached<&PlayerData::ACUISayWeTakeItOffAnd>},
    {"ThisIsIt", 81, "thing/81/breach", Reached<&PlayerData::ACUThisIsIt>},
};
// clang-format on

}  // namespace

// Appends a suffix to the name: PinkButterfly is looked up as AchievementsInfo.PinkButterflyTitle.
// A new row needs this text and the one for Hint.
QString Secret::Title() const {
  // qPrintable points into a temporary that lives until the end of this statement, so the key has
  // to be built inside the call and not kept in a pointer first.
  return Text(qPrintable(QString("AchievementsInfo.%1Title").arg(name)));
}

QString Secret::Hint() const {
  return Text(qPrintable(QString("AchievementsInfo.%1").arg(name)));
}

// Gives a view of the static table, not a copy, so it stays valid as long as the program runs. Try
// relies on a row having the same index in each call.
std::span<const Secret> Secrets() {
  return secrets;
}
