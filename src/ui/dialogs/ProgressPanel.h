#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Shows what the player is waiting for. The panel appears after a delay, so that short waits show nothing. Once it is
// fully shown, the button and the back key cancel the wait.
class ProgressPanel final : public BasePanel {
 public:
  Part<Button> cancelButton{this, "cancelButton"};

  // Shows the panel after `delay` seconds. Has no effect if the panel is already appearing.
  void Load(double delay);
  void Reset();  // hides the panel until the next `Load`

  const std::string& Message() const { return messageLabel->Text(); }
  void SetMessage(const std::string& text) { messageLabel->SetText(text); }
  void SetButtonLabel(const std::string& text) { buttonLabel->SetText(text); }
  void SetAllowCancel(bool allow);

 private:
  enum class State { Initial, Delaying, Tweening, OnScreen };
  void Created() override;
  Routine Delay();
  void Reveal();
  void Finish();

  Part<Label> messageLabel{this, "messageLabel"};
  Part<Label> buttonLabel{this, "buttonLabel"};
  Part<GameObject> content{this, "content"};
  Part<PlayTween> entrance{this, "entrance"};
  static constexpr int entranceTweenGroup = 10;
  State state = State::Initial;
  Ref<::Run> delaying;
  double revealDelay = 0;
  bool allowCancel = false;
};

Ref<ProgressPanel> CreateProgressPanel();
