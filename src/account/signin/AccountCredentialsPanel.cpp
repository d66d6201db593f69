/*
 * Keeps the error display of the two input fields in step: a change in either field clears both
 * errors.
 */
#include "account/signin/AccountCredentialsPanel.h"

void AccountCredentialsPanel::Created() {
  for (const auto* input : {&emailInput, &passwordInput}) {
    (*input)->onChange.Add(this, [this](TextInput*) { ClearErrors(); });  // the errors were about the previous input
  }
}
void AccountCredentialsPanel::ClearErrors() {
  emailErrorSection->SetActive(false);
  passwordErrorSection->SetActive(false);
  emailInput->ShowError(false);
  passwordInput->ShowError(false);
}
void AccountCredentialsPanel::ShowEmailError(const std::string& text) {
  // Clearing first leaves one field marked at a time: a password error shown after an e-mail error
  // replaces it.
  ClearErrors();
  emailErrorSection->SetActive(true);
  emailInput->ShowError(true);
  emailError->SetText(text);
}
void AccountCredentialsPanel::ShowPasswordError(const std::string& text) {
  ClearErrors();
  passwordErrorSection->SetActive(true);
  passwordInput->ShowError(true);
  passwordError->SetText(text);
}
