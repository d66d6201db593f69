/*
 * Fills the front page of the store with promotion tiles and recommended items, both read from
 * ZazUrazLogic. Init adds to the grids without clearing them, so it should run once for each
 * panel. CreateClickListener collects the buttons that exist at that moment, so it belongs after
 * Init.
 */
#include "shop/catalogue/classic/panels/ZazUrazHomePanel.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "engine/ui/TextureWidget.h"
#include "net/api/catalogue/GetPromosRequest.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

// Defined here, where TextureWidget is a complete type. The header only declares it.
ZazUrazFeaturedItem::ZazUrazFeaturedItem() = default;

PANEL(CreateZazUrazHomePanel, ZazUrazHomePanel, "ClassicStore/ZazUrazHomePanel", BaseWidth)

// Returns the requirement that the player doesn't meet, or an empty string.
static std::string WhatUnlocks(const PromoAsset& asset, const Player& player) {
  // The level is checked first, so a player who lacks both is told about the level. At level 5
  // with an `unlockLevel` of 10, the note names 10.
  if (player.level < asset.unlockLevel) {
    return StringTable::GetFormattedString("PromoSaleFeaturedLevel", std::to_string(asset.unlockLevel));
  }
  // `Default` and `None` stand for no tier requirement. The comparison relies on the tiers being
  // declared from lowest to highest.
  if (asset.unlockTier == Tier::Default || asset.unlockTier == Tier::None || player.tier >= asset.unlockTier) return {};
  return StringTable::GetFormattedString("PromoSaleFeaturedTier", ToUpper(NameOf(asset.unlockTier)));
}

void ZazUrazFeaturedItem::Init(const PromoAsset& asset) {
  promoAsset = asset;
  unlockText->SetText(WhatUnlocks(asset, *PlayerLogic::CurrentPlayer()));
  // An empty note means that the promotion is open to the player, so the dimming is hidden.
  unlockGraphic->SetActive(!unlockText->Text().empty());
  ImageLoader::Load(this, MediaProvider::GetPromoUrl(asset.assetUrl), image);
}

void ZazUrazFeaturedItem::Destroyed() { ImageLoader::Remove(this); }

void ZazUrazHomePanel::Init() {
  const auto promos = *ZazUrazLogic::promoList;
  for (std::size_t i = 0; promos && i < promos->size(); ++i) {
    // A promotion without an asset gets no tile, but still counts in the numbering of the names.
    if (!(*promos)[i].asset) continue;
    const auto tile = Instantiate(featuredItemPrefab, featuredItemGrid);
    tile->gameObject->name = "ZazUrazFeaturedItem_" + std::to_string(i);
    tile->Init(*(*promos)[i].asset);
  }
  const auto list = *ZazUrazLogic::itemsList;
  // No filter applies here, so locked and owned items appear as well.
  for (std::size_t i = 0; list && i < list->items.size(); ++i) {
    ZazUrazRecommendedItem::Create(recommendedItemGrid, list->items[i], i);
  }
  // The flag is changed only if both settings exist. Otherwise it keeps its value.
  if (Settings::Has("Level6Username") && Settings::Has("Level6UtcReached")) {
    Settings::SetInt("level6HasNotEnteredZazuraz", 0);
  }
}

Ref<ClickListener> ZazUrazHomePanel::CreateClickListener() const {
  const auto listener = New<ClickListener>();
  for (Button* button : gameObject->FindAllInChildren<Button>()) listener->Attach(button);
  return listener;
}
