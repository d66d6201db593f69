/*
 * Holds the field's text and settings, while the selection is kept by UiInput, which has one
 * selected object for all fields. Setting an equal value raises no event.
 */
#include "engine/ui/TextInput.h"

#include "engine/ui/UiInput.h"

void TextInput::SetValue(std::string to) {
  if (to == value) return;
  value = std::move(to);
  onChange.Raise(this);
}
void TextInput::SetPlaceholder(std::string to) { placeholder = std::move(to); }
void TextInput::SetMasked(bool on) { masked = on; }
void TextInput::Select() { UiInput::Select(gameObject); }
void TextInput::Deselect() {
  // Clears the selection only if it is this field's, so that of another field stays.
  if (IsSelected()) UiInput::Select(nullptr);
}
bool TextInput::IsSelected() const { return Selected() == this; }
TextInput* TextInput::Selected() {
  GameObject* object = UiInput::Selected();
  return object ? object->Find<TextInput>() : nullptr;
}
void TextInput::SetCaret(int to) { caret = to; }
Vector2 TextInput::CaretPosition() const { return {0, 0}; }
