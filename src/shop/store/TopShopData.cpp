#include "shop/store/TopShopData.h"

#include "net/api/inventory/PurchaseItemRequest.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/store/card/ItemTexts.h"

static std::shared_ptr<ItemWrapper> WrapperOf(std::shared_ptr<Item> item, std::vector<ItemGroupItem> options = {}) {
  auto wrapper = std::make_shared<ItemWrapper>();
  wrapper->item = std::move(item);
  wrapper->itemGroupItems = std::move(options);
  return wrapper;
}
static std::string LoftNumber(const ItemGroupItem& wedge) {
  return wedge.item ? ItemTexts::LoftNumber(*wedge.item) : "";
}

void TopShopData::SetItem(std::shared_ptr<Item> item) {
  selectedGroupItemIndex = 0;
  loftItem.reset();
  variationItem.reset();
  wedgeGroups.clear();
  selectedItem = std::move(item);
  // The store has no record of limited apparel that could be loaded.
  if (selectedItem && selectedItem->isLimitedApparelItem) purchaseItem = WrapperOf(selectedItem);
}

void TopShopData::SetItemWrapper(std::shared_ptr<ItemWrapper> wrapper, const std::optional<ItemGroupItem>& groupItem) {
  itemWrapper = wrapper;
  SetPurchaseItem(std::move(wrapper), groupItem);
}

void TopShopData::SetPurchaseItem(std::shared_ptr<ItemWrapper> wrapper, const std::optional<ItemGroupItem>& groupItem) {
  purchaseItem = wrapper;
  if (!wrapper || !wrapper->item) return;
  if (!itemWrapper) itemWrapper = wrapper;
  switch (wrapper->item->itemType) {
    case ItemType::Club: return SetClub(*wrapper);
    case ItemType::Ball: return SetBall(*wrapper);
    case ItemType::Snack: SetItem(wrapper->item); return SetSnack(*wrapper, groupItem);
    default: SetItem(wrapper->item); purchaseItem = wrapper;
  }
}

void TopShopData::SetClub(const ItemWrapper& wrapper) {
  const auto* club = dynamic_cast<const Item::Club*>(wrapper.item.get());
  if (club && ZazUrazLogic::GetItemCategory(club->clubType) == ItemCategory::Wedges) return SetWedge(wrapper);
  SetItem(wrapper.item);
}
void TopShopData::SetWedge(const ItemWrapper& wrapper) {
  if (!wrapper.itemGroupItems.empty()) {
    groupItems = wrapper.itemGroupItems;
    selectedItem = itemWrapper->item;
    SetWedgeGroups();
  }
  purchaseItem = WrapperOf(selectedItem ? selectedItem : wrapper.item, wrapper.itemGroupItems);
}
void TopShopData::SetBall(const ItemWrapper& wrapper) {
  groupItems = wrapper.itemGroupItems;
  selectedItem = itemWrapper->item;
  purchaseItem = WrapperOf(selectedItem, groupItems);
}
void TopShopData::SetSnack(const ItemWrapper& wrapper, const std::optional<ItemGroupItem>& groupItem) {
  purchaseItem = WrapperOf(itemWrapper->item, groupItem ? std::vector{*groupItem} : wrapper.itemGroupItems);
}

void TopShopData::SetGroupItem(const ItemGroupItem& groupItem) {
  if (!groupItem.item) return;
  // The packs of a snack have no descriptions of their own.
  if (groupItem.item->itemType == ItemType::Snack && selectedItem) {
    groupItem.item->descriptionLong =
        ZazUrazLogic::ItemLongDescription(selectedItem->gameObjectId, selectedItem->descriptionLong);
    groupItem.item->descriptionShort = selectedItem->descriptionShort;
  }
  selectedItem = FixGroupItemPrice(groupItem).item;
  ResetSelectionIndex(groupItem);
}
const ItemGroupItem& TopShopData::FixGroupItemPrice(const ItemGroupItem& groupItem) {
  if (groupItem.item) {
    groupItem.item->price = groupItem.price;
    groupItem.item->priceRetail = groupItem.priceRetail;
  }
  return groupItem;
}
void TopShopData::ResetSelectionIndex(const ItemGroupItem& groupItem) {
  variationItem = groupItem.item;
  if (!purchaseItem || !variationItem) return;
  const auto& options = purchaseItem->itemGroupItems;
  for (std::size_t i = 0; i < options.size(); ++i) {
    if (options[i].item && options[i].item->id == variationItem->id) selectedGroupItemIndex = std::int32_t(i);
  }
}
void TopShopData::SetRecommendedItemAsItem() { SetItem(std::exchange(recommendedItem, nullptr)); }
bool TopShopData::IsSelectedWedge(const ItemGroupItem& groupItem) const {
  return loftItem && LoftNumber(groupItem) == LoftNumber(*loftItem);
}

const ItemGroupItem* TopShopData::FindChosenOption() const {
  if (!purchaseItem || std::size_t(selectedGroupItemIndex) >= purchaseItem->itemGroupItems.size()) return nullptr;
  return &purchaseItem->itemGroupItems[std::size_t(selectedGroupItemIndex)];
}

void TopShopData::SetWedgeGroups() {
  wedgeGroups.clear();
  if (!purchaseItem) return;
  for (const ItemGroupItem& wedge : purchaseItem->itemGroupItems) {
    if (!wedge.item) continue;
    if (!loftItem) loftItem = wedge;
    wedgeGroups[wedge.item->color].push_back(wedge);
  }
}
std::vector<ItemGroupItem> TopShopData::WedgeItems() const {
  const ItemGroupItem* style = FindChosenOption();
  const auto lofts = style && style->item ? wedgeGroups.find(style->item->color) : wedgeGroups.end();
  return lofts == wedgeGroups.end() ? std::vector<ItemGroupItem>() : lofts->second;
}
// It reads the options themselves, since `SetItem` may have emptied the groups since they were loaded.
std::optional<ItemGroupItem> TopShopData::WedgeGroupItem() const {
  const ItemGroupItem* style = FindChosenOption();
  if (!style || !style->item) return loftItem;
  const std::string loft = LoftNumber(loftItem.value_or(purchaseItem->itemGroupItems.front()));
  for (const ItemGroupItem& wedge : purchaseItem->itemGroupItems) {
    const bool hasColor = wedge.item && wedge.item->color == style->item->color;
    if (hasColor && wedge.itemGroupKey.find(loft) != std::string::npos) return wedge;
  }
  return std::nullopt;
}
bool TopShopData::PurchaseItemIsWedge() const {
  return purchaseItem && ItemLogic::IsWedge(purchaseItem->item.get()) && WedgeGroupItem();
}
Guid TopShopData::WedgeGuid() const {
  const auto wedge = WedgeGroupItem();
  return wedge ? wedge->itemGuid : purchaseItem->item->id;
}

std::shared_ptr<Item> TopShopData::CurrentPurchaseItem() const {
  return PurchaseItemIsWedge() ? WedgeGroupItem()->item : selectedItem;
}
std::shared_ptr<Item> TopShopData::CurrentPurchaseItemFromGroup() const {
  if (PurchaseItemIsWedge()) return WedgeGroupItem()->item;
  const ItemGroupItem* option = FindChosenOption();
  return option ? option->item : selectedItem;
}

// A club is bought by the id of its option. Everything else goes by the parent's id and the option's key.
Guid TopShopData::PurchaseId() const {
  return purchaseItem->item->itemType == ItemType::Club ? ClubPurchaseId() : purchaseItem->item->id;
}
Guid TopShopData::ClubPurchaseId() const {
  if (ItemLogic::IsWedge(purchaseItem->item.get())) return WedgeGuid();
  const ItemGroupItem* option = FindChosenOption();
  return option ? option->itemGuid : purchaseItem->item->id;
}
std::optional<std::string> TopShopData::GroupKey() const {
  const Item& item = *purchaseItem->item;
  const ItemGroupItem* option = FindChosenOption();
  if (!option || (item.itemType == ItemType::Club && !ItemLogic::IsWedge(&item))) return std::nullopt;
  return option->itemGroupKey;
}
Guid TopShopData::RentalItem() const {
  if (ItemLogic::IsWedge(selectedItem.get()) && loftItem) return loftItem->itemGuid;
  const ItemGroupItem* option = FindChosenOption();
  return option && option->item ? option->item->id : purchaseItem->item->id;
}

Ref<PurchaseItemRequest> TopShopData::ItemToPurchase() const {
  const auto request = New<PurchaseItemRequest>(ToText(PurchaseId()));
  request->groupKey = GroupKey();
  request->quantity = purchaseAmount;
  request->returnRecommendations = showRecommendation;
  return request;
}
