#include "shop/catalogue/purchase/PurchaseFlowPanel.h"

#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/catalogue/classic/checkout/PurchaseFlowConfirmationPanel.h"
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
  ShowBalances(*player);
}

PurchaseFlowBasePanel* PurchaseFlowPanel::FindPage(FlowPage page) const {
  switch (page) {
    case FlowPage::Purchase:
      if (ZazUrazLogic::currentShelf->department == ZazUrazLogic::ZazUrazDepartment::Balls) return ballsPanel;
      return clubsAccessoriesPanel;
    case FlowPage::Gifting: return giftingPanel;
    case FlowPage::Rental:
    case FlowPage::CoinRental: return rentalPanel;
    default: return nullptr;
  }
}

void PurchaseFlowPanel::Init(FlowPage page) {
  shown = page;
  for (PurchaseFlowBasePanel* offer :
       std::initializer_list<PurchaseFlowBasePanel*>{ballsPanel, clubsAccessoriesPanel, giftingPanel, rentalPanel}) {
    offer->Activate(offer == FindPage(page));
  }
  confirmationPanel->Activate(page == FlowPage::Confirmation);
  balances->SetActive(page == FlowPage::Credits);
  // Not from a game, nor before there is a home.
  goalsButton->gameObject->SetActive(page == FlowPage::Credits && bool(*ApplicationEventManager::onDeepLink));
  ShowPromotion();
}

Ref<ClickListener> PurchaseFlowPanel::CreateClickListener() const {
  if (shown == FlowPage::Confirmation) return confirmationPanel->CreateClickListener();
  if (shown == FlowPage::Credits) return ListenTo(goalsButton);
  const PurchaseFlowBasePanel* offer = FindPage(shown);
  return offer ? offer->CreateClickListener() : New<ClickListener>();
}

void PurchaseFlowPanel::ShowBalances(Player& player) {
  creditBalance->SetText(StringHelper::GetCommaDelimitedNumber(std::int64_t(player.credits)));
  coinBalance->SetText(StringHelper::GetCommaDelimitedNumber(player.coins));
}

// The strip shows one thing: a promotion, else the bar of the event, else its own line.
void PurchaseFlowPanel::ShowPromotion() {
  const auto promotion = PromoManager::GetActivePurchasePagePromotion();
  specialOffersPanel->gameObject->SetActive(promotion.has_value());
  if (promotion) {
    tieredSpenderBar->gameObject->SetActive(false);
    specialOffersPanel->headlineLabel->SetText(StringTable::GetExpandedString(promotion->displayBannerText));
    specialOffersPanel->offerTextLabel->SetText(promotion->displayPurchasePageText);
  }
  topBit->SetActive(!promotion && !tieredSpenderBar->gameObject->IsActive());
}

void PurchaseFlowPanel::InitTieredSpender(const TieredSpenderModel& model) {
  if (!PromoManager::GetActivePurchasePagePromotion()) {
    TieredSpenderVisitor visitor;
    tieredSpenderBar->gameObject->SetActive(true);
    tieredSpenderBar->Init(visitor, model);
    tieredSpenderBar->gameObject->SetActive(!visitor.Failed());
  }
  ShowPromotion();
}
