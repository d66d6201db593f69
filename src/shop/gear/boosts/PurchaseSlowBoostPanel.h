#pragma once
#include "core/NotBuilt.h"
#include "ui/BasePanel.h"

// Offers a slower swing meter for one shot. It is a part of the shot set-up panel.
class PurchaseSlowBoostPanel final : public BasePanel {
 public:
  void Reset() { NotBuilt("gear: the offer of a slow meter"); }
};
