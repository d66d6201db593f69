#pragma once
#include <functional>
#include <string>

#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

class Label;
enum class KeyCode;

// A text field. Its children are the labels "Text" and "Hint" and the "Caret"; a label "Count" shows how much of the
// limit is used. A single line slides to keep the caret visible. Several lines are in a scroll view, whose frame has
// the count and shows the field's state.
class TextInput final : public Component {
 public:
  static constexpr bool fromTemplate = true;

  Event<void(TextInput*)> onChange, onSubmit;
  Event<void(TextInput*)> onTap;                    // not raised by taps that move the caret while the player is typing
  Event<void(TextInput*, bool selected)> onSelect;  // got or lost the keyboard focus

  // The entered text without leading and trailing spaces, which handsets' keyboards add. Passwords keep their spaces,
  // and so do several lines unless they are all blank.
  const std::string& Value() const { return value; }
  void SetValue(std::string to);
  const std::string& Placeholder() const { return placeholder; }
  void SetPlaceholder(std::string to);

  int limit = 0;  // in characters; 0: none
  enum class Allowed { Anything, Integer, Decimal, Alphanumeric, Username, Name } allowed = Allowed::Anything;
  std::function<bool(char32_t)> accepts;  // an additional check
  bool manyLines = false;
  bool takesFocus = false;  // gets the focus whenever it appears

  void SetPassword(bool on);  // masked, and spaces at its ends count
  bool IsMasked() const { return masked; }
  void SetMasked(bool on);  // hides the text or makes it readable
  void ShowError(bool on);  // until the text changes

  void Select();
  void Deselect();
  bool IsSelected() const { return Selected() == this; }
  static TextInput* Selected();

  int Caret() const { return caret; }  // in characters
  void SetCaret(int to);

  // Called by `UiInput`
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
  bool WasPressed(KeyCode key);  // also true when a held key repeats
  void OnClick(GameObject* object);
  void Show();
  void ShowCount();
  void Slide(Label& line, float caretAt);
  void PlaceCaret(Widget& mark, Label& text);
  void Read();
  Label* FindLabel(std::string_view name) const;
  GameObject* Frame() const;

  std::string written, value, placeholder;  // as typed; as `Value` returns it
  bool isPassword = false, masked = false, wrong = false;
  bool wantsFocus = false;
  bool isBeingTyped = false;  // the player has typed since the field got the focus
  bool isAllMarked = false;   // the next typed text replaces everything
  int caret = 0, caretWidth = 0;
  std::optional<Vector2> caretSeenAt;
  double shownAt = 0;  // the caret blinks from here
  KeyCode held{};
  double repeatsAt = 0;
};
