/*
 * Connects the player's Facebook identity with a game account in one of three ways, chosen by
 * purpose: signing in, saving the current account, or recovering the device's account. Each way
 * first runs a FacebookLoginCommand, kept in login because later steps read its result and profile
 * address. Its outcome then decides which screen of the shared loginPanel comes next. The screens
 * loop on ChooseButton until they succeed or GoBack ends them, and the caller reads the outcome
 * from result.
 */
#include "account/networks/FacebookAccountCommand.h"

#include "account/LoginLogic.h"
#include "account/networks/FacebookLoginCommand.h"
#include "account/networks/FacebookManager.h"
#include "account/networks/UploadFacebookProfileCommand.h"
#include "account/signin/CookieSignIn.h"
#include "account/signin/LoginPanel.h"
#include "account/signup/GetCaptchaCommand.h"
#include "account/signup/SignUpErrors.h"
#include "avatar/naming/AvatarSelectionCommand.h"
#include "core/config/EnvironmentConfig.h"
#include "core/strings/StringTable.h"
#include "net/api/account/RecoverDeviceRequest.h"
#include "net/api/account/UpgradeDeviceRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/store/ZazUrazRequestHandler.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "state/options/OptionsLogic.h"
#include "ui/links/ExternalLinkLogic.h"

using EventLogic::LogMobileRegistration;
using StringTable::GetString;
using enum FacebookLoginCommand::ResultEnum;

// Panel and purpose have to be in place before the command runs: RunInternal branches on the
// purpose, and the screens are shown on the caller's panel.
Ref<FacebookAccountCommand> FacebookAccountCommand::Create(BaseCommand* parent, const Ref<LoginPanel>& loginPanel,
                                                           Purpose purpose) {
  const auto command = TypedBaseCommand::Create(parent);
  command->loginPanel = loginPanel;
  command->purpose = purpose;
  return command;
}

Routine FacebookAccountCommand::RunInternal() {
  switch (purpose) {
    case Purpose::SignIn: co_return co_await RunSignInFacebook();
    case Purpose::SaveAccount: co_return co_await RunSignUpFacebook();
    case Purpose::RecoverAccount: co_return co_await RecoverByFacebook();
  }
}

Routine FacebookAccountCommand::RunSignInFacebook() {
  const ProviderError error = co_await AttemptFacebookLogin();
  // Tested through result, not error, because NONE is also returned when the automatic login did
  // not succeed.
  if (result == CommandResult::SignedIn) {
    LoginLogic::PlayerAccountBound();
    LogMobileRegistration("ExistingLogin_FacebookSuccess", "MobileRegistration", "LOG_IN");
  }
  // Nothing is left to show: after NONE the sign-in has been tried, and after FAILED the player
  // has already seen the message.
  if (error == ProviderError::NONE || error == ProviderError::FAILED) co_return;
  LogMobileRegistration(NameOf(error), "ErrorMobile", "LOG_IN");
  // NO_ACCOUNT offers to create an account. What remains is ACCOUNT_CONFLICT, since ACCOUNT_EXISTS
  // is returned only while binding, which happens here only for SaveAccount.
  co_await (error == ProviderError::NO_ACCOUNT ? RunSignInFBFail_NoAccount() : RunSignInFBFail_Conflict(error));
}
Routine FacebookAccountCommand::RunSignUpFacebook() {
  const ProviderError error = co_await AttemptFacebookLogin();
  if (error == ProviderError::FAILED) co_return;
  LogMobileRegistration(NameOf(error), "ErrorMobile", "RunSignUpFacebook");
  // For saving, NO_ACCOUNT is the good case: the identity is free and can be bound. An identity
  // that already has an account ends on the conflict screen.
  co_await (error == ProviderError::NO_ACCOUNT ? RunSignUpFacebookPanel() : RunSignInFBFail_Conflict(error));
}

// Identifies the player on the social network, and signs in with the account of this identity, if any.
RoutineOf<FacebookAccountCommand::ProviderError> FacebookAccountCommand::AttemptFacebookLogin() {
  login = FacebookLoginCommand::Create(this);
  // While saving, an account found for this identity must not replace the one the player is using.
  login->isBinding = purpose == Purpose::SaveAccount;
  co_await Call(login);
  loginPanel->SetAccountName(login->userName);
  switch (login->result) {
    case FACEBOOK_LOGIN_SUCCESS:
      // The same success means opposite things: while binding, the identity is already taken;
      // otherwise there is an account to sign in to.
      if (login->isBinding) co_return ProviderError::ACCOUNT_EXISTS;
      if (co_await AttemptAutoLogin(Ref<BaseCommand>(this))) {
        result = CommandResult::SignedIn;
        // Done only after the automatic login has succeeded as well; if it fails, the result is
        // still NONE but the identity is not kept.
        login->KeepIdentity();
      }
      co_return ProviderError::NONE;
    case FACEBOOK_LOGIN_NO_ACCOUNT:
    case FACEBOOK_LOGIN_CONFLICT:
      LogMobileRegistration(NameOf(login->result), "ErrorMobile", "AttemptFacebookLogin");
      co_return login->result == FACEBOOK_LOGIN_CONFLICT ? ProviderError::ACCOUNT_CONFLICT : ProviderError::NO_ACCOUNT;
    default: break;
  }
  co_await ShowLoginFailure("AttemptFacebookLogin");
  // A retry starts over with a new FacebookLoginCommand, after the player has closed the message.
  // It can repeat as often as the login asks for it.
  if (login->result == FACEBOOK_LOGIN_FAILED_RETRY) co_return co_await AttemptFacebookLogin();
  // Only a real failure logs out here; a canceled login does not.
  if (login->result == FACEBOOK_LOGIN_FAILED) FacebookManager::Logout();
  co_return ProviderError::FAILED;
}

// Takes the text by value, so that it lives in the routine's own frame while the dialog is open.
Routine FacebookAccountCommand::ShowLoginFailure(std::string subfolder) {
  LogMobileRegistration(NameOf(login->result), "ErrorMobile", subfolder);
  // The login's own message is the default, used for example before a retry. A cancel replaces it
  // with a fixed text, and a failure puts it into a longer sentence.
  std::string text = login->errorMessage;
  if (login->result == FACEBOOK_LOGIN_CANCEL) text = GetString("FacebookLogin.loginCanceled");
  if (login->result == FACEBOOK_LOGIN_FAILED) {
    text = StringTable::GetFormattedString("FacebookLogin.loginFailedError", login->errorMessage);
  }
  co_await ShowErrorMessage(Ref<BaseCommand>(this), GetString("FacebookLogin.loginFailed"), text);
}

// ---- The screens

// Returns the name of the pressed button, except for those that only open a page.
RoutineOf<std::string> FacebookAccountCommand::ChooseButton(std::string helpType) {
  // One listener serves the whole loop, so opening a page and coming back does not end the wait
  // for a choice.
  const auto clicks = loginPanel->CreateClickListener();
  for (;;) {
    const std::string chosen = (co_await clicks->NextOrBack())->name;
    // Compares only the endings, so that screens whose buttons carry different prefixes can share
    // this loop. "signUpFBLogoutButton" has none of the three endings and is returned to the
    // caller, as is the name of the back key's object.
    if (chosen.ends_with("TOSButton")) {
      OptionsLogic::TOS();
    } else if (chosen.ends_with("ContactButton")) {
      OptionsLogic::Contact();
    } else if (chosen.ends_with("HelpButton")) {
      ExternalLinkLogic::OpenUrl(
          EnvironmentConfig::Instance().userInteraction.GetFeedbackUrl(helpType, ClientSession::Instance().username));
    } else {
      co_return chosen;
    }
  }
}
// Ends a screen with the result Back, and logs out of Facebook first if the player said that the
// identity is not theirs. The breadcrumb then names the button: "signUpFBLogoutButton" becomes
// "Facebook Logout button", and other such buttons appear under their own names. For any other
// button it is usualWay. Saving an account leaves no breadcrumb.
void FacebookAccountCommand::GoBack(const std::string& screen, const std::string& usualWay, const std::string& button) {
  const bool isSomebodyElse = button.ends_with("LogoutButton") || button.ends_with("NotMeButton");
  if (isSomebodyElse) FacebookManager::Logout();
  const std::string way = !isSomebodyElse                    ? usualWay
                          : button == "signUpFBLogoutButton" ? "Facebook Logout button"
                                                             : button;
  if (purpose != Purpose::SaveAccount) ErrorTrackingManager::LeaveBreadcrumb("LoginCommand." + screen + " - " + way);
  result = CommandResult::Back;
}

Routine FacebookAccountCommand::RunSignUpFacebookPanel() {
  loginPanel->SetForFacebookbind();
  loginPanel->SetActivePanel(loginPanel->signUpFBParent);
  // Stays on the screen after a failed or canceled bind; only Saved or GoBack leaves it.
  while (result != CommandResult::Saved) {
    const std::string chosen = co_await ChooseButton("SignUp-Facebook");
    if (chosen != "signUpFBButton") {
      co_return GoBack("RunSignUpFacebookPanel", "back button or android back", chosen);
    }
    loginPanel->ClearAlerts();
    const std::string error = co_await AttemptFacebookBind();
    // An empty text does not prove success, since a cancel returns it too. The loop condition
    // decides by result.
    if (!error.empty()) loginPanel->ShowAlert({PanelErrorLocation::USER, error});
  }
}

Routine FacebookAccountCommand::RunSignInFBFail_NoAccount() {
  while (result != CommandResult::NewAccount) {
    // Inside the loop because the panel is hidden for the avatar selection and has to come back if
    // no account was created there.
    loginPanel->SetActivePanel(loginPanel->signInFBFail_NoAccount_Parent);
    const std::string chosen = co_await ChooseButton("SignIn-Facebook-Fail-NoAccount");
    if (chosen != "signInFBFail_NoAccount_Button") {
      co_return GoBack("RunSignInFBFail_NoAccount", "back button", chosen);
    }
    loginPanel->Hide(true);
    const std::string& name = loginPanel->signUpFBPlayerInput->Value();
    const auto selection = co_await Call(AvatarSelectionCommand::CreateUsingFacebook(this, name));
    if (selection->result == AvatarSelectionCommand::CommandResult::Created) result = CommandResult::NewAccount;
  }
  // Reached only with a new account, since going back returns from inside the loop.
  co_await Call(UploadFacebookProfileCommand::Create(this, login->profileUrl));
}

Routine FacebookAccountCommand::RunSignInFBFail_Conflict(ProviderError error) {
  // ACCOUNT_EXISTS comes from saving, ACCOUNT_CONFLICT from the login itself; they differ only in
  // the text shown.
  const bool isTaken = error == ProviderError::ACCOUNT_EXISTS;
  loginPanel->signInFBFail_Conflict_Message->SetText(
      GetString(isTaken ? "FacebookLogin.accountAssociated" : "FacebookLogin.accountFound"));
  loginPanel->SetActivePanel(loginPanel->signInFBFail_Conflict_Parent);
  // There is nothing to try again on this screen, so whatever ChooseButton returns leads back.
  const std::string chosen = co_await ChooseButton("SignIn-Facebook-Conflict");
  GoBack("RunSignInFBFail_Conflict", "back button or android back button", chosen);
}

// ---- Binding and recovering the device's account

RoutineOf<std::string> FacebookAccountCommand::AttemptFacebookBind() {
  const std::string username = ClientSession::Instance().username;
  // Checked before the captcha, so that the player does not solve one for a name that is refused
  // anyway.
  if (auto error = LoginLogic::ValidateFacebookSignupError(username).text; !error.empty()) co_return error;
  const auto captcha = co_await Call(GetCaptchaCommand::Create(this, username, "webrequest.initfacebooksignup"));
  if (!captcha->answer) co_return "";

  const auto request = New<UpgradeDeviceRequest>();
  request->deviceId = LoginLogic::GetDeviceID();
  request->oldPassword = ZazUrazRequestHandler::DevicePassword(request->deviceId, username).value_or("");
  request->captcha = *captcha->answer;
  request->provider = "Facebook";
  request->providerApp = "FBApp_Game";
  request->providerToken = FacebookManager::GetAccessToken().value_or("");
  // Uses the command itself, since its result tells Failed from Canceled. A cancel matches neither
  // branch below and ends with the empty string, so no alert appears.
  const auto runner = ExecuteRequestCommand::Create(this, request, GetString("webrequest.procfacebooksignup"));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  runner->allowAutoRetry = false;
  co_await Call(runner);
  if (runner->result == ExecuteRequestCommand::Result::Success) {
    // Ends the loop in RunSignUpFacebookPanel.
    result = CommandResult::Saved;
    LoginLogic::PlayerAccountBound();
    LogMobileRegistration("Bind_Successful", "MobileRegistration", "Facebook");
    EventLogic::LogRegistration("Facebook");
    OptionsLogic::HandleSignUpSuccess();
    PollGameServerEventsCommand::PollEventsImmediately();  // for the credits that saving the account brings
    // login was set by AttemptFacebookLogin, which RunSignUpFacebook calls before it shows the
    // form.
    co_await Call(UploadFacebookProfileCommand::Create(this, login->profileUrl));
  } else if (runner->result == ExecuteRequestCommand::Result::Failed) {
    co_return LoginLogic::UpgradeDeviceError(*request, loginPanel->ActivePanelName()).errorMessage;
  }
  co_return "";
}

// Binds the device's account to the player's identity on the social network, and signs in with it.
Routine FacebookAccountCommand::RecoverByFacebook() {
  login = FacebookLoginCommand::Create(this);
  login->isBinding = true;  // must not sign in to another account of this identity
  co_await Call(login);
  // Success means that the identity already has an account, so the device's account cannot be
  // bound to it. Only NO_ACCOUNT allows the recovery.
  if (login->result == FACEBOOK_LOGIN_SUCCESS) {
    co_await ShowErrorMessage(Ref<BaseCommand>(this), GetString("LoginRequest.loginFailed"),
                              GetString("LoginRequest.AccountAlreadyExists"));
  } else if (login->result == FACEBOOK_LOGIN_NO_ACCOUNT) {
    co_await AttemptFacebookRecover();
  } else {
    // Unlike AttemptFacebookLogin, this shows the failure without trying again, even for
    // FACEBOOK_LOGIN_FAILED_RETRY.
    co_await ShowLoginFailure(loginPanel->ActivePanelName());
  }
  if (result == CommandResult::SignedIn) {
    LogMobileRegistration("ExistingLogin_EmailSuccess", "MobileRegistration", "Recovery");
  } else {
    // Covers every outcome but a sign-in, including a captcha without an answer, so that an unused
    // identity does not stay logged in.
    FacebookManager::Logout();
  }
}

Routine FacebookAccountCommand::AttemptFacebookRecover() {
  const std::string deviceId = LoginLogic::GetDeviceID();
  const auto captcha = co_await Call(GetCaptchaCommand::Create(this, deviceId, "webrequest.initrecoveraccount"));
  // Returns without a message; RecoverByFacebook then sees that result is not SignedIn and logs
  // out.
  if (!captcha->answer) co_return;

  const auto request = New<RecoverDeviceRequest>();
  request->deviceId = deviceId;
  request->captcha = *captcha->answer;
  request->provider = "Facebook";
  request->providerApp = "FBApp_Game";
  request->providerToken = FacebookManager::GetAccessToken().value_or("");
  if (co_await Send(this, request,
                    {.message = GetString("webrequest.recoveraccount"), .allowCancel = CancelFlags::AfterError})) {
    // The identity has an account now, so the login is run again to sign in to it. The purpose is
    // RecoverAccount, which makes isBinding false this time, and success sets result to SignedIn.
    // AttemptFacebookLogin shows a failed login itself, so its return value is not needed.
    co_await AttemptFacebookLogin();
    co_return;
  }
  LogMobileRegistration("Facebook_Recover_Attempt", "ErrorMobile", loginPanel->ActivePanelName());
  co_await ShowErrorMessage(Ref<BaseCommand>(this), GetString("LoginRequest.LoginFailed"),
                            GetString("FacebookLogin.unableToRecover"));
}
