#include "account/signin/UserNameLoginCommand.h"

#include "account/LoginErrorConfig.h"
#include "account/care/ReactivateAccountCommand.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/util/JexUtilities.h"
#include "data/MultiLoader.h"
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
  command->password = password;
  return command;
}

RoutineOf<LoginError> UserNameLoginCommand::SignIn(Ref<BaseCommand> screen, std::string userName,
                                                   std::string password) {
  for (;;) {
    MultiLoader::CreateSharedMultiLoader();
    const auto login = co_await Call(Create(screen, userName, password));
    MultiLoader::DestroySharedMultiLoader();
    if (login->result == CommandResult::Success) {
      LoginLogic::TrackRegistration(userName);
      co_return LoginError();
    }
    if (login->result != CommandResult::Suspended) co_return login->loginError;
    const auto reactivation = co_await Call(ReactivateAccountCommand::Create(screen, userName, password));
    if (reactivation->isDeclined || reactivation->isUnanswered) co_return LoginError{LoginError::Reason::Canceled};
    if (reactivation->result != ReactivateAccountCommand::CommandResult::Recovered) co_return login->loginError;
  }
}

using Reason = LoginError::Reason;

static Ref<ExecuteRequestCommand> CreateQuietRunner(BaseCommand* parent, const Ref<Request>& request,
                                                    const char* messageKey) {
  const auto runner = ExecuteRequestCommand::Create(parent, request, GetString(messageKey));
  runner->shouldShowFailure = [](const Request&) { return false; };
  return runner;
}

Routine UserNameLoginCommand::RunInternal() { loginError = co_await Attempt(); }

RoutineOf<LoginError> UserNameLoginCommand::Attempt() {
  LoginError wrongInput = LoginLogic::ValidateDeviceSignInError(userName);
  if (wrongInput.reason == Reason::None) wrongInput = LoginLogic::ValidateEmailSignInError(userName, password);
  if (wrongInput.reason != Reason::None) co_return wrongInput;

  const auto captcha = GetCaptchaCommand::Create(this, userName, "webrequest.initlogin");
  captcha->showFailure = captcha->allowAutoRetry = false;
  co_await Call(captcha);
  if (!captcha->answer && captcha->httpStatus == 0) co_return LoginError{Reason::NoConnection};
  if (!captcha->answer) co_return LoginError{Reason::Refused, "Unable to acquire a login token."};
  const LoginError explanation = co_await DeviceLogin(*captcha->answer);

  const auto request = New<LoginRequest>();
  request->username = userName;
  request->password = password;
  request->platformId = JexUtilities::GetClientPlatformId();
  const auto runner = co_await Call(CreateQuietRunner(this, request, "LoginRequest.Login"));
  if (runner->result == ExecuteRequestCommand::Result::Success) co_return co_await Enter(request);
  if (runner->result == ExecuteRequestCommand::Result::Canceled) {
    result = CommandResult::Canceled;
    co_return LoginError{Reason::Canceled};
  }
  if (request->errorCode == ServerError::UserDisabled) {
    result = CommandResult::Suspended;
    co_return LoginError{Reason::Disabled};
  }
  co_return explanation.reason == Reason::None ? ErrorOf(*request) : explanation;
}

// The result only explains a refusal that follows.
RoutineOf<LoginError> UserNameLoginCommand::DeviceLogin(std::string captcha) {
  ErrorTrackingManager::LeaveBreadcrumb("UserNameLoginCommand::DeviceLogin");
  const auto request = New<DeviceLoginRequest>();
  request->username = userName;
  request->password = password;
  request->attempts = nameUsedCount++;
  request->captcha = captcha;
  const auto runner = CreateQuietRunner(this, request, "LoginRequest.Login");
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  co_await Call(runner);
  if (request->apiErrorCode != ApiError::Login_IsDeviceUser) co_return LoginError();

  EventLogic::LogMobileRegistration("Signup_ProviderJexUserExistsFormat", "MobileRegistration", "Login");
  co_return LoginError{Reason::Refused, GetString("LoginRequest.HasNoPassword"), PanelErrorLocation::PASSWORD};
}

LoginError UserNameLoginCommand::ErrorOf(const LoginRequest& request) {
  if (request.errorCode == ServerError::RavorerUserNotRegistered) {
    EventLogic::LogMobileRegistration("RavorerUserNotRegistered", "MobileRegistration", "Login");
    return {Reason::Refused, GetString("LoginRequest.RavorerUserNotRegistered"), PanelErrorLocation::PASSWORD};
  }
  const auto* info = LoginErrorConfig::GetError(request);
  if (!info) return {Reason::NoConnection};
  return {Reason::Refused, StringTable::GetExpandedString(info->text), info->field};
}

RoutineOf<LoginError> UserNameLoginCommand::Enter(Ref<LoginRequest> request) {
  SessionLogic::HandleLogin(*request);
  LoginLogic::PrepareForPlayer(request->response->jexCookie, LoginLogic::Account::Saved);
  const auto profile = co_await Call(LoadProfileCommand::CreateWithInventory(this));
  if (profile->result != LoadProfileCommand::Result::Success) {
    MultiLoader::DestroySharedMultiLoader();
    SessionLogic::AbandonSignIn();
    co_return LoginError{Reason::NoConnection};
  }
  result = CommandResult::Success;
  LoginLogic::HandleProfile();
  SessionLogic::StartSession();
  co_return LoginError();
}
