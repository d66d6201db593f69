#pragma once
#include "data/MaterialDef.h"

// Shows or hides parts of a model while another item is worn.
struct ConditionDef : NameRule {
  NESTED_ENUM(Action, Show, Hide, ShowOwner, HideOwner)

  Action action = Action::Show;
  std::string owner;
  void Fields(XmlFields& f);
};

// A model with its attachments and changed materials
struct MobileAssetDef {
  AssetRef asset;
  std::vector<AssetRef> additionalAssets;
  std::vector<MaterialDef> materialDefs;
  std::vector<ConditionDef> conditions;
  void Fields(XmlFields& f);

  const MaterialDef* FindMaterialDefByName(std::string_view name) const { return FindByName(materialDefs, name); }
  const ConditionDef* FindConditionDefByName(std::string_view name) const { return FindByName(conditions, name); }
};

// A model with a single material, or just a texture
struct SimpleAssetDef {
  AssetRef prefab, material, texture;
  void Fields(XmlFields& f);
};
