#pragma once
#include "core/NotBuilt.h"

class AvatarSkeletonAsset;
class LoadAssetsCommand;
struct PlayerAvatarAsset;

namespace AvatarLogic {
// Puts the wearables, the skin and the colour of the hair on the body.
inline void UpdateAvatarModel(const PlayerAvatarAsset& /*asset*/, LoadAssetsCommand& /*assets*/,
                              AvatarSkeletonAsset& /*skeleton*/) {
  NotBuilt("avatars that wear something");
}
}  // namespace AvatarLogic
