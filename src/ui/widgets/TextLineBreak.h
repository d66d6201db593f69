#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// Breaks a long chat line after every `maxCharacterAmount` characters, even inside words. Nothing in the game uses it
// yet.
class TextLineBreak final : public TemplateParts {
 public:
  static constexpr std::size_t maxCharacterAmount = 77;

 private:
  void Started() override;

  Part<Label> chatTextLabel{this, "chatTextLabel"};
  Value<int> maxWidth{this, "maxWidth", 880};
  Value<std::string> postLeftRightPivot{this, "postLeftRightPivot", ""};  // left or right, depending on the sender
};
