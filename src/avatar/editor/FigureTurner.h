#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// The controls that turn the figure: two buttons to hold, and a surface to drag.
class FigureTurner final : public TemplateParts {
 public:
  Part<GameObject> dragObject{this, "dragObject"};

  // Returns the rotation for this frame in degrees. A drag is measured in pixels and scaled by `seconds`.
  float TakeAngle(float seconds);
  void ShowButtons(bool show);

 private:
  void Created() override;
  void Disabled() override;
  void OnPressDrag(GameObject* object, bool pressed);

  Part<Button> rotateLeft{this, "rotateLeft"}, rotateRight{this, "rotateRight"};
  Value<float> rotationFactor{this, "rotationFactor", 3}, dragRotationFactor{this, "dragRotationFactor", 11};
  float rotationDirection = 0, lastPointerX = 0;
  bool isDragging = false;
};
