#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "ui/BasePanel.h"

class ClickListener;
class SpecialOfferPromoEntry;
class TieredSpenderProgressBarNestedComponent;
struct Player;
struct TieredSpenderModel;

// Shows the balances or a store's page, under a strip with a promotion or the progress of the event that rewards
// spending.
class PurchaseFlowPanel final : public BasePanel {
 public:
  using FlowPage = PurchaseFlowLogic::FlowPage;

  void Init(FlowPage page);                    // `Credits` shows the balances, other values a store's page
  void ShowReason(const std::string& reason);  // replaces the title and any promotion
  void InitTieredSpender(const TieredSpenderModel& model);
  Ref<ClickListener> CreateClickListener() const;  // for the balances

  Part<GameObject> pageParent{this, "pageParent"};

 private:
  void Created() override;
  void ShowPromotion();
  void ShowBalances(Player& player);

  Part<GameObject> balances{this, "balances"};
  Part<Label> creditBalance{this, "creditBalance"};
  Part<Label> coinBalance{this, "coinBalance"};
  Part<GameObject> topBit{this, "topBit"};
  Part<Label> title{this, "title"};
  Part<Button> goalsButton{this, "goalsButton"};
  Part<SpecialOfferPromoEntry> specialOffersPanel{this, "specialOffersPanel"};
  Part<TieredSpenderProgressBarNestedComponent> tieredSpenderBar{this, "tieredSpenderProgressBarNestedComponent"};
  bool hasReason = false;
};

Ref<PurchaseFlowPanel> CreatePurchaseFlowPanel();
