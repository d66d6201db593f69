/*
 * Fills a tile with the data of one item: brand, picture, name, level, price, ownership and
 * banners. Init() stores the item and then runs one setter after another, several of them virtual
 * so that a subclass can change one part alone. Whether the tile shows a price or an owned or
 * rental label is decided in SetColorVisuals(), which also picks the tile's colour. The picture
 * load is registered under the tile and removed in Destroyed().
 */
#include "shop/store/card/ItemEntry.h"

#include "core/strings/StringTable.h"
#include "data/images/AtlasLogic.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/EquipmentLogic.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/ItemTexts.h"
#include "shop/store/tiles/TopShopBrandEntry.h"
#include "shop/store/tiles/TopShopItemStatusEntry.h"
#include "ui/look/ColorLogic.h"

void ItemEntry::Init(const std::shared_ptr<Item>& item) {
  // Stored before the setters run, because SetPrice() hands currentItem, not its argument, to the
  // price part.
  currentItem = item;
  CreateBrandEntry(*item);
  SetTimer(*item);
  SetStatusBanner(*item);
  SetTexture(*item);
  SetColorSwatch(*item);
  SetName(*item);
  SetLevel(*item);
  SetColorVisuals(*item);
  SetPrice(*item);
  SetEquipped(*item);
  SetSaleAlert(*item);
  SetGift(*item);
}

void ItemEntry::Destroyed() { ImageLoader::Remove(this); }

void ItemEntry::ChangeColor(const Color& color) {
  for (DynamicColorTween* tween : allColorTweens) tween->ChangeColor(color);
}

bool ItemEntry::IsMultiColor(const Item& item) {
  const bool hasColors = item.itemType == ItemType::Club || item.itemType == ItemType::Ball;
  return hasColors && !ItemLogic::IsWedge(item) && IsMultipleChoice(item);
}
bool ItemEntry::IsMultipleChoice(const Item& item) { return item.groupItems.size() > 1; }

void ItemEntry::CreateBrandEntry(const Item& item) {
  Instantiate<TopShopBrandEntry>("TopShop/TileBrand", brandBannerLocator)->Init(item);
}

void ItemEntry::SetTexture(const Item& item) {
  ImageLoader::Load(this, EquipmentLogic::EquipmentImageUrl(item), itemTexture, ImageLoader::SetActive);
}

void ItemEntry::SetColorSwatch(const Item& item) {
  // At most one of the two sprites shows. A ball with three group items gets the multi-colour one,
  // a wedge with three gets the multiple-choice one, and an item with a single group item gets
  // neither.
  const bool isMultiColor = IsMultiColor(item);
  multiColorSprite->gameObject->SetActive(isMultiColor);
  multipleChoiceSprite->gameObject->SetActive(IsMultipleChoice(item) && !isMultiColor);
  if (!isMultiColor) multipleChoiceSprite->SetName(AtlasLogic::GeneralMultiOption);
}

void ItemEntry::SetName(const Item& item) {
  if (itemName) itemName->SetText(ItemTexts::Name(item));
}

void ItemEntry::SetLevel(const Item& item) {
  level->SetText(ItemTexts::Level(item));
  // At level 0 the text is still written, but its section is hidden.
  levelSection->SetActive(item.minimumLevel > 0);
}

void ItemEntry::SetStatusBanner(const Item& item) {
  if (TopShopLogic::ItemHasBannerStatus(item)) CreateStatusBanner(item);
}
void ItemEntry::CreateStatusBanner(const Item& item) { StatusBanner()->Init(item); }
Ref<TopShopItemStatusEntry> ItemEntry::StatusBanner() {
  return Instantiate<TopShopItemStatusEntry>("TopShop/StatusBanner", statusBannerLocator);
}

void ItemEntry::SetPrice(const Item& item) { itemPrice->Init(currentItem, item.discount.has_value()); }
void ItemEntry::SetSaleAlert(const Item& item) { saleAlert->Init(item); }

void ItemEntry::SetColorVisuals(const Item& item) {
  const bool isOwned = TopShopLogic::AllItemsInGroupOwned(item);
  // Owned wins over rented, so a group that is both reads as owned.
  const bool isRented = !isOwned && TopShopLogic::AllItemsInGroupRented(item);
  rentalOrOwned->SetText(StringTable::GetExpandedString(isRented ? "Generic.Rental" : "zazurazOwned"));
  rentalOrOwned->gameObject->SetActive(isOwned || isRented);
  priceSection->SetActive(!isOwned && !isRented);

  // The first match wins: a coin item on flash sale takes the rent colour. With no match the
  // tweens keep the colour they had.
  if (isOwned) {
    ChangeColor(ColorLogic::TopShopGift);
  } else if (isRented || item.IsCoinItem()) {
    ChangeColor(ColorLogic::TopShopRent);
  } else if (TopShopLogic::IsFlashSale(item)) {
    ChangeColor(ColorLogic::TopShopSale);
  }
}
