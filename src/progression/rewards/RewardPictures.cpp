#include "progression/rewards/RewardPictures.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "shop/equipment/EquipmentDefRepository.h"

// Rows are used for one reward after the other, so the picture of the one before must neither stay nor arrive late.
static void ForgetPicture(Object* owner, TextureWidget& texture) {
  texture.SetTexture(nullptr);
  ImageLoader::Remove(owner);
}

std::string GenericPackRewardEntry::PackColor(std::string_view packCode) {
  for (const char* color : {"gold", "silver", "platinum"}) {
    if (ContainsIgnoringCase(packCode, color)) return color;
  }
  return {};
}

void GenericPackRewardEntry::Init(const std::string& packCode) {
  ForgetPicture(this, *texture);
  ImageLoader::Load(this, MediaProvider::GetTransparentSponsorBundleImageUrl(PackColor(packCode)), texture);
}

void GenericTextureRewardEntry::Init(const std::string& equipmentCode) {
  ForgetPicture(this, *texture);
  const auto definition = EquipmentDefRepository::Find(equipmentCode);
  const std::string picture = definition ? definition->zazUrazData.imageLarge : "";
  if (placeholder) placeholder->SetActive(picture.empty());
  if (!picture.empty()) ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(picture), texture);
}
