/*
 * Wraps a receipt in a panel that adds a cancel button and passes the calls for it on.
 */
#pragma once
#include "core/terms/ItemCategory.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class GiftItemRequest;
class TopShopReceiptEntry;
struct TopShopData;

// The frame around the receipt of a purchase, a rental or a gift.
class TopShopRecommendationPanel final : public BasePanel {
 public:
  void Init(const std::shared_ptr<TopShopData>& shopData);
  void InitRentReceipt(const std::shared_ptr<TopShopData>& shopData, ItemRentalDuration rentalDuration);
  void InitGiftReceipt(const std::shared_ptr<TopShopData>& shopData, const GiftItemRequest& request);
  Ref<ClickListener> CreateClickListener() const;
  void SetButtonToEquipped(const std::string& replaced);

  Part<Button> cancelButton{this, "cancelButton"};
  // Null until one of the Init methods has run; CreateClickListener and SetButtonToEquipped check
  // for that, and other users must too.
  Ref<TopShopReceiptEntry> receipt;

 private:
  void CreateReceipt();

  // The receipt is instantiated under this object.
  Part<GameObject> receiptLocator{this, "receiptLocator"};
};

Ref<TopShopRecommendationPanel> CreateTopShopRecommendationPanel();
