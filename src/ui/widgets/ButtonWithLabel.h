#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// A button and its text.
class ButtonWithLabel final : public TemplateParts {
 public:
  Weak<Button> button;
  Part<Label> buttonLabel{this, "buttonLabel", Optional};

  void SetLabel(const std::string& text) {
    if (buttonLabel) buttonLabel->SetText(text);
  }

 private:
  void Created() override {
    button = gameObject->Find<Button>();
    // Templates need not name the label if the button has only one.
    if (!buttonLabel) buttonLabel = Ref<Label>(gameObject->FindInChildren<Label>(GameObject::Search::All));
  }
};
