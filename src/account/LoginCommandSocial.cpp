// The ways of the sign-in flow that begin with an account of the social network.
#include "account/LoginCommand.h"
#include "account/LoginLogic.h"
#include "account/networks/AppleLoginCommand.h"
#include "account/networks/FacebookLoginCommand.h"
#include "account/networks/FacebookManager.h"
#include "account/networks/UploadFacebookProfileCommand.h"
#include "account/recovery/SignInAppleNoAccountCommand.h"
#include "account/signin/LoginNavPanel.h"
#include "account/signin/LoginPanel.h"
#include "account/signup/GetCaptchaCommand.h"
#include "account/signup/SignUpErrors.h"
#include "avatar/naming/AvatarSelectionCommand.h"
#include "core/config/EnvironmentConfig.h"
#include "core/strings/StringTable.h"
#include "net/api/account/RecoverDeviceRequest.h"
#include "net/api/account/UpgradeDeviceRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/store/ZazUrazRequestHandler.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/links/ExternalLinkLogic.h"

using EventLogic::LogMobileRegistration;
using StringTable::GetString;
using enum FacebookLoginCommand::ResultEnum;
using RequestResult = ExecuteRequestCommand::Result;

// Remembers who signed in at the network. The screens for a missing or conflicting account show
// this name, so it is taken even if the login found no account.
void LoginCommand::TakeIdentity(const FacebookLoginCommand& login) {
  identity = {login.userId, login.userName, login.profileUrl};
}
// Copies the remembered identity to the current player and saves it with the session cookie for
// the next start. Without a social login the ID is empty and nothing changes. Otherwise a current
// player must exist already.
void LoginCommand::KeepIdentity() {
  if (identity.userId.empty()) return;
  Player& player = *PlayerLogic::CurrentPlayer();
  player.facebookUserId = identity.userId;
  player.facebookUserName = identity.userName;
  player.facebookProfileUrl = identity.profileUrl;
  SessionLogic::SaveAutoLoginCredentials(identity.userId,
                                         RavorerRequestHandler::Instance().cookies.Get("Jex").value_or(""));
}
void LoginCommand::FacebookLogout() {
  FacebookManager::Logout();
  // Cleared together with the network's session, so that `KeepIdentity` can't write a user who has
  // logged out.
  identity = {};
}
// Leaves a social screen, logs how, and returns to the save screen in binding mode or the welcome
// screen otherwise. A plain step back from `RunSignInFBFail_NoAccount` logs
// "LoginCommand.RunSignInFBFail_NoAccount - back button".
LoginCommand::Screen LoginCommand::GoBack(const std::string& screen, const std::string& button) {
  // `at` throws for a screen that isn't listed, so a screen that starts to use `GoBack` needs an
  // entry here.
  static const std::map<std::string, std::string> usualWays = {
      {"RunSignUpFacebookPanel", "back button or android back"},
      {"RunSignInFBFail_NoAccount", "back button"},
      {"RunSignInFBFail_Conflict", "back button or android back button"}};
  // Only the end of the name is compared, because the panels put their own prefix before it:
  // "signUpFBLogoutButton" counts as a logout.
  const bool isSomebodyElse = button.ends_with("LogoutButton") || button.ends_with("NotMeButton");
  if (isSomebodyElse) FacebookLogout();
  // A plain step back forgets the identity too, but leaves the player signed in at the network.
  identity = {};
  const std::string way = !isSomebodyElse                    ? usualWays.at(screen)
                          : button == "signUpFBLogoutButton" ? "Facebook Logout button"
                                                             : button;
  if (!bindingUser) ErrorTrackingManager::LeaveBreadcrumb("LoginCommand." + screen + " - " + way);
  return bindingUser ? &LoginCommand::RunSignUp : &LoginCommand::RunWelcome;
}

Routine LoginCommand::AttemptInitialAutoLogin() {
  if (SessionLogic::HasSocialLoginCredentials()) {
    const auto login = FacebookLoginCommand::Create(this);
    login->noLoginPrompt = true;
    co_await Call(login);
    // Both must hold: a silent login that worked, and the same user who saved the cookie.
    // Otherwise the cookie isn't tried and `result` shows no success.
    if (login->result != FACEBOOK_LOGIN_SUCCESS || login->userId != SessionLogic::SavedSocialId()) {
      FacebookLogout();
      co_return;
    }
    // Taken before the automatic login and only for a user who matches.
    TakeIdentity(*login);
  }
  co_await AttemptAutoLogin();
}

// Sets the command's result, or answers an error that says which screen follows.
RoutineOf<LoginCommand::ProviderError> LoginCommand::AttemptFacebookLogin() {
  // Nothing of an earlier attempt may remain, since the screens that follow show this name.
  identity = {};
  const auto login = FacebookLoginCommand::Create(this);
  login->isBinding = bindingUser;
  co_await Call(login);
  TakeIdentity(*login);
  switch (login->result) {
    case FACEBOOK_LOGIN_SUCCESS:
      // While binding, a successful login is bad news: this identity already has an account, so
      // the guest can't be saved to it.
      if (bindingUser) co_return ProviderError::ACCOUNT_EXISTS;
      co_await AttemptAutoLogin();
      // NONE means only that the network raised no objection. Whether the player is signed in
      // shows in `result`.
      co_return ProviderError::NONE;
    case FACEBOOK_LOGIN_NO_ACCOUNT:
    case FACEBOOK_LOGIN_CONFLICT:
      LogMobileRegistration(NameOf(login->result), "ErrorMobile", "AttemptFacebookLogin");
      co_return login->result == FACEBOOK_LOGIN_CONFLICT ? ProviderError::ACCOUNT_CONFLICT : ProviderError::NO_ACCOUNT;
    default: break;
  }
  co_await TellOfFailure(login, "AttemptFacebookLogin");
  // Starts over after the message was closed, and the answer of the last attempt is the one that
  // counts.
  if (login->result == FACEBOOK_LOGIN_FAILED_RETRY) co_return co_await AttemptFacebookLogin();
  // A canceled login doesn't log the player out of the network, a failed one does.
  if (login->result == FACEBOOK_LOGIN_FAILED) FacebookLogout();
  co_return ProviderError::FAILED;
}

// Logs the failure and waits until the message is closed. A cancellation gets a fixed text, a
// failure has its message put into a sentence, and other results show the message as it came.
Routine LoginCommand::TellOfFailure(Ref<FacebookLoginCommand> login, std::string subfolder) {
  LogMobileRegistration(NameOf(login->result), "ErrorMobile", subfolder);
  std::string text = login->errorMessage;
  if (login->result == FACEBOOK_LOGIN_CANCEL) text = GetString("FacebookLogin.loginCanceled");
  if (login->result == FACEBOOK_LOGIN_FAILED) {
    text = StringTable::GetFormattedString("FacebookLogin.loginFailedError", login->errorMessage);
  }
  co_await ShowErrorMessage(GetString("FacebookLogin.loginFailed"), text);
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunSignInFacebook() {
  DestroyLoginNav();
  const ProviderError error = co_await AttemptFacebookLogin();
  // `result` is tested and not `error`, because NONE is also returned when the automatic login
  // didn't succeed. In that case `ScreenAfter` leads back to the sign-in screen.
  if (result == Result::Success) {
    LoginLogic::PlayerAccountBound();
    LogMobileRegistration("ExistingLogin_FacebookSuccess", "MobileRegistration", "LOG_IN");
    co_return {};
  }
  co_return ScreenAfter(error, "LOG_IN", &LoginCommand::RunSignInFBFail_NoAccount, &LoginCommand::RunSignIn);
}
RoutineOf<LoginCommand::Screen> LoginCommand::RunSignUpFacebook() {
  DestroyLoginNav();
  const ProviderError error = co_await AttemptFacebookLogin();
  // Here NO_ACCOUNT is the case that can go on: the identity is still free, and the next panel
  // binds it to the guest.
  co_return ScreenAfter(error, "RunSignUpFacebook", &LoginCommand::RunSignUpFacebookPanel, &LoginCommand::RunSignUp);
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunAppleSignIn() {
  const auto login = co_await Call(AppleLoginCommand::Create(this));
  switch (login->result) {
    using enum AppleLoginCommand::ResultEnum;
    case APPLE_LOGIN_SUCCESS:
      LogMobileRegistration("ExistingLogin_AppleSuccess", "MobileRegistration", "LOG_IN");
      co_await AttemptAutoLogin();
      // `AttemptAutoLogin` reports through `result`, so a cookie that wasn't accepted returns the
      // player to the sign-in screen.
      co_return result == Result::Success ? Screen() : &LoginCommand::RunSignIn;
    case APPLE_LOGIN_NO_ACCOUNT:
      LogMobileRegistration("NO_ACCOUNT", "ErrorMobile", loginPanel->ActivePanelName());
      co_return &LoginCommand::RunAppleNoAccountPanel;
    case APPLE_LOGIN_FAILED:
      co_await ShowErrorMessage(GetString("AppleLogin.loginFailed"),
                                StringTable::GetFormattedString("FacebookLogin.loginFailedError", login->errorMessage));
      break;
    // Neither shows a message. The player is simply back at the sign-in screen.
    case APPLE_LOGIN_INIT:
    case APPLE_LOGIN_CANCEL: break;
  }
  co_return &LoginCommand::RunSignIn;
}
RoutineOf<LoginCommand::Screen> LoginCommand::RunAppleNoAccountPanel() {
  CreateLoginNav();
  const auto choice = co_await Call(SignInAppleNoAccountCommand::Create(this, loginNavPanel));
  const bool isNew = choice->result == SignInAppleNoAccountCommand::CommandResult::NewAccount;
  co_return isNew ? &LoginCommand::RunDeviceSignIn : &LoginCommand::RunSignIn;
}

// Turns an error into the next screen. For a sign-in, NO_ACCOUNT gives the screen for new players,
// ACCOUNT_CONFLICT the conflict screen, and FAILED the sign-in screen.
LoginCommand::Screen LoginCommand::ScreenAfter(ProviderError error, const char* subfolder, Screen forNewPlayers,
                                               Screen otherwise) {
  // Neither needs an event here: `TellOfFailure` has already logged and shown a failure, and NONE
  // is no error.
  if (error == ProviderError::NONE || error == ProviderError::FAILED) return otherwise;
  LogMobileRegistration(NameOf(error), "ErrorMobile", subfolder);
  // Set before the branches, as both the screen for new players and the conflict screen may
  // follow.
  loginPanel->SetAccountName(identity.userName);
  if (error == ProviderError::NO_ACCOUNT) return forNewPlayers;
  // The two errors share a screen and differ only in this text.
  const bool isTaken = error == ProviderError::ACCOUNT_EXISTS;
  loginPanel->signInFBFail_Conflict_Message->SetText(
      GetString(isTaken ? "FacebookLogin.accountAssociated" : "FacebookLogin.accountFound"));
  return &LoginCommand::RunSignInFBFail_Conflict;
}

// Until a button is pressed that leads on; the others open pages.
RoutineOf<std::string> LoginCommand::ChooseButton(std::string helpType) {
  // One listener serves the whole loop, so the panel stays usable after a page was opened.
  const auto clicks = loginPanel->CreateClickListener();
  for (;;) {
    const std::string chosen = (co_await clicks->NextOrBack())->name;
    if (chosen.ends_with("TOSButton")) {
      OptionsLogic::TOS();
    } else if (chosen.ends_with("ContactButton")) {
      OptionsLogic::Contact();
    } else if (chosen.ends_with("HelpButton")) {
      // `helpType` differs per screen and goes into the feedback address with the user name.
      ExternalLinkLogic::OpenUrl(
          EnvironmentConfig::Instance().userInteraction.GetFeedbackUrl(helpType, ClientSession::Instance().username));
    } else {
      // Everything else ends the wait, the back key included. The callers compare the name with
      // their own button and give the rest to `GoBack`.
      co_return chosen;
    }
  }
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunSignUpFacebookPanel() {
  loginPanel->SetForFacebookbind();
  loginPanel->SetActivePanel(loginPanel->signUpFBParent);
  for (;;) {
    const std::string chosen = co_await ChooseButton("SignUp-Facebook");
    if (chosen != "signUpFBButton") co_return GoBack("RunSignUpFacebookPanel", chosen);
    // Removes the alert of the previous try before the next one starts.
    loginPanel->ClearAlerts();
    const std::string error = co_await AttemptFacebookBind();
    if (result == Result::Success) co_return {};
    // No success and no text means that the player broke off or no captcha answer came. The panel
    // then just waits for the next click.
    if (!error.empty()) loginPanel->ShowAlert({PanelErrorLocation::USER, error});
  }
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunSignInFBFail_NoAccount() {
  loginPanel->SetActivePanel(loginPanel->signInFBFail_NoAccount_Parent);
  const std::string chosen = co_await ChooseButton("SignIn-Facebook-Fail-NoAccount");
  if (chosen != "signInFBFail_NoAccount_Button") co_return GoBack("RunSignInFBFail_NoAccount", chosen);
  // Hidden while the avatar selection is open. If no player is created, this screen runs again
  // from its start and activates its panel anew.
  loginPanel->Hide(true);
  const std::string& name = loginPanel->signUpFBPlayerInput->Value();
  const auto selection = co_await Call(AvatarSelectionCommand::CreateUsingFacebook(this, name));
  if (selection->result != AvatarSelectionCommand::CommandResult::Created)
    co_return &LoginCommand::RunSignInFBFail_NoAccount;
  // Set only once the new player exists.
  isLanguageNews = true;
  // Needs the new player, and the identity that `AttemptFacebookLogin` left behind.
  co_await Call(UploadFacebookProfileCommand::Create(this, identity.profileUrl));
  co_return {};
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunSignInFBFail_Conflict() {
  loginPanel->SetActivePanel(loginPanel->signInFBFail_Conflict_Parent);
  const std::string chosen = co_await ChooseButton("SignIn-Facebook-Conflict");
  // No button leads further from a conflict, so every choice that `ChooseButton` returns is a way
  // back.
  co_return GoBack("RunSignInFBFail_Conflict", chosen);
}

// Saves the guest's account under the identity from the network. It returns a text only for an
// error the panel should show. Success is reported in `result`, and breaking off returns an empty
// text too.
RoutineOf<std::string> LoginCommand::AttemptFacebookBind() {
  const std::string username = ClientSession::Instance().username;
  // A name that doesn't pass ends the attempt before a captcha is requested.
  if (auto error = LoginLogic::ValidateFacebookSignupError(username).text; !error.empty()) co_return error;
  const auto captcha = co_await Call(GetCaptchaCommand::Create(this, username, "webrequest.initfacebooksignup"));
  if (!captcha->answer) co_return "";

  const auto request = New<UpgradeDeviceRequest>();
  request->deviceId = LoginLogic::GetDeviceID();
  // Derived from the device ID and the name, as the player of a device account never typed a
  // password.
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
    // Set before the upload, whose outcome isn't looked at: the account is saved even if the
    // picture isn't.
    result = Result::Success;
    LoginLogic::PlayerAccountBound();
    LogMobileRegistration("Bind_Successful", "MobileRegistration", "Facebook");
    EventLogic::LogRegistration("Facebook");
    OptionsLogic::HandleSignUpSuccess();
    co_await Call(UploadFacebookProfileCommand::Create(this, identity.profileUrl));
  } else if (runner->result == RequestResult::Failed) {
    // A canceled request doesn't come here and leaves the panel without an alert.
    co_return LoginLogic::UpgradeDeviceError(*request, loginPanel->ActivePanelName()).errorMessage;
  }
  co_return "";
}

// The device's account gets the player's identity, which then signs in.
RoutineOf<LoginCommand::Screen> LoginCommand::RecoverByFacebook() {
  const auto login = FacebookLoginCommand::Create(this);
  login->isBinding = true;  // an account that they have already isn't meant
  co_await Call(login);
  // The results mean the opposite of a usual login: success shows that the identity has an account
  // already and can't take over this one. Only NO_ACCOUNT goes on to the recovery.
  if (login->result == FACEBOOK_LOGIN_SUCCESS) {
    co_await ShowErrorMessage(GetString("LoginRequest.loginFailed"), GetString("LoginRequest.AccountAlreadyExists"));
  } else if (login->result == FACEBOOK_LOGIN_NO_ACCOUNT) {
    co_await AttemptFacebookRecover();
  } else {
    co_await TellOfFailure(login, loginPanel->ActivePanelName());
  }
  // Set by the login that `AttemptFacebookRecover` runs last. In every other case the player is
  // logged out of the network and returns to the sign-in screen.
  if (result == Result::Success) {
    LogMobileRegistration("ExistingLogin_EmailSuccess", "MobileRegistration", "Recovery");
    co_return {};
  }
  FacebookLogout();
  co_return &LoginCommand::RunSignIn;
}

Routine LoginCommand::AttemptFacebookRecover() {
  const std::string deviceId = LoginLogic::GetDeviceID();
  // Requested for the device ID, while `AttemptFacebookBind` uses the user name. Without an answer
  // the attempt ends quietly.
  const auto captcha = co_await Call(GetCaptchaCommand::Create(this, deviceId, "webrequest.initrecoveraccount"));
  if (!captcha->answer) co_return;

  const auto request = New<RecoverDeviceRequest>();
  request->deviceId = deviceId;
  request->captcha = *captcha->answer;
  request->provider = "Facebook";
  request->providerApp = "FBApp_Game";
  request->providerToken = FacebookManager::GetAccessToken().value_or("");
  if (co_await Send(this, request,
                    {.message = GetString("webrequest.recoveraccount"), .allowCancel = CancelFlags::AfterError})) {
    // The identity now belongs to the device's account, so the usual login is run again to find it
    // and set `result`.
    co_await AttemptFacebookLogin();
    co_return;
  }
  // Reached only when the request didn't succeed. `result` stays unset, which sends
  // `RecoverByFacebook` back to the sign-in screen.
  LogMobileRegistration("Facebook_Recover_Attempt", "ErrorMobile", loginPanel->ActivePanelName());
  co_await ShowErrorMessage(GetString("LoginRequest.LoginFailed"), GetString("FacebookLogin.unableToRecover"));
}
