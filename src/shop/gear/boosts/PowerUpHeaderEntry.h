#pragma once
#include "engine/object/GameObject.h"
#include "shop/gear/PowerUpItem.h"

// Holds the power-up that an icon in the header stands for.
class PowerUpHeaderEntry final : public Component {
 public:
  PowerUpItem powerUpItem;

  void Init(const PowerUpItem& item) { powerUpItem = item; }
};
