#pragma once
#include <memory>

#include "engine/ui/templates/TemplateParts.h"

class Terrain;

// Keeps a ball's shadow under it. The class of the template "RenderObjects/BallShadow".
class BallShadow final : public TemplateParts {
 public:
  enum class Mode { Flying, Rolling };  // on the ground below the ball, or right at it

  Weak<GameObject> ball;
  std::shared_ptr<const Terrain> terrain;
  Mode mode = Mode::Flying;

  void LateUpdate() override;

 private:
  void Created() override;

  Value<Vector3> rollingOffset{this, "rollingOffset", Vector3(0)};
};
