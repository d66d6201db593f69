/*
 * Runs the desktop form that requests a password message. Each turn of the loop takes one click or
 * the back key, checks the address and passes it on with the user name; the outcome decides
 * whether the form stays open. The caller learns from result how it ended.
 */
#include "account/desktop/ForgotPasswordDesktopCommand.h"

#include "account/desktop/ForgotPasswordDesktopPanel.h"
#include "account/recovery/SendPasswordMessageCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/StringHelper.h"
#include "net/errors/ErrorDialogCommand.h"

Routine ForgotPasswordDesktopCommand::RunInternal() {
  const auto panel = Own(CreateForgotPasswordDesktopPanel());
  const auto clicks = panel->CreateClicklistener();
  for (;;) {
    const auto clicked = co_await clicks->NextOrBack();
    // The back key arrives as a special object, hence the comparison by identity instead of by
    // name.
    if (clicked->name == "signIn" || clicked == ApplicationEventManager::AndroidBackKeyObject()) {
      result = CommandResult::SignIn;
      co_return;
    }
    const std::string email = panel->emailInput->Value();
    if (!StringHelper::ValidateEmail(email)) {
      co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::ForgotPasswordRecoverPassword(),
                                               ZuzuStrings::ForgotPasswordMissingEmail(), ZuzuStrings::Ok()));
      continue;
    }
    const auto message = co_await Call(
        SendPasswordMessageCommand::Create(this, email, panel->userNameInput->Value(), "webrequest.processemail"));
    switch (message->outcome) {
      using enum SendPasswordMessageCommand::Outcome;
      // This break leaves only the switch. The form stays up with its send button hidden, until
      // the player goes back to signing in.
      case Sent: panel->SetRequested(); break;
      // The form stays as it was, so the player can correct the input and try again.
      case Refused: break;
      case NoAddress: result = CommandResult::NoPassword; co_return;
      case Failed: co_return;
    }
  }
}
