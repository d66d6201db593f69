/*
 * Fills a grid with one entry for each worn piece or one tile for each piece of a category, and
 * later finds, hides or locks them. Init() comes first. SetCategory() then empties the grid and
 * sets its cell size, and Fill() builds entries for the category recorded there, so the order of
 * these two matters. `gridItems` lists what is in the grid, and its entries stay attached to the
 * click listener until they are removed.
 */
#include "avatar/wardrobe/ApparelInventoryGrid.h"

#include "avatar/ApparelItem.h"
#include "avatar/wardrobe/entries/ApparelInventoryItemEnttry.h"
#include "avatar/wardrobe/entries/ApparelInventoryStatsEntry.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/Collider.h"
#include "shop/gear/GearLogic.h"
#include "state/player/Player.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"

void ApparelInventoryGrid::Init(std::shared_ptr<const Player> shown, const Ref<ClickListener>& listener) {
  player = std::move(shown);
  clicks = listener;
}

void ApparelInventoryGrid::SetCategory(const ApparelCategory* category) {
  // The list is emptied before the loop, so code that runs during the removal finds no entry that
  // is about to go.
  for (const auto& entry : std::exchange(gridItems, {})) {
    clicks->Detach(entry);
    entry->SetActive(false);
    entry->Destroy();
  }
  shownCategory = category;
  inventoryGrid->cellsPerLine = category ? itemsPerLine : 1;
  const Vector2 cell = category ? *itemSize : *statSize;
  inventoryGrid->cellWidth = cell.x;
  inventoryGrid->cellHeight = cell.y;
}

void ApparelInventoryGrid::Fill() {
  if (shownCategory) {
    CreateItemsFor(*shownCategory);
  } else {
    CreateStats();
  }
}

GameObject* ApparelInventoryGrid::AddToGrid(GameObject* prefab) {
  gridItems.push_back(Instantiate(prefab, inventoryGrid->gameObject));
  clicks->Attach(gridItems.back());
  return gridItems.back();
}

void ApparelInventoryGrid::CreateStats() {
  const PlayerEquippedGear& gear = GearLogic::GearForView();
  for (const ApparelCategory& category : apparelCategories) {
    const GearDef* def = GearLogic::GearDefFor(GearLogic::GearCodeForSlot(gear, category.name));
    // A slot whose gear code has no definition gets no entry, so the overview can have fewer rows
    // than there are categories.
    if (!def) continue;
    const ApparelItem worn(def, GearLogic::EquippedAssetIdForSlot(gear, category.name));
    PartOf<ApparelInventoryStatsEntry>(AddToGrid(statPrefab))->Init(worn, *player);
  }
}

void ApparelInventoryGrid::CreateItemsFor(const ApparelCategory& category) {
  for (const auto& piece : GearLogic::AllGearProgressForGearCode(category.name, false)) {
    const ApparelItem item(piece.gearCode,
                           GearLogic::GenderAssetIdForGearLevel(piece.gearLevel, piece.gearCode, *player));
    PartOf<ApparelInventoryItemEnttry>(AddToGrid(itemPrefab))->Init(item, *player);
  }
}

// Only whole lines count. With a view 700 high, items 200 high and three per line, 3 lines hold 9
// items, so the tenth makes this true. The overview reports false whatever its length.
bool ApparelInventoryGrid::HasMorePages() const {
  const int linesPerPage = int(inventoryScroll->Panel()->ViewSize().y / itemSize->y);
  return shownCategory && int(gridItems.size()) > linesPerPage * itemsPerLine;
}

void ApparelInventoryGrid::ShowArea(bool show) {
  gridArea->SetActive(show);
  if (show) StartRoutine(PanelLogic::RepositionScrollViewAndShowTopOfView(inventoryGrid, inventoryScroll, false));
}

ApparelInventoryItemEnttry* ApparelInventoryGrid::GetItemReference(std::string_view gearCode) const {
  for (const auto& entry : gridItems) {
    // Entries without a tile are skipped.
    auto* tile = entry->Find<ApparelInventoryItemEnttry>();
    if (tile && tile->item.gear->code == gearCode) return tile;
  }
  return nullptr;
}

void ApparelInventoryGrid::SetOnlyVisible(const ApparelInventoryItemEnttry* entry) {
  // Hidden entries stay in `gridItems`, so a later call with null can bring them back.
  for (const auto& object : gridItems) object->SetActive(!entry || object == entry->gameObject);
  StartRoutine(PanelLogic::RepositionScrollViewAndShowTopOfView(inventoryGrid, inventoryScroll, false));
}

void ApparelInventoryGrid::LockAllEntries(bool isLocked) {
  // Entries of the overview are left as they are; only the tiles of a category can be locked.
  if (!shownCategory) return;
  for (const auto& tile : gridItems) tile->Find<Collider>()->SetEnabled(!isLocked);
}
