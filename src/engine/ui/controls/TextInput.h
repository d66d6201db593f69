#pragma once
#include <functional>
#include <string>

#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

class Label;
enum class KeyCode;

// A field that the player types in. Below it are the labels "Text" and "Hint" and, beside them, the "Caret"; a label
// "Count" tells how much of the limit is used. One line slides to keep the caret in sight. Several lines stand in a
// scroll view of their own, whose frame has the count and shows the field's state.
class TextInput final : public Component {
 public:
  static constexpr bool fromTemplate = true;

  Event<void(TextInput*)> onChange, onSubmit;
  Event<void(TextInput*)> onTap;                    // unless it only moves the caret in what is just being typed
  Event<void(TextInput*, bool selected)> onSelect;  // the keyboard came or went

  // What was entered, without the blanks at its ends, which the keyboards of handsets add. Those of a password count,
  // and several lines stay as they were laid out, unless they are all blank.
  const std::string& Value() const { return value; }
  void SetValue(std::string to);
  const std::string& Placeholder() const { return placeholder; }
  void SetPlaceholder(std::string to);

  int limit = 0;  // in characters; 0: none
  enum class Allowed { Anything, Integer, Decimal, Alphanumeric, Username, Name } allowed = Allowed::Anything;
  std::function<bool(char32_t)> accepts;  // asked in addition
  bool manyLines = false;
  bool takesFocus = false;  // whenever it appears: the first field of a form

  void SetPassword(bool on);  // masked, and taken as it is typed
  bool IsMasked() const { return masked; }
  void SetMasked(bool on);  // the same text is hidden, or can be read
  void ShowError(bool on);  // until the text changes

  void Select();
  void Deselect();
  bool IsSelected() const { return Selected() == this; }
  static TextInput* Selected();

  int Caret() const { return caret; }  // in characters
  void SetCaret(int to);

  // From the input
  void ShowSelected(bool on);
  void TakeKeys();

  void Created() override;
  void Enabled() override { wantsFocus = takesFocus; }
  void Update() override;

 private:
  void MarkAll();
  void Insert(std::string_view typed);
  void Erase(int from, int to);
  void Change(std::u32string text, int newCaret);
  bool IsAllowed(char32_t character) const;
  bool WasPressed(KeyCode key);  // or is repeated by being held
  void OnClick(GameObject* object);
  void Show();
  void ShowCount();
  void Slide(Label& line, float caretAt);
  void PlaceCaret(Widget& mark, Label& text);
  void Read();
  Label* FindLabel(std::string_view name) const;
  GameObject* Frame() const;

  std::string written, value, placeholder;  // as it is typed, and as it is read
  bool isPassword = false, masked = false, wrong = false;
  bool wantsFocus = false;
  bool isBeingTyped = false;  // since it has the keyboard
  bool isAllMarked = false;   // what is typed next takes the place of the text
  int caret = 0, caretWidth = 0;
  std::optional<Vector2> caretSeenAt;
  double shownAt = 0;  // the caret blinks from here
  KeyCode held{};      // none
  double repeatsAt = 0;
};
