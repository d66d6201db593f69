/*
 * Runs the sign-in screen until the player has signed in or chosen another way. RunInternal()
 * waits for presses: a button in waysOut sets result, fades the screen out and ends the command,
 * while the login button starts one of two logins. Each login returns a LoginError; one with a
 * reason is shown on the panel and the loop goes on. With Reason::None the result becomes SignedIn
 * and the command ends without the fade.
 */
#include "account/signin/SignInCommand.h"

#include "account/signin/DeviceLoginCommand.h"
#include "account/signin/LoginNavPanel.h"
#include "account/signin/SignInPanel.h"
#include "account/signin/UserNameLoginCommand.h"
#include "data/MultiLoader.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "state/options/OptionsLogic.h"

using ErrorTrackingManager::LeaveBreadcrumb;

Ref<SignInCommand> SignInCommand::Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel,
                                         const LoginError& alert) {
  const auto command = TypedBaseCommand::Create(parent);
  command->firstAlert = alert;
  command->navPanel = navPanel;
  return command;
}

namespace {
struct ExitButton {
  std::string_view button, breadcrumb;
  SignInCommand::CommandResult result;
  bool needsEmptyName = false;  // ignored once a name is typed
};
using enum SignInCommand::CommandResult;
// Both back names give Back. None of the entries gives SignedIn, which is left to the login
// button.
constexpr ExitButton waysOut[] = {
    {"backButton", "Back Button", Back},
    {"AndroidBackButton", "Back Button", Back},
    {"appleSignInButton", "Apple Sign In Button", AppleSignIn, true},
    {"facebookButton", "Facebook Button", FacebookSignIn, true},
    {"helpButton", "Help Button", WhySave},
    {"recoverAccountButton", "Recover Account Button", NeverHadPassword},
    {"recoverPasswordButton", "Lost Password Button", LostPassword},
};
const ExitButton* FindWayOut(std::string_view button) {
  const auto* found = std::find_if(std::begin(waysOut), std::end(waysOut),
                                   [button](const ExitButton& way) { return way.button == button; });
  // Null means that the button doesn't leave the screen, so RunInternal() handles it itself.
  return found == std::end(waysOut) ? nullptr : found;
}
}  // namespace

Routine SignInCommand::RunInternal() {
  EventLogic::LogMobileRegistration("Welcome_HaveGolfer", "MobileRegistration", "LOG_IN");
  signInPanel = Own(CreateSignInPanel());
  signInPanel->ShowAlert(firstAlert);
  LeaveBreadcrumb("SignInCommand: Create click listener");
  const auto clicks = signInPanel->CreateClickListener();
  clicks->Append(navPanel->CreateClickListener());

  while (result != SignedIn) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    signInPanel->ClearAlerts();

    if (const ExitButton* way = FindWayOut(clicked)) {
      LeaveBreadcrumb("SignInCommand: " + std::string(way->breadcrumb));
      // With a name typed, appleSignInButton and facebookButton do no more than leave a breadcrumb
      // and clear the alerts; helpButton still leaves.
      if (way->needsEmptyName && !signInPanel->GolferName().empty()) continue;
      result = way->result;
      co_await signInPanel->FadeOut();
      co_return;
    }
    if (clicked == "privacyButton") OptionsLogic::Privacy();
    if (clicked == "tosButton") OptionsLogic::TOS();
    if (clicked != "loginButton" || signInPanel->GolferName().empty()) continue;
    LeaveBreadcrumb("SignInCommand: Login Button");
    // A name alone goes to DeviceLogin(), a name with a password to UserPassLogin().
    const LoginError error = co_await (signInPanel->Password().empty() ? DeviceLogin() : UserPassLogin());
    if (error.reason == LoginError::Reason::None) {
      result = SignedIn;
    } else {
      signInPanel->ShowAlert(error);
    }
    clicks->PopAll();  // a press during the request isn't a second attempt
  }
}

RoutineOf<LoginError> SignInCommand::DeviceLogin() {
  LeaveBreadcrumb("SignInCommand: DeviceLogin()");
  // A copy, because GolferName() refers to the input's value, which may change during the login;
  // the same name is tracked afterwards.
  const std::string name = signInPanel->GolferName();
  MultiLoader::CreateSharedMultiLoader();
  const auto login = co_await Call(DeviceLoginCommand::Create(this, name));
  // Comes before the check of the result, so the shared loader is destroyed after a failure too.
  MultiLoader::DestroySharedMultiLoader();
  if (login->result != DeviceLoginCommand::CommandResult::Success) co_return login->loginError;
  LoginLogic::TrackRegistration(name);
  co_return LoginError();
}

RoutineOf<LoginError> SignInCommand::UserPassLogin() {
  LeaveBreadcrumb("SignInCommand: UserPassLogin()");
  // Not a coroutine itself: it passes on the routine of SignIn() for the caller to await.
  return UserNameLoginCommand::SignIn(Ref<BaseCommand>(this), signInPanel->GolferName(), signInPanel->Password());
}
