/*
 * Runs the desktop sign-in form as one loop over button clicks and reports through result how the
 * player left it. A click is first looked up in a table of ways out, which end the command; other
 * names are handled in place and the loop waits again. A password sign-in goes through
 * UserPassLogin, which either sets SignedIn and so ends the loop, or shows the error and leaves
 * the form open.
 */
#include "account/desktop/SignInDesktopCommand.h"

#include "account/desktop/SignInDesktopPanel.h"
#include "account/signin/UserNameLoginCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "state/options/OptionsLogic.h"

static void LeaveBreadcrumb(const std::string& text) {
  ErrorTrackingManager::LeaveBreadcrumb("SignInDesktopCommand: " + text);
}

namespace {
struct ExitButton {
  std::string_view button;
  const char* breadcrumb;
  SignInDesktopCommand::CommandResult result;
  bool needsEmptyName = false;  // ignored once a name is typed
};
using enum SignInDesktopCommand::CommandResult;
// signUp leaves with None, which is also the result after the back key.
constexpr ExitButton waysOut[] = {
    {"facebookButton", "Facebook Button", FacebookSignIn, true},
    {"googleButton", "Google Button", GoogleSignIn, true},
    {"signUp", "Recover Account Button", None},
    {"forgotPassword", "Lost Password Button", ForgotPassword},
};
}  // namespace

Routine SignInDesktopCommand::RunInternal() {
  signInPanel = Own(CreateSignInDesktopPanel());
  EventLogic::LogMobileRegistration("Welcome_HaveGolfer", "DesktopRegistration", "LOG_IN");
  LeaveBreadcrumb("Create click listener");
  const auto clicks = signInPanel->CreateClicklistener();
  while (result != SignedIn) {
    const auto button = co_await clicks->NextOrBack();
    if (button == ApplicationEventManager::AndroidBackKeyObject()) co_return;  // to the entrance
    const std::string clicked = button->name;
    // Runs before the click is handled, so that an alert raised by this click stays until the next
    // one.
    signInPanel->ClearAlerts();
    if (const auto way = std::ranges::find(waysOut, clicked, &ExitButton::button); way != std::end(waysOut)) {
      LeaveBreadcrumb(way->breadcrumb);
      // With "Ann" typed, a click on googleButton leaves its breadcrumb and then waits for the
      // next click; result stays None.
      if (way->needsEmptyName && !signInPanel->golferNameInput->Value().empty()) continue;
      if (way->needsEmptyName) LeaveBreadcrumb(std::string(NameOf(way->result)) + " result");
      result = way->result;
      co_return;
    }
    if (clicked == "signInButton") {
      LeaveBreadcrumb("Login Button");
      co_await UserPassLogin();
      clicks->PopAll();  // ignores Enter pressed again during the request
    } else if (clicked == "fakeSignInButton") {
      signInPanel->ShowMissingField();
    } else if (clicked == "termsButton") {
      LeaveBreadcrumb("Terms Button");
      OptionsLogic::TOS();
    } else if (clicked == "privacyButton") {
      LeaveBreadcrumb("Privacy Button");
      OptionsLogic::Privacy();
    } else {
      // Reached by showHidePasswordButton, the one name in the panel's listener not handled above.
      // A button added to that listener would end up here too.
      signInPanel->TogglePasswordVisibility();
    }
  }
}

Routine SignInDesktopCommand::UserPassLogin() {
  LeaveBreadcrumb("UserPassLogin()");
  const LoginError error = co_await UserNameLoginCommand::SignIn(
      Ref<BaseCommand>(this), signInPanel->golferNameInput->Value(), signInPanel->passwordInput->Value());
  if (error.reason == LoginError::Reason::None) {
    result = SignedIn;
  } else {
    signInPanel->ShowAlert(error.Text());
  }
}
