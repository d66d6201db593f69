#pragma once
#include "shop/promotions/spender/TieredSpenderModel.h"
#include "ui/BasePanel.h"

// A screen, card or widget that shows the model of the event that rewards spending.
class TieredSpenderPanel : public BasePanel {
 public:
  virtual void UpdatePanel(TieredSpenderVisitor& visitor, const TieredSpenderModel& model) = 0;
};
