/*
 * Turns the catalogue's current list into cards and rebuilds them when that list changes. Reset
 * asks the virtual IsListed about the items, so a derived list can let more of them through. The
 * switches change the filter in ZazUrazLogic and then raise OnFilterChange, while a pressed card
 * selects its item and then raises OnItemSelection. `allItems` holds the cards of the latest
 * Reset.
 */
#include "shop/catalogue/classic/panels/ZazUrazCardList.h"

#include "engine/ui/UiPanel.h"
#include "net/api/equipment/GetAvailableShopGearRequest.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/classic/ClassicStore.h"

void ZazUrazCardList::Init() {
  Connect(*hideLockedCheckbox, *ZazUrazLogic::hideLockedItems, ZazUrazLogic::HideLockedItems);
  Connect(*hideOwnedCheckbox, *ZazUrazLogic::hideOwnedItems, ZazUrazLogic::HideOwnedItems);
  // Goes through the checkbox and not straight to the filter, so the switch on screen agrees with
  // what is listed.
  lockedItemReference->onClick.Add(this, [this](GameObject*) { hideLockedCheckbox->Set(false); });
  ZazUrazLogic::OnItemListChange->Add(this, &ZazUrazCardList::Reset);
  // Reset is virtual, so this already runs the version of the derived panel.
  Reset();
}

void ZazUrazCardList::Connect(Toggle& checkbox, bool isOn, void (*filter)(bool)) {
  // Showing the stored setting isn't a change by the player, so it must not raise OnFilterChange.
  checkbox.Set(isOn, Toggle::Notify::No);
  checkbox.onChange.Add(this, [this, filter](Toggle* changed) {
    filter(changed->Value());
    OnFilterChange.Raise();
  });
}

bool ZazUrazCardList::IsListed(const Item& item) const { return !ClassicStore::IsFilteredOut(item); }

void ZazUrazCardList::Reset() {
  // `allItems` is emptied first, so it never mixes old cards with the new ones.
  for (const auto& card : std::exchange(allItems, {})) {
    card->gameObject->SetActive(false);
    card->gameObject->Destroy();
  }
  const auto list = *ZazUrazLogic::itemsList;
  for (std::size_t i = 0; list && i < list->items.size(); ++i) {
    // The number is the position in the full list, so it has gaps: if the second of three items is
    // hidden, the cards are numbered 0 and 2.
    if (list->items[i]->itemType != ItemType::Avatar && IsListed(*list->items[i])) AddCard(list->items[i], i);
  }
  lockedItemReference->gameObject->SetActive(*ZazUrazLogic::hideLockedItems);
  // Cards are added behind the tile, so it has to be moved to the end again. With five children
  // its index becomes 4.
  lockedItemReference->gameObject->SetSiblingIndex(int(gridParent->Children().size()) - 1);
  dragPanel->Panel()->Refresh();  // the start position depends on the layout
  dragPanel->ResetPosition();
}

void ZazUrazCardList::AddCard(const std::shared_ptr<Item>& item, std::size_t index) {
  const auto card = ZazUrazRecommendedItem::Create(gridParent, item, index);
  card->gameObject->Find<Button>()->onClick.Add(this, &ZazUrazCardList::OnCardClick);
  card->OnTimerExpired.Add(this, [this] { OnGearTimerExpired.Raise(); });
  allItems.push_back(card);
}

void ZazUrazCardList::OnCardClick(GameObject* card) {
  // Has to come before the event, whose listeners read the new selection.
  ClassicStore::Choose(card->Find<ZazUrazRecommendedItem>()->zazUrazItem);
  OnItemSelection.Raise();
}

void ZazUrazCardList::RefreshGear(const GetAvailableShopGearResponse& reply) {
  for (const ShopGearItem& offer : reply.gearShopItems) {
    for (const auto& card : allItems) {
      Item& item = *card->zazUrazItem;
      // Limited apparel is matched by its path. Cards without an offer in the reply keep their old
      // price and stock.
      if (!item.isLimitedApparelItem || item.pathName != offer.gearCode) continue;
      item.utcNextRefreshTime = reply.utcNextItemRefreshTime;
      // Writes to the item that the card shares with the catalogue's list, so a later Reset builds
      // its cards from the new values.
      item.itemsRemaining = offer.itemsRemaining;
      item.price = offer.price;
      card->RefreshGear();
    }
  }
}

void ZazUrazCardList::EnableButtons(bool areEnabled) {
  // Covers only the buttons that exist now. Cards made by a later Reset aren't affected.
  for (Button* button : gridParent->FindAllInChildren<Button>()) button->SetEnabled(areEnabled);
}
