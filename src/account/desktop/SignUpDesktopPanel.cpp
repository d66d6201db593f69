/*
 * Keeps the sign-up form consistent while the player types and shows errors at the fields they
 * belong to. A message and the hint of its field replace each other, and editing a field clears
 * that field's message. createAccountButton is active only while all four inputs have text;
 * otherwise its fake twin is. CheckMissingInputs is the local check before a request, and SetError
 * shows why a request failed.
 */
#include "account/desktop/SignUpDesktopPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/ui/touch/Collider.h"

PANEL(CreateSignUpDesktopPanel, SignUpDesktopPanel, "Desktop/Login/SignUpDesktopPanel", BaseWidth)

using StringTable::GetExpandedString;

void SignUpDesktopPanel::Message::Show(const std::string& key) const { ShowText(GetExpandedString(key)); }
void SignUpDesktopPanel::Message::ShowText(const std::string& text) const {
  label->SetText(text);
  section->SetActive(true);
  // guidance is null for a field that has no hint.
  if (guidance) guidance->SetActive(false);
}
void SignUpDesktopPanel::Message::Clear() const {
  section->SetActive(false);
  if (guidance) guidance->SetActive(true);
}

void SignUpDesktopPanel::Created() {
  for (const auto* input : {&displayNameInput, &emailInput, &confirmEmailInput, &passwordInput}) {
    (*input)->onChange.Add(this, &SignUpDesktopPanel::CheckAllFieldsEntered);
  }
  const std::string button = ToUpper(GetExpandedString("SignUpDesktopPanel.create"));
  legalMessage->SetText(StringTable::GetFormattedString("LoginPanel.legalterm", button));
  // nullptr matches none of the inputs, so no message is cleared and only the buttons are set up.
  CheckAllFieldsEntered(nullptr);
}
Ref<ClickListener> SignUpDesktopPanel::CreateClicklistener() const {
  return ListenTo(createAccountButton, randomNameButton, showHidePasswordButton, termsButton, privacyButton,
                  signInButton, fakeCreateAccountButton);
}

void SignUpDesktopPanel::CheckAllFieldsEntered(TextInput* changed) {
  const std::pair<TextInput*, const Message&> messages[] = {{displayNameInput, userNameError},
                                                            {emailInput, emailError},
                                                            {confirmEmailInput, confirmEmailError},
                                                            {passwordInput, passwordError}};
  for (const auto& [input, message] : messages) {
    if (input == changed) message.Clear();  // the message was about the previous input
  }
  // Any later edit lifts the block on Return that SetError sets after filling in a suggested name.
  createAccountButton->takesReturn = true;
  const auto inputs = {&displayNameInput, &emailInput, &confirmEmailInput, &passwordInput};
  // Only emptiness counts here. Two different e-mail addresses still activate the button, and
  // CheckMissingInputs then refuses them.
  const bool isComplete = std::ranges::none_of(inputs, [](const auto* input) { return (*input)->Value().empty(); });
  createAccountButton->gameObject->SetActive(isComplete);
  fakeCreateAccountButton->gameObject->SetActive(!isComplete);
}

void SignUpDesktopPanel::ClearErrors() const {
  for (const auto* message : {&userNameError, &emailError, &confirmEmailError, &passwordError}) message->Clear();
}
bool SignUpDesktopPanel::CheckMissingInputs() const {
  ClearErrors();
  const std::string& email = emailInput->Value();
  const std::string& again = confirmEmailInput->Value();
  // The repeated address counts as missing when it is empty or differs from the first. With name
  // and password filled in and both address fields empty, emailError and confirmEmailError are
  // shown; with two different addresses, only confirmEmailError is. Both cases return true.
  const struct {
    bool isMissing;
    const Message& message;
    const char* key;
  } checks[] = {
      {displayNameInput->Value().empty(), userNameError, "SignUpRequest.required.username"},
      {email.empty(), emailError, "SignUpRequest.required.email"},
      {again.empty() || again != email, confirmEmailError, "SignUpRequest.matchingEmail"},
      {passwordInput->Value().empty(), passwordError, "SignUpRequest.required.password"},
  };
  bool isAnyMissing = false;
  for (const auto& check : checks) {
    if (!check.isMissing) continue;
    check.message.Show(check.key);
    isAnyMissing = true;
  }
  return isAnyMissing;
}

void SignUpDesktopPanel::SetError(const std::optional<SignUpError>& error) const {
  // Comes first, since changing the name clears its message.
  if (error && error->errorCode == ApiError::Signup_UsernameInUse && !error->suggestedUserName.empty()) {
    // This triggers CheckAllFieldsEntered, which sets takesReturn to true, so the line that sets
    // it to false has to come later.
    displayNameInput->SetValue(error->suggestedUserName);
    displayNameInput->Select();  // takes the focus from the button, which Return would press again
    // The button would now accept a name that the player may not have read yet.
    createAccountButton->takesReturn = false;
    createAccountButton->gameObject->Find<Collider>()->BeginAnew();
  }
  // No error object means that there are no details, so a general text goes to the name field.
  // With details, only Signup_EmailInUse goes to the e-mail field, and an empty errorMessage shows
  // no text.
  if (!error) {
    userNameError.Show("error.request");
  } else if (!error->errorMessage.empty()) {
    (error->errorCode == ApiError::Signup_EmailInUse ? emailError : userNameError).ShowText(error->errorMessage);
  }
}
