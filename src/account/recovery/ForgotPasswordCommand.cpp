#include "account/recovery/ForgotPasswordCommand.h"

#include "account/recovery/SendPasswordMessageCommand.h"
#include "account/recovery/SignInRecoverPasswordPanel.h"
#include "account/signin/LoginNavPanel.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/StringHelper.h"
#include "net/errors/ErrorDialogCommand.h"

using StringTable::GetString;

Ref<ForgotPasswordCommand> ForgotPasswordCommand::Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->navPanel = navPanel;
  return command;
}

Routine ForgotPasswordCommand::RunInternal() {
  recoverPanel = Own(CreateSignInRecoverPasswordPanel());
  const auto clicks = recoverPanel->CreateClickListener();
  clicks->Append(navPanel->CreateClickListener());
  while (!isSent && result == CommandResult::None) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked != "recoverButton") break;
    if (StringHelper::ValidateEmail(recoverPanel->Email())) {
      co_await SendMessage();
    } else {
      co_await Call(ErrorDialogCommand::Create(this, GetString("ForgotPasswordRecoverPassword"),
                                               GetString("ForgotPasswordMissingEmail"), ZuzuStrings::Ok()));
    }
    clicks->PopAll();
  }
}

Routine ForgotPasswordCommand::SendMessage() {
  email = recoverPanel->Email();
  username = recoverPanel->Username();
  using enum SendPasswordMessageCommand::Outcome;
  const auto message =
      co_await Call(SendPasswordMessageCommand::Create(this, email, username, "webrequest.initsignup"));
  isSent = message->outcome == Sent;
  if (message->outcome == NoAddress) result = CommandResult::NoPassword;
}
