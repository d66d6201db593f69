/*
 * Declares the confirmation panel, whose two buttons report through one listener, and the function
 * that creates it.
 */
#pragma once
#include "ui/BasePanel.h"
#include "ui/widgets/ButtonWithLabel.h"

class ClickListener;

class PickUpBallConfirmationPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const;

  Part<ButtonWithLabel> cancelButton{this, "cancelButton"};
  Part<ButtonWithLabel> acceptButton{this, "acceptButton"};
};

Ref<PickUpBallConfirmationPanel> CreatePickUpBallConfirmationPanel();
