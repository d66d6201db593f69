/*
 * Asks the server to change the device id for the current player, with a captcha answer fetched
 * first. Without an answer the change isn't sent. The command has no result to read here: failures
 * are logged and it ends normally.
 */
#include "account/signin/UpdateDeviceCommand.h"

#include "account/LoginLogic.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/logging/DebugUtils.h"
#include "net/api/account/ChangeDeviceIdRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"

Routine UpdateDeviceCommand::RunInternal() {
  const std::string& username = PlayerLogic::CurrentPlayer()->username;
  const auto asking = GetCaptchaCommand::Create(this, username, "webrequest.initlogin");
  asking->showProgress = asking->showFailure = false;
  const auto captcha = co_await Call(asking);
  if (!captcha->answer) {
    DebugUtils::Log("CAPTCHA request error: " + std::to_string(captcha->httpStatus));
    co_return;
  }

  const auto change = New<ChangeDeviceIdRequest>(LoginLogic::GetDeviceID(), *captcha->answer);
  const auto isRefusal = [](const Request& failed) {  // after other errors, the next sign-in tries again
    // Needs a status, so a failure without an HTTP status isn't shown as a refusal.
    return failed.httpStatus && ChangeDeviceIdRequest::ChangeDeviceShouldShowError(failed);
  };
  const bool isChanged = co_await Send(
      this, change, {.showProgress = false, .allowCancel = CancelFlags::AfterError, .shouldShowFailure = isRefusal});
  // Logs 0 if there was no HTTP status.
  if (!isChanged) DebugUtils::Log("Change ID request error: " + std::to_string(change->httpStatus.value_or(0)));
}
