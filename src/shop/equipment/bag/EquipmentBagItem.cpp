/*
 * Shows one inventory entry as a picture with an optional category text, or an empty place. Init
 * and ClearData switch between the two states, and the colour methods change the look without
 * touching the entry. Pictures are loaded under this object as the key, and the same key removes
 * them when the place is emptied or destroyed.
 */
#include "shop/equipment/bag/EquipmentBagItem.h"

#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/TextureWidget.h"
#include "shop/equipment/BagDef.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentLogic.h"

std::string IconUrlOf(const PlayerInventory::InventoryData& entry) {
  if (const auto* bag = dynamic_cast<const PlayerInventory::BagData*>(&entry)) {
    return bag->bagDef ? bag->bagDef->inventoryDisplay.iconUrl : "";
  }
  if (const auto* ball = dynamic_cast<const PlayerInventory::BallData*>(&entry)) {
    return ball->ballSetDef ? ball->ballSetDef->inventoryDisplay.iconUrl : "";
  }
  const auto* club = dynamic_cast<const PlayerInventory::ClubData*>(&entry);
  if (!club || !club->clubDef) return "";
  const auto& display = club->clubDef->inventoryDisplay;
  // A set of clubs also passes the ClubData cast, so it is told apart here and gets the picture
  // for the set.
  return dynamic_cast<const PlayerInventory::ClubSetData*>(club) ? display.subSetIconUrl : display.iconUrl;
}

static std::string CategoryTextOf(const PlayerInventory::InventoryData& entry) {
  // Tested before ClubData, which would also match a set and show the text of a single club.
  if (dynamic_cast<const PlayerInventory::ClubSetData*>(&entry)) return ZuzuStrings::ThreeiPW();
  const auto* club = dynamic_cast<const PlayerInventory::ClubData*>(&entry);
  if (!club || !club->clubDef) return "";
  // Wedges share a class, so their label is shown instead; other clubs show the class.
  return EquipmentLogic::IsWedge(club->optionType) ? club->clubDef->inventoryDisplay.label : club->clubDef->clubClass;
}

void EquipmentBagItem::Created() {
  if (missingItem) missingItem->SetActive(false);
}
void EquipmentBagItem::Destroyed() { ImageLoader::Remove(this); }

void EquipmentBagItem::Init(const PlayerInventory::Entry& newEntry) {
  ShowCategory(newEntry ? CategoryTextOf(*newEntry) : "");
  // The old entry and picture stay after a null, so a caller that wants an empty place calls
  // ClearData first.
  if (!newEntry) return;
  entry = newEntry;
  type = entry->optionType;
  streamedTexture->gameObject->SetActive(true);
  if (noItemLabel) noItemLabel->SetActive(false);
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(IconUrlOf(*entry)), streamedTexture);
}

void EquipmentBagItem::ClearData() {
  entry = nullptr;
  ShowCategory("");
  // The load is removed before the texture is cleared, so that a late picture does not appear in
  // an empty place. The type is kept.
  ImageLoader::Remove(this);
  streamedTexture->Clear();
  streamedTexture->gameObject->SetActive(false);
  if (noItemLabel) noItemLabel->SetActive(true);
}

void EquipmentBagItem::ShowCategory(const std::string& text) {
  if (!category) return;
  category->SetText(text);
  category->gameObject->SetActive(!text.empty());
}

void EquipmentBagItem::SetRequired(const Color& color) {
  // SetHighlight ends in SetColorAndAlpha, which hides missingItem, so the mark must be shown
  // after it.
  SetHighlight(color);
  if (missingItem) missingItem->SetActive(true);
}

void EquipmentBagItem::SetColorAndAlpha(const Color& color, float imageAlpha) {
  background->SetColor(color);
  streamedTexture->baseTexture->SetAlpha(imageAlpha);
  if (missingItem) missingItem->SetActive(false);
}
