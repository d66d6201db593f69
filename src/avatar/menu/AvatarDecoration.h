#pragma once
#include <string>
#include <vector>

#include "core/terms/WearableSlot.h"
#include "engine/object/Object.h"

class AvatarSkeletonAsset;
class Material;
class MeshRenderer;

// A material that is drawn over what a figure wears, to point at it. Without a figure nothing happens.
struct AvatarDecoration {
  Ref<Material> material;
  std::string name;
  bool removeDuplicates = false;
  Ref<Material> filteredMaterial;           // in its place on meshes with one of these textures
  std::vector<std::string> filterTextures;  // parts of their names

  void SetMaterial(const AvatarSkeletonAsset* figure, WearableSlot slot) const;
  void SetMaterial(const std::vector<MeshRenderer*>& renderers) const;
  static void RemoveMaterial(const AvatarSkeletonAsset* figure, std::string_view name);
};
