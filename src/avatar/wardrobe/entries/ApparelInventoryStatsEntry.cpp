/*
 * Fills the row of one worn piece; the picture's Init runs first, because Show and IsDefaultItem
 * rely on what it finds out about the wearable.
 */
#include "avatar/wardrobe/entries/ApparelInventoryStatsEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "shop/gear/GearLogic.h"

void ApparelInventoryStatsEntry::Init(const ApparelItem& worn, const Player& owner) {
  item = worn;
  itemName->SetText(item.gear->DisplayName());
  picture->Init(item, owner);
  picture->Show(item.assetId);
  level->SetText(Format("{0} {1}", {StringTable::GetString("Generic.level"), item.level}));
  level->gameObject->SetActive(!picture->IsDefaultItem());
  GearLogic::SetAttributes(item, gearAttributes, false);
}
