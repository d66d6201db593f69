/*
 * Builds the rows of an item's statistics and switches their comparison on and off. Rows made
 * through the two Add methods are kept in two lists, and those lists are what the comparison
 * switch and DeleteRows() work on.
 */
#include "shop/store/card/StatAttributesEntry.h"

#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/store/card/DestroyEntries.h"

void StatAttributesEntry::Init(const std::shared_ptr<Item>& item, const std::string& infoTemplate) {
  CreateStats(item);
  CreateItemInfo(item->descriptionLong, infoTemplate);
  AttachComparisonToggle();
}

void StatAttributesEntry::SetComparisonOn() {
  for (PrimaryAttributeEntry* row : allPrimaryStats) row->ComparisonOn();
  for (SecondaryAttributeEntry* row : allSecondaryStats) row->ComparisonOn();
}
void StatAttributesEntry::SetComparisonOff() {
  for (PrimaryAttributeEntry* row : allPrimaryStats) row->ComparisonOff();
  for (SecondaryAttributeEntry* row : allSecondaryStats) row->ComparisonOff();
}

void StatAttributesEntry::DeleteRows() {
  DestroyEntries(allPrimaryStats);
  DestroyEntries(allSecondaryStats);
}

// Returns the row unfilled: the caller has to set its values. The reference is to the row itself,
// not to its place in the list, so it stays valid when the list grows.
PrimaryAttributeEntry& StatAttributesEntry::AddPrimaryRow() {
  return *allPrimaryStats.emplace_back(
      Instantiate<PrimaryAttributeEntry>("DynamicEntries/Topshop/PrimaryAttributeEntry", primaryAttributesTable));
}

void StatAttributesEntry::AddSecondaryRow(const char* nameKey, float itemValue, float equippedValue) {
  const auto row =
      Instantiate<SecondaryAttributeEntry>("DynamicEntries/Topshop/SecondaryAttributeEntry", secondaryAttributesTable);
  row->Init(StringTable::GetExpandedString(nameKey), itemValue, equippedValue);
  allSecondaryStats.push_back(row);
}
