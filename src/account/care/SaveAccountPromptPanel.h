#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Asks a guest to save the account.
class SaveAccountPromptPanel final : public BasePanel {
 public:
  void SetMessage(const std::string& text) { actionMessage->SetText(text); }
  bool IsDontAskAgainSet() const { return dontaskToggle->Value(); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(yesButton, noButton); }

 private:
  Part<Button> yesButton{this, "yesButton"};
  Part<Button> noButton{this, "noButton"};
  Part<Toggle> dontaskToggle{this, "dontaskToggle"};
  Part<Label> actionMessage{this, "actionMessage"};
};

Ref<SaveAccountPromptPanel> CreateSaveAccountPromptPanel();
