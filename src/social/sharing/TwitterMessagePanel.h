#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

// Asks in a sponsor's name whether to post a birdie.
class TwitterMessagePanel final : public BasePanel {
 public:
  Part<Button> continueGameButton{this, "continueGameButton"};
  Part<Button> twitterButton{this, "twitterButton"};
  Part<Label> messageLabel{this, "messageLabel"};
};

Ref<TwitterMessagePanel> CreateTwitterMessagePanel();
