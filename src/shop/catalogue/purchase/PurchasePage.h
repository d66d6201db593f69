#pragma once
#include "engine/object/Component.h"

class ClickListener;
class PurchaseFlowCommand;
class PurchaseFlowPanel;

// A page on which a store sells, in the frame of the purchase flow. Who opens the flow with one brings it along:
//   const auto flow = PurchaseFlowCommand::Create(this, InAppSubPanel::Credits);
//   flow->page = flow->gameObject->Add<ClassicStorePage>();
class PurchasePage : public Component {
 public:
  virtual bool Open(PurchaseFlowCommand* flow, PurchaseFlowPanel* frame) = 0;  // false: there is nothing to be sold
  virtual Ref<ClickListener> CreateClickListener() const = 0;
  virtual RoutineOf<bool> Buy() = 0;  // false: the page stays, since nothing could be ordered
};
