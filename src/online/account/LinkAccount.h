#pragma once

#include "Cells.h"
#include "Manager.h"

// Ties the player's id to an account with an e-mail address and a password, which other devices can join.
class LinkAccount : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(SignUp, bool, signUp)  // a new account; otherwise an existing one
  SHOWN_MEMBER(WaitingScreen, bool, waiting)
  SHOWN(Outcome, QString)
  SHOWN(Succeeded, bool)
  SHOWN(Linked, bool)
  SHOWN(AccountStatus, QList<FactRow>)

 public:
  using Manager::Manager;

  void Start() override;
  void Prepare() override;

  Q_INVOKABLE void ClickSignInORUp();
  Q_INVOKABLE void link(const QString& email, const QString& password, const QString& passwordConfirmation);
  // The server has answered the request with saves, which is its yes. After the wait, play just goes on.
  void ShowConfirmation();

 private:
  void CloseWaitingScreen(const char* text, bool success = false);
  void CloseWaitingScreenWithNoError();
  Routine OfferTheSaves();

  bool signUp = false;
  bool waiting = false;
  const char* outcome = nullptr;
  bool succeeded = false;
  QString globalAccountName;
};
