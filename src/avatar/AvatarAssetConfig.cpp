#include "avatar/AvatarAssetConfig.h"

#include "engine/data/FindFirst.h"
#include "engine/data/XmlFields.h"

void WearableDef::Fields(XmlFields& f) {
  MobileAssetDef::Fields(f);
  f.Attribute("slot", slot);
  f.Attribute("isDefault", isDefault);
  f.Attribute("hasNoAsset", hasNoAsset);
  f.Attribute("id", id);
}
void AvatarAssetDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Element("skeleton", skeleton);
  f.List("wearableDefs", "wearableDef", wearableDefs);
}
void AvatarAssetConfig::Fields(XmlFields& f) {
  f.Attribute("defaultAssetId", defaultAssetId);
  f.List("avatarAssetDefs", "avatarAssetDef", avatarAssetDefs);
}
const AvatarAssetDef* AvatarAssetConfig::FindById(std::string_view id) const {
  return FindFirst(avatarAssetDefs, &AvatarAssetDef::id, id);
}
