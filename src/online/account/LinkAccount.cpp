/*
 * Sends the request to join an account and shows how it ended. link checks what was typed, sets
 * waiting and sends; from then on the wait ends with whichever comes first: the server's refusal,
 * the saves that bring ShowConfirmation, or the timer of five seconds. After a success
 * OfferTheSaves leads the player back to the title. If the account's name arrives while a failure
 * is still shown, the failure is withdrawn and the farm is saved online.
 */
#include "LinkAccount.h"

#include <QCryptographicHash>
#include <QRegularExpression>

#include "CloudSaves.h"
#include "Messages.h"
#include "OpenCloseFeature.h"
#include "OpeningMain.h"
#include "Text.h"
#include "WsClient.h"

namespace {

// Some keyboards leave zero-width spaces behind.
QString Cleaned(QString typed) {
  return typed.remove(QChar(0x200B)).trimmed();
}

bool IsEmailAddress(const QString& text) {
  // Runs of allowed characters with single dots between them: "a.b@c" passes, "a..b@c" and ".a@c"
  // don't. No dot is needed after the @.
  static const QString words = R"([^\s@.,:;"()<>\[\]\\]+(?:\.[^\s@.,:;"()<>\[\]\\]+)*)";
  static const QRegularExpression address(QRegularExpression::anchoredPattern(words + '@' + words));
  return address.match(text).hasMatch();
}

}  // namespace

void LinkAccount::Start() {
  GM.wsClient->On<AccountInfoMessage>([this](const auto& info) {
    globalAccountName = info.globalAccount;
    if (!Linked() || !outcome || succeeded) return;
    outcome = nullptr;  // the link was only late
    GM.CLD->Save(SaveManager::Silent);
  });
  GM.wsClient->On<InfoMessage>([this](const auto& info) {
    const bool taken = info.message == "Linking to new account failed";
    if (!taken && info.message != "Linking to existing account failed") return;
    // CloseWaitingScreen does nothing unless waiting is set, so without this a refusal couldn't
    // replace a success that is already shown.
    waiting |= Succeeded();  // an answer from before the request has passed for its yes
    CloseWaitingScreen(taken ? "TranslationOneTime.EmailExistWithOtherAccount"
                             : "TranslationOneTime.IncorrectEmailORPassword");
  });
}

void LinkAccount::Prepare() {
  waiting = false;
  outcome = nullptr;
}

// Locked while waiting, because ShowConfirmation picks its text by signUp when the answer comes.
void LinkAccount::ClickSignInORUp() {
  if (waiting) return;
  signUp = !signUp;
  outcome = nullptr;
}

void LinkAccount::link(const QString& email, const QString& password, const QString& passwordConfirmation) {
  if (waiting) return;
  waiting = true;
  outcome = nullptr;
  // Started before the checks; a check that fails cancels it again through CloseWaitingScreen.
  Invoke(&LinkAccount::CloseWaitingScreenWithNoError, 5);

  const QString name = Cleaned(email).toLower(), secret = Cleaned(password);
  if (!IsEmailAddress(name)) return CloseWaitingScreen("TranslationOneTime.NotAValidEmail");
  if (secret.isEmpty() || (signUp && Cleaned(passwordConfirmation) != secret))
    return CloseWaitingScreen("TranslationOneTime.PasswordDoesntMatch");
  const QByteArray digest = QCryptographicHash::hash(secret.toUtf8(), QCryptographicHash::Sha256);
  const auto type = signUp ? MessageType::LINK_TO_NEW_ACCOUNT : MessageType::LINK_TO_EXISTING_ACCOUNT;
  // If nothing could be sent, the wait isn't ended here: the timer does it and reports the
  // failure.
  if (GM.wsClient->Send(type, {name, QString::fromLatin1(digest.toHex().toUpper())}))
    GM.CLD->AccountMayChange(signUp);
}

void LinkAccount::ShowConfirmation() {
  if (!waiting) return;
  CloseWaitingScreen(
      signUp ? "TranslationOneTime.AccountSuccessCreate" : "TranslationOneTime.AccountSuccessLink", true);
  GM.Run(OfferTheSaves());
}

Routine LinkAccount::OfferTheSaves() {
  while (GM.HasGame() && !GM.SVM->MaySave()) co_await NextFrame{};
  // With this window open the others stay as they are, so its result remains on view.
  if (!GM.OCF->IsOpen("LinkAccount")) GM.OCF->CloseAll();
  GM.OPM->BackToTitle();
  if (GM.HasGame()) GM.CLD->Save(SaveManager::Silent);  // the disk is full, so he plays on
}

void LinkAccount::CloseWaitingScreen(const char* text, bool success) {
  // Only the first end of a wait counts; whatever comes after finds waiting cleared and changes
  // nothing.
  if (!std::exchange(waiting, false)) return;
  CancelInvoke(&LinkAccount::CloseWaitingScreenWithNoError);
  outcome = text;
  succeeded = success;
}

void LinkAccount::CloseWaitingScreenWithNoError() {
  CloseWaitingScreen("TranslationOneTime.SomethingWentWrong");
}

QString LinkAccount::Outcome() const {
  return outcome ? Text(outcome) : QString();
}
bool LinkAccount::Succeeded() const {
  // succeeded keeps its old value when outcome is cleared, so it means something only together
  // with an outcome.
  return outcome && succeeded;
}
bool LinkAccount::Linked() const {
  return globalAccountName.contains('@');
}
QList<FactRow> LinkAccount::AccountStatus() const {
  return {{.name = Text("StartingScreen.playerName"), .value = GM.device.player.getUsername()},
          {.name = Text("StartingScreen.platformID"), .value = GM.device.player.ShownId()},
          {.name = Text("StartingScreen.accountEmail"), .value = globalAccountName}};
}
