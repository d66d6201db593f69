/*
 * Fills two grids with item tiles and builds the details just for tiles in or near the view. Init
 * replaces the entries, then UpdateVisuals fits the sections, records the clip region and lets
 * TopShopLogic add or remove tile details. A routine started in Created repeats that update when
 * the region differs from viewOfTiles, so each update must record it. Other cards put in
 * billboardGrid are not in allItemEntries and survive ClearEntries.
 */
#include "shop/store/offers/TopShopMyOffersPanel.h"

#include "engine/ui/layout/Grid.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/tiles/TopShopParentEntry.h"

PANEL(CreateTopShopMyOffersPanelMobile, TopShopMyOffersPanel, "TopShop/TopShopMyOffersPanel", BaseWidth)

static constexpr float offerTileBuffer = 580;  // so that a tile is there before it slides in
static constexpr float roomAroundOffers = 72;  // for the headings and the shadows

// A card that is marked doesn't count, so a grid holding nothing else is treated as empty and its
// section is hidden.
static bool HasCards(const GameObject& grid) {
  return std::ranges::any_of(grid.Children(), [](const auto& card) { return !card->IsMarked(); });
}

// Sets the section's width, because a row wider than the view would squeeze the section.
static void FitSection(GameObject& section, const GameObject& grid) {
  section.SetActive(HasCards(grid));
  section.Find<Widget>()->SetWidth(int(grid.Find<Grid>()->Measure(0).x));
}

void TopShopMyOffersPanel::Created() { StartRoutine(UpdateDisplayItems()); }

void TopShopMyOffersPanel::Init(const Items& recommendedItems, const Items& rentalItems) {
  ClearEntries();
  AddEntries(recommendedItems, recommendedGrid);
  AddEntries(rentalItems, billboardGrid);
  UpdateVisuals();
}

void TopShopMyOffersPanel::ClearEntries() {
  // Detaching comes first, while the tiles known to the listener still exist.
  clickListener->DetachAll();
  for (const auto& entry : std::exchange(allItemEntries, {})) entry->gameObject->Destroy();
}

void TopShopMyOffersPanel::AddEntries(const Items& items, GameObject* grid) {
  for (std::size_t i = 0; i < items.size(); ++i) {
    const auto entry = Instantiate(recommendedItemPrefab, grid)->Add<TopShopParentEntry>();
    entry->gameObject->name = "4_ItemEntry_" + std::to_string(i);
    entry->Init(items[i]);
    allItemEntries.push_back(entry);
  }
}

bool TopShopMyOffersPanel::IsEmpty() const { return !HasCards(*billboardGrid) && !HasCards(*recommendedGrid); }

void TopShopMyOffersPanel::UpdateVisuals() {
  FitSection(*offersSection, *billboardGrid);
  FitSection(*recommendedSection, *recommendedGrid);
  scrollViewPanel->Refresh();
  viewOfTiles = scrollViewPanel->FinalClipRegion();
  for (GameObject* cells : {static_cast<GameObject*>(billboardGrid), static_cast<GameObject*>(recommendedGrid)}) {
    auto* grid = cells->Find<Grid>();
    // A view 672 high gives cells of 600; the grid is laid out again only if that differs from its
    // current height.
    const float height = viewOfTiles.w - roomAroundOffers;
    if (std::exchange(grid->cellHeight, height) != height) grid->Reposition();
  }
  TopShopLogic::UpdateItemEntries(allItemEntries, *scrollViewPanel, *clickListener, offerTileBuffer);
}

Routine TopShopMyOffersPanel::UpdateDisplayItems() {
  while (true) {
    co_await Seconds(TopShopLogic::kItemUpdateFrequency);
    if (scrollViewPanel->FinalClipRegion() != viewOfTiles) UpdateVisuals();
  }
}
