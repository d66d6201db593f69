/*
 * Fills a wardrobe card by passing one item to its tile, badge, statistics, styles and set
 * sections. Init comes first, since it stores the entry type that decides which sections take
 * part; RefreshStatus then shows either the equip button or the equipped mark.
 */
#include "avatar/wardrobe/entries/ApparelInventoryGearDetailEntry.h"

#include "shop/gear/GearLogic.h"

void ApparelInventoryGearDetailEntry::Init(const ApparelItem& item, const Player& owner, EntryType type) {
  entryType = type;
  tile->Init(item, owner);
  rarityEntry->Init(item.gear->itemRarity);
  statsEntry->Init(item);  // Default gear gets a note instead of statistics.
  statsEntry->gameObject->SetActive(type != EntryType::StyleOptionsOnly);
  stylesEntry->gameObject->SetActive(HasStyles());
  if (HasStyles()) stylesEntry->Init(item);
  wildcardNote->SetActive(type != EntryType::StyleOptionsOnly && GearLogic::IsWildcardGear(item.gear->code));
  RefreshStatus();
}

void ApparelInventoryGearDetailEntry::AttachTo(ClickListener& clicks) const {
  clicks.Attach(equipButton);
  clicks.Attach(tile->selector->gameObject);
  stylesEntry->AttachTo(clicks);
}

void ApparelInventoryGearDetailEntry::RefreshStatus() {
  // With a styles row, only the marked colour counts: if the red variation is worn and the blue
  // one marked, the equip button still shows.
  const bool isEquipped =
      HasStyles() ? stylesEntry->RefreshStatus() : GearLogic::IsEquipped(*tile->item.gear, GearLogic::GearForView());
  equippedObject->SetActive(isEquipped);
  equipButton->gameObject->SetActive(!isEquipped);
  tile->Refresh();
  if (entryType == EntryType::StyleOptionsOnly) {
    setBonus->gameObject->SetActive(false);
  } else {
    setBonus->InitForSponsor(tile->item);
  }
}

void ApparelInventoryGearDetailEntry::SetColorVariation(const std::string& code) {
  // The row must hold the new code before RefreshStatus, which judges the marked colour.
  if (HasStyles()) stylesEntry->SetColorVariation(code);
  tile->SetImageIcon(code);
  RefreshStatus();
}

Routine ApparelInventoryGearDetailEntry::UpgradeCard() {
  co_await tile->UpgradeCard();
  if (!tile) co_return;  // Another card has taken this one's place.
  tile->UpgradeData();
  statsEntry->Refresh(tile->item);
  // Redraws the locks, as the new level may open a colour.
  if (HasStyles()) stylesEntry->RefreshStatus();
  co_await tile->ResetProgress();
}
