/*
 * Fills the statistics rows of a card and chooses the note for pieces without any. Init sets rows
 * and note, while Refresh renews only the rows and the set bonus.
 */
#include "avatar/wardrobe/entries/ApparelEquipmentStatsEntry.h"

#include "core/strings/StringTable.h"
#include "shop/gear/GearLogic.h"

void ApparelEquipmentStatsEntry::Init(ApparelItem item) {
  GearLogic::SetAttributes(item, attributes, false);
  SetDescription(item);
}

void ApparelEquipmentStatsEntry::Refresh(ApparelItem item) {
  GearLogic::SetAttributes(item, attributes, true);
  if (setBonus) setBonus->Refresh();
}

void ApparelEquipmentStatsEntry::SetDescription(const ApparelItem& item) {
  const std::string& code = item.gear->code;
  // A template with the default label never uses the other note. "DefaultGlove" reads as nothing
  // equipped, other default gear as basic; for the rest the label is hidden.
  if (defaultDescription) {
    const bool isBare = code == "DefaultHeadwear" || code == "DefaultGlove";
    defaultDescription->gameObject->SetActive(GearLogic::IsDefaultGear(code));
    defaultDescription->SetText(StringTable::GetString(isBare ? "Gear_NoItemEquipped" : "Gear_BasicItemsNoAttribute"));
  } else if (noStatsDescription && !GearLogic::HasGearAttributes(item)) {
    noStatsDescription->gameObject->SetActive(true);
  }
}

Ref<ClickListener> ApparelEquipmentStatsEntry::CreateClickListener() const {
  // Without a set bonus the listener is empty rather than null, so the card can still attach its
  // tile button.
  return setBonus ? setBonus->CreateClickListener() : New<ClickListener>();
}

void ApparelEquipmentStatsEntry::ShowRows(bool show) {
  for (const auto& row : attributes) row->ShowAttribute(show);
}
