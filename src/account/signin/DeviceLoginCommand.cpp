/*
 * Signs in by user name and device id in awaited stages: a captcha, a provider check that yields a
 * cookie, and AutoLoginCommand, which makes a session from it. Each stage runs only if the one
 * before succeeded. An early end leaves its cause in loginError for the caller to show. A disabled
 * account leads to an offer to reopen it before the command ends.
 */
#include "account/signin/DeviceLoginCommand.h"

#include "account/signin/AutoLoginCommand.h"
#include "account/signin/CookieSignIn.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "net/api/account/CheckProviderRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "services/EventLogic.h"

using StringTable::GetString;
using Reason = LoginError::Reason;

Ref<DeviceLoginCommand> DeviceLoginCommand::Create(BaseCommand* parent, const std::string& userName) {
  const auto command = TypedBaseCommand::Create(parent);
  command->userName = userName;
  return command;
}

Routine DeviceLoginCommand::RunInternal() {
  // A user name that fails this check ends the command before any request is made.
  loginError = LoginLogic::ValidateDeviceSignInError(userName);
  if (loginError.reason != Reason::None) co_return;
  loginError.reason = Reason::NoConnection;  // unless a reply gives another reason
  const auto captcha = GetCaptchaCommand::Create(this, userName, "webrequest.initsignin");
  captcha->allowAutoRetry = false;
  co_await Call(captcha);
  if (!captcha->answer) co_return;
  co_await DeviceLogin(*captcha->answer);
  if (!isAccepted) co_return;

  // The cookie alone is no session yet.
  const auto login = co_await Call(AutoLoginCommand::Create(this));
  if (login->result == AutoLoginCommand::CommandResult::Success) result = CommandResult::Success;
  if (login->isCalledOff) loginError = {Reason::Canceled};
  if (login->result == AutoLoginCommand::CommandResult::Suspended) {
    // Disabled is set before the offer and remains if reopening fails. If the player declines or
    // no reply comes, Canceled replaces it.
    loginError = {Reason::Disabled};
    const Reopening reopening = co_await OfferToReopen(Ref<BaseCommand>(this));
    if (reopening == Reopening::Declined || reopening == Reopening::Unanswered) loginError = {Reason::Canceled};
  }
}

// The captcha is taken by value, so the coroutine keeps its own copy while it is suspended.
Routine DeviceLoginCommand::DeviceLogin(std::string captcha) {
  const std::string provider = JexUtilities::GetPlatform();
  const auto request = New<CheckProviderRequest>(provider, JexUtilities::ProviderApp(provider), captcha);
  request->id = LoginLogic::GetDeviceID();
  request->username = userName;
  const auto runner = ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.initsignin"));
  // The runner stays silent, because the failure goes into loginError and the caller shows it.
  runner->shouldShowFailure = [](const Request&) { return false; };
  runner->allowAutoRetry = false;
  co_await Call(runner);
  if (runner->result == ExecuteRequestCommand::Result::Canceled) loginError = {Reason::Canceled};
  if (runner->result == ExecuteRequestCommand::Result::Failed) DeviceLoginRequestError(*request);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;

  isAccepted = true;
  // This must happen before RunInternal starts AutoLoginCommand, which relies on the cookie.
  LoginLogic::PrepareForPlayer(request->jexCookie, LoginLogic::Account::OfThisDevice);
}

// Turns known error codes into a message and the reason Refused, and logs them. With other codes
// it returns early, so the reason stays NoConnection and nothing is logged.
// User_CredentialsInvalid, for example, gives the HasPassword text and also points `field` at the
// password.
void DeviceLoginCommand::DeviceLoginRequestError(const CheckProviderRequest& request) {
  switch (request.apiErrorCode) {
    case ApiError::Signup_ProviderJexUserExistsFormat:
    case ApiError::Login_IsDeviceUser:
      loginError.errorMessage = StringTable::GetFormattedString("SignUpRequest.Signup_ProviderJexUserExistsFormat",
                                                                JexUtilities::GetPlatform());
      break;
    case ApiError::Signup_UserNotFound:
    case ApiError::User_NotFound: loginError.errorMessage = GetString("LoginRequest.RavorerUserNotRegistered"); break;
    case ApiError::User_CredentialsInvalid:
      loginError.errorMessage = GetString("LoginRequest.HasPassword");
      loginError.field = PanelErrorLocation::PASSWORD;
      break;
    case ApiError::User_DeviceNotFound:
      loginError.errorMessage = GetString("SignUpRequest.Signup_DeviceIDNotFound");
      break;
    default: return;
  }
  loginError.reason = Reason::Refused;
  EventLogic::LogMobileRegistration(NameOf(request.apiErrorCode), "ErrorMobile", {}, {}, userName);
}
