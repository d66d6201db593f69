/*
 * Shows an item's logos, either one combined picture or separate brand and model pictures, and a
 * rarity entry for limited apparel. SetLogos cancels pending loads and empties the textures before
 * it asks for new ones, so the entry can be reused for another item. The rarity entry is likewise
 * created, refilled or destroyed as the item requires.
 */
#include "shop/store/tiles/TopShopBrandEntry.h"

#include "avatar/wardrobe/entries/ApparelRarityEntry.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/gear/GearLogic.h"
#include "shop/store/TopShopLogic.h"

void TopShopBrandEntry::Init(const Item& item) {
  SetLogos(item);
  SetApparel(item);
}

void TopShopBrandEntry::SetLogos(const Item& item) {
  ImageLoader::Remove(this);  // cancels the logos of the previous item
  for (TextureWidget* logo : std::initializer_list<TextureWidget*>{brandLogo, modelLogo, logoBrand}) {
    if (logo) logo->SetTexture(nullptr);
  }
  const std::string logoUrl = GearLogic::LogoUrl(item);
  const bool isCombined = GearLogic::UseCombinedLogoModelTexture(item);
  logoTable->SetActive(!isCombined);
  logoBrand->gameObject->SetActive(isCombined);
  if (!logoUrl.empty()) ImageLoader::Load(this, logoUrl, isCombined ? logoBrand : brandLogo);
  if (isCombined || !modelLogo) return;

  const std::string modelUrl = TopShopLogic::ShowModelLogo(item) ? GearLogic::ModelLogoUrl(item) : "";
  // A model logo with the same address as the brand logo would show one picture twice.
  const bool hasModelLogo = !modelUrl.empty() && modelUrl != logoUrl;
  modelLogo->gameObject->SetActive(hasModelLogo);
  if (hasModelLogo) ImageLoader::Load(this, modelUrl, modelLogo);
}

void TopShopBrandEntry::SetApparel(const Item& item) {
  const GearDef* gear = item.isLimitedApparelItem ? GearLogic::GearDefFor(item.pathName) : nullptr;
  if (!gear) {
    // The reference is cleared as well, so that a later apparel item gets a new entry.
    if (rarityEntry) std::exchange(rarityEntry, nullptr)->gameObject->Destroy();
    return;
  }
  if (!rarityEntry) {
    rarityEntry = Instantiate<ApparelRarityEntry>(ApparelRarityEntry::templateName, apparelRarityEntryLocator);
  }
  rarityEntry->Init(gear->itemRarity);
}

void TopShopBrandEntry::Destroyed() { ImageLoader::Remove(this); }
