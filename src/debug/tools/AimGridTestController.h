#pragma once
#include "engine/draw/Rect.h"
#include "play/aim/aimer/AimGrid.h"

// Shows the aim grid on wave-shaped ground. The A key changes the alpha, X and Y change the size, Shift reverses the
// change; R rebuilds the grid.
class AimGridTestController final : public TemplateParts {
 public:
  Value<float> amplitude{this, "amplitude", 1}, phase{this, "phase", 0}, frequency{this, "frequency", 0.31830987F};
  Value<float> phaseChange{this, "phaseChange", 0.2F};  // per second
  Value<float> gridSize{this, "gridSize", 1};
  Value<Vector2> gridOffset{this, "gridOffset", {0, 0}};
  Value<bool> updateMesh{this, "updateMesh", false};
  Rect gridExtent = Rect::FromSize({-9, -9}, {18, 18});

  float GetHeight(const Vector3& position) const;

 private:
  void Started() override;
  void Update() override;
  void ApplyRect();
  bool HandleKeys();  // true when the grid has another size

  Ref<AimGrid> aimGrid;
};
