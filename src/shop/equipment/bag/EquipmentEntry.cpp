/*
 * Fills a tile with the picture, caption and equipped tag of an inventory entry. CaptionOf chooses
 * the text by the kind of entry, and IconUrlOf, shared with EquipmentBagItem, gives the picture.
 */
#include "shop/equipment/bag/EquipmentEntry.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/bag/EquipmentBagItem.h"

PANEL(CreateEquipmentEntry, EquipmentEntry, "Equipment/EquipmentEntry", BaseWidth)

static std::string CaptionOf(const PlayerInventory::InventoryData& entry) {
  using StringTable::GetString;
  // A set is also ClubData, so it must be tested first.
  if (dynamic_cast<const PlayerInventory::ClubSetData*>(&entry)) return GetString("3iPW");
  if (const auto* club = dynamic_cast<const PlayerInventory::ClubData*>(&entry)) {
    // A club of class "P" gets no caption, nor does one without a definition.
    return club->clubDef && club->clubDef->clubClass != "P" ? club->clubDef->inventoryDisplay.label : "";
  }
  const auto* ball = dynamic_cast<const PlayerInventory::BallData*>(&entry);
  if (!ball) return "";
  // The unlimited count is a special number, so it is caught before it can be printed as an
  // amount. A count of 24 gives "24", a space and the word for balls.
  if (ball->count == BallSetItem::UnlimitedCount) return GetString("Unlimited");
  return ToText(ball->count, "N0") + " " + GetString("Generic.balls");
}

// The entry must not be null, as it is dereferenced without a test.
void EquipmentEntry::Init(const PlayerInventory::Entry& entry) {
  item = entry;
  noItemLabel->SetActive(false);
  streamedTexture->gameObject->SetActive(true);
  UpdateEquippedTag(*entry);
  itemName->SetText(CaptionOf(*entry));
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(IconUrlOf(*entry)), streamedTexture);
}

void EquipmentEntry::Destroyed() { ImageLoader::Remove(this); }
