/*
 * Shows the time left for confirming a new display mode and reports clicks on its two buttons; a
 * null click, or one that isn't on the keep button, doesn't count as keeping.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class ScreenResolutionPreviewPanel final : public BasePanel {
 public:
  void ShowTimeRemaining(int seconds);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(keepButton, revertButton); }
  bool IsKeepButton(const GameObject* clicked) const { return clicked && clicked == keepButton->gameObject; }

 private:
  Part<Button> keepButton{this, "keepButton"};
  Part<Button> revertButton{this, "revertButton"};
  Part<Label> timeRemaining{this, "timeRemaining"};
};

Ref<ScreenResolutionPreviewPanel> CreateScreenResolutionPreviewPanel();
