/*
 * Runs the sign-in flow as a chain of screens. Each screen method awaits a child command,
 * translates its result into the next method and returns that to the loop in `RunInternal`, so
 * screens never call each other and going back doesn't deepen the stack. The first screen prepares
 * `loginPanel` before any other can use it, while the navigation panel is built and destroyed as
 * screens need it. Errors, the way back from the help screen and the language choice travel
 * between screens in members.
 */
#include "account/LoginCommand.h"

#include "account/LoginLogic.h"
#include "account/care/SignInSaveAccountCommand.h"
#include "account/networks/AppleLoginCommand.h"
#include "account/networks/FacebookAccountCommand.h"
#include "account/networks/FacebookLoginCommand.h"
#include "account/networks/FacebookManager.h"
#include "account/recovery/ForgotPasswordCommand.h"
#include "account/recovery/RecoverAccountCommand.h"
#include "account/recovery/SignInAppleNoAccountCommand.h"
#include "account/recovery/SignInBindHelpCommand.h"
#include "account/recovery/SignInHelpCommand.h"
#include "account/recovery/SignInRecoverNoEmailCommand.h"
#include "account/signin/CookieSignIn.h"
#include "account/signin/EntranceCommand.h"
#include "account/signin/LoginLanguageCommand.h"
#include "account/signin/LoginNavPanel.h"
#include "account/signin/LoginPanel.h"
#include "account/signin/SignInCommand.h"
#include "account/signin/UserNameLoginCommand.h"
#include "avatar/naming/AvatarSelectionCommand.h"
#include "core/app/QuitApplicationCommand.h"
#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MultiLoader.h"
#include "data/RefreshExternalStringsCommand.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "net/errors/ErrorDialogCommand.h"
#include "options/language/InitialLanguageSelectionCommand.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

using ErrorTrackingManager::LeaveBreadcrumb;
using EventLogic::LogMobileRegistration;
using StringTable::GetString;

static constexpr int depthInSession = 31;  // above the menus when a guest saves the account
static constexpr const char* isLanguageChosenKey = PlayerPrefsKey::InitialLanugageSelection;

// `bindUser` picks the first screen. `loggingOff` is read only by the binding screens, where it
// changes the warning, the logged event and the save screen.
Ref<LoginCommand> LoginCommand::Create(BaseCommand* parent, bool bindUser, bool loggingOff) {
  const auto command = TypedBaseCommand::Create(parent);
  command->bindingUser = bindUser;
  command->loggingOff = loggingOff;
  return command;
}

Routine LoginCommand::RunInternal() {
  // With a working cookie the loop makes one pass: `SignInExistingUser` returns an empty screen.
  // Without one it goes on to `RunWelcome`, then perhaps `RunSignIn`, until a screen returns
  // nothing.
  Screen screen = bindingUser ? &LoginCommand::BindUser : &LoginCommand::SignInExistingUser;
  while (screen.run) screen = co_await (this->*screen.run)();
  // There is nothing to save after an automatic login, which skips the language choice, or when
  // the language option is disabled: in both cases the command was never created.
  if (PlayerLogic::CurrentPlayer() && loginLanguageCommand) co_await loginLanguageCommand->SaveLanguage();
  co_await RefreshExternalStringsCommand::RunIfMissing(Ref<BaseCommand>(this));
}

void LoginCommand::PrepareLoginPanel() {
  loginPanel = Own(CreateLoginPanel());
  if (bindingUser) loginPanel->OffsetDepth(depthInSession);
  loginPanel->SetDeviceId(LoginLogic::GetDeviceLabel());
  // A submitted name sets `nameUsedCount` back to 0.
  loginPanel->signInPlayerInput->onSubmit.Add(this, &LoginCommand::OnNameSubmit);
}
void LoginCommand::CreateLoginNav() {
  // Screens can call this each time they open, as an existing panel is kept.
  if (loginNavPanel) return;
  loginNavPanel = Own(CreateLoginNavPanel());
  // The same offset as the login panel gets, so the two keep their depths relative to each other.
  if (bindingUser) loginNavPanel->OffsetDepth(depthInSession);
  loginNavPanel->ActivateFooter();
}
void LoginCommand::DestroyLoginNav() {
  // The member is emptied as well, since `CreateLoginNav` builds a new panel only when it is null.
  if (loginNavPanel) std::exchange(loginNavPanel, nullptr)->Destroy();
}

RoutineOf<LoginCommand::Screen> LoginCommand::SignInExistingUser() {
  if (SessionLogic::HasAutoLoginCredentials()) {
    // The shared loader must exist before the attempt. It is left in place after a success and
    // destroyed only if the attempt fails.
    MultiLoader::CreateSharedMultiLoader();
    co_await AttemptInitialAutoLogin();
    if (result == Result::Success) {
      LogMobileRegistration("Cookie_Existing_Account", "MobileRegistration", "AutoLogin");
      co_return {};
    }
    MultiLoader::DestroySharedMultiLoader();
  }
  PrepareLoginPanel();
  LeaveBreadcrumb("LoginCommand.SignInExistingUser");
  co_return &LoginCommand::RunWelcome;
}

// Signs in with the saved cookie. If it came from the social network, the same user must be signed in there.
Routine LoginCommand::AttemptInitialAutoLogin() {
  // Stays null if the cookie didn't come from the social network, and then no identity is kept at
  // the end.
  Ref<FacebookLoginCommand> login;
  if (SessionLogic::HasSocialLoginCredentials()) {
    login = FacebookLoginCommand::Create(this);
    // This runs before the player has pressed anything, so the network must not ask them to log
    // in.
    login->noLoginPrompt = true;
    co_await Call(login);
    const bool isSignedIn = login->result == FacebookLoginCommand::ResultEnum::FACEBOOK_LOGIN_SUCCESS;
    // Leaves `result` untouched, which the caller takes as a failure. If user 5 saved the cookie
    // but user 7 is signed in at the network, the cookie isn't tried.
    if (!isSignedIn || login->userId != SessionLogic::SavedSocialId()) co_return FacebookManager::Logout();
  }
  if (!co_await AttemptAutoLogin(Ref<BaseCommand>(this))) co_return;
  result = Result::Success;
  if (login) login->KeepIdentity();
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunWelcome() {
  loginPanel->SetActivePanel(loginPanel->welcomeParent);
  // Only the first visit selects a language. Later visits resume the command that was suspended
  // when the player left this screen. If the language option is disabled there is no command, and
  // `SelectLanguage` runs again, by then without its question.
  if (loginLanguageCommand) {
    loginLanguageCommand->Resume();
  } else {
    co_await SelectLanguage();
  }
  LogMobileRegistration("Welcome_Screen", "MobileRegistration", loginPanel->ActivePanelName());
  DestroyLoginNav();
  // Run and destroyed by hand, because the entrance has to outlast its own run: it still exists
  // while the player answers whether to quit.
  const auto entrance = EntranceCommand::Create(this, loginLanguageCommand, loginPanel);
  co_await entrance->RunAndWait();
  if (entrance->wantsToLeave) {
    co_await QuitApplicationCommand::AskAndQuit(Ref<BaseCommand>(this));
  }
  entrance->Destroy();
  if (loginLanguageCommand && loginLanguageCommand->IsRunning()) loginLanguageCommand->Suspend();
  if (entrance->result == EntranceCommand::CommandResult::SignIn) co_return &LoginCommand::RunSignIn;
  // Also the way on for a player who chose to stay after the quit question: the loop opens this
  // screen anew.
  if (entrance->result == EntranceCommand::CommandResult::Back) co_return &LoginCommand::RunWelcome;
  // Only Created is left here.
  co_return EndWithNewAccount();
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunSignIn() {
  loginPanel->SetActivePanel(loginPanel->signInParent);
  loginPanel->Hide(true);
  CreateLoginNav();
  // From here on, a lost password leads back to this screen, unless `RunWhySave` sets the flag
  // again.
  wasCalledByHelp = false;
  // The exchange empties the member, so an error left by `InternalLogin` is shown once and not on
  // the next visit.
  const auto signIn = co_await Call(SignInCommand::Create(this, loginNavPanel, std::exchange(signInError, {})));
  switch (signIn->result) {
    using enum SignInCommand::CommandResult;
    case Back: LeaveBreadcrumb("LoginCommand.RunSignIn"); co_return &LoginCommand::RunWelcome;
    case LostPassword: co_return &LoginCommand::RunLostPassword;
    case NeverHadPassword: co_return &LoginCommand::RunRecoverAccount;
    case WhySave: co_return &LoginCommand::RunWhySave;
    // Leads to the empty screen below. `result` stays as it is, since only callers in binding mode
    // read it.
    case SignedIn: break;
    case FacebookSignIn: co_return &LoginCommand::RunSignInFacebook;
    case AppleSignIn: co_return &LoginCommand::RunAppleSignIn;
  }
  co_return {};
}

// Makes a new player through the avatar selection. The recovery screens lead here when the player
// picks a new account instead.
RoutineOf<LoginCommand::Screen> LoginCommand::RunDeviceSignIn() {
  DestroyLoginNav();
  const auto selection = co_await Call(AvatarSelectionCommand::Create(this));
  if (selection->result == AvatarSelectionCommand::CommandResult::Created) co_return EndWithNewAccount();
  LeaveBreadcrumb("LoginCommand.RunDeviceSignIn");
  co_return &LoginCommand::RunWelcome;
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunLostPassword() {
  const auto forgot = co_await Call(ForgotPasswordCommand::Create(this, loginNavPanel));
  // Every result but NoPassword returns to the screen that opened this one: the help screen if it
  // set the flag, otherwise the sign-in screen.
  if (forgot->result != ForgotPasswordCommand::CommandResult::NoPassword) {
    co_return wasCalledByHelp ? &LoginCommand::RunWhySave : &LoginCommand::RunSignIn;
  }
  // With a known name the account may still be recovered another way. Without one, the dialog can
  // only name the address that wasn't found.
  if (!forgot->username.empty()) {
    loginPanel->noRecoverUsernameLabel->SetText(forgot->username);
    co_return &LoginCommand::RunRecoverNoEmailChoice;
  }
  co_await Call(ErrorDialogCommand::Create(
      this, GetString("LoginRequest.EmailNotFoundTitle"),
      StringTable::GetFormattedString("LoginRequest.EmailNotFoundBody", forgot->email), ToUpper(ZuzuStrings::Ok())));
  co_return &LoginCommand::RunSignIn;
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunRecoverNoEmailChoice() {
  const auto choice = co_await Call(SignInRecoverNoEmailCommand::Create(this, loginNavPanel));
  switch (choice->result) {
    using enum SignInRecoverNoEmailCommand::CommandResult;
    case Back: co_return &LoginCommand::RunSignIn;
    case NewAccount: co_return &LoginCommand::RunDeviceSignIn;
    case RecoverAccount: co_return &LoginCommand::RunRecoverAccount;
  }
  // Each case above returns, so only a result that no case names gets here, and it would end the
  // command.
  co_return {};
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunRecoverAccount() {
  const auto recovery = co_await Call(RecoverAccountCommand::Create(this, loginNavPanel));
  switch (recovery->result) {
    using enum RecoverAccountCommand::CommandResult;
    // The recovered name and password are used at once. `InternalLogin` decides which screen
    // follows, and its answer is passed on.
    case Recovered: co_return co_await InternalLogin(recovery->username, recovery->password);
    case NewAccount: co_return &LoginCommand::RunDeviceSignIn;
    case BindInfo: co_return &LoginCommand::RunBindHelp;
    case Facebook: co_return &LoginCommand::RecoverByFacebook;
    case Back: co_return &LoginCommand::RunSignIn;
  }
  co_return {};
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunWhySave() {
  const auto help = co_await Call(SignInHelpCommand::Create(this, loginNavPanel));
  switch (help->result) {
    using enum SignInHelpCommand::CommandResult;
    case Back: co_return &LoginCommand::RunSignIn;
    case RecoverAccount: co_return &LoginCommand::RunRecoverAccount;
    // Makes `RunLostPassword` return to this screen. `RunSignIn` clears the flag.
    case RecoverPassword: wasCalledByHelp = true; co_return &LoginCommand::RunLostPassword;
  }
  co_return {};
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunBindHelp() {
  co_await Call(SignInBindHelpCommand::Create(this, loginNavPanel));
  // Goes on to the general help, not back to the recovery screen that opened this one.
  co_return &LoginCommand::RunWhySave;
}

RoutineOf<LoginCommand::Screen> LoginCommand::BindUser() {
  // A guest is already playing, so a later start must not ask for the first language.
  PlayerPrefsHelper::SetInt(isLanguageChosenKey, 1);
  PrepareLoginPanel();
  loginPanel->SetSignUp(loggingOff);
  LogMobileRegistration(loggingOff ? "Bind_Logout" : "Bind_General", "MobileRegistration", "SIGN_UP");
  // The caller's own text has to be set before the command runs, and it counts only when the guest
  // isn't logging off. With `loggingOff` set, or with an empty text, the standard title is shown.
  const bool hasOwnWarning = !loggingOff && !signUpWarningMessage.empty();
  loginPanel->SetWarningTitle(hasOwnWarning ? signUpWarningMessage : GetString("LoginPanel.titlewarning"));
  co_return &LoginCommand::RunSignUp;
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunSignUp() {
  loginPanel->Hide(true);
  CreateLoginNav();
  const auto saving = co_await Call(SignInSaveAccountCommand::Create(this, loginNavPanel, loggingOff));
  // Saving is reported in `result`, logging off or turning back in `logoffResult`. The other
  // member keeps its None, so a caller has to look at both.
  switch (saving->result) {
    using enum SignInSaveAccountCommand::CommandResult;
    case LogOff: logoffResult = LogUserResult::LOGOFF; break;
    case Saved: result = Result::Success; break;
    case SaveFacebook: co_return &LoginCommand::RunSignUpFacebook;
    case Cancelled:
    case Back: logoffResult = LogUserResult::CANCELLED; break;
  }
  co_return {};
}

// The strings are taken by value, so that the coroutine owns them while it waits.
RoutineOf<LoginCommand::Screen> LoginCommand::InternalLogin(std::string username, std::string password) {
  const auto login = UserNameLoginCommand::Create(this, username, password);
  // The count starts at 1, so a first login passes 1 and a second one 2. After a name was
  // submitted in the panel, the next login passes 0.
  login->nameUsedCount = nameUsedCount++;
  co_await Call(login);
  if (login->result == UserNameLoginCommand::CommandResult::Success) {
    result = Result::Success;
    LogMobileRegistration("ExistingLogin_EmailSuccess", "MobileRegistration", "Recovery");
    co_return {};
  }
  // Kept for `RunSignIn`, which hands it to the sign-in command.
  signInError = login->loginError;
  co_return &LoginCommand::RunSignIn;
}

// ---- Accounts of other services

RoutineOf<LoginCommand::Screen> LoginCommand::RunSignInFacebook() {
  using Account = FacebookAccountCommand;
  // The account command works with the login panel alone. `RunSignIn` builds the navigation again
  // if it follows.
  DestroyLoginNav();
  const auto account = co_await Call(Account::Create(this, loginPanel, Account::Purpose::SignIn));
  if (account->result == Account::CommandResult::SignedIn) result = Result::Success;
  if (account->result == Account::CommandResult::Failed) co_return &LoginCommand::RunSignIn;
  if (account->result == Account::CommandResult::Back) co_return &LoginCommand::RunWelcome;
  // Both outcomes end the flow. A new account also marks the language as news on its way out.
  co_return account->result == Account::CommandResult::NewAccount ? EndWithNewAccount() : Screen();
}
RoutineOf<LoginCommand::Screen> LoginCommand::RunSignUpFacebook() {
  using Account = FacebookAccountCommand;
  DestroyLoginNav();
  const auto account = co_await Call(Account::Create(this, loginPanel, Account::Purpose::SaveAccount));
  // Every other outcome, a failure as well as a step back, returns to the save screen, which hides
  // the login panel and builds the navigation again.
  if (account->result != Account::CommandResult::Saved) co_return &LoginCommand::RunSignUp;
  result = Result::Success;
  co_return {};
}
RoutineOf<LoginCommand::Screen> LoginCommand::RecoverByFacebook() {
  using Account = FacebookAccountCommand;
  // The navigation stays this time: the sign-in screen that follows a failure uses it too.
  const auto account = co_await Call(Account::Create(this, loginPanel, Account::Purpose::RecoverAccount));
  if (account->result != Account::CommandResult::SignedIn) co_return &LoginCommand::RunSignIn;
  result = Result::Success;
  co_return {};
}

RoutineOf<LoginCommand::Screen> LoginCommand::RunAppleSignIn() {
  const auto login = co_await Call(AppleLoginCommand::Create(this));
  switch (login->result) {
    using enum AppleLoginCommand::ResultEnum;
    case APPLE_LOGIN_SUCCESS:
      LogMobileRegistration("ExistingLogin_AppleSuccess", "MobileRegistration", "LOG_IN");
      // Being accepted by the service isn't enough. The automatic login must also succeed before
      // `result` is set, otherwise the player is back at the sign-in screen.
      if (!co_await AttemptAutoLogin(Ref<BaseCommand>(this))) co_return &LoginCommand::RunSignIn;
      result = Result::Success;
      co_return {};
    case APPLE_LOGIN_NO_ACCOUNT:
      LogMobileRegistration("NO_ACCOUNT", "ErrorMobile", loginPanel->ActivePanelName());
      co_return &LoginCommand::RunAppleNoAccountPanel;
    case APPLE_LOGIN_FAILED:
      co_await ShowErrorMessage(Ref<BaseCommand>(this), GetString("AppleLogin.loginFailed"),
                                StringTable::GetFormattedString("FacebookLogin.loginFailedError", login->errorMessage));
      break;
    // Nothing to tell: the player returns to the sign-in screen without a message.
    case APPLE_LOGIN_INIT:
    case APPLE_LOGIN_CANCEL: break;
  }
  co_return &LoginCommand::RunSignIn;
}
RoutineOf<LoginCommand::Screen> LoginCommand::RunAppleNoAccountPanel() {
  // Does nothing when the player comes from the sign-in screen, which has built the navigation
  // already.
  CreateLoginNav();
  const auto choice = co_await Call(SignInAppleNoAccountCommand::Create(this, loginNavPanel));
  const bool isNew = choice->result == SignInAppleNoAccountCommand::CommandResult::NewAccount;
  co_return isNew ? &LoginCommand::RunDeviceSignIn : &LoginCommand::RunSignIn;
}

// ---- The language

// The first start asks for the language, later ones use the saved one. The entrance screen can change it.
Routine LoginCommand::SelectLanguage() {
  const bool isFirstStart = !PlayerPrefsHelper::HasValue(isLanguageChosenKey);
  // Stays in use if this isn't the first start and no language code was saved.
  LanguageId language = LocalizationLogic::GetSystemLanguage();
  if (isFirstStart) {
    language = (co_await Call(InitialLanguageSelectionCommand::Create(this)))->selectedLanguage;
    // Set only after the player has chosen, so a start that was broken off during the question
    // asks again.
    PlayerPrefsHelper::SetInt(isLanguageChosenKey, 1);
    LocalizationLogic::SwitchTo(language);
    // The strings of the new language are fetched before the entrance screen needs them.
    co_await RefreshExternalStringsCommand::RunIfMissing(Ref<BaseCommand>(this));
  } else if (Settings::Has(PlayerPrefsKey::savedLanguageCode)) {
    language = LocalizationLogic::GetLanguageByCode(LocalizationLogic::savedLanguageCode());
  }
  // Leaves `loginLanguageCommand` null, which is why its users test it first.
  if (!MobileConfigRepository::Vars().settings.languageOptionEnabled) co_return;
  loginLanguageCommand = LoginLanguageCommand::Create(this, language);
  loginLanguageCommand->isNews = isFirstStart;
  // Not awaited: it goes on beside the entrance screen, and `RunWelcome` suspends and resumes it.
  loginLanguageCommand->Run();
}
LoginCommand::Screen LoginCommand::EndWithNewAccount() {
  // Has to happen before the flow ends, because `RunInternal` calls `SaveLanguage` right after the
  // last screen.
  if (loginLanguageCommand) loginLanguageCommand->isNews = true;
  return {};
}
