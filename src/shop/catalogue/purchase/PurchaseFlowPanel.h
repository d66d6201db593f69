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

// Shows the balances or has room for the page of a store, under a strip that tells of a promotion or of the event that
// rewards spending.
class PurchaseFlowPanel final : public BasePanel {
 public:
  using FlowPage = PurchaseFlowLogic::FlowPage;

  void Init(FlowPage page);                // `Credits` shows the balances; all others are a store's
  void SayWhy(const std::string& reason);  // in place of the title and of any promotion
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
