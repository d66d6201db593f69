#pragma once
#include <functional>
#include <string>

#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

class Label;
enum class KeyCode;

// A field that the player types in. Its children are the labels "Text" and "Hint" and the "Caret".
class TextInput final : public Component {
 public:
  static constexpr bool fromTemplate = true;

  Event<void(TextInput*)> onChange, onSubmit, onTap;
  Event<void(TextInput*, bool selected)> onSelect;  // the keyboard came or went

  const std::string& Value() const { return value; }
  void SetValue(std::string to);
  const std::string& Placeholder() const { return placeholder; }
  void SetPlaceholder(std::string to);

  int limit = 0;  // in characters; 0: none
  enum class Allowed { Anything, Integer, Decimal, Alphanumeric, Username, Name } allowed = Allowed::Anything;
  std::function<bool(char32_t)> accepts;  // asked in addition
  bool manyLines = false;
  bool takesFocus = false;  // whenever it appears: the first field of a form

  bool IsMasked() const { return masked; }
  void SetMasked(bool on);
  void ShowError(bool on);  // until the text changes

  void Select();
  void Deselect();
  bool IsSelected() const { return Selected() == this; }
  static TextInput* Selected();

  int Caret() const { return caret; }  // in characters
  void SetCaret(int to);
  Vector2 CaretPosition();  // the top of it, in the object's space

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
  Label* FindLabel(std::string_view name) const;

  std::string value, placeholder;
  bool masked = false, wrong = false;
  bool wantsFocus = false;
  bool isAllMarked = false;  // what is typed next takes the place of the text
  int caret = 0, caretWidth = 0;
  double shownAt = 0;  // the caret blinks from here
  KeyCode held{};      // none
  double repeatsAt = 0;
};
