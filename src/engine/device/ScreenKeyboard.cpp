/*
 * Opens a panel with a text input and turns its events into one final state. Enter, Escape and
 * Close (also from the destructor) all lead to End, which detaches the input handler and destroys
 * the panel.
 */
#include "engine/device/ScreenKeyboard.h"

#include "engine/input/Input.h"
#include "engine/object/World.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/templates/PanelCatalogue.h"

Ref<ScreenKeyboard> ScreenKeyboard::Open(const Options& options) {
  Ref<ScreenKeyboard> keyboard(new ScreenKeyboard);
  keyboard->line = OpenPanel("ScreenKeyboard", PanelRoot::BaseWidth);
  keyboard->input = Ref<TextInput>(keyboard->line->FindInChildren<TextInput>());
  TextInput& input = *keyboard->input;
  input.limit = options.limit;
  input.SetPassword(options.secure);
  input.SetPlaceholder(options.placeholder);
  input.SetValue(options.text);
  input.onSubmit.Add(&*keyboard, &ScreenKeyboard::Submit);
  input.Select();
  World::Now().onInput.Add(&*keyboard, &ScreenKeyboard::Step);
  return keyboard;
}

const std::string& ScreenKeyboard::Text() const { return input->Value(); }
void ScreenKeyboard::SetText(std::string text) {
  input->SetValue(std::move(text));
  GoOn();
}
void ScreenKeyboard::GoOn() { input->Select(); }

void ScreenKeyboard::Step() {
  if (Input::Take(KeyCode::Escape)) End(State::Cancelled);
}
void ScreenKeyboard::Submit(TextInput*) { End(State::Done); }
void ScreenKeyboard::End(State next) {
  // The first ending wins: a Close after Enter does nothing, and IsDone stays true.
  if (state != State::Open) return;
  state = next;
  // The destructor comes here too, possibly after the world has ended.
  if (World::Exists()) World::Now().onInput.RemoveAll(this);
  if (line) line->Destroy();
}
