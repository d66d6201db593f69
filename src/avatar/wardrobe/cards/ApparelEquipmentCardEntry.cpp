/*
 * Joins a tile, its statistics and its rarity into one card, where view-only mode puts another
 * block in place of the statistics.
 */
#include "avatar/wardrobe/cards/ApparelEquipmentCardEntry.h"

void ApparelEquipmentCardEntry::Init(const ApparelItem& item, const Player& owner, bool isViewOnly) {
  tile->Init(item, owner);
  itemStats->Init(item);
  itemStats->gameObject->SetActive(!isViewOnly);
  viewOnlyBlock->SetActive(isViewOnly);
  rarityEntry->Init(item.gear->itemRarity);
}

void ApparelEquipmentCardEntry::ResetCard() {
  // The statistics are drawn from tile->item, so the tile has to go first.
  tile->UpgradeData();
  itemStats->Refresh(tile->item);
}

Ref<ClickListener> ApparelEquipmentCardEntry::CreateClickListener() const {
  const auto clicks = itemStats->CreateClickListener();
  clicks->Attach(tile->selector->gameObject);
  return clicks;
}
