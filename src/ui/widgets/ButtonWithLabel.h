#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/TemplateParts.h"

// A button and its text.
class ButtonWithLabel final : public TemplateParts {
 public:
  Part<Label> buttonLabel{this, "buttonLabel", Optional};

  Button* GetButton() const { return gameObject->Find<Button>(); }
  void SetLabel(const std::string& text) {
    if (buttonLabel) buttonLabel->SetText(text);
  }

 private:
  void Created() override {  // templates need not name the one there is
    if (!buttonLabel) buttonLabel = Ref<Label>(gameObject->FindInChildren<Label>(GameObject::Search::All));
  }
};
