/*
 * Creates a receipt inside the panel and hands it the data of a purchase, a rental or a gift. The
 * three Init methods differ only in the receipt method they call after CreateReceipt.
 * CreateClickListener should be called after one of them, since a listener made earlier knows just
 * the cancel button.
 */
#include "shop/store/offers/TopShopRecommendationPanel.h"

#include "shop/store/checkout/TopShopReceiptEntry.h"

PANEL(CreateTopShopRecommendationPanel, TopShopRecommendationPanel, "TopShop/TopShopRecommendationPanel", BaseWidth)

void TopShopRecommendationPanel::CreateReceipt() {
  receipt = Instantiate<TopShopReceiptEntry>(TopShopReceiptEntry::templateName, receiptLocator);
}
void TopShopRecommendationPanel::Init(const std::shared_ptr<TopShopData>& shopData) {
  CreateReceipt();
  receipt->Init(shopData);
}
void TopShopRecommendationPanel::InitRentReceipt(const std::shared_ptr<TopShopData>& shopData,
                                                 ItemRentalDuration rentalDuration) {
  CreateReceipt();
  receipt->InitRentReceipt(shopData, rentalDuration);
}
void TopShopRecommendationPanel::InitGiftReceipt(const std::shared_ptr<TopShopData>& shopData,
                                                 const GiftItemRequest& request) {
  CreateReceipt();
  receipt->InitGiftReceipt(shopData, request);
}

Ref<ClickListener> TopShopRecommendationPanel::CreateClickListener() const {
  return receipt ? ListenTo(cancelButton, receipt->editEquipmentButton, receipt->closeButton) : ListenTo(cancelButton);
}
// Without a receipt there is no button to change, so the call does nothing.
void TopShopRecommendationPanel::SetButtonToEquipped(const std::string& replaced) {
  if (receipt) receipt->SetButtonToEquipped(replaced);
}
