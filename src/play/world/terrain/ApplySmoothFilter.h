#pragma once
#include "engine/draw/Mesh.h"
#include "engine/ui/templates/TemplateParts.h"

// Gives the first skinned mesh at or below its object a smoothed copy in its place. Nothing in the game uses it yet.
class ApplySmoothFilter final : public TemplateParts {
 public:
  enum class SmoothFilterType { Laplacian, HCFilter };  // the second one shrinks a shape less

  // One pass. Corners at the same place count as one, so that seams stay closed.
  static std::vector<Vector3> Smoothed(const MeshData& mesh, SmoothFilterType type);

  void Created() override;

 private:
  Value<std::string> smoothFilterType{this, "smoothFilterType", "HCFilter"};
};
