/*
 * Downloads the skeletons and wearables of several players together, then creates a body for each
 * player and dresses it if asked to. The list of skeletons runs parallel to the list of players,
 * and FindSkeletonAsset relies on equal indexes. ApplyWearables needs the finished download and
 * the player's skeleton, and logs an error without them.
 */
#include "data/LoadAvatarCommand.h"

#include "avatar/AvatarLogic.h"
#include "core/logging/DebugUtils.h"

Ref<LoadAvatarCommand> LoadAvatarCommand::Create(BaseCommand* parent, std::vector<PlayerAsset> playerAssets,
                                                 bool combineSkinnedMeshes, bool applyWearables) {
  const auto command = TypedBaseCommand::Create(parent);
  command->playerAssets = std::move(playerAssets);
  command->combineSkinnedMeshes = combineSkinnedMeshes;
  command->applyWearables = applyWearables;
  return command;
}

Routine LoadAvatarCommand::RunInternal() {
  assets = LoadAssetsCommand::Create(this);
  for (const PlayerAsset& player : playerAssets) {
    assets->Add(player->avatarAssetDef.skeleton);
    for (const WearableDef& wearable : player->wearableItems) assets->Add(wearable);
  }
  co_await assets->RunAndWait();

  for (const PlayerAsset& player : playerAssets) {
    const auto body = assets->GetObject(player->avatarAssetDef.skeleton, nullptr);
    // The entry is added before the body is checked. If the first of three bodies is missing,
    // index 0 holds null and the second player is still found at index 1.
    auto& skeleton = skeletonAvatarAssets.emplace_back();
    if (!body) {
      DebugUtils::LogError("Unable to load the avatar " + player->avatarAssetDef.id);
      continue;
    }
    skeleton = body->Add<AvatarSkeletonAsset>();
    if (combineSkinnedMeshes) skeleton->CombineSkinnedWearables();
    if (applyWearables) ApplyWearables(player);
  }
}

AvatarSkeletonAsset* LoadAvatarCommand::FindSkeletonAsset(const PlayerAsset& player) const {
  const auto found = std::ranges::find(playerAssets, player);
  // An unknown player gives the size of the player list, which lies past the skeletons of a run,
  // so the result is null. The same holds for a player whose turn hasn't come yet.
  const auto index = std::size_t(found - playerAssets.begin());
  return index < skeletonAvatarAssets.size() ? static_cast<AvatarSkeletonAsset*>(skeletonAvatarAssets[index]) : nullptr;
}

void LoadAvatarCommand::ApplyWearables(const PlayerAsset& player) {
  AvatarSkeletonAsset* skeleton = FindSkeletonAsset(player);
  if (!assets) return DebugUtils::LogError("No asset command exists.");
  if (!skeleton) return DebugUtils::LogError("No associated skeleton.");
  AvatarLogic::UpdateAvatarModel(*player, *assets, *skeleton);
}
