#pragma once
#include "engine/draw/RenderTarget.h"
#include "engine/ui/templates/TemplateParts.h"

class Camera;

// Shows a 3D model, such as a club or a trophy, on the <texture> of its object. The model is clipped by its panel like
// any widget.
//   assets->Instantiate(def, model->Stage());
//   model->Fit();
class ClippedModel final : public TemplateParts {
 public:
  GameObject* Stage() const { return stage; }  // parent of the shown model; can be turned and moved
  void Fit();                                  // fits the whole model into the picture, for any rotation

 private:
  void Created() override;
  void Enabled() override;
  void Disabled() override;
  void LateUpdate() override;

  Value<float> viewAngle{this, "viewAngle", 10};  // degrees from above
  Value<float> turnSpeed{this, "turnSpeed", 0};   // degrees a second
  Ref<GameObject> set, stage;
  Ref<Camera> camera;
  Ref<RenderTarget> picture;
};
