/*
 * Fills the purchase panel's labels and decides what its top strip shows. The balances follow the
 * current player's update event, while the strip is worked out again by `ShowPromotion` whenever a
 * call may have changed it. These calls share `hasReason` and the active state of the progress
 * bar, so a reason must be set before `InitTieredSpender` to keep the bar away.
 */
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"

#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "shop/promotions/PromoManager.h"
#include "shop/promotions/SpecialOfferPromoEntry.h"
#include "shop/promotions/spender/TieredSpenderModel.h"
#include "shop/promotions/spender/TieredSpenderProgressBarNestedComponent.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

PANEL(CreatePurchaseFlowPanel, PurchaseFlowPanel, "Purchase/PurchaseFlowPanel", BaseWidth)

void PurchaseFlowPanel::Created() {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return;
  player->onPlayerUpdate.Add(this, &PurchaseFlowPanel::ShowBalances);
  // Fills the labels at once instead of waiting for the player's next update.
  ShowBalances(*player);
}

void PurchaseFlowPanel::Init(FlowPage page) {
  balances->SetActive(page == FlowPage::Credits);
  // The goals open by deep link, which has no listener during a game or before the home screen.
  goalsButton->gameObject->SetActive(page == FlowPage::Credits && bool(*ApplicationEventManager::onDeepLink));
  ShowPromotion();
}

void PurchaseFlowPanel::ShowReason(const std::string& reason) {
  hasReason = true;
  title->SetText(reason);
  ShowPromotion();
}

Ref<ClickListener> PurchaseFlowPanel::CreateClickListener() const { return ListenTo(goalsButton); }

void PurchaseFlowPanel::ShowBalances(Player& player) {
  creditBalance->SetText(StringHelper::GetCommaDelimitedNumber(std::int64_t(player.credits)));
  coinBalance->SetText(StringHelper::GetCommaDelimitedNumber(player.coins));
}

// The strip shows the first of these that exists: the reason, a promotion, the event's progress bar, the default title.
void PurchaseFlowPanel::ShowPromotion() {
  // A reason skips the lookup, which hides the offer even while a promotion is active.
  const auto promotion = hasReason ? std::nullopt : PromoManager::GetActivePurchasePagePromotion();
  specialOffersPanel->gameObject->SetActive(promotion.has_value());
  if (promotion) {
    tieredSpenderBar->gameObject->SetActive(false);
    specialOffersPanel->headlineLabel->SetText(StringTable::GetExpandedString(promotion->displayBannerText));
    specialOffersPanel->offerTextLabel->SetText(promotion->displayPurchasePageText);
  }
  topBit->SetActive(!promotion && !tieredSpenderBar->gameObject->IsActive());
}

// Leaves the bar alone if a reason or a promotion takes the strip. Otherwise the bar is active
// during its `Init`, and is hidden again if the visitor reports a failure. `ShowPromotion` comes
// last because it reads the bar's active state.
void PurchaseFlowPanel::InitTieredSpender(const TieredSpenderModel& model) {
  if (!hasReason && !PromoManager::GetActivePurchasePagePromotion()) {
    TieredSpenderVisitor visitor;
    tieredSpenderBar->gameObject->SetActive(true);
    tieredSpenderBar->Init(visitor, model);
    tieredSpenderBar->gameObject->SetActive(!visitor.Failed());
  }
  ShowPromotion();
}
