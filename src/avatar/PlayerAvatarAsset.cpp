#include "avatar/PlayerAvatarAsset.h"

#include "avatar/AvatarLogic.h"
#include "engine/data/Text.h"
#include "state/player/Player.h"

PlayerAvatarAsset PlayerAvatarAsset::For(const Player& player) {
  const std::string& id = player.mobileAvatarAssetId.empty() ? player.avatarAssetId : player.mobileAvatarAssetId;
  const bool isFemale = ContainsIgnoringCase(id, "female");
  PlayerAvatarAsset asset{
      AvatarLogic::FindAvatarAssetDef(isFemale ? AvatarLogic::FemaleAvatarAssetId() : AvatarLogic::MaleAvatarAssetId()),
      {}};
  asset.UpdateWearables(player);
  return asset;
}
void PlayerAvatarAsset::UpdateWearables(const Player& player) {
  if (avatarAssetDef) wearableItems = AvatarLogic::GetWearableList(*avatarAssetDef, &player);
}
