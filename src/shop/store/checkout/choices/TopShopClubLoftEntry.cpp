/*
 * Builds the row of loft choices for a wedge, one entry per item that LoftsOfColor() returns. Each
 * entry keeps its own copy of the group item, and shows its angle, its owned or rented banner, its
 * level and its lock.
 */
#include "shop/store/checkout/choices/TopShopClubLoftEntry.h"

#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/ItemTexts.h"

std::vector<Ref<TopShopClubLoftEntry>> TopShopClubLoftEntry::CreateAll(const TopShopData& shopData, GameObject* grid,
                                                                       ItemLocks locks) {
  std::vector<Ref<TopShopClubLoftEntry>> entries;
  for (const ItemGroupItem& loft : shopData.LoftsOfColor()) {
    const auto entry = Instantiate<TopShopClubLoftEntry>("DynamicEntries/Topshop/TopShopClubLoftEntry", grid);
    // The size is read before the entry is added, so the names run 0000, 0001 and so on.
    entry->gameObject->name = "000" + ToText(entries.size());
    entry->Init(shopData, loft, locks);
    entries.push_back(entry);
  }
  return entries;
}

void TopShopClubLoftEntry::Init(const TopShopData& shopData, const ItemGroupItem& loft, ItemLocks locks) {
  groupItem = loft;
  loftValueLabel->SetText(ItemTexts::LoftNumber(*loft.item) + "°");
  itemStatusBanner->Show(TopShopLogic::IsOwned(*shopData.selectedItem, loft.itemGuid),
                         TopShopLogic::IsRented(*shopData.selectedItem, loft.itemGuid));
  unlockAtLevel->SetText(ItemTexts::Level(*loft.item));
  lockedSection->SetActive(locks == ItemLocks::Shown && !TopShopLogic::ItemWithinTierAndLevelLimits(*loft.item));
  // Set without notifying, so that filling the row isn't taken for a choice by the player.
  toggle->Set(shopData.IsChosen(loft), Toggle::Notify::No);
}
