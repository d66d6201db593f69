#pragma once
#include "engine/object/Component.h"

class ClickListener;
class PurchaseFlowCommand;
class PurchaseFlowPanel;

// A store's page in the panel of the purchase flow. The store adds the page to the flow that it opens:
//   const auto flow = PurchaseFlowCommand::Create(this, InAppSubPanel::Credits);
//   flow->page = flow->gameObject->Add<ClassicStorePage>();
class PurchasePage : public Component {
 public:
  virtual bool Open(PurchaseFlowCommand* flow, PurchaseFlowPanel* frame) = 0;  // false: there is nothing to be sold
  virtual Ref<ClickListener> CreateClickListener() const = 0;
  virtual RoutineOf<bool> Buy() = 0;  // false: nothing was ordered, and the page stays open
};
