#pragma once
#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/PlayerAvatarAsset.h"
#include "data/LoadAssetsCommand.h"

// Loads and builds the avatars of players.
class LoadAvatarCommand final : public TypedBaseCommand<LoadAvatarCommand> {
 public:
  using PlayerAsset = std::shared_ptr<const PlayerAvatarAsset>;
  static Ref<LoadAvatarCommand> Create(BaseCommand* parent, std::vector<PlayerAsset> playerAssets,
                                       bool combineSkinnedMeshes, bool applyWearables);

  // In the order of the players; absent where the body couldn't be loaded. They belong to the caller.
  std::vector<Ref<AvatarSkeletonAsset>> skeletonAvatarAssets;
  AvatarSkeletonAsset* FindSkeletonAsset(const PlayerAsset& player) const;

  Routine Reload();  // anew, in place of those that it built

  Event<void(float progress)> onProgress;  // 0 to 1

 private:
  Routine RunInternal() override { return Reload(); }
  void Build(const PlayerAvatarAsset& player);
  void Dress(const PlayerAvatarAsset& player, AvatarSkeletonAsset* skeleton);

  std::vector<PlayerAsset> playerAssets;
  bool combineSkinnedMeshes = false, applyWearables = false;
  Ref<LoadAssetsCommand> assets;  // the wearables are taken from it
};
