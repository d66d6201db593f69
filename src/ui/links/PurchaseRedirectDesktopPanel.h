/*
 * Declares a panel with a message and two buttons. A caller sets the text with Init, waits on the
 * listener for either button, asks IsOkButton which one it was, and can then await FadeOut.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class PurchaseRedirectDesktopPanel final : public BasePanel {
 public:
  void Init(const std::string& message);
  Ref<ClickListener> CreateClicklistener() const { return ListenTo(okButton, cancelButton); }
  /* A null `clicked` gives false, the same answer as the cancel button. */
  bool IsOkButton(const GameObject* clicked) const { return clicked && okButton->gameObject == clicked; }
  Routine FadeOut();

 private:
  Part<Button> okButton{this, "okButton"};
  Part<Button> cancelButton{this, "cancelButton"};
  Part<Label> redirectMessage{this, "redirectMessage"};
  Part<PlayTween> playTween{this, "playTween"};
  static constexpr int fadeOnTweenGroup = 1, fadeOffTweenGroup = -1;
};

Ref<PurchaseRedirectDesktopPanel> CreatePurchaseRedirectDesktopPanel();
