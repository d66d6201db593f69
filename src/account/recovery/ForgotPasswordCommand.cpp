#include "account/recovery/ForgotPasswordCommand.h"

#include "account/recovery/ForgotPasswordConfirmCommand.h"
#include "account/recovery/SignInRecoverPasswordPanel.h"
#include "account/signin/LoginNavPanel.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/StringHelper.h"
#include "net/api/account/ForgotPasswordRequest.h"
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
    clicks->EnableDeviceKeys();
    co_await clicks;
    const std::string clicked = clicks->Pop()->name;
    clicks->DisableDeviceKeys();
    if (clicked != "recoverButton") break;
    if (StringHelper::ValidateEmail(recoverPanel->Email())) {
      co_await SendMessage();
    } else {
      co_await Call(ErrorDialogCommand::Create(this, GetString("ForgotPasswordRecoverPassword"),
                                               GetString("ForgotPasswordMissingEmail"), ZuzuStrings::Ok()));
    }
  }
}

static bool HasNoPassword(const ForgotPasswordRequest& request) {
  return request.apiErrorCode == ApiError::ForgotPw_UserHasNoEmail;
}

Routine ForgotPasswordCommand::SendMessage() {
  email = recoverPanel->Email();
  username = recoverPanel->Username();
  const auto request = New<ForgotPasswordRequest>(email);
  if (!username.empty()) {
    const auto captcha = GetCaptchaCommand::Create(this, email, "webrequest.initsignup");
    captcha->isForDevice = false;
    request->captcha = (co_await Call(captcha))->answer.value_or("");
    request->username = username;
  }

  const auto runner = ExecuteRequestCommand::Create(this, request, GetString("webrequest.sendingforgotemail"));
  runner->shouldShowFailure = [](const Request& failed) {
    return !HasNoPassword(static_cast<const ForgotPasswordRequest&>(failed));
  };
  co_await Call(runner);
  if (runner->result == ExecuteRequestCommand::Result::Success) {
    isSent = request->didSendEmail;
    co_await Call(ForgotPasswordConfirmCommand::Create(this, email, isSent));
  } else if (HasNoPassword(*request)) {
    result = CommandResult::NoPassword;
  }
}
