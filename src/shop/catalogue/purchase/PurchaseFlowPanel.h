#pragma once
#include "shop/catalogue/classic/checkout/PurchaseFlowPages.h"

class PurchaseFlowConfirmationPanel;
class SpecialOfferPromoEntry;
class TieredSpenderProgressBarNestedComponent;
struct TieredSpenderModel;

// Shows the balances or a page of the classic store, under a strip that tells of a promotion or of the event that
// rewards spending.
//   panel->Init(FlowPage::Purchase);
//   panel->FindPage(FlowPage::Purchase)->Init(wrapper, FlowPage::Purchase);
class PurchaseFlowPanel final : public BasePanel {
 public:
  using FlowPage = PurchaseFlowLogic::FlowPage;

  void Init(FlowPage page);  // shows that page alone; `Credits` shows the balances, and `None` nothing
  void InitTieredSpender(const TieredSpenderModel& model);
  PurchaseFlowBasePanel* FindPage(FlowPage page) const;  // of those that offer something
  Ref<ClickListener> CreateClickListener() const;        // for the page that shows

  Part<PurchaseFlowGiftingPanel> giftingPanel{this, "giftingPanel"};
  Part<PurchaseFlowConfirmationPanel> confirmationPanel{this, "confirmationPanel"};

 private:
  void Created() override;
  void ShowPromotion();
  void ShowBalances(Player& player);

  Part<PurchaseFlowBallsPanel> ballsPanel{this, "ballsPanel"};
  Part<PurchaseFlowClubsAccessoriesPanel> clubsAccessoriesPanel{this, "clubsAccessoriesPanel"};
  Part<PurchaseFlowRentalPanel> rentalPanel{this, "rentalPanel"};
  Part<GameObject> balances{this, "balances"};
  Part<Label> creditBalance{this, "creditBalance"};
  Part<Label> coinBalance{this, "coinBalance"};
  Part<GameObject> topBit{this, "topBit"};
  Part<Button> goalsButton{this, "goalsButton"};
  Part<SpecialOfferPromoEntry> specialOffersPanel{this, "specialOffersPanel"};
  Part<TieredSpenderProgressBarNestedComponent> tieredSpenderBar{this, "tieredSpenderProgressBarNestedComponent"};
  FlowPage shown = FlowPage::None;
};

Ref<PurchaseFlowPanel> CreatePurchaseFlowPanel();
