#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "options/OptionRowsPanel.h"
#include "ui/ClickListener.h"

// The display and the sound: what can be set before anybody has signed in.
class SignInOptionsDesktopPanel final : public OptionRowsPanel {
 public:
  void RecreateOptions() override;
  void ApplyOptions() const { ApplyRows(); }  // except the display
  Ref<ClickListener> CreateClickListener() const { return ListenTo(saveAndCloseButton); }
  Routine HidePanel();

 private:
  Part<Button> saveAndCloseButton{this, "saveAndCloseButton"};
  Part<PlayTween> playTween{this, "playTween"};  // only for hiding: the panel appears by itself
  static constexpr int hideTweenGroup = -10;
};

Ref<SignInOptionsDesktopPanel> CreateSignInOptionsDesktopPanel();
