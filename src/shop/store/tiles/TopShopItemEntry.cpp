/*
 * Adds the store's own marks to the tile of an item: sold out, stock count, lock, equipped state,
 * timer, gift and comparison. Init stores the place, lets ItemEntry set up the shared part and
 * then sets the sold-out, count and lock marks. SetEquipped, SetTimer and SetGift override methods
 * of ItemEntry and are not called directly in Init. The comparison look is changed later through
 * OnCompare and SetCompareCount.
 */
#include "shop/store/tiles/TopShopItemEntry.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/tiles/TopShopParentEntry.h"
#include "shop/store/tiles/TopShopTimerEntry.h"
#include "ui/tweens/PlayTweenHelper.h"

static constexpr int compareColorTweenGroup = 500;

void TopShopItemEntry::Init(const std::shared_ptr<Item>& item, TopShopParentEntry* place) {
  topShopParentEntry = place;
  ItemEntry::Init(item);
  SetSoldOut(*item);
  SetApparelCount(*item);
  SetLocked(*item);
}

void TopShopItemEntry::OnCompare(bool isPicked) {
  using enum PlayTween::Direction;
  isShowingCompareDisplay = isPicked;
  PlayTweenHelper::PlayTweenGroup(playTween, compareColorTweenGroup, isPicked ? Forward : Reverse, false);
}
void TopShopItemEntry::SetCompareCount(int number) { compareCountLabel->SetText(std::to_string(number)); }

bool TopShopItemEntry::IsCompleteSetEquipped(const Item& item) {
  // With 8 of 9 items owned the sizes differ, so the set is incomplete even if those 8 are
  // equipped. The check for an empty inventory is needed because all_of is true when there are no
  // elements.
  return !item.inventory.empty() && item.inventory.size() == item.setItemIds.size() &&
         std::ranges::all_of(item.inventory, &Item::Inventory::isEquipped);
}
void TopShopItemEntry::SetEquipped(const Item& item) {
  if (item.isLimitedApparelItem) return equippedSection->SetActive(TopShopLogic::IsEquippedApparel(item.pathName));
  const bool isSet = item.itemCategory == ItemCategory::ClubSets;
  equippedSection->SetActive(isSet ? IsCompleteSetEquipped(item) : item.IsEquipped());
}

void TopShopItemEntry::SetTimer(const Item& item) {
  if (TopShopLogic::ShowTimer(item)) Instantiate<TopShopTimerEntry>("TopShop/TimerBar", timerBarLocator)->Init(item);
}
void TopShopItemEntry::SetGift(const Item& item) {
  giftSprite->SetActive(TopShopLogic::AllItemsInGroupOwned(item) && TopShopLogic::CanBeGifted(item));
}

void TopShopItemEntry::SetSoldOut(const Item& item) {
  soldOutBanner->SetActive(item.IsSoldOut() || item.IsMaxedApparel());
  // If an item is both sold out and maxed, the text for maxed wins.
  soldOutDescription->SetText(
      StringTable::GetExpandedString(item.IsMaxedApparel() ? "Equipment.Maxed" : "zazurazSoldOut"));
}
void TopShopItemEntry::SetApparelCount(const Item& item) {
  apparelCountSection->SetActive(item.isLimitedApparelItem);
  itemCountLabel->SetText(std::to_string(item.itemsRemaining));
}
void TopShopItemEntry::SetLocked(const Item& item) {
  lockedSection->SetActive(!TopShopLogic::ItemWithinTierAndLevelLimits(item));
  // An item beyond both limits shows the level; the tier is named once the level is met.
  if (TopShopLogic::ItemWithinLevelLimits(item)) {
    lockedLevel->SetText(EnumConverter::TierItemToLocalizedString(item.minimumTier));
  } else {
    const std::string levelWord = ToUpper(StringTable::GetExpandedString("Generic.Abbreviated.Level"));
    lockedLevel->SetText(levelWord + std::to_string(item.minimumLevel));
  }
}
