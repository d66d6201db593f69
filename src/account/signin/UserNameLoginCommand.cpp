#include "account/signin/UserNameLoginCommand.h"

#include "account/LoginErrorConfig.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/util/JexUtilities.h"
#include "data/MultiLoader.h"
#include "engine/data/Text.h"
#include "net/api/account/DeviceLoginRequest.h"
#include "net/api/session/LoginRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/ServerError.h"
#include "player/LoadProfileCommand.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "state/session/SessionLogic.h"

using StringTable::GetString;

Ref<UserNameLoginCommand> UserNameLoginCommand::Create(BaseCommand* parent, const std::string& userName,
                                                       const std::string& password) {
  const auto command = TypedBaseCommand::Create(parent);
  command->userName = userName.substr(0, userName.find_last_not_of(' ') + 1);
  command->password = Substring(password, 0, LoginLogic::maxPasswordLength);
  return command;
}

using Reason = LoginError::Reason;

static Ref<ExecuteRequestCommand> CreateQuietRunner(BaseCommand* parent, const Ref<Request>& request,
                                                    const char* messageKey) {
  const auto runner = ExecuteRequestCommand::Create(parent, request, GetString(messageKey));
  runner->shouldShowFailure = [](const Request&) { return false; };
  return runner;
}

Routine UserNameLoginCommand::RunInternal() {
  if (!CheckInputs()) co_return;
  co_await GetCaptcha();
  if (!captcha) co_return;
  co_await DeviceLogin();
  co_await Login();
  if (result != CommandResult::Success) co_return;
  co_await LoadProfile();
  if (result == CommandResult::Success) SessionLogic::StartSession();
}

bool UserNameLoginCommand::CheckInputs() {
  loginError = LoginLogic::ValidateDeviceSignInError(userName);
  if (loginError.reason == Reason::None) loginError = LoginLogic::ValidateEmailSignInError(userName, password);
  return loginError.reason == Reason::None;
}

Routine UserNameLoginCommand::GetCaptcha() {
  const auto request = GetCaptchaCommand::Create(this, userName, "webrequest.initlogin");
  request->showFailure = request->allowAutoRetry = false;
  captcha = (co_await Call(request))->answer;
  if (!captcha) loginError = {Reason::Refused, "Unable to acquire a login token."};
}

// Its answer only explains a refusal that follows.
Routine UserNameLoginCommand::DeviceLogin() {
  ErrorTrackingManager::LeaveBreadcrumb("UserNameLoginCommand::DeviceLogin");
  const auto request = New<DeviceLoginRequest>();
  request->username = userName;
  request->password = password;
  request->attempts = nameUsedCount++;
  request->captcha = *captcha;
  const auto runner = CreateQuietRunner(this, request, "LoginRequest.Login");
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  co_await Call(runner);
  if (request->apiErrorCode != ApiError::Login_IsDeviceUser) co_return;

  static constexpr const char* event = "Signup_ProviderJexUserExistsFormat";
  EventLogic::LogMobileRegistration(event, "MobileRegistration", "Login");
  loginError = {Reason::Refused,
                StringTable::GetFormattedString(std::string("SignUpRequest.") + event, JexUtilities::GetPlatform())};
}

Routine UserNameLoginCommand::Login() {
  const auto request = New<LoginRequest>();
  request->username = userName;
  request->password = password;
  request->platformId = JexUtilities::GetClientPlatformId();
  const auto runner = co_await Call(CreateQuietRunner(this, request, "LoginRequest.Login"));
  if (runner->result == ExecuteRequestCommand::Result::Success) {
    result = CommandResult::Success;
    HandleLoginSuccess(*request);
  } else if (runner->result == ExecuteRequestCommand::Result::Canceled) {
    result = CommandResult::Canceled;
    loginError = {Reason::Canceled};
  } else if (request->errorCode == ServerError::UserDisabled) {
    result = CommandResult::Suspended;
    loginError = {Reason::Disabled};
  } else {
    HandleLoginRequestError(*request);
  }
}

void UserNameLoginCommand::HandleLoginSuccess(const LoginRequest& request) {
  SessionLogic::HandleLogin(request);
  LoginLogic::PrepareForPlayer(request.response->jexCookie, LoginLogic::Account::Saved);
}

void UserNameLoginCommand::HandleLoginRequestError(const LoginRequest& request) {
  loginError = {Reason::NoConnection};
  if (request.errorCode == ServerError::RavorerUserNotRegistered) {
    EventLogic::LogMobileRegistration("RavorerUserNotRegistered", "MobileRegistration", "Login");
    loginError = {Reason::Refused, GetString("LoginRequest.RavorerUserNotRegistered"), PanelErrorLocation::PASSWORD};
  } else if (const auto* info = LoginErrorConfig::GetError(request)) {
    loginError = {Reason::Refused, StringTable::GetExpandedString(info->text), info->field};
  }
}

Routine UserNameLoginCommand::LoadProfile() {
  const auto profile = LoadProfileCommand::Create(this);
  profile->includeInventory = true;
  co_await Call(profile);
  if (profile->result == LoadProfileCommand::Result::Success) {
    LoginLogic::HandleProfile();
    co_return;
  }
  result = CommandResult::Failure;
  loginError = {Reason::NoConnection};
  MultiLoader::DestroySharedMultiLoader();
  SessionLogic::AbandonSignIn();
}
