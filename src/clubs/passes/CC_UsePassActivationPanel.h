#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Says that a pass was used automatically, with the number of passes left or the price paid.
class CC_UsePassActivationPanel final : public BasePanel {
 public:
  Routine AnimateInAndWait(bool purchased);

 private:
  Part<Label> messageLabel{this, "messageLabel"}, remainingLabel{this, "remainingLabel"}, costLabel{this, "costLabel"};
  Part<GameObject> costObject{this, "costObject"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<float> exitDelay{this, "exitDelay", 0.25F};
};

Ref<CC_UsePassActivationPanel> CreateCC_UsePassActivationPanel();
