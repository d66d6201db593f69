/*
 * Keeps the list beside the detail view in step with the selected item. Center highlights its
 * card, clears the others and scrolls to it after a selection, a swap or a rebuild. The selected
 * item passes IsListed whatever the filters say, so it has a card to scroll to as long as the
 * catalogue's list contains it.
 */
#include "shop/catalogue/classic/detail/ZazUrazDetailsListPanel.h"

#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"

// Limited apparel has no id, so its `pathName` is compared.
static bool IsTheSelectedItem(const Item& item) {
  const auto& selected = *ZazUrazLogic::selectedItem;
  return selected && selected->id == item.id && (!item.isLimitedApparelItem || selected->pathName == item.pathName);
}

void ZazUrazDetailsListPanel::Init() {
  ZazUrazCardList::Init();
  OnItemSelection.Add(this, &ZazUrazDetailsListPanel::Center);
  ZazUrazLogic::OnItemSwap->Add(this, &ZazUrazDetailsListPanel::Center);
}

bool ZazUrazDetailsListPanel::IsListed(const Item& item) const {
  return IsTheSelectedItem(item) || ZazUrazCardList::IsListed(item);
}

void ZazUrazDetailsListPanel::Reset() {
  ZazUrazCardList::Reset();
  // The new cards have no position until the layout has run, so centring waits for the next frame.
  if (IsActiveAndEnabled()) StartRoutine(CenterWhenPlaced());
}

Routine ZazUrazDetailsListPanel::CenterWhenPlaced() {
  co_await NextFrame();
  Center();
}

void ZazUrazDetailsListPanel::Center() {
  for (const auto& card : allItems) {
    const bool isSelected = IsTheSelectedItem(*card->zazUrazItem);
    card->SetHighlight(isSelected);
    if (isSelected) dragPanel->Reveal(card->gameObject);
  }
}

void ZazUrazDetailsListPanel::RefreshPanel() {
  for (const auto& card : allItems) card->RefreshGear();
}
