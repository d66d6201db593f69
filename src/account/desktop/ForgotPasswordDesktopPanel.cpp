/*
 * Keeps the send button in step with the form: it is enabled while either field has text, and
 * gives way to a notice once the message is requested.
 */
#include "account/desktop/ForgotPasswordDesktopPanel.h"

PANEL(CreateForgotPasswordDesktopPanel, ForgotPasswordDesktopPanel, "Desktop/Login/ForgotPasswordDesktopPanel",
      BaseWidth)

void ForgotPasswordDesktopPanel::Created() {
  emailInput->onChange.Add(this, &ForgotPasswordDesktopPanel::OnInputChange);
  userNameInput->onChange.Add(this, &ForgotPasswordDesktopPanel::OnInputChange);
  // Sets the button's first state, as no change event has arrived yet.
  OnInputChange(nullptr);
}
void ForgotPasswordDesktopPanel::OnInputChange(TextInput*) {
  sendEmailButton->SetEnabled(!emailInput->Value().empty() || !userNameInput->Value().empty());
}
void ForgotPasswordDesktopPanel::SetRequested() const {
  sendEmailButton->gameObject->SetActive(false);
  emailSentSection->SetActive(true);
}
