#pragma once
#include <functional>
#include <string>

#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

class Label;

// A field that the player types in.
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

  bool IsMasked() const { return masked; }
  void SetMasked(bool on);

  void Select();
  void Deselect();
  bool IsSelected() const;
  static TextInput* Selected();

  int Caret() const { return caret; }  // in characters
  void SetCaret(int to);
  Vector2 CaretPosition() const;  // in the object's space

 private:
  std::string value, placeholder;
  bool masked = false;
  int caret = 0;
};
