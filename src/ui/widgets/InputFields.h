#pragma once
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/templates/TemplateParts.h"

// Lies over a text input in a list, so that a drag scrolls the list; a tap lets the player type.
// Nothing in the game uses it yet.
class ScrollableInputField final : public TemplateParts {
  void Created() override;
  void OnMessage(std::string_view message, const std::any& argument) override;

  Part<TextInput> input{this, "input"};
};

// Empties a text input when it is tapped. Nothing in the game uses it yet.
class ClearInputText final : public Component {
  void OnMessage(std::string_view message, const std::any& argument) override;
};
