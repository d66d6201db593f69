#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"

struct Item;

// A price with its currency and, while there is a discount, the old price and the percentage. Template:
// "TopShop/ItemPrice".
class TopShopItemPrice final : public TemplateParts {
 public:
  void Init(std::shared_ptr<const Item> item, bool isDiscounted);
  // Shows these prices instead of the item's own.
  void Init(std::shared_ptr<const Item> item, std::int32_t ofOne, std::int32_t ofOneBefore);
  void InitWithoutRentalPriceTag(std::shared_ptr<const Item> item, bool isDiscounted);
  void SetNewQuantity(std::int32_t quantity);
  void SetPreviousPrice(std::int32_t amount);
  void SetCoinItem();
  void SetCoinSprite();
  void SetTag(bool show);
  void ClearTag();

  Part<Label> price{this, "price"};
  Part<Label> previousPrice{this, "previousPrice"};
  std::shared_ptr<const Item> currentItem;
  bool isCoinItem = false, isDiscountedItem = false;

 private:
  Part<GameObject> tagSection{this, "tagSection", Optional};
  Part<Label> priceTag{this, "priceTag", Optional};
  Part<Sprite> tagBackground{this, "tagBackground", Optional};
  Part<Sprite> coinSprite{this, "coinSprite", Optional};
  std::int32_t unitPrice = 0, unitPriceBefore = 0;
};
