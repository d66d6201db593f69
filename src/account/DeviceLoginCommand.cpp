/*
 * Signs a player in by device ID in a chain of steps: check the name, fetch a captcha token, send
 * both to the provider check, then start a session with the cookie that came back. Each step
 * leaves its outcome in a member, and `RunInternal` stops at the first step that has nothing to
 * hand on. `result` becomes Success only after the automatic login has worked.
 */
#include "account/DeviceLoginCommand.h"

#include "account/AutoLoginCommand.h"
#include "core/session/SessionLogic.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "net/api/account/CheckProviderRequest.h"
#include "net/api/account/GetCaptchaTokenRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/RavorerRequestHandler.h"
#include "net/transport/ZazUrazRequestHandler.h"
#include "options/OptionsLogic.h"
#include "player/PlayerLogic.h"
#include "services/EventLogic.h"

using StringTable::GetString;

Ref<DeviceLoginCommand> DeviceLoginCommand::Create(BaseCommand* parent, const std::string& userName) {
  const auto command = TypedBaseCommand::Create(parent);
  command->userName = userName;
  return command;
}

Routine DeviceLoginCommand::RunInternal() {
  loginError = LoginLogic::ValidateDeviceSignInError(userName);
  // An empty message means that the name passed. Otherwise the caller finds the reason in
  // `loginError`, and nothing is sent.
  if (!loginError.errorMessage.empty()) co_return;
  co_await GetCaptcha();
  if (token.empty()) co_return;
  co_await DeviceLogin();
  if (!isAccepted) co_return;

  // The cookie alone is no session yet.
  const auto login = co_await Call(AutoLoginCommand::Create(this));
  if (login->result == AutoLoginCommand::CommandResult::Success) {
    result = CommandResult::Success;
  } else {
    // `LoginCommand` tries an automatic login whenever credentials are saved, so those that just
    // failed are removed.
    SessionLogic::DeleteAutoLoginCredentials();
  }
}

Routine DeviceLoginCommand::GetCaptcha() {
  const auto request = New<GetCaptchaTokenRequest>(userName);
  const auto runner = ExecuteRequestCommand::Create(this, request, GetString("webrequest.initsignin"));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  runner->allowAutoRetry = false;
  co_await Call(runner);
  // Copied whatever the runner's result was. An empty token is what makes `RunInternal` stop.
  token = request->token;
}

Routine DeviceLoginCommand::DeviceLogin() {
  const std::string provider = JexUtilities::GetPlatform(), deviceId = LoginLogic::GetDeviceID();
  const auto request =
      New<CheckProviderRequest>(provider, JexUtilities::ProviderApp(provider),
                                ZazUrazRequestHandler::ProcessCaptchaToken(token, deviceId).value_or(""));
  request->id = deviceId;
  request->username = userName;
  const auto runner = ExecuteRequestCommand::Create(this, request, "Logging in");
  // The runner shows no failure of its own, because `DeviceLoginRequestError` turns the error code
  // into `loginError` for the caller.
  runner->shouldShowFailure = [](const Request&) { return false; };
  runner->allowAutoRetry = false;
  co_await Call(runner);
  // A canceled request leaves `loginError` empty, a failed one may fill it. Either way
  // `isAccepted` isn't set here.
  if (runner->result == ExecuteRequestCommand::Result::Failed) DeviceLoginRequestError(*request);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;

  isAccepted = true;
  const std::string cookie = request->jexCookie.value_or("");
  // Both request handlers get the same cookie, and this must happen before `RunInternal` starts
  // the automatic login.
  RavorerRequestHandler::Instance().cookies.Add("Jex", cookie);
  ZazUrazRequestHandler::Instance().cookies.Add("Jex", cookie);
  LoginLogic::PlayerAccountUnBound();
  OptionsLogic::HandleSignUpSuccess();
  PlayerLogic::ClearUserData();
}

// Picks the text for the codes that have one. The others return at once, so they leave no message
// and log no event.
void DeviceLoginCommand::DeviceLoginRequestError(const CheckProviderRequest& request) {
  switch (request.apiErrorCode) {
    case ApiError::Signup_ProviderJexUserExistsFormat:
    case ApiError::Login_IsDeviceUser:
      loginError.errorMessage = StringTable::GetFormattedString("SignUpRequest.Signup_ProviderJexUserExistsFormat",
                                                                JexUtilities::GetPlatform());
      break;
    case ApiError::Signup_UserNotFound:
    case ApiError::User_NotFound: loginError.errorMessage = GetString("LoginRequest.RavorerUserNotRegistered"); break;
    case ApiError::User_CredentialsInvalid: loginError.errorMessage = GetString("LoginRequest.Login_Invalid"); break;
    case ApiError::User_DeviceNotFound:
      loginError.errorMessage = GetString("SignUpRequest.Signup_DeviceIDNotFound");
      break;
    default: return;
  }
  EventLogic::LogMobileRegistration(NameOf(request.apiErrorCode), "ErrorMobile", {}, {}, userName);
}
