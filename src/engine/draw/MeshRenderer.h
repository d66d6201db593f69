#pragma once
#include <vector>

#include "engine/draw/Mesh.h"
#include "engine/object/Component.h"

class Material;

// Shows a mesh at its object's place. Each part has the material of the same number; further ones draw the parts
// again from the first, and an empty one draws nothing.
class MeshRenderer final : public Component {
 public:
  Ref<Mesh> mesh;
  Ref<Mesh> caster;  // a coarser one that casts its shadow; none: it does so itself
  std::vector<Ref<Material>> materials;
  bool castsShadows = true, receivesShadows = true;

  Bounds WorldExtent() const;

  void Enabled() override;
  void Disabled() override;
};
