#pragma once
#include "engine/object/GameObject.h"

class TextInput;

// What stands in for a handset's keyboard: a line at the lower edge to type in. Enter is done; Escape cancels, and is
// no back key then. It stays open as long as it is held.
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
  void SetText(std::string text);  // to go on typing from there
  void GoOn();                     // with what stands there, after something else was pressed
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
