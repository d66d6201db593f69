#pragma once
#include "shop/catalogue/classic/checkout/PurchaseFlowPages.h"

class PurchaseFlowConfirmationPanel;
class PurchaseFlowPanel;

// The purchase pages of the classic store. The panel of the purchase flow shows one at a time.
//   const auto pages = PurchaseFlowPagesPanel::OpenIn(frame, FlowPage::Purchase);
//   pages->FindPage(FlowPage::Purchase)->Init(wrapper, FlowPage::Purchase);
class PurchaseFlowPagesPanel final : public BasePanel {
 public:
  using FlowPage = PurchaseFlowLogic::FlowPage;

  static Ref<PurchaseFlowPagesPanel> OpenIn(PurchaseFlowPanel* frame, FlowPage page);
  void Init(FlowPage page);                              // shows only this page; `None` hides all
  PurchaseFlowBasePanel* FindPage(FlowPage page) const;  // null if the page offers no item
  Ref<ClickListener> CreateClickListener() const;        // for the visible page

  Part<PurchaseFlowGiftingPanel> giftingPanel{this, "giftingPanel"};
  Part<PurchaseFlowConfirmationPanel> confirmationPanel{this, "confirmationPanel"};

 private:
  Weak<PurchaseFlowPanel> frame;
  Part<PurchaseFlowBallsPanel> ballsPanel{this, "ballsPanel"};
  Part<PurchaseFlowClubsAccessoriesPanel> clubsAccessoriesPanel{this, "clubsAccessoriesPanel"};
  Part<PurchaseFlowRentalPanel> rentalPanel{this, "rentalPanel"};
  FlowPage shown = FlowPage::None;
};

Ref<PurchaseFlowPagesPanel> CreatePurchaseFlowPagesPanel();
