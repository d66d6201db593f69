/*
 * Adds a notice to the card list for when nothing is listed, and then hides the tile for locked
 * items too.
 */
#include "shop/catalogue/classic/panels/ZazUrazGridPanel.h"

PANEL(CreateZazUrazGridPanel, ZazUrazGridPanel, "ClassicStore/ZazUrazGridPanel", BaseWidth)

void ZazUrazGridPanel::Reset() {
  ZazUrazCardList::Reset();
  noItemsParent->SetActive(allItems.empty());
  // Has to follow the base Reset, which sets the tile's visibility from the filter alone.
  if (allItems.empty()) lockedItemReference->gameObject->SetActive(false);
}
