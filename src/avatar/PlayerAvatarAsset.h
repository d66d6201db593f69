#pragma once
#include "avatar/AvatarAssetConfig.h"

// What one player's avatar is built from.
struct PlayerAvatarAsset {
  AvatarAssetDef avatarAssetDef;
  std::vector<WearableDef> wearableItems;  // one for each slot that has any, in the order of the slots
};
