/*
 * Finds and loads the pictures for packs and equipment. A pack's picture depends only on the
 * colour word in its code, while equipment is looked up in the repository first. Both widgets
 * clear the old texture before loading, so a reused row does not show the previous reward in the
 * meantime.
 */
#include "progression/rewards/RewardPictures.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearItemDef.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"

// Returns the word in lower case however the code spells it, because it becomes part of the
// picture's address.
std::string GenericPackRewardEntry::PackColor(std::string_view packCode) {
  for (const char* color : {"gold", "silver", "platinum"}) {
    if (ContainsIgnoringCase(packCode, color)) return color;
  }
  return {};
}

void GenericPackRewardEntry::Init(const std::string& packCode) {
  texture->SetTexture(nullptr);  // The row may have shown another reward.
  ImageLoader::Load(this, MediaProvider::GetTransparentSponsorBundleImageUrl(PackColor(packCode)), texture);
}

// Gear has a picture for the player's gender; everything else uses the store's picture.
static std::string PictureOf(const std::string& equipmentCode) {
  const auto definition = EquipmentDefRepository::Find(equipmentCode);
  // Null for an unknown code as well as for equipment that is not gear. Without a current player,
  // gear also takes the store's picture below.
  const auto* gear = dynamic_cast<const GearItemDef*>(definition.get());
  if (const auto& player = PlayerLogic::CurrentPlayer(); gear && player) {
    const std::string assetId = GearLogic::GenderAssetIdForGearLevel(gear->level, gear->gearCode, *player);
    // Gear without an asset for this player gets no picture; it does not fall back to the store's.
    return assetId.empty() ? "" : GearLogic::WearableIconSmallUrl(assetId);
  }
  const std::string picture = definition ? definition->zazUrazData.imageLarge : "";
  return picture.empty() ? "" : MediaProvider::GetZazUrazUrl(picture);
}

void GenericTextureRewardEntry::Init(const std::string& equipmentCode) {
  texture->SetTexture(nullptr);
  const std::string picture = PictureOf(equipmentCode);
  // Set both ways, so that a placeholder from an earlier reward disappears when this one has a
  // picture.
  if (placeholder) placeholder->SetActive(picture.empty());
  ImageLoader::Load(this, picture, texture);
}
