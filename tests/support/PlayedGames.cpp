/*
 * Makes and loads the records of long games. PlayAndSave drives a simulated player to two
 * milestones and packs his record at each; LoadPlayedRecord unpacks such a save from the program's
 * resources into a hub, and ResumeGame goes on through the loading screen into play.
 */
#include "PlayedGames.h"

#include "ChallengeRules.h"
#include "OldSaves.h"
#include "OpeningMain.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "SaveTest.h"
#include "SaveText.h"
#include "SimulatedPlayer.h"

namespace {

QString FileOf(Age age) {
  return ageNames[int(age)] + ".save";
}

}  // namespace

void LoadPlayedRecord(GameManager& GM, Age age) {
  Q_INIT_RESOURCE(saves);
  const QByteArray save = ReadFile(":/tests/saves/" + FileOf(age)).value();
  GM.ReplaceRecord(FromText(Unpack(save).value()).value(), [&] { ChangeOnNewBuild(GM); });
}

void ResumeGame(GameManager& GM, Age age) {
  if (age == Age::New) return BeginGame(GM, age);
  LoadPlayedRecord(GM, age);
  GM.SVM->GetTimeAndSeed();  // no time has passed since
  GM.ST->LoadDataFound();
  while (GM.OPM->Current() == "Loading") GM.Advance(0.02f);
  GM.OPM->OfflineResultContinueButton();
}

bool PlayAndSave(const QDir& folder) {
  SimulatedPlayer player([](const QString& line) {
    std::puts(qUtf8Printable(line));
    std::fflush(stdout);
  });
  const auto playUntil = [&](int transcendences, int ascensions, Age age) {
    constexpr int mostDays = 2000;
    const PlayerData& PD = player.PD;
    // A running challenge puts off the save even when both counts are reached. Both calls use the
    // same player, so the second goes on from the first and the 2000 days cover them together.
    while (PD.Transcendence < transcendences || PD.AscensionCount < ascensions || Challenge::Running(PD)) {
      if (player.Days() > mostDays) return false;
      player.PlayADay();
    }
    return ReplaceFile(folder.filePath(FileOf(age)), Pack(ToText(PD)));
  };
  return folder.mkpath(".") && playUntil(0, 24, Age::Late) && playUntil(1, 60, Age::Evolved);
}
