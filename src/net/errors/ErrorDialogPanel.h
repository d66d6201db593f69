/*
 * Declares a dialog panel with a title, a message and two button layouts; Init fills it and
 * chooses the layout.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class ErrorDialogPanel final : public BasePanel {
 public:
  void Init(const std::string& title, const std::string& message, const std::vector<std::string>& buttonLabels);
  /* Listens to the buttons of both layouts, so callers needn't know which one Init made active. */
  Ref<ClickListener> CreateClickListener() const { return ListenTo(button1, button2_1, button2_2); }

 private:
  Part<Label> titleMessageLabel{this, "titleMessageLabel"};
  Part<Label> subMessageLabel{this, "subMessageLabel"};
  Part<GameObject> oneButtonParent{this, "oneButtonParent"};
  Part<GameObject> twoButtonParent{this, "twoButtonParent"};
  Part<Button> button1{this, "button1"};
  Part<Button> button2_1{this, "button2_1"};
  Part<Button> button2_2{this, "button2_2"};
};

Ref<ErrorDialogPanel> CreateErrorDialogPanel();
