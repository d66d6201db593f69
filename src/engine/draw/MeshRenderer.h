#pragma once
#include <vector>

#include "engine/draw/Mesh.h"
#include "engine/object/Component.h"

class Material;

// Draws a mesh at its object's position. Material i draws part i; further materials draw the parts again from the
// first, and a null one draws nothing.
class MeshRenderer final : public Component {
 public:
  Ref<Mesh> mesh;
  Ref<Mesh> caster;  // a coarser mesh that casts the shadow; null: `mesh` does
  std::vector<Ref<Material>> materials;
  bool castsShadows = true, receivesShadows = true;

  Bounds WorldExtent() const;

  void Enabled() override;
  void Disabled() override;
};
