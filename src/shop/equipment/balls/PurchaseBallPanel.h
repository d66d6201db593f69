#pragma once
#include "core/NotBuilt.h"
#include "ui/BasePanel.h"

// Offers balls and ball effects in the middle of a game. It is a part of the shot set-up panel.
class PurchaseBallPanel final : public BasePanel {
 public:
  void ActivatePanel(bool active) {
    if (active) NotBuilt("equipment: the offer of balls in a game");
  }
};
