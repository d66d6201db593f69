// The ways of the sign-in flow that begin with an account of the social network.
#include "account/LoginCommand.h"
#include "account/LoginLogic.h"
#include "account/networks/FacebookLoginCommand.h"
#include "account/networks/FacebookManager.h"
#include "account/networks/UploadFacebookProfileCommand.h"
#include "account/session/SessionLogic.h"
#include "account/signin/LoginNavPanel.h"
#include "account/signin/LoginPanel.h"
#include "account/signup/GetCaptchaCommand.h"
#include "account/signup/SignUpErrors.h"
#include "avatar/AvatarSelectionCommand.h"
#include "core/config/EnvironmentConfig.h"
#include "core/strings/StringTable.h"
#include "net/api/account/RecoverDeviceRequest.h"
#include "net/api/account/UpgradeDeviceRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/store/ZazUrazRequestHandler.h"
#include "options/OptionsLogic.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "ui/links/ExternalLinkLogic.h"

using EventLogic::LogMobileRegistration;
using StringTable::GetString;
using enum FacebookLoginCommand::ResultEnum;
using RequestResult = ExecuteRequestCommand::Result;

void LoginCommand::TakeIdentity(const FacebookLoginCommand& login) {
  identity = {login.userId, login.userName, login.profileUrl};
}
void LoginCommand::KeepIdentity() {
  if (identity.userId.empty()) return;
  Player& player = *SessionLogic::ActivePlayer();
  player.facebookUserId = identity.userId;
  player.facebookUserName = identity.userName;
  player.facebookProfileUrl = identity.profileUrl;
  SessionLogic::SaveAutoLoginCredentials(identity.userId,
                                         RavorerRequestHandler::Instance().cookies.Get("Jex").value_or(""));
}
void LoginCommand::FacebookLogout() {
  FacebookManager::Logout();
  identity = {};
}
void LoginCommand::GoBack(const std::string& breadcrumb) {
  const bool isSomebodyElse = chosen.ends_with("LogoutButton") || chosen.ends_with("NotMeButton");
  isSomebodyElse ? FacebookLogout() : void(identity = {});
  if (!bindingUser) ErrorTrackingManager::LeaveBreadcrumb("LoginCommand." + breadcrumb);
  next = bindingUser ? &LoginCommand::RunSignUp : &LoginCommand::RunWelcome;
}

Routine LoginCommand::AttemptInitialAutoLogin() {
  if (SessionLogic::HasSocialLoginCredentials()) {
    const auto login = FacebookLoginCommand::Create(this);
    login->noLoginPrompt = true;
    co_await Call(login);
    if (login->result != FACEBOOK_LOGIN_SUCCESS || login->userId != SessionLogic::SavedSocialId()) {
      FacebookLogout();
      co_return;
    }
    TakeIdentity(*login);
  }
  co_await AttemptAutoLogin();
}

// Leaves a result, or an error that says which screen follows.
Routine LoginCommand::AttemptFacebookLogin() {
  identity = {};
  const auto login = FacebookLoginCommand::Create(this);
  login->isBinding = bindingUser;
  co_await Call(login);
  TakeIdentity(*login);
  if (login->result == FACEBOOK_LOGIN_SUCCESS) {
    facebookError = bindingUser ? ProviderError::ACCOUNT_EXISTS : ProviderError::NONE;
    if (!bindingUser) co_await AttemptAutoLogin();
    co_return;
  }
  facebookError = login->result == FACEBOOK_LOGIN_NO_ACCOUNT ? ProviderError::NO_ACCOUNT
                  : login->result == FACEBOOK_LOGIN_CONFLICT ? ProviderError::ACCOUNT_CONFLICT
                                                             : ProviderError::FAILED;
  if (facebookError == ProviderError::FAILED) {
    co_await TellOfFailure(login, "AttemptFacebookLogin");
    FacebookLogout();
  } else {
    LogMobileRegistration(NameOf(login->result), "ErrorMobile", "AttemptFacebookLogin");
  }
}

Routine LoginCommand::TellOfFailure(Ref<FacebookLoginCommand> login, std::string subfolder) {
  LogMobileRegistration(NameOf(login->result), "ErrorMobile", subfolder);
  std::string text = login->errorMessage;
  if (login->result == FACEBOOK_LOGIN_CANCEL) text = GetString("FacebookLogin.loginCanceled");
  if (login->result == FACEBOOK_LOGIN_FAILED) {
    text = StringTable::GetFormattedString("FacebookLogin.loginFailedError", login->errorMessage);
  }
  co_await ShowErrorMessage(GetString("FacebookLogin.loginFailed"), text);
}

Routine LoginCommand::RunSignInFacebook() {
  DestroyLoginNav();
  co_await AttemptFacebookLogin();
  if (result == Result::Success) {
    LoginLogic::PlayerAccountBound();
    LogMobileRegistration("ExistingLogin_FacebookSuccess", "MobileRegistration", "LOG_IN");
    co_return;
  }
  next = &LoginCommand::RunSignIn;
  HandleProviderError("LOG_IN", &LoginCommand::RunSignInFBFail_NoAccount);
}
Routine LoginCommand::RunSignUpFacebook() {
  DestroyLoginNav();
  co_await AttemptFacebookLogin();
  next = &LoginCommand::RunSignUp;
  HandleProviderError("RunSignUpFacebook", &LoginCommand::RunSignUpFacebookPanel);
}

void LoginCommand::HandleProviderError(const char* subfolder, Screen forNewPlayers) {
  if (facebookError == ProviderError::NONE || facebookError == ProviderError::FAILED) return;
  LogMobileRegistration(NameOf(facebookError), "ErrorMobile", subfolder);
  loginPanel->SetAccountName(identity.userName);
  if (facebookError == ProviderError::NO_ACCOUNT) {
    next = forNewPlayers;
    return;
  }
  const bool isTaken = facebookError == ProviderError::ACCOUNT_EXISTS;
  loginPanel->signInFBFail_Conflict_Message->SetText(
      GetString(isTaken ? "FacebookLogin.accountAssociated" : "FacebookLogin.accountFound"));
  next = &LoginCommand::RunSignInFBFail_Conflict;
}

// Until a button is pressed that leads on; the others open pages.
Routine LoginCommand::ChooseOn(Ref<LoginSection> section, std::string helpType) {
  loginPanel->SetActivePanel(section);
  const auto clicks = loginPanel->CreateClickListener();
  for (;;) {
    clicks->EnableDeviceKeys();
    co_await clicks;
    chosen = clicks->Pop()->name;
    clicks->DisableDeviceKeys();
    if (chosen.ends_with("TOSButton")) {
      OptionsLogic::TOS();
    } else if (chosen.ends_with("ContactButton")) {
      OptionsLogic::Contact();
    } else if (chosen.ends_with("HelpButton")) {
      ExternalLinkLogic::OpenUrl(
          EnvironmentConfig::Instance().userInteraction.GetFeedbackUrl(helpType, ClientSession::Instance().username));
    } else {
      break;
    }
  }
}

Routine LoginCommand::RunSignUpFacebookPanel() {
  loginPanel->SetForFacebookbind();
  co_await ChooseOn(loginPanel->signUpFBParent, "SignUp-Facebook");
  while (chosen == "signUpFBButton") {
    co_await AttemptFacebookBind();
    if (result == Result::Success) co_return;
    const PanelError error{PanelErrorLocation::USER, std::exchange(panelError, {})};
    if (!error.text.empty()) loginPanel->ShowAlert(error);
    co_await ChooseOn(loginPanel->signUpFBParent, "SignUp-Facebook");
  }
  GoBack("RunSignUpFacebookPanel - back button or android back");
}

Routine LoginCommand::RunSignInFBFail_NoAccount() {
  co_await ChooseOn(loginPanel->signInFBFail_NoAccount_Parent, "SignIn-Facebook-Fail-NoAccount");
  if (chosen == "signInFBFail_NoAccount_Button") {
    loginPanel->Hide(true);
    const std::string& name = loginPanel->signUpFBPlayerInput->Value();
    const auto selection = co_await Call(AvatarSelectionCommand::CreateUsingFacebook(this, name));
    if (selection->result == AvatarSelectionCommand::CommandResult::Created) {
      co_await Call(UploadFacebookProfileCommand::Create(this, identity.profileUrl));
    } else {
      next = &LoginCommand::RunSignInFBFail_NoAccount;
    }
    co_return;
  }
  GoBack("RunSignInFBFail_NoAccount - back button");
}

Routine LoginCommand::RunSignInFBFail_Conflict() {
  co_await ChooseOn(loginPanel->signInFBFail_Conflict_Parent, "SignIn-Facebook-Conflict");
  GoBack("RunSignInFBFail_Conflict - back button or android back button");
}

Routine LoginCommand::AttemptFacebookBind() {
  const std::string username = ClientSession::Instance().username;
  panelError = LoginLogic::ValidateFacebookSignupError(username).text;
  if (!panelError.empty()) co_return;
  const auto captcha = co_await Call(GetCaptchaCommand::Create(this, username, "webrequest.initfacebooksignup"));
  if (!captcha->answer) co_return;

  const auto request = New<UpgradeDeviceRequest>();
  request->deviceId = LoginLogic::GetDeviceID();
  request->oldPassword = ZazUrazRequestHandler::DevicePassword(request->deviceId, username).value_or("");
  request->captcha = *captcha->answer;
  request->provider = "Facebook";
  request->providerApp = "FBApp_Game";
  request->providerToken = FacebookManager::GetAccessToken().value_or("");
  const auto runner = ExecuteRequestCommand::Create(this, request, GetString("webrequest.procfacebooksignup"));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  runner->allowAutoRetry = false;
  co_await Call(runner);
  if (runner->result == RequestResult::Success) {
    result = Result::Success;
    LoginLogic::PlayerAccountBound();
    LogMobileRegistration("Bind_Successful", "MobileRegistration", "Facebook");
    EventLogic::LogRegistration("Facebook");
    OptionsLogic::HandleSignUpSuccess();
    co_await Call(UploadFacebookProfileCommand::Create(this, identity.profileUrl));
  } else if (runner->result == RequestResult::Failed) {
    panelError = LoginLogic::UpgradeDeviceError(*request, loginPanel->ActivePanelName()).errorMessage;
  }
}

// The device's account gets the player's identity, which then signs in.
Routine LoginCommand::RecoverByFacebook() {
  next = &LoginCommand::RunSignIn;
  const auto login = FacebookLoginCommand::Create(this);
  login->isBinding = true;  // an account that they have already isn't meant
  co_await Call(login);
  if (login->result == FACEBOOK_LOGIN_SUCCESS) {
    co_await ShowErrorMessage(GetString("LoginRequest.loginFailed"), GetString("LoginRequest.AccountAlreadyExists"));
  } else if (login->result == FACEBOOK_LOGIN_NO_ACCOUNT) {
    co_await AttemptFacebookRecover();
  } else {
    co_await TellOfFailure(login, loginPanel->ActivePanelName());
  }
  if (result == Result::Success) {
    next = nullptr;
    LogMobileRegistration("ExistingLogin_EmailSuccess", "MobileRegistration", "Recovery");
  } else {
    FacebookLogout();
  }
}

Routine LoginCommand::AttemptFacebookRecover() {
  const std::string deviceId = LoginLogic::GetDeviceID();
  const auto captcha = co_await Call(GetCaptchaCommand::Create(this, deviceId, "webrequest.initrecoveraccount"));
  if (!captcha->answer) co_return;

  const auto request = New<RecoverDeviceRequest>();
  request->deviceId = deviceId;
  request->captcha = *captcha->answer;
  request->provider = "Facebook";
  request->providerApp = "FBApp_Game";
  request->providerToken = FacebookManager::GetAccessToken().value_or("");
  const auto runner = ExecuteRequestCommand::Create(this, request, GetString("webrequest.recoveraccount"));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  co_await Call(runner);
  if (runner->result == RequestResult::Success) {
    co_await AttemptFacebookLogin();
    co_return;
  }
  LogMobileRegistration("Facebook_Recover_Attempt", "ErrorMobile", loginPanel->ActivePanelName());
  co_await ShowErrorMessage(GetString("LoginRequest.LoginFailed"), GetString("FacebookLogin.unableToRecover"));
}
