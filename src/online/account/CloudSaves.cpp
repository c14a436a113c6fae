#include "CloudSaves.h"

#include "LinkAccount.h"
#include "Messages.h"
#include "OpeningMain.h"
#include "SaveFile.h"
#include "SaveText.h"
#include "StartingScreen.h"
#include "Text.h"
#include "WsClient.h"

namespace {

// It goes into every save, and a save can be too long to be read.
constexpr int longestUuid = 256;

// A record of the other slot, or a league's without a game, would be saved over the wrong file.
std::optional<PlayerData> RecordOf(SaveManager::Slot slot, const QByteArray& bytes) {
  std::optional<PlayerData> record = SaveManager::getPlayerDataFromCompressedSave(bytes);
  if (record &&
      (SaveManager::SlotOf(*record) != slot || (slot == SaveManager::LeagueSlot && record->CurrentLevel < 1)))
    record.reset();
  return record;
}

}  // namespace

void CloudSaves::Start() {
  GM.wsClient->On<SendUuidMessage>([this](const auto& message) {
    if (message.uuid.size() <= longestUuid) PD.uuid = message.uuid;
  });
  GM.wsClient->On<SavegameTo>([this](const auto& saves) {
    SetOnlineSaveInfoForStartingScreen(saves.save, saves.saveSlot2);
    GM.LNK->ShowConfirmation();
  });
  connect(&GM, &GameManager::Advanced, this, &CloudSaves::Watch);
}

// Sign-in and connection come when they like, before the title screen or long after it.
void CloudSaves::Watch() {
  if (GM.wsClient->isConnectionLost()) {
    asked = false;
  } else if (!asked && !answered) {
    asked = GM.wsClient->Send(MessageType::GET_SAVE);
  }

  if (GM.AtTitle) {
    if (GM.OPM->Current() == "Title")
      for (Copy& copy : copies) copy.shown = true;
  } else if (owed && !GM.SavingPaused() && (owed != SaveManager::Silent || (Reachable() && answered))) {
    const SaveManager::Source source = *std::exchange(owed, {});
    if (source == SaveManager::Automatic) return PackAside();
    SaveOnline(source);
  }
}

bool CloudSaves::Reachable() const {
  return GM.wsClient->Connected() && GM.device.player.getPlayerId();
}

// What the server holds

std::optional<PlayerData> CloudSaves::Read(SaveManager::Slot slot) const {
  return RecordOf(slot, copies[slot].bytes);
}

void CloudSaves::SetOnlineSaveInfoForStartingScreen(const QByteArray& save, const QByteArray& save2) {
  answered = true;
  for (const auto& [slot, bytes] :
       {std::pair{SaveManager::MainSlot, save}, {SaveManager::LeagueSlot, save2}}) {
    copies[slot].known = true;
    if (const auto record = RecordOf(slot, bytes)) {
      Keep(slot, bytes, *record);
    } else if (!bytes.isEmpty()) {
      qWarning("The cloud copy of slot %d can't be read", slot + 1);
    }
  }
}

void CloudSaves::AccountMayChange() {
  for (Copy& copy : copies) copy.known = false;
  answered = false;
  asked = true;  // an answer to that would pass for the link's
}

void CloudSaves::Keep(SaveManager::Slot slot, const QByteArray& bytes, const PlayerData& record) {
  copies[slot] = {.bytes = bytes, .known = true};
  GM.STS->Slot(slot).online.emplace(record);
}

// Sending

void CloudSaves::ManualSaveOnline() {
  if (GM.InPlay()) owed = SaveManager::Manual;
}

void CloudSaves::AutoSaveOnline() {
  PD.AutoSaveOnlineCount = 0;
  // Who plays alone hears nothing of a cloud.
  if (!owed && !GM.wsClient->serverUrl.isEmpty() && GM.device.player.getPlayerId())
    owed = SaveManager::Automatic;
}

void CloudSaves::NewGameStarted() {
  const SaveManager::Slot slot = SaveManager::SlotOf(PD);
  if (copies[slot].shown) {
    copies[slot].bytes.clear();
    GM.STS->Slot(slot).online.reset();
  }
  owed = SaveManager::Silent;
}

CloudSaves::Kept CloudSaves::SwitchSaveSave() {
  if (GM.SavingPaused()) return NotSaved;
  PD.AutoSaveOnlineCount = 0;
  GM.GetTimeAndSeed();
  const bool written = GM.SVM->WriteNow();
  return SaveOnline(SaveManager::Silent) ? Uploaded : written ? SavedHere : NotSaved;
}

bool CloudSaves::MayReplace(SaveManager::Slot slot) const {
  const auto& copy = GM.STS->Slot(slot).online;
  return copies[slot].known && (copies[slot].shown || !copy || copy->TimePlayed <= PD.TimePlayed);
}

bool CloudSaves::MaySend(SaveManager::Source source) {
  if (!Reachable()) {
    Tell(Text("SaveManager.GameSaveFailed") + '\n' +
             Text(GM.device.player.getPlayerId() ? "SaveManager.GameSaveFailedCheckInternet"
                                                 : "SaveManager.GameSaveFailedNoID"),
         source);
    return false;
  }
  if (source != SaveManager::Manual && !MayReplace(SaveManager::SlotOf(PD))) {
    AskAgain();  // the answer may have been lost
    return false;
  }
  return true;
}

void CloudSaves::Stamp() {
  CancelInvoke(&CloudSaves::SendPacked);  // an older record mustn't follow this one
  PD.AutoSaveOnlineCount = 0;
  GM.GetTimeAndSeed();
  GM.PrepareLeaderboardValue();
}

bool CloudSaves::SaveOnline(SaveManager::Source source) {
  if (!MaySend(source)) return false;
  Stamp();
  Send(PD, Pack(ToText(PD)), source);
  return true;
}

// Packing takes several frames' time, and the player hasn't asked for this save.
void CloudSaves::PackAside() {
  if (!MaySend(SaveManager::Automatic)) return;
  Stamp();
  packing = std::make_shared<const PlayerData>(PD);
  packed = std::async(std::launch::async, [record = packing] { return Pack(ToText(*record)); });
  Invoke(&CloudSaves::SendPacked, 0.5);
}

void CloudSaves::SendPacked() {
  if (MaySend(SaveManager::Automatic)) Send(*packing, packed.get(), SaveManager::Automatic);
  packing.reset();
}

void CloudSaves::Send(const PlayerData& record, const QByteArray& bytes, SaveManager::Source source) {
  const SaveManager::Slot slot = SaveManager::SlotOf(record);
  GM.wsClient->Send(slot == SaveManager::MainSlot ? MessageType::SAVE : MessageType::SAVE_SLOT2,
                    {ToInt<qint64>(record.ReincarnationLevel), bytes});
  Keep(slot, bytes, record);
  Tell(Text("SaveManager.GameSavedSuccesfully"), source);
}

void CloudSaves::Tell(const QString& text, SaveManager::Source source) {
  if (source != SaveManager::Silent) GM.SVM->Show(text, source == SaveManager::Manual, 3);
}
