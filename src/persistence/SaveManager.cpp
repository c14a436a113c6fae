#include "SaveManager.h"

#include <QClipboard>
#include <QGuiApplication>

#include "CloudSaves.h"
#include "LeaderboardValues.h"
#include "NewGameScript.h"
#include "OldSaves.h"
#include "OpenCloseFeature.h"
#include "OpeningMain.h"
#include "SaveFile.h"
#include "SaveText.h"
#include "StartingScreen.h"
#include "Text.h"
#include "TimeAway.h"
#include "Tutorial.h"

namespace {

// Whether the same running game has saved both. Two computers may go on from one file, but each has been away
// from it for another time.
bool WentOn(const PlayerData& farm, const PlayerData& earlier) {
  const auto begun = [](const PlayerData& save) { return save.TimeSaved - save.TimePlayed; };
  const auto away = [](const PlayerData& save) { return save.TimePlayed - save.TimePlayedGameOpen; };
  return farm.TimePlayed >= earlier.TimePlayed && std::abs(begun(farm) - begun(earlier)) < 60 &&
         std::abs(away(farm) - away(earlier)) < 0.001;
}

}  // namespace

SaveManager::SaveManager(GameManager& gm) : Manager(gm) {
  writer.setMaxThreadCount(1);
}

QString SaveManager::PathOf(Slot slot) const {
  return GM.device.folder + (slot == MainSlot ? "/grlw-save.txt" : "/grlw-save-ng-plus.txt");
}

// When to save

void SaveManager::Prepare() {
  savePause.reset();
  owed.reset();
  saveString.clear();
  AutoSaveCount = 0;
  EndChapter();
  Invoke(&SaveManager::AutoSaveTime, 1, 1);
}

void SaveManager::Pressed() {
  const bool windowOpen = !GM.OCF->Current().isEmpty();
  if (GM.InPlay() && windowOpen && !GM.OCF->IsAnyOpen({"SubMenu", "LinkAccount"})) BeginChapter();
}

void SaveManager::BeginChapter() {
  if (!std::exchange(chapterBegun, true)) Chapters::Begin(PD);
}

SavePause SaveManager::PauseSaving() {
  owed = owed.value_or(Silent);
  SavePause pause = savePause.lock();
  if (!pause) savePause = pause = std::make_shared<char>();
  return pause;
}

void SaveManager::AutoSaveTime() {
  constexpr int autoSaveEvery = 30, autoSaveOnlineEvery = 1800;
  if (!GM.InPlay() || PD.AutoSave < 1 || GM.TUT->Welcoming()) {
    AutoSaveCount = 0;
    return;
  }
  if (++AutoSaveCount >= autoSaveEvery) writeFile(Automatic);
  if (++PD.AutoSaveOnlineCount >= autoSaveOnlineEvery) GM.CLD->AutoSaveOnline();
}

// Who leaves in the middle of a reset or an offline pass doesn't wait for it, and doesn't lose it.
bool SaveManager::SaveBeforeLeaving() {
  if (!GM.HasGame()) return true;
  constexpr int mostFrames = 5000;
  const QSignalBlocker unseen(GM);
  for (int frame = 0; frame < mostFrames && !MaySave(); ++frame) GM.Advance(0.02f);
  const bool saved = WriteNow();
  QCoreApplication::sendPostedEvents(this);  // he reads of another save in the folder before he leaves
  return saved;
}

// Writing

void SaveManager::GetTimeAndSeed() {
  PD.TimeSaved = GM.TMA->PaidUntil();
  // The low 32 bits of the local time in units of 100 ns.
  const auto ticks = static_cast<uint64_t>(GM.device.LocalNow() * 1e7);
  PD.RandomSeed = PD.RandomSeedOutpost = static_cast<int32_t>(ticks);
  GM.Dice.Seed(static_cast<uint32_t>(PD.RandomSeed));
}

bool SaveManager::BeginSave() {
  if (!MaySave()) return false;
  owed.reset();
  AutoSaveCount = 0;
  GetTimeAndSeed();
  return true;
}

std::future<SaveManager::Written> SaveManager::Write() {
  PrepareLeaderboardValue(PD);
  // The game goes on while this copy is written.
  const auto record = std::make_shared<const PlayerData>(PD);
  const auto written = std::make_shared<std::promise<Written>>();
  const Slot slot = SlotOf(PD);
  const bool allowed = KeepWhatGivesWay(slot, Chapters(PD));
  if (allowed) GM.STS->Slot(slot).local.emplace(PD);
  writer.start([this, record, written, slot, allowed] {
    const QByteArray bytes = Pack(ToText(*record));
    written->set_value({bytes, allowed && Replace(slot, bytes)});
  });
  PD.GameVersion = gameVersion;
  return written->get_future();
}

// Better that saves fail than that a farm is lost. A disk that was full may have room again.
bool SaveManager::KeepWhatGivesWay(Slot slot, const Chapters& winner) {
  const auto& file = GM.STS->Slot(slot).local;
  if (file && !winner.Hold(file->chapters)) {
    const std::optional<QString> aside = CopyAside(PathOf(slot));
    if (!aside) return false;
    GM.CLD->TellDisplaced(Text("SaveManager.SaveDisplaced", *aside));
  }
  return !outOfReach[slot];
}

bool SaveManager::Replace(Slot slot, const QByteArray& bytes) {
  const QString path = PathOf(slot);
  const std::optional<QByteArray> there = IsMissing(path) ? known[slot] : ReadFile(path);
  if (!there || (there != known[slot] && !KeepForeign(path, *there))) return false;
  known[slot] = *there;  // he isn't told again if the disk is full
  const bool safe = ReplaceFile(path, bytes);
  if (safe || ReadFile(path) == bytes) known[slot] = bytes;  // there, though perhaps not safe yet
  return safe;
}

// Another computer that shares the folder may bring its farm every minute. The last copy of it is enough.
bool SaveManager::KeepForeign(const QString& path, const QByteArray& bytes) {
  const std::optional<PlayerData> farm = getPlayerDataFromCompressedSave(bytes);
  bool wentOn = false;
  const std::optional<QString> keptAs = KeepAside(path, bytes, [&](const QByteArray& copy) {
    const std::optional<PlayerData> earlier = getPlayerDataFromCompressedSave(copy);
    wentOn = farm && earlier && WentOn(*farm, *earlier);
    return !wentOn;
  });
  if (!keptAs) return false;
  const auto tell = [this, keptAs] { GM.CLD->TellDisplaced(Text("SaveManager.AnotherSaveFound", *keptAs)); };
  if (!wentOn) QMetaObject::invokeMethod(this, tell);  // on the game's own thread
  return true;
}

void SaveManager::writeFile(Source source) {
  source = std::max(source, owed.value_or(Silent));
  if (!BeginSave()) {
    owed = source;
  } else if (!GM.device.folder.isEmpty()) {
    writings.push_back({source, Write()});
  }
}

bool SaveManager::WriteNow() {
  return BeginSave() && (GM.device.folder.isEmpty() || Write().get().saved);
}

void SaveManager::Frame(float seconds) {
  if (owed) writeFile(*owed);
  shownFor -= seconds;
  while (!writings.empty() &&
         writings.front().file.wait_for(std::chrono::seconds(0)) == std::future_status::ready) {
    const Source source = writings.front().source;
    if (!writings.front().file.get().saved) {
      ShowFailure();
    } else if (source != Silent) {
      Show(Text("SaveManager.GameSavedSuccesfully"), source == Manual, source == Manual ? 5 : 3);
    }
    writings.pop_front();
  }
}

void SaveManager::Show(const QString& text, bool inPopup, double seconds) {
  shown = text;
  popup = inPopup;
  shownFor = seconds;
}

void SaveManager::ShowFailure() {
  Show(Text("SaveManager.GameSaveFailed"), true, 5);
}

QString SaveManager::GameSavedText() const {
  return shownFor > 0 ? shown : QString();
}

bool SaveManager::GameSavedPopupBox() const {
  return shownFor > 0 && popup;
}

// Reading

void SaveManager::GoOn() {
  if (!readFile(MainSlot)) return GM.NGS->Step1();
  GM.OPM->StartGame();
}

std::optional<PlayerData> SaveManager::getPlayerDataFromCompressedSave(const QByteArray& bytes) {
  const auto text = Unpack(bytes);
  std::optional<PlayerData> record = text ? FromText(*text) : std::nullopt;
  if (record) Chapters::Check(*record);
  return record;
}

SaveManager::Found SaveManager::Read(Slot slot) {
  if (GM.device.folder.isEmpty()) return {};
  FinishWriting();
  const QString path = PathOf(slot);
  RemoveDraft(path);
  MarkAside(path);
  outOfReach[slot] = false;
  known[slot].clear();
  auto& summary = GM.STS->Slot(slot).local;
  summary.reset();
  if (IsMissing(path)) return {};

  const std::optional<QByteArray> bytes = ReadFile(path);
  known[slot] = bytes.value_or(QByteArray());
  if (auto record = getPlayerDataFromCompressedSave(known[slot])) {
    // It has given way once, and won't do so again unasked.
    if (IsPutBack(*bytes)) Chapters::Part(*record);
    summary.emplace(*record);
    return {.record = std::move(record), .bytes = *bytes};
  }
  // A file that can't be opened today may be sound tomorrow, and stays where it is.
  outOfReach[slot] = !bytes || !SetAside(path);
  return {{}, outOfReach[slot] ? "SaveManager.SaveOutOfReach" : "SaveManager.SaveUnreadable"};
}

std::optional<PlayerData> SaveManager::Newest(Slot slot) {
  Found file = Read(slot);
  if (file.trouble) Show(Text(file.trouble), true, 20);
  std::optional<PlayerData> cloud;
  if (GM.STS->Slot(slot).InTheCloud()) cloud = GM.CLD->Read(slot);
  return cloud ? std::move(cloud) : std::move(file.record);
}

bool SaveManager::KeepCopy(Slot slot, const QByteArray& bytes) {
  FinishWriting();  // that may keep a copy, too
  return GM.device.folder.isEmpty() || KeepAside(PathOf(slot), bytes);
}

bool SaveManager::readFile(Slot slot) {
  std::optional<PlayerData> record = Newest(slot);
  if (!record) return false;
  SaveSlot& copies = GM.STS->Slot(slot);
  const bool chosen = std::exchange(copies.choice, {}).has_value();
  if (chosen) {
    for (const auto& copy : {copies.local, copies.online})
      if (copy) Chapters::Replace(*record, copy->chapters);
    // At once: he isn't asked again if the game ends before its first save.
    if (KeepWhatGivesWay(slot, Chapters(*record)) && Replace(slot, Pack(ToText(*record))))
      copies.local.emplace(*record);
  }
  // Whatever the save says of itself, it goes back to where it came from, and never over the other slot.
  record->GameMode = slot;
  // The server knows the player by one identifier in every main save.
  if (slot == MainSlot && !PD.uuid.isEmpty()) record->uuid = PD.uuid;
  TakeLanguageAndVolume(*record);
  GM.ReplaceRecord(std::move(*record), [this] { ChangeOnNewBuild(GM); });
  if (chosen) GM.CLD->GoOnHere();
  return true;
}

void SaveManager::TakeLanguageAndVolume(PlayerData& farm) {
  const std::optional<PlayerData> other = Read(InLeague(farm) ? MainSlot : LeagueSlot).record;
  if (!other || other->TimeSaved <= farm.TimeSaved) return;
  for (const auto setting : {&PlayerData::Language, &PlayerData::SoundMuted, &PlayerData::CurrentSoundVolume,
                             &PlayerData::MusicMuted, &PlayerData::CurrentMusicVolume})
    farm.*setting = (*other).*setting;
}

// Export

void SaveManager::PrepareSaveString() {
  PrepareLeaderboardValue(PD);
  saveString = ToText(PD).toBase64();
}

void SaveManager::CopySaveToClipboard() {
  PrepareSaveString();
  QGuiApplication::clipboard()->setText(QString::fromLatin1(saveString));
}

bool SaveManager::SplitSave(int parts) {
  if (parts < 2 || parts > SaveStringSplitMax) {
    qWarning("SplitSave: The given number of parts %d is outside the valid range (2 ~ %d).", parts,
             SaveStringSplitMax);
    return false;
  }
  saveStringSplitCount = parts;
  PrepareSaveString();
  return true;
}

bool SaveManager::CopySaveToClipboardSplit(int part) {
  if (part < 1 || part > saveStringSplitCount) {
    qWarning("CopySaveToClipboardSplit: The given part number %d is outside the valid range (1 ~ %d).", part,
             saveStringSplitCount);
    return false;
  }
  if (saveString.isEmpty()) PrepareSaveString();
  const auto start = [this](qint64 part) { return part * saveString.size() / saveStringSplitCount; };
  const QByteArray text = saveString.sliced(start(part - 1), start(part) - start(part - 1));
  QGuiApplication::clipboard()->setText(QString::fromLatin1(text));
  return true;
}
