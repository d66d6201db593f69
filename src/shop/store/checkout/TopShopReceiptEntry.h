#pragma once
#include "core/terms/ItemCategory.h"
#include "engine/ui/controls/Button.h"
#include "shop/store/card/TopShopItemCoreEntry.h"
#include "ui/tweens/DynamicColorTween.h"

class GiftItemRequest;
struct Item;
struct TopShopData;

// The receipt of a purchase, a rental or a gift. Call only one Init function, once.
class TopShopReceiptEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopReceiptEntry";

  void Init(const std::shared_ptr<TopShopData>& shopData);
  void InitRentReceipt(const std::shared_ptr<TopShopData>& shopData, ItemRentalDuration duration);
  void InitGiftReceipt(const std::shared_ptr<TopShopData>& shopData, const GiftItemRequest& gift);
  void SetButtonToEquipped(const std::string& replaced);  // name of the replaced club if it was of another type
  bool ShowEquipNowButton(const Item& item) const;        // whether the button applies to it

  Part<Button> editEquipmentButton{this, "editEquipmentButton"};
  Part<Button> closeButton{this, "closeButton"};
  Part<GameObject> tieredSpenderLocator{this, "tieredSpenderLocator"};

 private:
  static constexpr int colorTweenGroup = 810;

  void InitItemInfo(const TopShopData& shopData, const char* headerKey);
  std::shared_ptr<Item> NamePack(const TopShopData& shopData);  // returns the item to name
  void ChangeColor(const Color& color);

  Part<TopShopItemCoreEntry> coreEntry{this, "coreEntry"};
  Part<GameObject> purchaseSection{this, "purchaseSection"};
  Part<GameObject> equippedNotice{this, "equippedNotice"};
  Part<Label> equippedText{this, "equippedText"};
  Part<Label> action{this, "action"};
  Part<Label> level{this, "level"};
  Part<Label> itemName{this, "itemName"};
  PartList<Label> packLabels{this, "packLabels"};
  Part<Label> rentalExpiration{this, "rentalExpiration"};
  Part<GameObject> effectNote{this, "effectNote"};  // tells where to select a purchased ball effect
  Part<GameObject> giftSection{this, "giftSection"};
  Part<Label> recipientName{this, "recipientName"};
  Part<Label> receiptItem{this, "receiptItem"};
  Part<Label> personalMessage{this, "personalMessage"};
  PartList<DynamicColorTween> allColorTweens{this, "colorTweens"};
  bool canEditEquipment = true;
};
