#include "CloudSaves.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QThread>

#include "LinkAccount.h"
#include "Messages.h"
#include "SaveFile.h"
#include "StartingScreen.h"
#include "Text.h"
#include "WsClient.h"

namespace {

constexpr double patience = 2;   // seconds; a press waits no longer for the server's word
constexpr double deadLine = 30;  // without an answer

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
    const Answer answer = answers.front().get();
    answers.pop_front();
    TakeIn(answer);
  }
  if (state == Asked && Since(asked) > deadLine) GM.wsClient->Renew();
  if (GM.wsClient->isConnectionLost() || (state == Linking && !GM.LNK->WaitingScreen())) state = Unasked;
  if (state == Unasked && GM.wsClient->Send(MessageType::GET_SAVE)) Await(Asked);
}

void CloudSaves::Await(State answer) {
  state = answer;
  asked = GM.device.UtcNow();
  bool unheard = false;
  for (Copy& copy : copies) unheard |= std::exchange(copy.blind, false);
  if (unheard) Save(SaveManager::Automatic);  // it may have been lost with its line
}

void CloudSaves::AccountMayChange(bool isNew) {
  Await(Linking);
  newAccount = isNew;
}

void CloudSaves::AskAnew() {
  if (state == Told) state = Unasked;
  Watch();
}

bool CloudSaves::AnswerComes() {
  constexpr double fresh = 10;
  if (state != Told || Since(asked) >= fresh) AskAnew();
  return state == Asked && Since(asked) < patience;
}

bool CloudSaves::Known() const {
  return state == Told || !GM.wsClient->HasServer() || !GM.device.player.getPlayerId();
}

bool CloudSaves::Online() const {
  return GM.wsClient->Connected() && GM.device.player.getPlayerId();
}

double CloudSaves::Since(double time) const {
  return std::abs(GM.device.UtcNow() - time);
}

std::optional<PlayerData> CloudSaves::Read(SaveManager::Slot slot) const {
  return RecordOf(slot, copies[slot].bytes);
}

// An answer is as old as its question: the machine may have slept over it.
void CloudSaves::TakeIn(const Answer& answer) {
  const bool linked = state == Linking;
  state = linked || Since(asked) > deadLine ? Unasked : Told;  // a link's may be a slow one from before it
  for (const SaveManager::Slot slot : {SaveManager::MainSlot, SaveManager::LeagueSlot}) {
    const auto& [bytes, record] = answer[slot];
    const bool blind = std::exchange(copies[slot].blind, false);
    if (blind) Tell(Text("SaveManager.GameSavedSuccesfully"), SaveManager::Manual);
    if (bytes.isEmpty() || bytes == copies[slot].bytes) continue;
    if (!record) qWarning("The cloud copy of slot %d can't be read", slot + 1);
    Keep(slot, bytes, record ? std::optional<SaveSummary>(*record) : std::nullopt);
    if (!blind) continue;
    state = Unasked;
    Overwritten(slot);
  }
  if (linked) GM.LNK->ShowConfirmation();
  if (newAccount && !GM.HasGame() && (linked || state == Told)) newAccount = SendFarms(answer);
}

// The player has pressed for a save before we knew of this copy.
void CloudSaves::Overwritten(SaveManager::Slot slot) {
  if (!GM.HasGame() || SaveManager::SlotOf(PD) != slot) {
    KeepCopy(slot);
    return;
  }
  const std::vector<int32_t> sent = PD.Chapters;
  // Or another device would ask about it.
  if (TakeOver(SaveManager::Manual) && PD.Chapters != sent) Save(SaveManager::Silent);
}

void CloudSaves::Keep(SaveManager::Slot slot, const QByteArray& bytes,
                      const std::optional<SaveSummary>& summary) {
  copies[slot] = {.bytes = bytes};
  GM.STS->Slot(slot).online = summary;
  GM.STS->Slot(slot).choice.reset();
}

bool CloudSaves::KeepCopy(SaveManager::Slot slot) const {
  return GM.SVM->KeepCopy(slot, copies[slot].bytes);
}

QString CloudSaves::DisplacedText() const {
  return GM.phase >= Phase::Loaded ? displaced : QString();
}

// Sending

void CloudSaves::ManualSaveOnline() {
  if (GM.InPlay()) Save(SaveManager::Manual);
}

void CloudSaves::AutoSaveOnline() {
  PD.AutoSaveOnlineCount = 0;
  // Who plays alone hears nothing of a cloud.
  if (GM.wsClient->HasServer() && GM.device.player.getPlayerId()) Save(SaveManager::Automatic);
}

void CloudSaves::GoOnHere() {
  displaced.clear();  // he knows
  Save(SaveManager::Silent);
}

void CloudSaves::SaveBeforeLeaving() {
  if (!GM.SVM->MaySave()) return;
  Save(SaveManager::Silent);
  for (const QDeadlineTimer leaving(int(1000 * patience)); Saving() && Online() && !leaving.hasExpired();
       QThread::msleep(5)) {
    QCoreApplication::processEvents(QEventLoop::ExcludeUserInputEvents);
    GM.Advance(0);
  }
}

void CloudSaves::Save(SaveManager::Source source) {
  AskAnew();
  savingFor = Saving() ? std::max(source, savingFor) : source;
  GM.Stop(saving);  // an older record mustn't follow this one
  saved = false;
  saving = GM.Run(SaveOnceTold(savingFor));
}

Routine CloudSaves::SaveOnceTold(SaveManager::Source source) {
  const bool pressed = source == SaveManager::Manual;
  const double begun = GM.device.UtcNow();
  for (bool told = false; state != Told || !GM.SVM->MaySave(); co_await NextFrame{}) {
    if (!GM.SVM->MaySave()) continue;
    if (pressed && !Online()) co_return TellWhyNot(source);
    if (Since(begun) < patience) continue;
    if (pressed && state == Asked) break;
    if (!pressed && !std::exchange(told, true)) TellWhyNot(source);
  }

  if (!TakeOver(source)) co_return;
  const SaveManager::Slot slot = SaveManager::SlotOf(PD);
  const State word = state;
  PD.AutoSaveOnlineCount = 0;
  GM.SVM->BeginSave();
  std::future<SaveManager::Written> file = GM.SVM->Write();
  GM.SVM->EndChapter();
  const SaveSummary summary(PD);
  while (file.wait_for(std::chrono::seconds(0)) != std::future_status::ready) co_await NextFrame{};

  const QByteArray bytes = file.get().bytes;
  // The machine may have slept over the server's word.
  if (state != word || Since(asked) > deadLine || !Send(slot, bytes, summary)) co_return Save(source);
  copies[slot].blind = state == Asked;
  saved = true;
  if (copies[slot].blind) co_return TellWhyNot(source);
  Tell(Text("SaveManager.GameSavedSuccesfully"), source);
}

bool CloudSaves::Send(SaveManager::Slot slot, const QByteArray& bytes, const SaveSummary& summary) {
  const auto type = slot == SaveManager::MainSlot ? MessageType::SAVE : MessageType::SAVE_SLOT2;
  if (!GM.wsClient->Send(type, {ToInt<qint64>(summary.ReincarnationLevel), bytes})) return false;
  Keep(slot, bytes, summary);
  return true;
}

bool CloudSaves::SendFarms(const Answer& answer) {
  bool missing = false;
  for (const SaveManager::Slot slot : {SaveManager::MainSlot, SaveManager::LeagueSlot}) {
    const auto& [there, record] = answer[slot];
    const QByteArray bytes = GM.SVM->Read(slot).bytes;
    const std::optional<PlayerData> farm = RecordOf(slot, bytes);
    // One that was put back begins other chapters each time it is read, until it is played.
    if (!farm || bytes == there || IsPutBack(bytes)) continue;
    const SaveSummary summary(*farm);
    if (record && !summary.chapters.Follow(Chapters(*record))) continue;
    missing = true;
    if (KeepWhatGivesWay(slot, summary.chapters)) Send(slot, bytes, summary);
  }
  return missing;
}

void CloudSaves::TellWhyNot(SaveManager::Source source) {
  if (Online()) return GM.SVM->Show(Text("SaveManager.CloudIsSilent"), source == SaveManager::Manual, 10);
  const bool signedIn = GM.device.player.getPlayerId().has_value();
  Tell(Text("SaveManager.GameSaveFailed") + '\n' +
           Text(signedIn ? "SaveManager.GameSaveFailedCheckInternet" : "SaveManager.GameSaveFailedNoID"),
       source);
}

// Nothing is replaced before there is a copy of what the farm lacks.
bool CloudSaves::KeepWhatGivesWay(SaveManager::Slot slot, const Chapters& winner) const {
  const auto& online = GM.STS->Slot(slot).online;
  return (online ? winner.Hold(online->chapters) : copies[slot].bytes.isEmpty()) || KeepCopy(slot);
}

bool CloudSaves::TakeOver(SaveManager::Source source) {
  const SaveManager::Slot slot = SaveManager::SlotOf(PD);
  const auto& online = GM.STS->Slot(slot).online;
  const Chapters played(PD);
  const bool follows = !online || played.Follow(online->chapters);
  if (!follows && source != SaveManager::Manual) {
    GM.SVM->Show(Text("SaveManager.CloudIsAnother"), true, 10);
    return false;
  }
  if (!KeepWhatGivesWay(slot, played)) {
    GM.SVM->ShowFailure();
    return false;
  }
  if (online) Chapters::Replace(PD, online->chapters);
  return true;
}

void CloudSaves::Tell(const QString& text, SaveManager::Source source) {
  if (source != SaveManager::Silent) GM.SVM->Show(text, source == SaveManager::Manual, 3);
}
