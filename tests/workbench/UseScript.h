/*
 * Plays a script on a game behind a simulated window: RunSteps cuts the text at semicolons, finds
 * each piece's first word in a table of steps and hands the remaining words to that entry's
 * function. The functions act through one Playtest, which RunSteps owns and Relaunch replaces
 * together with the game. Use and UseOnline differ in where the game comes from and in what
 * follows a relaunch. The result is 0 when the script reaches its end, 1 when a step throws a
 * runtime_error, and 2 when the arguments are wrong.
 */
#pragma once

#include <QRegularExpression>
#include <QTemporaryDir>
#include <cstdio>

#include "ExitMain.h"
#include "OnlineGame.h"
#include "OpenCloseFeature.h"
#include "OpeningMain.h"
#include "PlayedGames.h"
#include "Playtest.h"
#include "RecordValues.h"
#include "StagedFight.h"
#include "TranslationOneTime.h"
#include "Tutorial.h"
#include "WindowTour.h"

// `workbench use late 1280x720 "open BattleMap; click 8-3; wait 2; shot /tmp/map.png"`

// What follows a step's name.
struct StepWords {
  // Words are parted by single spaces, since RunSteps simplifies the line first; First and Rest
  // count on that.
  QString all;

  QString First() const { return all.section(' ', 0, 0); }
  StepWords Rest() const { return {all.section(' ', 1)}; }
  Playtest::Place Place() const {
    // Anchored at both ends, so "640 360" becomes a point, while "8-3" or "Buy#2" is passed on as
    // text.
    const QRegularExpressionMatch point = QRegularExpression("^(\\d+) (\\d+)$").match(all);
    if (point.hasMatch()) return QPoint(point.captured(1).toInt(), point.captured(2).toInt());
    return all;
  }
};

// Plain function pointers, so the lambdas in the table can't capture; what they need must come
// through their two parameters.
struct UseStep {
  const char* name;
  const char* words;
  void (*run)(Playtest& play, const StepWords& words);
};

inline const UseStep useSteps[] = {
    {"set", "FIELD VALUE (Node[3], PetsCollection[*].Level)",
     [](Playtest& play, const StepWords& words) {
       SetField(play.GM.PD, words.First(), words.Rest().all);
       play.Wait(0);
     }},
    {"get", "FIELD",
     [](Playtest& play, const StepWords& words) {
       std::puts(qUtf8Printable(FieldText(play.GM.PD, words.all)));
     }},
    {"away", "SECONDS (and back, through the offline pass)",
     [](Playtest& play, const StepWords& words) {
       play.GM.OPM->OfflineTimeCalc(words.all.toDouble(), true);
     }},
    {"relaunch", "(saves, and starts anew with the splash)",
     [](Playtest& play, const StepWords&) {
       // Only the saving is done here. This function can't replace the Playtest it was handed, so
       // RunSteps calls Relaunch afterwards; a throw here leaves the old game in place.
       if (!play.GM.EXM->SaveBeforeExit()) throw std::runtime_error("The game can't be saved");
     }},
    {"welcome", "(the guide greets a new game, and leads it from then on)",
     [](Playtest& play, const StepWords&) { play.GM.TUT->PlayerArrived(); }},
    {"recompute", "",
     [](Playtest& play, const StepWords&) {
       play.GM.RefreshBonus = 1;
       play.GM.UpdateEveryStatsBonuses();
       play.Wait(0.5);
     }},
    {"language", "CODE (de, ja …)",
     [](Playtest& play, const StepWords& words) {
       play.GM.TOT->Choose(Language::Codes().indexOf(words.all));
     }},
    {"open", "[WINDOW]", [](Playtest& play, const StepWords& words) { play.Open(words.all); }},
    {"wait", "SECONDS", [](Playtest& play, const StepWords& words) { play.Wait(words.all.toDouble()); }},
    {"click", "PLACE (X Y, a text, an objectName or a picture; Buy#2 is the second)",
     [](Playtest& play, const StepWords& words) { play.Click(words.Place()); }},
    {"rightclick", "PLACE",
     [](Playtest& play, const StepWords& words) { play.Click(words.Place(), Qt::RightButton); }},
    {"hold", "SECONDS PLACE",
     [](Playtest& play, const StepWords& words) {
       // The number stands first because a place may have spaces itself: "2 640 360" gives 2
       // seconds at the point 640, 360.
       play.Hold(words.Rest().Place(), words.First().toDouble());
     }},
    {"press", "PLACE", [](Playtest& play, const StepWords& words) { play.Press(words.Place()); }},
    {"move", "PLACE", [](Playtest& play, const StepWords& words) { play.MoveTo(words.Place()); }},
    {"release", "", [](Playtest& play, const StepWords&) { play.Release(); }},
    {"drag", "PLACE to PLACE",
     [](Playtest& play, const StepWords& words) {
       // Cut at the first " to ": "100 200 to 300 400" gives two points. A starting text that
       // contains " to " itself would be cut too early.
       play.Drag(StepWords{words.all.section(" to ", 0, 0)}.Place(),
                 StepWords{words.all.section(" to ", 1)}.Place());
     }},
    {"wheel", "NOTCHES PLACE",
     [](Playtest& play, const StepWords& words) { play.Wheel(words.Rest().Place(), words.First().toInt()); }},
    {"type", "TEXT (and the return key)",
     [](Playtest& play, const StepWords& words) { play.Type(words.all + '\n'); }},
    {"size", "WIDTHxHEIGHT",
     [](Playtest& play, const StepWords& words) { play.Resize(SizeFrom(words.all)); }},
    {"texts", "",
     [](Playtest& play, const StepWords&) { std::puts(qUtf8Printable(play.Texts().join(" | "))); }},
    {"shot", "OUT.png",
     [](Playtest& play, const StepWords& words) {
       if (!play.Picture().save(words.all)) throw std::runtime_error("The picture can't be written");
     }},
    {"tour", "FOLDER (a shot of every tab and page of every window)",
     [](Playtest& play, const StepWords& words) {
       const QDir folder(words.all);
       // Saving an image doesn't create folders, so the folder must exist before the first shot.
       folder.mkpath(".");
       for (const WindowButton* button : play.GM.OCF->Buttons)
         VisitEveryTab(play, button->Name(), [&](QString place) {
           // A slash in the place would name a subfolder, so it is dropped: "A/B" is written as
           // AB.png. The place is taken by value because remove() alters it.
           if (!play.Picture().save(folder.filePath(place.remove('/') + ".png")))
             throw std::runtime_error("The picture can't be written");
         });
     }},
};

// Nothing, after the list of steps, if the arguments are wrong.
inline std::optional<Age> AgeToUse(const QStringList& arguments) {
  const int age = ageNames.indexOf(arguments.value(0));
  // Exactly three arguments are demanded because RunSteps indexes the second and third unchecked.
  // The cast needs ageNames to be in the order of Age.
  if (age >= 0 && arguments.size() == 3) return Age(age);
  for (const UseStep& step : useSteps) std::fprintf(stderr, "  %s %s\n", step.name, step.words);
  return {};
}

// In the place of the hub and its stage come new ones, which know only what was saved.
inline void Relaunch(std::optional<Playtest>& play) {
  GameManager& gm = play->GM;
  // Copied, as is the size, because the originals are destroyed below. The same machine means the
  // same save folder, where the new game finds what the step has saved.
  const Machine device = gm.device;
  const QSize size = play->view->size();
  // The Playtest refers to the game, so it goes first and comes back last.
  play.reset();
  // Rebuilt in the same storage, so the references held by RunSteps and its callers stay valid.
  std::destroy_at(&gm);
  std::construct_at(&gm, device);
  gm.OPM->Launch();
  play.emplace(gm, size);
}

inline int RunSteps(GameManager& gm, const QStringList& arguments, const std::function<void()>& relaunched) {
  // Optional so that Relaunch can destroy it and build another in its place.
  std::optional<Playtest> play(std::in_place, gm, SizeFrom(arguments[1]));
  for (const QString& line : arguments[2].split(';')) {
    // Line breaks count as spaces here, so a script may span several lines. Empty pieces, as after
    // a closing semicolon, are skipped.
    const StepWords words{line.simplified()};
    if (words.all.isEmpty()) continue;
    try {
      const auto step = std::ranges::find(useSteps, words.First(), &UseStep::name);
      if (step == std::end(useSteps)) throw std::runtime_error("There is no such step");
      step->run(*play, words.Rest());
      // Reached only if the step didn't throw, so a game that couldn't be saved is never torn
      // down.
      if (words.First() != "relaunch") continue;
      Relaunch(play);
      relaunched();
    } catch (const std::runtime_error& error) {
      // The first failure ends the script; later steps would act on a state they don't expect.
      std::fprintf(stderr, "%s: %s\n", qUtf8Printable(words.all), error.what());
      return 1;
    }
  }
  return 0;
}

inline int Use(const QStringList& arguments) {
  const auto age = AgeToUse(arguments);
  if (!age) return 2;
  // Declared before the game so that the folder outlives it and is deleted after it.
  const QTemporaryDir saves;
  GameManager gm{StillMachine(saves.path())};
  ResumeGame(gm, *age);
  gm.PD.AutoSave = 0;
  return RunSteps(gm, arguments, [] {});
}

// The same with the stand-in server and a player who is signed in.
inline int UseOnline(const QStringList& arguments) {
  const auto age = AgeToUse(arguments);
  if (!age) return 2;
  OnlineGame game(*age, StandInServer::Tls);
  // A relaunch builds a new GameManager inside the same OnlineGame, so the player joins again
  // before the next step.
  return RunSteps(game.GM, arguments, [&] { game.Join(); });
}
