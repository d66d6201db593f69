/*
 * Extends the general item tile with a link to its place in the grid and with further marks for
 * stock, lock and comparison.
 */
#pragma once
#include "shop/store/card/ItemEntry.h"

class TopShopParentEntry;

// The tile of an item in the store's grids.
class TopShopItemEntry final : public ItemEntry {
 public:
  static constexpr const char* templateName = "TopShop/ItemTile";  // fills its parent

  // The item must not be null.
  void Init(const std::shared_ptr<Item>& item, TopShopParentEntry* place);
  void OnCompare(bool isPicked);
  void SetCompareCount(int number);
  // True only if the inventory is not empty, has as many entries as the set and each is equipped.
  static bool IsCompleteSetEquipped(const Item& item);

  // Weak, because the place holds the tile in turn.
  Weak<TopShopParentEntry> topShopParentEntry;
  bool isShowingCompareDisplay = false;

 private:
  void SetEquipped(const Item& item) override;
  void SetTimer(const Item& item) override;
  void SetGift(const Item& item) override;
  void SetSoldOut(const Item& item);
  void SetApparelCount(const Item& item);
  void SetLocked(const Item& item);

  Part<GameObject> soldOutBanner{this, "soldOutBanner"};
  Part<Label> soldOutDescription{this, "soldOutDescription"};
  Part<GameObject> apparelCountSection{this, "apparelCountSection"};
  Part<Label> itemCountLabel{this, "itemCountLabel"};
  Part<GameObject> lockedSection{this, "lockedSection"};
  Part<Label> lockedLevel{this, "lockedLevel"};
  Part<Label> compareCountLabel{this, "compareCountLabel"};
  Part<GameObject> giftSprite{this, "giftSprite"};
};
