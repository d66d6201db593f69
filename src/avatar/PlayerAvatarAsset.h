#pragma once
#include <memory>

#include "avatar/AvatarAssetConfig.h"

struct Player;

// The assets of one player's avatar.
struct PlayerAvatarAsset {
  std::shared_ptr<const AvatarAssetDef> avatarAssetDef;
  std::vector<WearableDef> wearableItems;  // one for each slot that has any, in the order of the slots

  static PlayerAvatarAsset For(const Player& player);
  void UpdateWearables(const Player& player);  // after a change of the player's look
};
