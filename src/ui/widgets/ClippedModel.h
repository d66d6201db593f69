#pragma once
#include "engine/draw/RenderTarget.h"
#include "engine/ui/templates/TemplateParts.h"

class Camera;

// Shows a model of the world on the <texture> that it stands on: a club, a trophy, a figure. Like every widget it ends
// where its panel is clipped.
//   assets->Instantiate(def, model->Stage());
//   model->Fit();
class ClippedModel final : public TemplateParts {
 public:
  GameObject* Stage() const { return stage; }  // what stands below it is shown; it can be turned and moved
  void Fit();                                  // has all of it in the picture, however it is turned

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
