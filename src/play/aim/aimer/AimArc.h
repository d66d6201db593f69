#pragma once
#include <memory>

#include "engine/ui/templates/TemplateParts.h"

struct ShotParameters;

// The line from the ball to the aim: an arc through the air, or a strip on the ground for a putt.
class AimArc final : public TemplateParts {
 public:
  void BeginShotSetup(const std::shared_ptr<ShotParameters>& shot);
  void EndShotSetup();
  void OnAimPanelPressed(bool pressed);
  void SetIsPuttVisualizationActive(bool active);  // the strip makes way for the predicted line
  void MarkDirty();
};
