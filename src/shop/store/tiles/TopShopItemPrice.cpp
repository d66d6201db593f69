/*
 * Shows an item's price for a quantity, with its currency, the earlier price and a discount tag.
 * The Init methods end in the one that takes two unit prices, which stores them and then calls the
 * setters. Those read currentItem and the flags, so Init has to come first, and it sets
 * isDiscountedItem before SetNewQuantity and isCoinItem before SetCoinSprite. A later
 * SetNewQuantity changes the amounts and leaves the currency and tag alone.
 */
#include "shop/store/tiles/TopShopItemPrice.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/images/AtlasLogic.h"
#include "shop/catalogue/Item.h"
#include "shop/store/TopShopLogic.h"
#include "ui/look/ColorLogic.h"

static std::string PriceText(std::int64_t amount) { return StringHelper::GetCommaDelimitedNumber(amount); }

void TopShopItemPrice::Init(std::shared_ptr<const Item> item, bool isDiscounted) {
  // Both prices are read before the item is moved on. With isDiscounted false they are equal, so
  // no old price appears.
  const std::int32_t before = item->RetailPrice(), now = isDiscounted ? item->Price() : before;
  Init(std::move(item), now, before);
}
void TopShopItemPrice::Init(std::shared_ptr<const Item> item, std::int32_t ofOne, std::int32_t ofOneBefore) {
  currentItem = std::move(item);
  unitPrice = ofOne;
  unitPriceBefore = ofOneBefore;
  isDiscountedItem = ofOne < ofOneBefore;
  SetCoinItem();
  SetNewQuantity(1);
  SetCoinSprite();
  SetTag(isDiscountedItem);
}
void TopShopItemPrice::InitWithoutRentalPriceTag(std::shared_ptr<const Item> item, bool isDiscounted) {
  Init(std::move(item), isDiscounted);
  // Init may have shown the tag, so it is cleared afterwards; the old price stays.
  ClearTag();
}

void TopShopItemPrice::SetNewQuantity(std::int32_t quantity) {
  // Three at 800 make 2400; a total of 0 or less gives a word instead of a number.
  const std::int64_t total = std::int64_t(quantity) * unitPrice;
  const char* withoutPrice = currentItem->isLimitedApparelItem ? "Equipment.Maxed" : "Generic.Free";
  price->SetText(total > 0 ? PriceText(total) : StringTable::GetExpandedString(withoutPrice));
  SetPreviousPrice(quantity * unitPriceBefore);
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
  if (!tagBackground) return;
  tagBackground->SetColor(TopShopLogic::IsFlashSale(*currentItem) ? ColorLogic::TopShopSale : ColorLogic::TopShopRent);
}
void TopShopItemPrice::ClearTag() {
  if (tagSection) tagSection->SetActive(false);
}
