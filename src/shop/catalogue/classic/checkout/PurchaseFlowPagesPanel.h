#pragma once
#include "shop/catalogue/classic/checkout/PurchaseFlowPages.h"

class PurchaseFlowConfirmationPanel;
class PurchaseFlowPanel;

// The pages on which the classic store sells. They lie in the frame of the purchase flow, one at a time.
//   const auto pages = PurchaseFlowPagesPanel::OpenIn(frame, FlowPage::Purchase);
//   pages->FindPage(FlowPage::Purchase)->Init(wrapper, FlowPage::Purchase);
class PurchaseFlowPagesPanel final : public BasePanel {
 public:
  using FlowPage = PurchaseFlowLogic::FlowPage;

  static Ref<PurchaseFlowPagesPanel> OpenIn(PurchaseFlowPanel* frame, FlowPage page);
  void Init(FlowPage page);                              // shows that page alone, and with `None` nothing
  PurchaseFlowBasePanel* FindPage(FlowPage page) const;  // of those that offer something
  Ref<ClickListener> CreateClickListener() const;        // for the page that shows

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
