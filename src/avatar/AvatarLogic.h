#pragma once
#include <initializer_list>
#include <memory>

#include "avatar/AvatarAssetConfig.h"

class AvatarSkeletonAsset;
class LoadAssetsCommand;
class MeshRenderer;
struct Player;
struct PlayerAvatarAsset;

// The avatars' wearables. All functions but the last three need the downloaded definitions.
namespace AvatarLogic {
inline constexpr int avatarLayer = 12, inGameAvatarLayer = 0;  // "Avatar", for the menus, and "Default"

bool IsMenuAvatarReadyForEdits();

std::string MaleAvatarAssetId();
std::string FemaleAvatarAssetId();
// Returns the default for an unknown id.
std::shared_ptr<const AvatarAssetDef> FindAvatarAssetDef(std::string_view id);

// The player's choice of skin, face and hair; empty for other slots.
std::string GetModelCodeForWearable(const Player* player, WearableSlot slot);
const WearableDef* GetWearable(std::string_view code, const AvatarAssetDef& def);
const WearableDef* GetWearableForPlayer(std::string_view code, const Player& player);  // for the player's gender
const WearableDef* GetWearableForActivePlayer(std::string_view code);
std::vector<std::string> GetWearableStringList(WearableSlot slot, std::string_view assetId);  // their ids
std::vector<WearableDef> GetAllWearables();
// Returns for each slot the player's choice or apparel, or the slot's default. If `player` is null, uses the signed-in
// player's apparel.
std::vector<WearableDef> GetWearableList(const AvatarAssetDef& def, const Player* player);

// Puts the wearables on the rig, in the colours of skin and hair.
void UpdateAvatarModel(const PlayerAvatarAsset& asset, LoadAssetsCommand& assets, AvatarSkeletonAsset& skeleton);
std::vector<MeshRenderer*> GetWearablesInSlots(const AvatarSkeletonAsset& skeleton,
                                               std::initializer_list<WearableSlot> slots);
void SetRenderBlendMode(const AvatarSkeletonAsset& skeleton, const std::string& property, int blendMode,
                        std::initializer_list<WearableSlot> slots);
}  // namespace AvatarLogic
