#pragma once
#include <memory>

#include "core/terms/WearableSlot.h"
#include "data/MobileAssetDef.h"
#include "engine/object/ProcessWide.h"

// Something that an avatar wears, or the colour of its skin or hair.
struct WearableDef : MobileAssetDef {
  WearableSlot slot = WearableSlot::Skin;
  bool isDefault = false;   // worn when nothing else fits the slot
  bool hasNoAsset = false;  // choosing it empties the slot
  std::string id;
  void Fields(XmlFields& f);
};

// A body and the wearables that fit it.
struct AvatarAssetDef {
  std::string id;
  AssetRef skeleton;
  std::vector<WearableDef> wearableDefs;
  void Fields(XmlFields& f);
};

// The models of avatars: "avatarAssetConfig.xml".
struct AvatarAssetConfig {
  static constexpr const char* XmlName = "avatarAssetConfig";

  std::string defaultAssetId;
  std::vector<AvatarAssetDef> avatarAssetDefs;
  void Fields(XmlFields& f);
  const AvatarAssetDef* FindById(std::string_view id) const;

  static inline ProcessWide<std::shared_ptr<const AvatarAssetConfig>> instance;  // null until loaded
};
