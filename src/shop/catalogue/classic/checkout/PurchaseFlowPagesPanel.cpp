/*
 * Builds the set of store pages inside the purchase flow's frame and switches between them.
 * FindPage maps a flow page to its panel, and both the visibility and the click listener are
 * derived from that mapping, so they agree on which page is shown.
 */
#include "shop/catalogue/classic/checkout/PurchaseFlowPagesPanel.h"

#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/catalogue/classic/checkout/PurchaseFlowConfirmationPanel.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"

PANEL(CreatePurchaseFlowPagesPanel, PurchaseFlowPagesPanel, "ClassicStore/PurchaseFlowPagesPanel", BaseWidth)

Ref<PurchaseFlowPagesPanel> PurchaseFlowPagesPanel::OpenIn(PurchaseFlowPanel* frame, FlowPage page) {
  auto pages = CreatePurchaseFlowPagesPanel();
  // Must precede Init, which passes the page on to the frame.
  pages->frame = frame;
  PanelLogic::AddChild(frame->pageParent, pages->gameObject);
  pages->Init(page);
  return pages;
}

PurchaseFlowBasePanel* PurchaseFlowPagesPanel::FindPage(FlowPage page) const {
  switch (page) {
    case FlowPage::Purchase:
      // Balls and other goods share the Purchase page, so the current shelf decides and has to be
      // set by then.
      if (ZazUrazLogic::currentShelf->department == ZazUrazLogic::ZazUrazDepartment::Balls) return ballsPanel;
      return clubsAccessoriesPanel;
    case FlowPage::Gifting: return giftingPanel;
    case FlowPage::Rental:
    case FlowPage::CoinRental: return rentalPanel;
    default: return nullptr;
  }
}

void PurchaseFlowPagesPanel::Init(FlowPage page) {
  shown = page;
  frame->Init(page);
  for (PurchaseFlowBasePanel* offer :
       std::initializer_list<PurchaseFlowBasePanel*>{ballsPanel, clubsAccessoriesPanel, giftingPanel, rentalPanel}) {
    // For Confirmation and None, FindPage gives null, which matches no panel, so all four are
    // hidden.
    offer->Activate(offer == FindPage(page));
  }
  confirmationPanel->Activate(page == FlowPage::Confirmation);
}

Ref<ClickListener> PurchaseFlowPagesPanel::CreateClickListener() const {
  if (shown == FlowPage::Confirmation) return confirmationPanel->CreateClickListener();
  const PurchaseFlowBasePanel* offer = FindPage(shown);
  // Without an offer the caller still gets a listener, one with no buttons, instead of null.
  return offer ? offer->CreateClickListener() : New<ClickListener>();
}
