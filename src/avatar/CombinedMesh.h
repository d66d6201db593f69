#pragma once
#include "engine/animation/SkinnedMesh.h"
#include "engine/draw/Material.h"

// Several skinned meshes as one, with a single material: their pictures lie side by side in one.
class CombinedMesh {
 public:
  // For this object, on these bones with their bind poses.
  CombinedMesh(GameObject* object, std::vector<Weak<GameObject>> bones, const std::vector<Matrix4>& bindPoses);

  void Add(const SkinnedMesh& mesh);
  void Finish();  // gives it to the object; without any mesh, nothing happens

 private:
  // What a mesh brings of the material. Those that look the same share it.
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
