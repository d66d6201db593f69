#include "account/recovery/RecoverAccountCommand.h"

#include "account/LoginLogic.h"
#include "account/recovery/SignInRecoverFoundAccountCommand.h"
#include "account/recovery/SignInRecoverNoAccountCommand.h"
#include "account/signin/LoginNavPanel.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/account/DeviceLookUpRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"

Ref<RecoverAccountCommand> RecoverAccountCommand::Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->navPanel = navPanel;
  return command;
}

static bool HasNoMatch(const Request& request) {
  return FailedWith(request, ApiError::User_DeviceNotFound) || FailedWith(request, ApiError::User_EmailMissing);
}

Routine RecoverAccountCommand::RunInternal() {
  const std::string deviceId = LoginLogic::GetDeviceID();
  const auto captcha = GetCaptchaCommand::Create(this, deviceId, "webrequest.initrecoveraccount");
  captcha->allowCancel = ExecuteRequestCommand::Always;
  co_await Call(captcha);
  if (!captcha->answer) co_return;

  const auto lookUp = New<DeviceLookUpRequest>(deviceId, *captcha->answer);
  if (co_await Send(this, lookUp,
                    {.message = StringTable::GetString("webrequest.procdeviceinfo"),
                     .allowCancel = CancelFlags::AfterError,
                     .shouldShowFailure = std::not_fn(HasNoMatch)})) {
    co_await ShowFoundAccount(lookUp);
  } else if (HasNoMatch(*lookUp)) {
    co_await ShowNoAccount();
  }
}

Routine RecoverAccountCommand::ShowFoundAccount(Ref<DeviceLookUpRequest> lookUp) {
  const auto found = co_await Call(SignInRecoverFoundAccountCommand::Create(this, lookUp, navPanel));
  switch (found->result) {
    using enum SignInRecoverFoundAccountCommand::CommandResult;
    case Back: break;
    case NewAccount: result = CommandResult::NewAccount; break;
    case Facebook: result = CommandResult::Facebook; break;
    case Recovered:
      result = CommandResult::Recovered;
      username = lookUp->response->username;
      password = found->password;
      break;
  }
}

Routine RecoverAccountCommand::ShowNoAccount() {
  const auto choice = co_await Call(SignInRecoverNoAccountCommand::Create(this, navPanel));
  using enum SignInRecoverNoAccountCommand::CommandResult;
  if (choice->result == BindInfo) result = CommandResult::BindInfo;
  if (choice->result == NewAccount) result = CommandResult::NewAccount;
}
