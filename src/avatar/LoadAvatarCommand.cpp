/*
 * Loads the skeletons and wearables of a list of players, then builds a rig for each and dresses
 * it if asked to. `skeletonAvatarAssets` runs parallel to `playerAssets`, which is how
 * FindSkeletonAsset gets from a player to a rig.
 */
#include "avatar/LoadAvatarCommand.h"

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

Routine LoadAvatarCommand::Reload() {
  if (assets) assets->Destroy();
  // Empties the list before the old rigs go, so FindSkeletonAsset returns null while the new ones
  // load.
  for (const auto& skeleton : std::exchange(skeletonAvatarAssets, {})) {
    if (skeleton) skeleton->gameObject->Destroy();
  }
  assets = LoadAssetsCommand::Create(this);
  assets->importance = Importance::Decoration;  // the game can be played without a figure
  assets->onProgress.Add(this, [this](float progress) { onProgress.Raise(progress); });
  for (const PlayerAsset& player : playerAssets) {
    if (player->avatarAssetDef) assets->Add(player->avatarAssetDef->skeleton);
    for (const WearableDef& wearable : player->wearableItems) assets->Add(wearable);
  }
  co_await assets->RunAndWait();
  for (const PlayerAsset& player : playerAssets) Build(*player);
}

void LoadAvatarCommand::Build(const PlayerAvatarAsset& player) {
  const AvatarAssetDef* def = player.avatarAssetDef.get();
  // Added before anything can fail, so a player whose avatar didn't load leaves a null entry and
  // the later ones keep their index.
  auto& skeleton = skeletonAvatarAssets.emplace_back();
  const auto body = def ? assets->GetObject(def->skeleton, nullptr) : nullptr;
  if (!body) return DebugUtils::LogError("Unable to load the avatar " + (def ? def->id : "of a player without one"));
  body->name += "(Clone)";
  skeleton = body->Add<AvatarSkeletonAsset>();
  if (combineSkinnedMeshes) skeleton->CombineSkinnedWearables();
  if (applyWearables) Dress(player, skeleton);
}

AvatarSkeletonAsset* LoadAvatarCommand::FindSkeletonAsset(const PlayerAsset& player) const {
  const auto index = std::size_t(std::ranges::find(playerAssets, player) - playerAssets.begin());
  // An unknown player gets the index past the last one, which has no rig.
  return index < skeletonAvatarAssets.size() ? static_cast<AvatarSkeletonAsset*>(skeletonAvatarAssets[index]) : nullptr;
}

// Needs the assets from Reload, since the wearables are taken from them.
void LoadAvatarCommand::Dress(const PlayerAvatarAsset& player, AvatarSkeletonAsset* skeleton) {
  if (!assets) return DebugUtils::LogError("No asset command exists.");
  if (!skeleton) return DebugUtils::LogError("No associated skeleton.");
  AvatarLogic::UpdateAvatarModel(player, *assets, *skeleton);
}
