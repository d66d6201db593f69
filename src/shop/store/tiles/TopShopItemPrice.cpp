#include "shop/store/tiles/TopShopItemPrice.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/images/AtlasLogic.h"
#include "shop/store/TopShopLogic.h"
#include "ui/look/ColorLogic.h"

static std::string PriceText(std::int64_t amount) { return StringHelper::GetCommaDelimitedNumber(amount); }

void TopShopItemPrice::Init(std::shared_ptr<const Item> item, bool isDiscounted) {
  currentItem = std::move(item);
  isDiscountedItem = isDiscounted;
  SetCoinItem();
  SetNewQuantity(1);
  SetCoinSprite();
  SetPreviousPrice(currentItem->priceRetail);
  SetTag(isDiscounted);
}
void TopShopItemPrice::InitWithoutRentalPriceTag(std::shared_ptr<const Item> item, bool isDiscounted) {
  Init(std::move(item), isDiscounted);
  ClearTag();
}

void TopShopItemPrice::SetNewQuantity(std::int32_t quantity) {
  const Item& item = *currentItem;
  const std::int64_t total = std::int64_t(quantity) * (isDiscountedItem ? item.Price() : item.RetailPrice());
  const char* withoutPrice = item.isLimitedApparelItem ? "Equipment.Maxed" : "Generic.Free";
  previousPrice->SetText(PriceText(std::int64_t(quantity) * item.RetailPrice()));
  price->SetText(total > 0 ? PriceText(total) : StringTable::GetExpandedString(withoutPrice));
}
void TopShopItemPrice::SetRentalPrice(std::int32_t rentalPrice) {
  price->SetText(PriceText(rentalPrice));
  previousPrice->gameObject->SetActive(false);
  ClearTag();
}
void TopShopItemPrice::SetPreviousPrice(std::int32_t amount) {
  previousPrice->SetText(PriceText(amount));
  previousPrice->gameObject->SetActive(isDiscountedItem);
}

void TopShopItemPrice::SetCoinItem() { isCoinItem = currentItem->IsCoinItem(); }
void TopShopItemPrice::SetCoinSprite() {
  if (!coinSprite) return;
  coinSprite->SetName(isCoinItem ? AtlasLogic::CoinSpriteAtlasName : AtlasLogic::CreditsSpriteAtlasName);
}

void TopShopItemPrice::SetTag(bool show) {
  if (!tagSection || !show || !currentItem->discount) return ClearTag();
  tagSection->SetActive(true);
  priceTag->SetText("-" + std::to_string(currentItem->discount->amount) + "%");
  tagBackground->SetColor(TopShopLogic::IsFlashSale(*currentItem) ? ColorLogic::TopShopSale : ColorLogic::TopShopRent);
}
void TopShopItemPrice::ClearTag() {
  if (tagSection) tagSection->SetActive(false);
}
