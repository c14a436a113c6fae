#include "CloudSaves.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QThread>

#include "LeaderboardValues.h"
#include "LinkAccount.h"
#include "Messages.h"
#include "SaveFile.h"
#include "SaveText.h"
#include "StartingScreen.h"
#include "Text.h"
#include "WsClient.h"

namespace {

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
  GM.wsClient->On<SendUuidMessage>([this](const auto& message) { PD.uuid = message.uuid; });
  // Few bytes can hold a text that takes longer than a frame to read.
  GM.wsClient->On<SavegameTo>([this](const auto& saves) {
    const auto read = std::make_shared<std::packaged_task<Answer()>>([saves] {
      return Answer{{{saves.save, RecordOf(SaveManager::MainSlot, saves.save)},
                     {saves.saveSlot2, RecordOf(SaveManager::LeagueSlot, saves.saveSlot2)}}};
    });
    answers.push_back(read->get_future());
    QThreadPool::globalInstance()->start([read] { (*read)(); });
  });
  connect(&GM, &GameManager::Advanced, this, &CloudSaves::Watch);
}

// What the server holds

// Sign-in and connection come when they like, before the title screen or long after it. A link may stand
// although its answer is lost.
void CloudSaves::Watch() {
  while (!answers.empty() && answers.front().wait_for(std::chrono::seconds(0)) == std::future_status::ready) {
    TakeIn(answers.front().get());
    answers.pop_front();
  }
  if (GM.wsClient->isConnectionLost() || (state == Linking && !GM.LNK->WaitingScreen())) state = Unasked;
  if (state == Unasked && GM.wsClient->Send(MessageType::GET_SAVE)) Await(Asked);
}

void CloudSaves::Await(State answer) {
  state = answer;
  for (Copy& copy : copies) copy.overtaken = false;
}

bool CloudSaves::AskAnew() {
  constexpr double fresh = 10;
  if (state != Known || std::abs(GM.device.UtcNow() - answered) < fresh) return false;
  state = Unasked;
  Watch();
  return Awaited();
}

std::optional<PlayerData> CloudSaves::Read(SaveManager::Slot slot) const {
  return RecordOf(slot, copies[slot].bytes);
}

void CloudSaves::TakeIn(const Answer& answer) {
  const bool linked = state == Linking;
  SetOnlineSaveInfoForStartingScreen(answer);
  if (!linked) return;
  state = Unasked;  // these may be a slow answer from before the link
  GM.LNK->ShowConfirmation();
}

void CloudSaves::SetOnlineSaveInfoForStartingScreen(const Answer& answer) {
  state = Known;
  answered = GM.device.UtcNow();
  for (const SaveManager::Slot slot : {SaveManager::MainSlot, SaveManager::LeagueSlot}) {
    const auto& [bytes, record] = answer[slot];
    if (bytes.isEmpty() || bytes == copies[slot].bytes) continue;
    const auto& online = GM.STS->Slot(slot).online;
    if (!record) {
      qWarning("The cloud copy of slot %d can't be read", slot + 1);
    } else if (!copies[slot].overtaken) {
      Keep(slot, bytes, *record);
    } else if (!online || !online->Continues(SaveSummary(*record))) {
      GM.SVM->KeepCopy(slot, bytes);
    }
  }
}

void CloudSaves::Keep(SaveManager::Slot slot, const QByteArray& bytes, const PlayerData& record) {
  copies[slot] = {.bytes = bytes};
  GM.STS->Slot(slot).online.emplace(record);
}

QString CloudSaves::DisplacedText() const {
  return GM.phase >= Phase::Loaded && !displaced.isEmpty() ? Text("SaveManager.SaveDisplaced", displaced)
                                                           : QString();
}

// Sending

void CloudSaves::ManualSaveOnline() {
  if (!GM.InPlay()) return;
  AskAnew();
  GM.Run(SaveOnceFree(SaveManager::Manual));
}

void CloudSaves::AutoSaveOnline() {
  PD.AutoSaveOnlineCount = 0;
  // Who plays alone hears nothing of a cloud.
  if (!GM.wsClient->HasServer() || !GM.device.player.getPlayerId()) return;
  AskAnew();
  GM.Stop(nextSave);
  nextSave = GM.Run(SaveAside());
}

void CloudSaves::NewGameStarted() {
  displaced.clear();                                     // it isn't the cloud's game that is played
  GM.STS->Slot(SaveManager::SlotOf(PD)).online.reset();  // the player has seen this one, and begun anew
  SaveSoon(SaveManager::Silent);
}

CloudSaves::Kept CloudSaves::SwitchSaveSave() {
  if (!GM.SVM->MaySave()) return NotSaved;
  PD.AutoSaveOnlineCount = 0;
  const bool written = GM.SVM->WriteNow();
  if (AskAnew() && written) {
    SaveSoon(SaveManager::Silent);
    return Uploaded;
  }
  return SaveOnline(SaveManager::Silent) ? Uploaded : written ? SavedHere : NotSaved;
}

void CloudSaves::SaveBeforeLeaving() {
  if (!GM.SVM->MaySave()) return;
  AskAnew();
  for (const QDeadlineTimer patience(1000); Awaited() && !patience.hasExpired(); QThread::msleep(5)) {
    QCoreApplication::processEvents(QEventLoop::ExcludeUserInputEvents);
    GM.Advance(0);
  }
  SaveOnline(SaveManager::Silent);
}

void CloudSaves::SaveSoon(SaveManager::Source source) {
  AskAnew();
  GM.Stop(nextSave);
  nextSave = GM.Run(SaveOnceFree(source));
}

// It waits for the record to be whole and for the server's word, but the player's press not for long.
Routine CloudSaves::SaveOnceFree(SaveManager::Source source) {
  int patience = 100;  // frames
  while (!GM.SVM->MaySave() ||
         (source == SaveManager::Manual ? state == Linking || (Awaited() && --patience > 0) : state != Known))
    co_await NextFrame{};
  SaveOnline(source);
}

// Packing takes several frames' time, and the player hasn't asked for this save.
Routine CloudSaves::SaveAside() {
  while (!GM.SVM->MaySave()) co_await NextFrame{};
  Stamp();
  const auto record = std::make_shared<const PlayerData>(PD);
  auto packed = std::async(std::launch::async, [record] { return Pack(ToText(*record)); });
  co_await Seconds{0.5};
  if (MaySend(SaveManager::Automatic)) {
    Send(*record, packed.get(), SaveManager::Automatic);
  } else if (state != Known) {
    SaveSoon(SaveManager::Automatic);
  }
}

bool CloudSaves::SaveOnline(SaveManager::Source source) {
  if (!GM.SVM->MaySave() || !MaySend(source)) return false;
  Stamp();
  Send(PD, Pack(ToText(PD)), source);
  return true;
}

bool CloudSaves::MaySend(SaveManager::Source source) {
  const bool signedIn = GM.device.player.getPlayerId().has_value();
  if (!signedIn || GM.wsClient->isConnectionLost()) {
    Tell(Text("SaveManager.GameSaveFailed") + '\n' +
             Text(signedIn ? "SaveManager.GameSaveFailedCheckInternet" : "SaveManager.GameSaveFailedNoID"),
         source);
    return false;
  }
  const SaveManager::Slot slot = SaveManager::SlotOf(PD);
  const auto& copy = GM.STS->Slot(slot).online;
  const SaveSummary played(PD);
  const bool continued = !copy || copies[slot].ours || played.Continues(*copy);
  if (source != SaveManager::Manual && (state != Known || (!continued && !played.Follows(*copy)))) {
    GM.SVM->Show(Text(state == Known ? "SaveManager.CloudIsAnother" : "SaveManager.CloudIsSilent"), false,
                 10);
    if (Awaited()) state = Unasked;  // the answer may have been lost
    return false;
  }
  if (continued || KeepCopy(slot)) return true;
  GM.SVM->ShowFailure();
  return false;
}

void CloudSaves::Stamp() {
  PD.AutoSaveOnlineCount = 0;
  GM.SVM->writeFile(SaveManager::Silent);  // an older file would give way to the copy
  PrepareLeaderboardValue(PD);
}

void CloudSaves::Send(const PlayerData& record, const QByteArray& bytes, SaveManager::Source source) {
  GM.Stop(nextSave);  // an older record mustn't follow this one
  const SaveManager::Slot slot = SaveManager::SlotOf(record);
  GM.wsClient->Send(slot == SaveManager::MainSlot ? MessageType::SAVE : MessageType::SAVE_SLOT2,
                    {ToInt<qint64>(record.ReincarnationLevel), bytes});
  Keep(slot, bytes, record);
  copies[slot].ours = true;
  copies[slot].overtaken = Awaited();
  Tell(Text("SaveManager.GameSavedSuccesfully"), source);
}

void CloudSaves::Tell(const QString& text, SaveManager::Source source) {
  if (source != SaveManager::Silent) GM.SVM->Show(text, source == SaveManager::Manual, 3);
}
