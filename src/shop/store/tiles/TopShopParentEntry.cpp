/*
 * Keeps a list light by giving a place its tile only while it is in or near the view.
 * UpdateItemEntries goes through the active places, builds missing tiles in view, removes those
 * that have left it and calls UpdateEmptyView for places out of view without a tile. A tile in
 * view is attached to the click listener and given back its comparison look. The item stays in the
 * place, so a removed tile can be rebuilt from it.
 */
#include "shop/store/tiles/TopShopParentEntry.h"

#include "engine/ui/UiPanel.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/tiles/TopShopItemEntry.h"
#include "ui/ClickListener.h"

void TopShopBlankEntry::Init(const Item* item) { itemName->SetText(item ? item->name : ""); }

// Limited apparel has no id, and is known by its gear code.
bool TopShopParentEntry::ContainsItem(const Item& item) const {
  // Two items with id 0 match only if their gear codes are equal; with id 7 on both sides the
  // codes aren't compared.
  return currentItem && currentItem->id == item.id && (item.id || currentItem->pathName == item.pathName);
}

void TopShopParentEntry::EnableDetails(bool enable) {
  if (!enable) return RemoveItem();
  // An existing tile is kept, so repeated updates don't rebuild it.
  if (!HasItemEnabled()) EnableItem(TopShopItemEntry::templateName);
  RemoveEmptyContainers();
}
void TopShopParentEntry::EnableItem(const std::string& templateName) {
  itemEntry = Instantiate<TopShopItemEntry>(templateName, gameObject);
  itemContainer = Ref<GameObject>(itemEntry->gameObject);
  itemContainer->name = gameObject->name;
  itemEntry->Init(currentItem, this);
}
void TopShopParentEntry::RemoveItem() {
  if (itemContainer) itemContainer->Destroy();
  itemContainer = nullptr;
  itemEntry = nullptr;
}

void TopShopParentEntry::CrateBlankEntry() {
  if (emptyDisplay) return;
  const auto blank = Instantiate<TopShopBlankEntry>("TopShop/BlankTile", gameObject);
  emptyDisplay = Ref<GameObject>(blank->gameObject);
  emptyDisplay->name = "Blank_" + gameObject->name;
  blank->Init(currentItem.get());
}
void TopShopParentEntry::RemoveEmptyContainers() {
  if (emptyDisplay) std::exchange(emptyDisplay, nullptr)->Destroy();
}

namespace TopShopLogic {
static bool IsEntryInView(const GameObject& entry, const UiPanel& panel, float buffer) {
  const Vector4 view = panel.FinalClipRegion();
  const float x = panel.gameObject->transform.InverseTransformPoint(entry.transform.Position()).x;
  // Only the horizontal distance counts. A view 1000 wide with a buffer of 580 takes in places up
  // to 1080 from its centre.
  return std::abs(x - view.x) <= view.z / 2 + buffer;
}

// A rebuilt tile doesn't know that it was picked for the comparison.
static void RestoreComparisonLook(const TopShopParentEntry& entry) {
  if (entry.itemEntry->isShowingCompareDisplay || !ZazUrazLogic::IsSelectedComparisonItem(*entry.currentItem)) return;
  entry.itemEntry->OnCompare(true);
  // Numbers start at 1, so the third picked place shows 3.
  for (int number = 1; const TopShopParentEntry* picked : *selectedEntries) {
    if (picked == &entry) entry.itemEntry->SetCompareCount(number);
    ++number;
  }
}

void UpdateItemEntries(const std::vector<Ref<TopShopParentEntry>>& entryList, const UiPanel& scrollViewPanel,
                       ClickListener& clickListener, float buffer) {
  for (const auto& entry : entryList) {
    if (!entry || !entry->gameObject->IsActive()) continue;
    if (IsEntryInView(*entry->gameObject, scrollViewPanel, buffer)) {
      entry->EnableDetails(true);
      clickListener.Attach(entry->itemContainer);
      RestoreComparisonLook(*entry);
    } else if (entry->HasItemEnabled()) {
      // Detach before the tile is removed, because removal clears itemContainer.
      clickListener.Detach(entry->itemContainer);
      entry->EnableDetails(false);
    } else {
      entry->UpdateEmptyView(false);
    }
  }
}
}  // namespace TopShopLogic
