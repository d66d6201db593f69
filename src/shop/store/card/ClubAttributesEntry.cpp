/*
 * Builds the card of a club or a club set. Init stores the shop data, creates the set's list and
 * the loft choices, and then fills the statistics; picking another loft runs CreateStats again for
 * that loft's item. Which rows appear depends on the club's category. The trajectory row is held
 * apart from the others, so it has to be destroyed and switched separately.
 */
#include "shop/store/card/ClubAttributesEntry.h"

#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/DestroyEntries.h"
#include "shop/store/card/TopShopClubSetListEntry.h"
#include "shop/store/checkout/choices/TopShopClubLoftEntry.h"
#include "ui/ClickListener.h"

void ClubAttributesEntry::Init(const std::shared_ptr<TopShopData>& data, const std::string& infoTemplate) {
  shopData = data;
  CreateClubSetList();
  CreateLofts();
  Init(shopData->selectedItem, infoTemplate);
  // Runs after the base Init and replaces its item's rows, since the selected loft can be another
  // item than selectedItem.
  if (!allLofts.empty()) CreateStats(shopData->ShownItem());  // for the selected loft
}

void ClubAttributesEntry::CreateClubSetList() {
  // Destroyed before the type check, so that a card reused for a single club loses the old list.
  DestroyEntry(clubSetList);
  if (shopData->selectedItem->itemType != ItemType::Bundle) return;
  clubSetList = Instantiate<TopShopClubSetListEntry>(TopShopClubSetListEntry::templateName, clubSetListLocator);
  // A bundle needs purchaseItem to be set, as it is dereferenced without a check.
  clubSetList->Init(*shopData->purchaseItem);
}

void ClubAttributesEntry::CreateLofts() {
  DestroyEntries(allLofts);
  allLofts = TopShopClubLoftEntry::CreateAll(*shopData, loftGrid, ItemLocks::Shown);
  loftGrid->SetActive(!allLofts.empty());
}

void ClubAttributesEntry::SetNewLoft(const TopShopClubLoftEntry& loftEntry) { CreateStats(loftEntry.groupItem.item); }

void ClubAttributesEntry::CreateStats(const std::shared_ptr<Item>& item) {
  DeleteRows();
  DestroyEntry(trajectoryStat);
  const auto* club = dynamic_cast<const Item::Club*>(item.get());
  // Old rows are already gone at this point, so a set is left without statistics and without a
  // comparison toggle. loadedItem keeps its former value.
  if (!club || item->itemType == ItemType::Bundle) return ShowComparisonToggle(false);
  loadedItem = item;
  CreateRows(club->clubStats.value_or(ClubStats(*club)), club->clubType);
  // Follows CreateRows, because it switches the comparison on the rows that exist now. It needs an
  // equipped club of the same type that isn't this one.
  SetComparison(!club->IsEquipped() && TopShopLogic::EquippedClub(club->clubType));
}

void ClubAttributesEntry::CreateRows(const ClubStats& own, const std::string& clubType) {
  using StringTable::GetExpandedString;
  const auto equipped = TopShopLogic::EquippedClub(clubType);
  // With no club of this type equipped, default values are used, and CreateStats keeps the
  // comparison off.
  const auto inBag = equipped ? equipped->inventoryDisplay : ClubDef::InventoryDisplay();
  const ItemCategory category = ZazUrazLogic::GetItemCategory(clubType);

  // Putters get neither distance, spin nor trajectory, hence the early return.
  if (category == ItemCategory::Putters) {
    AddPrimaryRow().InitWithDivider(GetExpandedString("Equipment.Precision"), own.precision, inBag.precision);
    AddPrimaryRow().Init(GetExpandedString("Equipment.MeterSpeed"), own.meterSpeed, inBag.meterSpeed);
    AddSecondaryRow("Equipment.Forgiveness", own.forgiveness, inBag.forgiveness);
    AddSecondaryRow("Equipment.Balance", own.balance, inBag.balance);
    return;
  }

  // A negative longest distance counts as 0, like a missing club, so that it can't enlarge the
  // difference.
  const float distanceInBag = equipped ? std::max(equipped->clubDistances.LongestMaxDistance(), 0.F) : 0;
  AddPrimaryRow().InitDistance(GetExpandedString("Equipment.AvgDistance"), own.distance, distanceInBag);
  AddPrimaryRow().InitWithDivider(GetExpandedString("Equipment.MeterSpeed"), own.meterSpeed, inBag.meterSpeed);
  // Irons and wedges have spin as a large number and precision as a bar; for the remaining clubs
  // the two change places.
  if (category == ItemCategory::Irons || category == ItemCategory::Wedges) {
    AddPrimaryRow().Init(GetExpandedString("Equipment.Spin"), own.spin, inBag.spin);
    AddSecondaryRow("Equipment.Precision", own.precision, inBag.precision);
  } else {
    AddPrimaryRow().Init(GetExpandedString("Equipment.Precision"), own.precision, inBag.precision);
    AddSecondaryRow("Equipment.Spin", own.spin, inBag.spin);
  }
  AddSecondaryRow("Equipment.Forgiveness", own.forgiveness, inBag.forgiveness);
  trajectoryStat = Instantiate<TrajectoryAttributeEntry>("DynamicEntries/Topshop/TrajectoryAttributeEntry",
                                                         secondaryAttributesTable);
  trajectoryStat->Init(own.trajectory, inBag.trajectory);
}

Ref<ClickListener> ClubAttributesEntry::CreateClickListener() {
  const auto clicks = New<ClickListener>();
  // Covers just the lofts that exist now. After CreateLofts has replaced them, a new listener is
  // needed.
  for (TopShopClubLoftEntry* loft : allLofts) clicks->Attach(loft->toggle);
  return clicks;
}

void ClubAttributesEntry::SetComparisonOn() {
  StatAttributesEntry::SetComparisonOn();
  // Null for putters and sets, which have no trajectory row.
  if (trajectoryStat) trajectoryStat->ComparisonOn();
}
void ClubAttributesEntry::SetComparisonOff() {
  StatAttributesEntry::SetComparisonOff();
  if (trajectoryStat) trajectoryStat->ComparisonOff();
}
