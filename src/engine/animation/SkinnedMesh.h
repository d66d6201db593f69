#pragma once
#include <memory>

#include "engine/animation/Skin.h"
#include "engine/draw/Mesh.h"
#include "engine/object/Component.h"

// Deforms the mesh of the MeshRenderer on the same object with its bones. The renderer shows a copy that is updated
// before rendering if a bone has moved, so shaders, shadows and bounds don't have to handle bones.
class SkinnedMesh final : public Component {
 public:
  SkinnedMesh(Ref<Mesh> atRest, std::shared_ptr<const Skin> skin);

  const Ref<Mesh> atRest;
  const std::shared_ptr<const Skin> skin;

  // The objects of the skin's bones, in its order. Vertices of a missing bone stay at rest.
  const std::vector<Weak<GameObject>>& Bones() const { return bones; }
  void SetBones(std::vector<Weak<GameObject>> to);

  void Pose();            // call this if the shape or its bounds are needed before rendering
  static void PoseAll();  // all enabled meshes

  void Enabled() override;
  void Disabled() override;

 private:
  std::vector<Matrix4> BoneMatrices() const;
  bool HasMoved();
  Ref<Mesh> MakeCaster();

  std::vector<Weak<GameObject>> bones;
  Ref<Mesh> posed, caster;
  std::vector<std::uint32_t> castingCorners;  // the full mesh's vertex for each vertex of the caster
  std::optional<std::uint64_t> posedVersion;
};
