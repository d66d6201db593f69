/*
 * Handles taps on an object that belongs to a text input: one component hides its object and
 * selects the input until that is deselected, the other empties the input beside it.
 */
#include "ui/widgets/InputFields.h"

void ScrollableInputField::Created() {
  input->onSelect.Add(this, [this](TextInput*, bool selected) {
    if (!selected) gameObject->SetActive(true);
  });
}
void ScrollableInputField::OnMessage(std::string_view message, const std::any& /*argument*/) {
  if (message != "OnClick") return;
  gameObject->SetActive(false);
  input->Select();
}

void ClearInputText::OnMessage(std::string_view message, const std::any& /*argument*/) {
  if (message != "OnClick") return;
  if (auto* input = gameObject->Find<TextInput>()) input->SetValue("");
}
