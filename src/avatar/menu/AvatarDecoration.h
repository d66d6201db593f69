#pragma once
#include <string>
#include <vector>

#include "core/terms/WearableSlot.h"
#include "engine/object/Object.h"

class AvatarSkeletonAsset;
class Material;
class MeshRenderer;

// Highlights what a figure wears with an additional material. Does nothing if the figure is null.
struct AvatarDecoration {
  Ref<Material> material;
  std::string name;
  bool removeDuplicates = false;
  Ref<Material> filteredMaterial;           // used instead on meshes with one of these textures
  std::vector<std::string> filterTextures;  // parts of texture names

  void SetMaterial(const AvatarSkeletonAsset* figure, WearableSlot slot) const;
  void SetMaterial(const std::vector<MeshRenderer*>& renderers) const;
  static void RemoveMaterial(const AvatarSkeletonAsset* figure, std::string_view name);
};
