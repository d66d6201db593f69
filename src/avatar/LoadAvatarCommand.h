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

  // In the order of the players; null if the body couldn't be loaded. Owned by the caller.
  std::vector<Ref<AvatarSkeletonAsset>> skeletonAvatarAssets;
  AvatarSkeletonAsset* FindSkeletonAsset(const PlayerAsset& player) const;

  Routine Reload();  // loads all avatars again and replaces the previous ones

  Event<void(float progress)> onProgress;  // 0 to 1

 private:
  Routine RunInternal() override { return Reload(); }
  void Build(const PlayerAvatarAsset& player);
  void Dress(const PlayerAvatarAsset& player, AvatarSkeletonAsset* skeleton);

  std::vector<PlayerAsset> playerAssets;
  bool combineSkinnedMeshes = false, applyWearables = false;
  Ref<LoadAssetsCommand> assets;  // contains the wearables
};
