/*
 * Builds a ball's rows and compares them with the equipped ball. CreateStats can run repeatedly on
 * one card, so it clears the old rows first.
 */
#include "shop/store/card/BallAttributesEntry.h"

#include "core/strings/StringTable.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/store/TopShopLogic.h"

void BallAttributesEntry::Init(const std::shared_ptr<TopShopData>& data, const std::shared_ptr<Item>& item,
                               const std::string& infoTemplate) {
  // Stored first, so that SetComparison in CreateStats can read the player's last choice from it.
  shopData = data;
  Init(item, infoTemplate);
}

void BallAttributesEntry::CreateStats(const std::shared_ptr<Item>& item) {
  using StringTable::GetExpandedString;
  DeleteRows();
  loadedItem = item;
  const BallSetItem* equipped = TopShopLogic::EquippedBall();
  if (const auto* ball = dynamic_cast<const Item::Ball*>(item.get())) {
    const BallStats own = ball->ballStats.value_or(BallStats(*ball));
    const auto def = equipped ? EquipmentDefRepository::Find<BallSetDef>(equipped->id) : nullptr;
    // Without an equipped ball, or a definition for it, default values stand in, so the rows can
    // be built either way.
    const auto inBag = def ? def->inventoryDisplay : BallSetDef::InventoryDisplay();
    AddPrimaryRow().InitWithDivider(GetExpandedString("Equipment.Distance"), own.distance, inBag.distance);
    AddPrimaryRow().Init(GetExpandedString("Equipment.MeterSpeed"), own.feel, inBag.feel);
    AddSecondaryRow("Equipment.Spin", own.spin, inBag.spin);
    AddSecondaryRow("Equipment.Durability", own.durability, inBag.durability);
  }
  const bool canCompare = equipped && !item->IsEquipped();
  comparisonHint->SetText(GetExpandedString(canCompare ? "zazurazCompareTo" : "TopShop.NoComparisonBallEquipped"));
  // Comes after the rows are added, because they start with their comparison off and this turns it
  // on if wanted.
  SetComparison(!item->IsEquipped());
}
