/*
 * Ties the name and password fields to the login button and the alerts. Typing a name enables the
 * button, submitting it moves on to the password, and submitting that clicks the button, so
 * listeners have one kind of press to handle. A change in either field clears the alerts that
 * ShowAlert() has put up.
 */
#include "account/signin/SignInPanel.h"

#include "account/networks/FacebookManager.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/ui/touch/UiInput.h"

PANEL(CreateSignInPanel, SignInPanel, "SignInPanel", BaseWidth)

void SignInPanel::Created() {
  // Only the name is required: OnNameInput() enables the button even while the password is empty.
  loginButton->SetEnabled(false);
  golferName->onChange.Add(this, &SignInPanel::OnNameInput);
  for (const auto* input : {&golferName, &password}) {
    (*input)->onChange.Add(this, [this](TextInput*) { ClearAlerts(); });  // the alerts were about the previous input
  }
  golferName->onSubmit.Add(this, &SignInPanel::OnNameSubmit);
  password->onSubmit.Add(this, &SignInPanel::OnPasswordSubmit);
  facebookButton->gameObject->SetActive(JexFacebook::IsLoginEnabled());
  appleSignInButton->gameObject->SetActive(LoginLogic::ShouldShowAppleSignIn());
  const std::string button = ToUpper(StringTable::GetExpandedString("Generic.Login"));
  legalMessage->SetText(StringTable::GetFormattedString("LoginPanel.legalterm", button));
}

void SignInPanel::OnNameInput(TextInput*) { loginButton->SetEnabled(!GolferName().empty()); }
void SignInPanel::OnNameSubmit(TextInput*) { password->Select(); }
void SignInPanel::OnPasswordSubmit(TextInput*) { UiInput::Click(loginButton->gameObject); }

Ref<ClickListener> SignInPanel::CreateClickListener() const {
  return ListenTo(loginButton, recoverPasswordButton, recoverAccountButton, privacyButton, tosButton, helpButton,
                  facebookButton, appleSignInButton);
}

void SignInPanel::ShowAlert(const LoginError& error) {
  const std::string text = error.Text();
  // An error without text counts as none and removes what is shown.
  if (text.empty()) return ClearAlerts();
  alertInfo->SetActive(true);
  alertMessage->SetText(text);
  // Both marks are set each time, so an old one goes: for PASSWORD the password gets the focus and
  // the mark, and the name loses its mark. Any other field leaves both unmarked.
  const bool isName = error.field == PanelErrorLocation::USER, isPassword = error.field == PanelErrorLocation::PASSWORD;
  if (isName || isPassword) (isName ? golferName : password)->Select();
  golferName->ShowError(isName);
  password->ShowError(isPassword);
}
void SignInPanel::ClearAlerts() {
  alertMessage->SetText("");
  alertInfo->SetActive(false);
  golferName->ShowError(false);
  password->ShowError(false);
}
