/*
 * Shows the icon of a piece and keeps late downloads from replacing a newer choice. Init must run
 * before Show, which needs the suffix and the no-asset flag. Show records the wanted address, and
 * OnPicture accepts a texture only for that address.
 */
#include "avatar/wardrobe/entries/ApparelPicture.h"

#include "avatar/AvatarLogic.h"
#include "data/images/ImageLoader.h"
#include "engine/draw/Texture.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/SponsorLogic.h"
#include "state/player/PlayerRules.h"

const WearableDef* ApparelPicture::FindWearable(const ApparelItem& item, const Player& owner) {
  if (!item.gear) return nullptr;
  const std::string assetId = GearLogic::GenderAssetIdForGearLevel(item.level, *item.gear, owner);
  return assetId.empty() ? nullptr : AvatarLogic::GetWearableForPlayer(assetId, owner);
}

void ApparelPicture::Init(const ApparelItem& item, const Player& owner) {
  const WearableDef* wearable = FindWearable(item, owner);
  // Without a wearable the piece counts as a default one with nothing to show.
  isDefaultItem = !wearable || wearable->isDefault;
  hasNoAsset = !wearable || wearable->hasNoAsset;
  const bool isMale = PlayerLogic::IsMale(owner);
  genderSuffix = !isDefaultItem ? "" : isMale ? GearLogic::kMaleDefaultIconSuffix : GearLogic::kFemaleDefaultIconSuffix;

  noAssetOption->SetActive(hasNoAsset);
  loader->SetActive(!hasNoAsset);
  itemRarity->SetColor(
      GearLogic::RarityColorWithTransparentCommon(item.gear ? item.gear->itemRarity : GearRarity::Common));
  if (!brandTexture) return;
  // An asset is found only for an item with gear, so the pointer is valid whenever hasNoAsset is
  // false.
  const std::string logo = hasNoAsset ? "" : SponsorLogic::BrandLogoSmall(*item.gear);
  brandTexture->gameObject->SetActive(!logo.empty());
  if (!logo.empty()) ImageLoader::Load(this, logo, brandTexture);
}

void ApparelPicture::Show(const std::string& assetId) {
  const std::string url = GearLogic::WearableIconSmallUrl(assetId, genderSuffix);
  // The exchange stores the new address and compares the old one, so repeated redraws of the same
  // picture start a single load.
  if (hasNoAsset || std::exchange(wantedUrl, url) == url) return;
  itemTexture->SetTexture(nullptr);
  loader->SetActive(true);
  ImageLoader::Load(this, url, std::bind_front(&ApparelPicture::OnPicture, this));
}

void ApparelPicture::OnPicture(const std::string& url, Texture* texture) {
  if (url != wantedUrl) return;  // Another colour has been chosen since the request.
  loader->SetActive(false);
  if (!texture) return wantedUrl.clear();  // lets the next Show() retry
  itemTexture->SetTexture(texture);
}

void ApparelPicture::Destroyed() { ImageLoader::Remove(this); }
