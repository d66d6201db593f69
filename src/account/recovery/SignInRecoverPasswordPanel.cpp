/*
 * Makes submitting either text field click recoverButton, so that the keyboard and the button
 * reach the caller through the same click listener.
 */
#include "account/recovery/SignInRecoverPasswordPanel.h"

#include "engine/ui/touch/UiInput.h"

PANEL(CreateSignInRecoverPasswordPanel, SignInRecoverPasswordPanel, "SignInRecoverPasswordPanel", BaseWidth)

void SignInRecoverPasswordPanel::Created() {
  emailInput->onSubmit.Add(this, &SignInRecoverPasswordPanel::OnSubmit);
  usernameInput->onSubmit.Add(this, &SignInRecoverPasswordPanel::OnSubmit);
}
void SignInRecoverPasswordPanel::OnSubmit(TextInput*) { UiInput::Click(recoverButton->gameObject); }
