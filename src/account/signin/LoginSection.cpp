/*
 * Runs the fields, alerts and buttons of one sign-in step. Each change or submit of an input
 * rechecks the required ones and sets the look of the main button, while the focus drives the
 * typing tween. Showing and hiding work by alpha, so the objects of a hidden section aren't
 * deactivated.
 */
#include "account/signin/LoginSection.h"

#include "engine/object/Waits.h"
#include "engine/ui/UiPanel.h"

void LoginSection::Created() {
  for (TextInput* input : inputs) {
    input->onChange.Add(this, &LoginSection::OnInputChange);
    input->onSubmit.Add(this, &LoginSection::OnInputChange);
    input->onSelect.Add(this, &LoginSection::OnSelect);
  }
}

void LoginSection::Show(bool visible) {
  for (UiPanel* panel : gameObject->FindAllInChildren<UiPanel>(GameObject::Search::All)) {
    panel->SetAlpha(visible ? 1 : 0);
    panel->Refresh();
  }
  // Back to the start of the tween, so that typing on an earlier visit leaves no trace.
  if (typingTween) typingTween->Sample(0, true);
}

void LoginSection::Reset() {
  for (TextInput* input : inputs) input->SetValue("");
  ClearAlerts();
  CheckInput();
}

void LoginSection::ClearAlerts() {
  for (const Alert& alert : alerts) {
    if (alert.mark) alert.mark->SetActive(false);
  }
}
void LoginSection::ShowAlert(const PanelError& error) {
  // The location minus 1 is the index in alerts, so 1 to 4 are valid; an empty error is turned
  // away before that. A section with a mark needs its message too.
  if (!error || !AlertAt(error.location).mark) return;
  AlertAt(error.location).mark->SetActive(true);
  AlertAt(error.location).message->SetText(error.text);
}

// The main button only looks disabled: pressing it shows what is missing.
void LoginSection::CheckInput() {
  // With no required fields none_of() is true, so the button looks enabled; one empty field out of
  // two makes it look disabled.
  const bool isComplete = std::ranges::none_of(required, [](TextInput* input) { return input->Value().empty(); });
  if (mainButton) mainButton->SetState(isComplete ? Button::State::Normal : Button::State::Disabled);
}

void LoginSection::OnSelect(TextInput*, bool selected) {
  if (!typingTween) return;
  if (selected) {
    typingTween->PlayForward();
  } else {
    StartRoutine(EndTypingIfUnfocused());
  }
}
Routine LoginSection::EndTypingIfUnfocused() {
  co_await RealSeconds(0.1);  // the focus may only be moving to another field
  if (std::ranges::none_of(inputs, &TextInput::IsSelected)) typingTween->PlayReverse();
}

Ref<ClickListener> LoginSection::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (Button* button : buttons) clicks->Attach(button);
  return clicks;
}
