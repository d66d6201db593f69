#pragma once
#include "engine/draw/Mesh.h"
#include "engine/ui/templates/TemplateParts.h"

// Replaces the first skinned mesh at or below its object with a smoothed copy. Nothing in the game uses it yet.
class ApplySmoothFilter final : public TemplateParts {
 public:
  enum class SmoothFilterType { Laplacian, HCFilter };  // HCFilter shrinks a shape less

  // One pass. Vertices at the same position count as one, so that seams stay closed.
  static std::vector<Vector3> Smoothed(const MeshData& mesh, SmoothFilterType type);

  void Created() override;

 private:
  Value<std::string> smoothFilterType{this, "smoothFilterType", "HCFilter"};
};
