#pragma once
#include "engine/object/GameObject.h"

class TextInput;

// Replaces a handset's keyboard with an input line at the lower edge. Enter submits the text; Escape cancels, and then
// isn't the back key. The line closes with the last reference.
class ScreenKeyboard final : public Object {
 public:
  struct Options {
    std::string text, placeholder;
    int limit = 0;  // in characters; 0: none
    bool secure = false;
  };
  static Ref<ScreenKeyboard> Open(const Options& options);
  ~ScreenKeyboard() override { Close(); }

  const std::string& Text() const;
  void SetText(std::string text);  // replaces the text, to go on typing from there
  void GoOn();                     // returns the focus to the line after a press elsewhere
  bool IsActive() const { return state == State::Open; }
  bool IsDone() const { return state == State::Done; }
  bool WasCancelled() const { return state == State::Cancelled; }
  bool KeepWaiting() const { return IsActive(); }
  void Close() { End(State::Closed); }

 private:
  enum class State { Open, Done, Cancelled, Closed };
  ScreenKeyboard() = default;
  void Step();
  void Submit(TextInput* input);
  void End(State next);

  State state = State::Open;
  Ref<GameObject> line;
  Ref<TextInput> input;
};
