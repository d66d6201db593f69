#pragma once
#include "engine/animation/SkinnedMesh.h"
#include "engine/draw/Material.h"

// Merges several skinned meshes into one with a single material. Their textures are combined in an atlas.
class CombinedMesh {
 public:
  CombinedMesh(GameObject* object, std::vector<Weak<GameObject>> bones, const std::vector<Matrix4>& bindPoses);

  void Add(const SkinnedMesh& mesh);
  void Finish();  // adds the merged mesh to the object, unless it is empty

 private:
  // The part of a material that differs between meshes. Equal looks share a place in the atlas.
  struct Look {
    Ref<Texture> picture, bumps;
    Color color;
    bool operator==(const Look&) const = default;
  };
  std::size_t IndexOf(const Look& look);
  Ref<Material> MakeMaterial();

  GameObject* const object;
  const std::vector<Weak<GameObject>> bones;
  Skin skin;
  MeshData data;
  std::vector<Look> looks;
  std::vector<std::size_t> lookOfCorner;
};
