/*
 * Keeps the sign-in form's buttons and error text in step with its two inputs. Each change swaps
 * signInButton with its fake twin, so that just one of them is active, and a submit from an input
 * becomes a click on the listener that the command waits on.
 */
#include "account/desktop/SignInDesktopPanel.h"

#include "core/strings/StringTable.h"

PANEL(CreateSignInDesktopPanel, SignInDesktopPanel, "Desktop/Login/SignInDesktopPanel", BaseWidth)

void SignInDesktopPanel::Created() {
  for (const auto* input : {&golferNameInput, &passwordInput}) {
    (*input)->onChange.Add(this, &SignInDesktopPanel::CheckAllFieldsEntered);
    (*input)->onSubmit.Add(this, &SignInDesktopPanel::DispatchSignIn);
  }
  // No input has changed yet, so the first choice between the two buttons is made by hand.
  CheckAllFieldsEntered(nullptr);
}
Ref<ClickListener> SignInDesktopPanel::CreateClicklistener() {
  clicks = ListenTo(facebookButton, googleButton, signInButton, fakeSignInButton, signUp, forgotPassword, termsButton,
                    privacyButton, showHidePasswordButton);
  return clicks;
}

void SignInDesktopPanel::CheckAllFieldsEntered(TextInput*) {
  const bool isComplete = !golferNameInput->Value().empty() && !passwordInput->Value().empty();
  signInButton->gameObject->SetActive(isComplete);
  fakeSignInButton->gameObject->SetActive(!isComplete);
}
void SignInDesktopPanel::DispatchSignIn(TextInput*) {
  // clicks is null until CreateClicklistener has run, and an inactive signInButton means that a
  // field is empty. Enter does nothing in both cases.
  if (clicks && signInButton->gameObject->IsActive()) clicks->FakeClick(signInButton->gameObject);
}

void SignInDesktopPanel::ShowAlert(const std::string& text) {
  errorMessage->SetText(text);
  errorSection->SetActive(!text.empty());
}
void SignInDesktopPanel::ClearAlerts() { errorSection->SetActive(false); }
void SignInDesktopPanel::ShowMissingField() {
  const char* missing = golferNameInput->Value().empty() ? "username" : "password";
  ShowAlert(StringTable::GetExpandedString(std::string("SignUpRequest.required.") + missing));
}
