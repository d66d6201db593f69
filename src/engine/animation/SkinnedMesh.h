#pragma once
#include <memory>

#include "engine/animation/Skin.h"
#include "engine/draw/Mesh.h"
#include "engine/object/Component.h"

// Bends the mesh of the MeshRenderer beside it with its bones. The renderer shows a copy that is posed before each
// drawing in which a bone has moved, so shaders, shadows and bounds need to know nothing of bones.
class SkinnedMesh final : public Component {
 public:
  SkinnedMesh(Ref<Mesh> atRest, std::shared_ptr<const Skin> skin);

  const Ref<Mesh> atRest;
  const std::shared_ptr<const Skin> skin;

  // Those of the skin, in its order. What hangs on one that is missing stays at rest.
  const std::vector<Weak<GameObject>>& Bones() const { return bones; }
  void SetBones(std::vector<Weak<GameObject>> to);

  void Pose();            // for whoever wants the shape or its bounds before the next drawing
  static void PoseAll();  // those that are switched on

  void Enabled() override;
  void Disabled() override;

 private:
  std::vector<Matrix4> BoneMatrices() const;
  bool HasMoved();
  Ref<Mesh> MakeCaster();

  std::vector<Weak<GameObject>> bones;
  Ref<Mesh> posed, caster;
  std::vector<std::uint32_t> castingCorners;  // those of the shape that the caster has, in its order
  std::optional<std::uint64_t> posedVersion;
};
