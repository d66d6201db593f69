/*
 * Connects the widgets of the sign-in screen and leaves the decisions to its caller. The caller
 * waits on the listener from CreateClickListener, shows failures with ShowAlert and ends with
 * ClosePanel.
 */
#include "account/SignInPanel.h"

#include "account/FacebookManager.h"
#include "account/LoginLogic.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/ui/UiInput.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateSignInPanel, SignInPanel, "SignInPanel", BaseWidth)

void SignInPanel::Created() {
  // The button starts disabled because OnNameInput enables it only once there is a name; the
  // password plays no part in this.
  loginButton->SetEnabled(false);
  golferName->onChange.Add(this, &SignInPanel::OnNameInput);
  golferName->onSubmit.Add(this, &SignInPanel::OnNameSubmit);
  password->onSubmit.Add(this, &SignInPanel::OnPasswordSubmit);
  facebookButton->gameObject->SetActive(FacebookManager::IsLoginEnabled());
  appleSignInButton->gameObject->SetActive(LoginLogic::ShouldShowAppleSignIn());
  // The legal text quotes the button's label, in capitals.
  const std::string button = ToUpper(StringTable::GetExpandedString("Generic.Login"));
  legalMessage->SetText(StringTable::GetFormattedString("LoginPanel.legalterm", button));
}

void SignInPanel::OnNameInput(TextInput*) { loginButton->SetEnabled(!GolferName().empty()); }
void SignInPanel::OnNameSubmit(TextInput*) { password->Select(); }
// Submitting the password clicks the login button, so the caller handles both ways through the
// same listener.
void SignInPanel::OnPasswordSubmit(TextInput*) { UiInput::Click(loginButton->gameObject); }

Ref<ClickListener> SignInPanel::CreateClickListener() const {
  return ListenTo(loginButton, recoverPasswordButton, recoverAccountButton, privacyButton, tosButton, helpButton,
                  facebookButton, appleSignInButton);
}

void SignInPanel::ShowAlert(const std::string& message) {
  alertInfo->SetActive(true);
  alertMessage->SetText(message);
}
void SignInPanel::ClearAlerts() {
  alertMessage->SetText("");
  alertInfo->SetActive(false);
}

Routine SignInPanel::ClosePanel() {
  // The routine ends only after the closing animation, so the caller can wait for it before going
  // on.
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, panelCloseTweenGroup);
}
