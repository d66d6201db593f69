/*
 * Runs the desktop sign-up form: a loop handles one click at a time until an account has been
 * created, the player chooses to sign in instead, or the back key is pressed, which leaves result
 * at None. AttemptSignUp first checks the form locally and sends a request only if every check
 * passes. Errors from the checks and from the request go to the panel, and the loop then waits for
 * another try.
 */
#include "account/desktop/SignUpDesktopCommand.h"

#include "account/LoginLogic.h"
#include "account/desktop/SignUpDesktopPanel.h"
#include "account/signup/DeviceSignUpCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/text/StringHelper.h"
#include "data/MultiLoader.h"
#include "services/EventLogic.h"
#include "state/options/OptionsLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

static constexpr const char* eventFolder = "DesktopRegistration";

Routine SignUpDesktopCommand::RunInternal() {
  signUpPanel = Own(CreateSignUpDesktopPanel());
  EventLogic::LogMobileRegistration("Welcome_DeviceSignUp", eventFolder, "DEVICE_SIGNUP");
  const auto clicks = signUpPanel->CreateClicklistener();
  while (result == CommandResult::None) {
    const auto button = co_await clicks->NextOrBack();
    if (button == ApplicationEventManager::AndroidBackKeyObject()) co_return;  // to the entrance
    const std::string clicked = button->name;
    if (clicked == "createAccountButton") {
      co_await AttemptSignUp();
      clicks->PopAll();  // a press during the request must not accept the suggested name
    } else if (clicked == "fakeCreateAccountButton") {
      signUpPanel->CheckMissingInputs();
    } else if (clicked == "showHidePasswordButton") {
      signUpPanel->TogglePasswordVisibility();
    } else if (clicked == "termsButton") {
      OptionsLogic::TOS();
    } else if (clicked == "privacyButton") {
      OptionsLogic::Privacy();
    } else if (clicked == "randomNameButton") {
      co_await Call(ConfirmDialogCommand::CreateWithSingleButton(this, "NOPE", "NOT YET IMPLEMENTED", "OK"));
    } else {
      // Of the names in the panel's listener, only signInButton is left here.
      result = CommandResult::SignIn;
    }
  }
}

Routine SignUpDesktopCommand::AttemptSignUp() {
  // Must run before the validators, since it clears the messages of the previous try and would
  // wipe theirs.
  const bool isMissing = signUpPanel->CheckMissingInputs();
  // Each validator fills its own variable, because a chain with && would stop at the first
  // failure. This way a bad name and a bad password are both reported after one click.
  const bool isNameValid = ValidateUsername(), isPasswordValid = ValidatePassword(), isEmailValid = ValidateEmail();
  if (isMissing || !isNameValid || !isPasswordValid || !isEmailValid) co_return;

  // A copy, so that the event logged after the request carries the name that was sent, whatever
  // the field holds by then.
  const std::string name = signUpPanel->displayNameInput->Value();
  MultiLoader::CreateSharedMultiLoader();
  const auto signUp = co_await Call(
      DeviceSignUpCommand::Create(this, name, signUpPanel->emailInput->Value(), signUpPanel->passwordInput->Value()));
  MultiLoader::DestroySharedMultiLoader();
  if (signUp->result == DeviceSignUpCommand::CommandResult::Success) {
    EventLogic::LogMobileRegistration("NewPlayerCreation_Success", eventFolder, {}, {}, name);
    result = CommandResult::Created;
  } else {
    // result stays None here, so RunInternal keeps the form open.
    signUpPanel->SetError(signUp->signUpErrorData);
  }
}

// Always returns false, so that a validator can put it after || and have it show and log only when
// the check fails.
static bool Refuse(const SignUpDesktopPanel::Message& message, const char* key, const char* event) {
  message.Show(key);
  EventLogic::LogMobileRegistration(event, eventFolder, "ValidateDeviceSignInError");
  return false;
}
bool SignUpDesktopCommand::ValidateUsername() const {
  const std::string& name = signUpPanel->displayNameInput->Value();
  const auto& message = signUpPanel->userNameError;
  // Tested before the pattern, so that an e-mail address typed as a name gets its own message.
  if (StringHelper::ValidateEmail(name)) return Refuse(message, "EmailForUsername", "EmailForUsername");
  return LoginLogic::usernameSignupRE.IsIn(name) ||
         Refuse(message, "SignUpRequest.Signup_UsernameInvalid", "Signup_UsernameInvalid");
}
bool SignUpDesktopCommand::ValidatePassword() const {
  return LoginLogic::passwordSignupRE.IsIn(signUpPanel->passwordInput->Value()) ||
         Refuse(signUpPanel->passwordError, "SignUpRequest.Signup_PasswordInvalid", "Signup_PasswordInvalid");
}
bool SignUpDesktopCommand::ValidateEmail() const {
  return StringHelper::ValidateEmail(signUpPanel->emailInput->Value()) ||
         Refuse(signUpPanel->emailError, "SignUpRequest.Signup_EmailInvalid", "Signup_EmailInvalid");
}
