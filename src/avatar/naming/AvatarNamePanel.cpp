/*
 * Keeps the name input, the next button and the message below them in step. Typing goes through
 * OnNameInput, which enables the button and replaces an old error by the rules, while the SetAlert
 * methods show the outcome of a check or request. A name suggested after a failure puts the panel
 * in a state where Return no longer submits.
 */
#include "avatar/naming/AvatarNamePanel.h"

#include "account/signup/SignUpErrors.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

using StringTable::GetExpandedString;

PANEL(CreateAvatarNamePanel, AvatarNamePanel, "AvatarNamePanel", BaseWidth)

void AvatarNamePanel::Created() {
  nameInput->onChange.Add(this, &AvatarNamePanel::OnNameInput);
  nameInput->onSubmit.Add(this, &AvatarNamePanel::OnSubmit);
  legalLabel->SetText(
      StringTable::GetFormattedString("LoginPanel.legalterm", ToUpper(GetExpandedString("Generic.Confirm"))));
  // Starts with an empty name, so the next button is disabled until something is entered.
  Init({});
  ShowTapHint();
}

void AvatarNamePanel::ShowTapHint() {
  tapFinger->PlayAsLoop();
  // Typing on a keyboard hides the hint, too.
  PointerEvents::Of(nameInput->gameObject)->onClick.Add(this, [this](GameObject*) {
    tapFinger->gameObject->SetActive(false);
  });
  nameInput->onChange.Add(this, [this](TextInput* input) {
    if (!input->Value().empty()) tapFinger->gameObject->SetActive(false);
  });
}

// A change of the name clears the error of the previous one.
void AvatarNamePanel::OnNameInput(TextInput*) {
  isNameSuggested = false;
  nextButton->SetEnabled(!Name().empty());
  if (errorMark->IsActive()) ShowRules();
}
void AvatarNamePanel::OnSubmit(TextInput*) {
  // Return acts as a click on the next button, so both take the same path through the click
  // listener.
  if (!isNameSuggested) UiInput::Click(nextButton->gameObject);
}

void AvatarNamePanel::Init(const std::string& chosenName) {
  nameInput->SetValue(chosenName);
  // Called directly so that the button and the flag fit the new text even if setting it sends no
  // change event.
  OnNameInput(nameInput);
  ShowRules();
}

void AvatarNamePanel::ShowRules() { SetAlert(GetExpandedString("SignUpRequest.Signup_UsernameInvalid"), false); }

void AvatarNamePanel::SetAlert(const std::string& message, bool isError) {
  // Also brings back a section that ClearAlert has hidden.
  alertMessageSection->SetActive(true);
  errorMark->SetActive(isError);
  nameInput->ShowError(isError);
  if (isError) nameInput->Select();
  alertMessage->SetText(message);
}
void AvatarNamePanel::SetAlert(const std::optional<SignUpError>& error) {
  // A sign-up that was called off isn't an error, so the plain rules return.
  if (error && error->isCalledOff) return ShowRules();
  if (error && !error->suggestedUserName.empty()) {
    SetName(error->suggestedUserName);
    // Must follow SetName, because a change event from the input would run OnNameInput and clear
    // the flag.
    isNameSuggested = true;
    nextButton->gameObject->Find<Collider>()->BeginAnew();  // the button now accepts the suggested name
    nextButton->SetStateColor(Button::State::Normal, suggestedColor);
    nextButton->SetState(Button::State::Normal, true);
  }
  // Without a specific message, the general request error is shown.
  const bool isExplained = error && !error->errorMessage.empty();
  SetAlert(isExplained ? error->errorMessage : GetExpandedString("error.request"), true);
}
