/*
 * Runs the naming dialog until an account exists or the player leaves. RunInternal waits for
 * clicks, NameAvatar checks the name and picks the kind of sign-up, and SignUp sends it and sets
 * `result`, which ends the loop. After a failure the panel shows the error and the loop waits for
 * the next click.
 */
#include "avatar/naming/AvatarNameCommand.h"

#include "account/LoginLogic.h"
#include "account/networks/FacebookSignUpCommand.h"
#include "account/signin/LoginNavPanel.h"
#include "account/signup/DeviceSignUpCommand.h"
#include "avatar/naming/AvatarNamePanel.h"
#include "data/MultiLoader.h"
#include "services/EventLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using EventLogic::LogMobileRegistration;

Ref<AvatarNameCommand> AvatarNameCommand::Create(BaseCommand* parent, const std::string& chosenName,
                                                 const Ref<LoginNavPanel>& navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->chosenName = chosenName;
  command->navPanel = navPanel;
  return command;
}
Ref<AvatarNameCommand> AvatarNameCommand::CreateUsingFacebook(BaseCommand* parent, const std::string& chosenName,
                                                              const Ref<LoginNavPanel>& navPanel) {
  // Differs from the device variant only in the flag, which NameAvatar and ValidUserName read.
  const auto command = Create(parent, chosenName, navPanel);
  command->isFacebook = true;
  return command;
}

Routine AvatarNameCommand::RunInternal() {
  namePanel = Own(CreateAvatarNamePanel());
  namePanel->Init(chosenName);
  LogMobileRegistration("Welcome_DeviceSignIn", "MobileRegistration", "DEVICE_SIGNUP");
  const auto clicks = namePanel->CreateClickListener();
  // Both panels feed one listener, so a single wait covers the name's buttons and the navigation.
  clicks->Append(navPanel->CreateClickListener());
  while (result != CommandResult::Created) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == "nextButton") {
      co_await NameAvatar();
      clicks->PopAll();  // a press during the request must not accept the suggested name
    } else if (clicked == "randomNameButton") {
      co_await Call(ConfirmDialogCommand::CreateWithSingleButton(this, "NOPE", "NOT YET IMPLEMENTED", "OK"));
    } else {
      // Any other click, such as back, leaves `result` at Back.
      co_return;
    }
  }
}

Routine AvatarNameCommand::NameAvatar() {
  namePanel->ClearAlert();
  // Returns before the shared loader is created, so there is nothing to destroy on this path.
  if (!ValidUserName()) co_return;
  EventLogic::LogFTEEvent("Registered");
  MultiLoader::CreateSharedMultiLoader();
  if (isFacebook) {
    co_await SignUp<FacebookSignUpCommand>();
  } else {
    co_await SignUp<DeviceSignUpCommand>();
  }
  // Reached after success and failure alike, since SignUp reports a failure through the panel and
  // then returns normally.
  MultiLoader::DestroySharedMultiLoader();
}

// Checks the name's form locally, so a malformed name costs no request. A failure is logged and
// shown as an error.
bool AvatarNameCommand::ValidUserName() {
  if (LoginLogic::usernameSignupRE.IsIn(namePanel->Name())) return true;
  LogMobileRegistration("Signup_UsernameInvalid", "MobileRegistration",
                        isFacebook ? "ValidateFacebookSignupError" : "ValidateDeviceSignInError");
  namePanel->SetAlert(StringTable::GetExpandedString("SignUpRequest.Signup_UsernameInvalid"), true);
  return false;
}

// Works for any command with Create(parent, name), a CommandResult that includes Success, and
// `signUpErrorData`.
template <class Command>
Routine AvatarNameCommand::SignUp() {
  const auto signUp = co_await Call(Command::Create(this, namePanel->Name()));
  if (signUp->result == Command::CommandResult::Success) {
    LoginLogic::TrackRegistration(namePanel->Name());
    result = CommandResult::Created;
  } else {
    namePanel->SetAlert(signUp->signUpErrorData);
  }
}
