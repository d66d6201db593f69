/*
 * Sets up the panel where a guest can save the account. Created hides the sign-in services that
 * are not on offer, Init fits texts and logout controls to the occasion, and the click listener
 * leaves it to the caller to act on the buttons.
 */
#include "account/care/SignInSaveAccountPanel.h"

#include "account/LoginLogic.h"
#include "account/networks/FacebookManager.h"
#include "core/strings/StringTable.h"

PANEL(CreateSignInSaveAccountPanel, SignInSaveAccountPanel, "SignInSaveAccountPanel", BaseWidth)

void SignInSaveAccountPanel::Created() {
  AccountCredentialsPanel::Created();
  saveFacebookButton->gameObject->SetActive(JexFacebook::IsLoginEnabled());
  saveAppleButton->gameObject->SetActive(LoginLogic::ShouldShowAppleSignIn());
  // The casts give the braced list plain pointers as its one element type.
  for (TextInput* input : {static_cast<TextInput*>(emailInput), static_cast<TextInput*>(passwordInput)}) {
    input->onTap.Add(this, Clear);
  }
}

// With loggingOff the title is a warning and logging out is possible here; without it, only the
// prompt to save remains.
void SignInSaveAccountPanel::Init(bool loggingOff) {
  accountCard->Init();
  logoutButton->gameObject->SetActive(loggingOff);
  messageLabel->gameObject->SetActive(loggingOff);
  warningLabel->SetText(
      StringTable::GetString(loggingOff ? "LoginPanel.titlewarning" : "SaveAccountPromptPanel.SaveAccount"));
}

Ref<ClickListener> SignInSaveAccountPanel::CreateClickListener() const {
  return ListenTo(logoutButton, saveButton, saveFacebookButton, saveAppleButton, whySaveButton, helpButton);
}
