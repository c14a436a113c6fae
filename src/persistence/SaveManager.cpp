#include "SaveManager.h"

#include <QClipboard>
#include <QFile>
#include <QGuiApplication>

#include "NewGameScript.h"
#include "SaveFile.h"
#include "SaveText.h"
#include "SavedIndexes.h"
#include "Text.h"
#include "TranslationOneTime.h"

namespace {

constexpr int gameVersion = 10530;
constexpr int SaveStringSplitMax = 1000;

}  // namespace

QString SaveManager::PathOf(int slot) const {
  if (GM.device.folder.isEmpty()) return {};
  return GM.device.folder + (slot == MainSlot ? "/grlw-save.txt" : "/grlw-save-ng-plus.txt");
}

// Writing

std::future<bool> SaveManager::Write() {
  GM.PrepareLeaderboardValue();
  // The game goes on while this copy is written.
  const auto record = std::make_shared<const PlayerData>(PD);
  const auto saved = std::make_shared<std::promise<bool>>();
  writer.start([record, saved, path = PathOf(PD.GameMode)] {
    saved->set_value(ReplaceFile(path, Pack(ToText(*record))));
  });
  PD.GameVersion = gameVersion;
  return saved->get_future();
}

void SaveManager::writeFile(Source source) {
  writings.push_back({source, Write()});
}

bool SaveManager::WriteNow() {
  return Write().get();
}

void SaveManager::Frame(float) {
  while (!writings.empty() &&
         writings.front().saved.wait_for(std::chrono::seconds(0)) == std::future_status::ready) {
    const Source source = writings.front().source;
    if (!writings.front().saved.get()) {
      Show("SaveManager.GameSaveFailed", true, 5);
    } else if (source != Silent) {
      Show("SaveManager.GameSavedSuccesfully", source == Manual, source == Manual ? 5 : 3);
    }
    writings.pop_front();
  }
}

void SaveManager::Show(const char* text, bool inPopup, double seconds) {
  shown = text;
  popup = inPopup;
  CancelInvoke(&SaveManager::HideGameSavedSuccesfully);
  Invoke(&SaveManager::HideGameSavedSuccesfully, seconds);
}

void SaveManager::HideGameSavedSuccesfully() {
  shown = nullptr;
  popup = false;
}

QString SaveManager::GameSavedText() const {
  return shown ? Text(shown) : QString();
}

bool SaveManager::GameSavedPopupBox() const {
  return popup;
}

// Reading

void SaveManager::GoOn() {
  if (!readFile(MainSlot)) return GM.NGS->Step1();
  GM.WaitingForOffline = 1;
  GM.NGS->StartGame();
}

bool SaveManager::readFile(Slot slot) {
  writer.waitForDone();
  QFile file(PathOf(slot));
  if (!file.exists()) return false;

  std::optional<PlayerData> record;
  if (file.open(QIODevice::ReadOnly))
    if (const auto text = Unpack(file.readAll())) record = FromText(*text);
  if (!record) {
    SetAside(file.fileName());
    Show("SaveManager.SaveUnreadable", true, 20);
    return false;
  }
  CheckIndexes(*record);
  // The server knows the player by one identifier in every main save.
  if (slot == MainSlot && !PD.uuid.isEmpty()) record->uuid = PD.uuid;
  PD = std::move(*record);
  GM.TOT->RefreshText();
  return true;
}

// Export

void SaveManager::PrepareSaveString() {
  GM.PrepareLeaderboardValue();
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
