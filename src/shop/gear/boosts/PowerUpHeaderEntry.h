#pragma once
#include "engine/object/GameObject.h"
#include "shop/gear/PowerUpItem.h"

// Tells which power-up a picture of the header stands for.
class PowerUpHeaderEntry final : public Component {
 public:
  PowerUpItem powerUpItem;

  void Init(const PowerUpItem& item) { powerUpItem = item; }
};
