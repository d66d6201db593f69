#pragma once
#include <initializer_list>
#include <memory>

#include "avatar/AvatarAssetConfig.h"

class AvatarSkeletonAsset;
class LoadAssetsCommand;
class MeshRenderer;
struct Player;
struct PlayerAvatarAsset;

// What avatars wear. All but the last three need the downloaded definitions.
namespace AvatarLogic {
inline constexpr int avatarLayer = 12, inGameAvatarLayer = 0;  // "Avatar", for the menus, and "Default"

bool IsMenuAvatarReadyForEdits();

std::string MaleAvatarAssetId();
std::string FemaleAvatarAssetId();
// One that isn't known gives the default one.
std::shared_ptr<const AvatarAssetDef> FindAvatarAssetDef(std::string_view id);

// What a player has chosen for skin, face and hair; empty for all else.
std::string GetModelCodeForWearable(const Player* player, WearableSlot slot);
const WearableDef* GetWearable(std::string_view code, const AvatarAssetDef& def);
const WearableDef* GetWearableForPlayer(std::string_view code, const Player& player);  // among those of their gender
const WearableDef* GetWearableForActivePlayer(std::string_view code);
std::vector<std::string> GetWearableStringList(WearableSlot slot, std::string_view assetId);  // their ids
std::vector<WearableDef> GetAllWearables();
// For each slot what the player chose or wears, or its default. Without a player it is the signed-in player's apparel.
std::vector<WearableDef> GetWearableList(const AvatarAssetDef& def, const Player* player);

// Puts the wearables on the rig, in the colours of skin and hair.
void UpdateAvatarModel(const PlayerAvatarAsset& asset, LoadAssetsCommand& assets, AvatarSkeletonAsset& skeleton);
std::vector<MeshRenderer*> GetWearablesInSlots(const AvatarSkeletonAsset& skeleton,
                                               std::initializer_list<WearableSlot> slots);
void SetRenderBlendMode(const AvatarSkeletonAsset& skeleton, const std::string& property, int blendMode,
                        std::initializer_list<WearableSlot> slots);
}  // namespace AvatarLogic
