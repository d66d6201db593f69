/*
 * Builds the tiles of one store department and collects their buttons for clicks. Init reads the
 * shared current shelf and runs the matching builder, which fills the grid from a prefab or with
 * item cards. The brand and coin gear lists must already be in ZazUrazLogic, or their builders
 * leave the panel as it is. Create the click listener after Init, because it attaches to the
 * buttons that exist at that moment.
 */
#include "shop/catalogue/classic/panels/ZazUrazTypePanel.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/files/Resources.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "net/api/catalogue/GetCoinGearItemsRequest.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "ui/ClickListener.h"

ZazUrazBrandItem::ZazUrazBrandItem() = default;

// Defined here, where TextureWidget.h is included, since the header only forward-declares the type
// of the texture part.
ZazUrazClubTypeSelector::ZazUrazClubTypeSelector() = default;
ZazUrazClubTypeSelector::~ZazUrazClubTypeSelector() = default;

PANEL(CreateZazUrazTypePanel, ZazUrazTypePanel, "ClassicStore/ZazUrazTypePanel", BaseWidth)
PANEL(CreateZazUrazCoinGearPanel, ZazUrazTypePanel, "ClassicStore/ZazUrazCoinGearPanel", BaseWidth)

void ZazUrazClubTypeSelector::Init(ItemCategory category) {
  itemCategory = category;
  gameObject->name = "ClubType_" + NameOf(category);
  title->SetText(EnumConverter::ItemCategoryToLocalizedString(category));
  texture->SetPicture("Textures/Pro_Shop/" + NameOf(category));
}

// Shows a packaged picture, if any, until the store's own is loaded.
void ZazUrazBrandItem::Init(const Brand& shown) {
  brand = shown;
  gameObject->name = "Brand_" + brand.brandCode;
  brandName->SetText(brand.name);
  const std::string packaged = "Textures/Pro_Shop/ps_brand_select_" + brand.name;
  if (Resources::FindPath(packaged, Resources::Kind::Picture)) brandLogo->SetPicture(packaged);
  // The load is registered under this item, and Destroyed removes it by the same key.
  ImageLoader::Load(this, MediaProvider::GetZazUrazUrl("brands/select_" + ToLower(brand.brandCode) + ".png"),
                    brandLogo);
}

void ZazUrazBrandItem::Destroyed() { ImageLoader::Remove(this); }

// A department without a case here leaves the panel without tiles.
void ZazUrazTypePanel::Init() {
  switch (ZazUrazLogic::currentShelf->department) {
    case ZazUrazLogic::ZazUrazDepartment::Clubs: return CreateClubTypes();
    case ZazUrazLogic::ZazUrazDepartment::Brands: return CreateBrands();
    case ZazUrazLogic::ZazUrazDepartment::CoinGear: return CreateCoinGearTypes();
    default: return;
  }
}

void ZazUrazTypePanel::CreateClubTypes() {
  using enum ItemCategory;
  panelTitle->SetText(StringTable::GetString("zazUraz.selectclub"));
  // Three cells of 400 take the same 1200 as the four cells of 300 in CreateBrands.
  grid->cellWidth = 400;  // three per row
  for (const ItemCategory category : {Drivers, Woods_Hybrids, Irons, Wedges, Putters, Bundles}) {
    Instantiate(clubTypePrefab, grid->gameObject)->Init(category);
  }
}

void ZazUrazTypePanel::CreateBrands() {
  // The first star reaches the shared holder and the second the list itself, which is null until
  // it is set.
  if (!*ZazUrazLogic::brands) return;
  panelTitle->SetText(StringTable::GetString("zazUraz.selectbrand"));
  grid->cellWidth = 300;  // four per row
  for (const Brand& brand : **ZazUrazLogic::brands) Instantiate(brandTypePrefab, grid->gameObject)->Init(brand);
}

// Each line holds an item and its two upgrades.
void ZazUrazTypePanel::CreateCoinGearTypes() {
  const auto list = *ZazUrazLogic::coinGearItemList;
  const auto upgrades = *ZazUrazLogic::coinGearItems;
  // The gap prefab is optional in the template, and without it a missing upgrade would shift the
  // cards after it into the wrong column.
  if (!list || !upgrades || !gapPrefab) return;
  std::size_t cards = 0;
  for (const auto& item : list->items) {
    const auto found = upgrades->find(item->gameObjectId);
    // An item without an entry gets an empty record, so its line is the item and two gaps.
    const CoinGearItem gear = found == upgrades->end() ? CoinGearItem() : found->second;
    for (const auto& shown : {item, gear.upgradeItem1, gear.upgradeItem2}) {
      if (shown) {
        // Gaps don't use up a number: an item with just its second upgrade gets cards 0 and 1, and
        // the next item starts at 2.
        ZazUrazRecommendedItem::Create(grid->gameObject, shown, cards++);
      } else {
        Instantiate(gapPrefab, grid->gameObject);
      }
    }
  }
}

void ZazUrazTypePanel::RefreshPanel() {
  // Works on the cards that CreateCoinGearTypes made; club and brand tiles are of other types and
  // stay as they are.
  for (auto* card : gameObject->FindAllInChildren<ZazUrazRecommendedItem>()) card->RefreshImage();
}

Ref<ClickListener> ZazUrazTypePanel::CreateClickListener() const {
  const auto listener = New<ClickListener>();
  for (Button* button : gameObject->FindAllInChildren<Button>()) listener->Attach(button);
  return listener;
}
