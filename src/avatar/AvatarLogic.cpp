#include "avatar/AvatarLogic.h"

#include "avatar/AvatarCustomizationConfig.h"
#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/PlayerAvatarAsset.h"
#include "core/logging/DebugUtils.h"
#include "data/LoadAssetsCommand.h"
#include "engine/data/FindFirst.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

namespace AvatarLogic {

// The first two gender options have the ids of the two rigs.
static std::string AssetIdOf(bool isMale) {
  using Config = AvatarCustomizationConfig;
  const auto& config = *Config::instance;
  const auto* genders =
      config ? FindFirst(config->configOptions, &Config::ConfigOption::id, Config::BodyPart::Gender) : nullptr;
  if (!genders || genders->optionValues.size() < 2) return {};
  const bool isMaleFirst = genders->optionValues[0].id.find("Male") != std::string::npos;
  return genders->optionValues[isMale == isMaleFirst ? 0 : 1].id;
}
std::string MaleAvatarAssetId() { return AssetIdOf(true); }
std::string FemaleAvatarAssetId() { return AssetIdOf(false); }

std::shared_ptr<const AvatarAssetDef> FindAvatarAssetDef(std::string_view id) {
  const auto& config = *AvatarAssetConfig::instance;
  if (!config) return nullptr;
  const AvatarAssetDef* def = config->FindById(id);
  if (!def) {
    DebugUtils::LogWarning("Using default avatar asset for id: " + std::string(id));
    def = config->FindById(config->defaultAssetId);
  }
  return {config, def};
}

std::string GetModelCodeForWearable(const Player* player, WearableSlot slot) {
  if (!player) return {};
  switch (slot) {
    case WearableSlot::Skin: return player->playerModel.skinToneCode;
    case WearableSlot::Head: return player->playerModel.faceCode;
    case WearableSlot::Hair: return player->playerModel.hairStyleCode;
    case WearableSlot::HairColor: return player->playerModel.hairColorCode;
    default: return {};
  }
}

const WearableDef* GetWearable(std::string_view code, const AvatarAssetDef& def) {
  return FindFirst(def.wearableDefs, &WearableDef::id, code);
}

const WearableDef* GetWearableForPlayer(std::string_view code, const Player& player) {
  const std::string id = AssetIdOf(PlayerLogic::IsMale(player));
  const auto def = FindAvatarAssetDef(id);
  if (!def) DebugUtils::LogWarning("Unable to find asset config for: " + id);
  return def ? GetWearable(code, *def) : nullptr;
}
const WearableDef* GetWearableForActivePlayer(std::string_view code) {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player ? GetWearableForPlayer(code, *player) : nullptr;
}

static std::span<const AvatarAssetDef> AllAvatarAssetDefs() {
  const auto& config = *AvatarAssetConfig::instance;
  return config ? std::span(config->avatarAssetDefs) : std::span<const AvatarAssetDef>();
}
std::vector<std::string> GetWearableStringList(WearableSlot slot, std::string_view assetId) {
  std::vector<std::string> ids;
  for (const AvatarAssetDef& def : AllAvatarAssetDefs()) {
    for (const WearableDef& wearable : def.wearableDefs) {
      if (def.id == assetId && wearable.slot == slot) ids.push_back(wearable.id);
    }
  }
  return ids;
}
std::vector<WearableDef> GetAllWearables() {
  std::vector<WearableDef> all;
  for (const AvatarAssetDef& def : AllAvatarAssetDefs()) {
    all.insert(all.end(), def.wearableDefs.begin(), def.wearableDefs.end());
  }
  return all;
}

static std::string CodeFor(WearableSlot slot, const Player* player, const PlayerEquippedGear& gear) {
  switch (slot) {
    case WearableSlot::Torso: return gear.shirtAssetId;
    case WearableSlot::Pants: return gear.pantsAssetId;
    case WearableSlot::Feet: return gear.footwearAssetId;
    case WearableSlot::Hat: return gear.headwearAssetId;
    case WearableSlot::Gloves: return gear.gloveAssetId;
    default: return GetModelCodeForWearable(player, slot);
  }
}

std::vector<WearableDef> GetWearableList(const AvatarAssetDef& def, const Player* player) {
  const auto& current = PlayerLogic::CurrentPlayer();
  const PlayerEquippedGear gear = player    ? GearLogic::AvatarVisualGear(*player)
                                  : current ? current->playerEquippedGear
                                            : PlayerEquippedGear();
  const auto find = [&def](WearableSlot slot, auto&& isMeant) {
    return FindFirst(def.wearableDefs, [&](const WearableDef& one) { return one.slot == slot && isMeant(one); });
  };
  std::vector<WearableDef> list;
  for (const EnumMember& member : TableOf<WearableSlot>().members) {
    const auto slot = WearableSlot(member.value);
    const std::string code = CodeFor(slot, player, gear);
    const auto* chosen = find(slot, [&](const WearableDef& one) { return !one.isDefault && one.id == code; });
    if (!chosen) chosen = find(slot, [](const WearableDef& one) { return one.isDefault; });
    if (chosen) list.push_back(*chosen);
  }
  return list;
}

std::vector<MeshRenderer*> GetWearablesInSlots(const AvatarSkeletonAsset& skeleton,
                                               std::initializer_list<WearableSlot> slots) {
  std::vector<MeshRenderer*> found;
  for (const WearableSlot slot : slots) {
    for (MeshRenderer* renderer : skeleton.GetWearable(slot)) found.push_back(renderer);
  }
  return found;
}

void SetRenderBlendMode(const AvatarSkeletonAsset& skeleton, const std::string& property, int blendMode,
                        std::initializer_list<WearableSlot> slots) {
  for (MeshRenderer* renderer : GetWearablesInSlots(skeleton, slots)) {
    if (renderer->materials.empty() || !renderer->materials.front()) continue;
    Ref<Material>& material = renderer->materials.front();
    material = material->Copy();  // other figures may share the material
    material->SetFloat(property, float(blendMode));
  }
}

static void PutOn(const WearableDef& wearable, LoadAssetsCommand& assets, AvatarSkeletonAsset& skeleton) {
  const Ref<GameObject> model = assets.Instantiate(wearable, nullptr);
  if (!model) return DebugUtils::LogError("Unable to load the wearable " + wearable.id);
  const auto renderers = model->FindAllInChildren<MeshRenderer>();
  if (!renderers.empty()) skeleton.ClearRenderersForSlot(wearable.slot);
  for (MeshRenderer* renderer : renderers) skeleton.SetWearable(wearable.slot, renderer);
  const bool isPartOfRig = std::ranges::any_of(renderers, [&](auto* one) { return one->gameObject == model; });
  if (!isPartOfRig) model->Destroy();
}

static void ApplyCondition(const ConditionDef& condition, const std::vector<MeshRenderer*>& renderers) {
  using Action = ConditionDef::Action;
  const bool shows = condition.action == Action::Show || condition.action == Action::ShowOwner;
  const bool isForOwner = condition.action == Action::ShowOwner || condition.action == Action::HideOwner;
  for (const MeshRenderer* matching : renderers) {
    if (!condition.IsMatchingName(matching->gameObject->name)) continue;
    for (const MeshRenderer* target : renderers) {
      const bool isMeant = isForOwner ? target->gameObject->name == condition.owner : target == matching;
      if (isMeant) target->gameObject->SetActive(shows);
    }
  }
}

void UpdateAvatarModel(const PlayerAvatarAsset& asset, LoadAssetsCommand& assets, AvatarSkeletonAsset& skeleton) {
  const WearableDef *skin = nullptr, *hairColor = nullptr;
  for (const WearableDef& wearable : asset.wearableItems) {
    if (wearable.hasNoAsset) {
      skeleton.ClearRenderersForSlot(wearable.slot);
    } else if (wearable.slot == WearableSlot::Skin) {
      skin = &wearable;
    } else if (wearable.slot == WearableSlot::HairColor) {
      hairColor = &wearable;
    } else {
      PutOn(wearable, assets, skeleton);
    }
  }
  skeleton.InitGloveHands();
  using enum WearableSlot;
  if (hairColor) assets.ApplyMaterialDefs(*hairColor, GetWearablesInSlots(skeleton, {Hair, Head, Hat}));
  if (skin) assets.ApplyMaterialDefs(*skin, GetWearablesInSlots(skeleton, {Head, Torso, Pants}));

  const auto renderers = skeleton.GetAllWearables();
  for (const WearableDef& wearable : asset.wearableItems) {
    for (const ConditionDef& condition : wearable.conditions) ApplyCondition(condition, renderers);
  }
}
}  // namespace AvatarLogic
