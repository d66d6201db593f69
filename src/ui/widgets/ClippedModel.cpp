/*
 * Builds a separate scene with a stage, a lamp and a camera, and renders it into a picture for the
 * object's texture widget. The camera only works while the component is enabled. Fit() measures
 * what is on the stage at that moment, so it has to follow the creation of the model. Each late
 * update turns the stage and matches the picture to the widget's size on screen.
 */
#include "ui/widgets/ClippedModel.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/UiRoot.h"

// Each model has its own position, far from the course and from other models.
static Vector3 NextPlace() {
  // The remainder leaves 100 places, so the 101st model gets the place of the first again.
  static ProcessWide<int> count;
  return {float(++*count % 100) * 100, -10000, 0};
}

void ClippedModel::Created() {
  set = Own(GameObject::Create(gameObject->name + " model"));
  set->transform.SetLocalPosition(NextPlace());
  stage = GameObject::Create("Stage", set);
  GameObject::Create("Lamp", set)->AddPrepared<Light>([](Light& lamp) {
    lamp.gameObject->transform.SetLocalPosition({-6, 9, -12});
    lamp.kind = Light::Kind::Lamp;
    lamp.range = 40;
  });
  picture = New<RenderTarget>(1, 1);
  camera = GameObject::Create("Camera", set)->AddPrepared<Camera>([this](Camera& made) {
    made.target = picture;
    made.background = colors::None;
    made.fieldOfView = 20;
    made.SetEnabled(false);
  });
  if (auto* texture = gameObject->Find<TextureWidget>()) texture->SetTexture(picture);
}
void ClippedModel::Enabled() { camera->SetEnabled(true); }
void ClippedModel::Disabled() { camera->SetEnabled(false); }

void ClippedModel::Fit() {
  const Vector3 middle = stage->transform.Position();
  // The minimum keeps the distance and the near plane above 0 while the stage is empty.
  float radius = 0.01F;
  for (const auto* mesh : stage->FindAllInChildren<MeshRenderer>()) {
    const Bounds extent = mesh->WorldExtent();
    radius = std::max({radius, glm::distance(extent.min, middle), glm::distance(extent.max, middle)});
  }
  // At this distance the edge of the view just touches the sphere. With 20 degrees, sin(10°) is
  // about 0.174: a radius of 1 gives a distance of 5.76, and planes at 2.38 and 6.76.
  const float distance = radius / std::sin(glm::radians(camera->fieldOfView) / 2);
  camera->nearPlane = (distance - radius) / 2;
  camera->farPlane = distance + radius;
  Transform& eye = camera->gameObject->transform;
  // The rotation must be set first, since Forward() depends on it.
  eye.SetLocalEulerAngles({*viewAngle, 0, 0});
  eye.SetPosition(middle - eye.Forward() * distance);
}

void ClippedModel::LateUpdate() {
  if (turnSpeed != 0) {
    const float angle = stage->transform.LocalEulerAngles().y + turnSpeed * float(Clock::DeltaTime());
    stage->transform.SetLocalEulerAngles({0, angle, 0});
  }
  const auto* texture = gameObject->Find<TextureWidget>();
  const auto* root = UiRoot::Above(gameObject);
  if (!texture || !root) return;
  const float pixels = 1 / root->UnitsPerPixel();
  const int width = std::max(int(float(texture->Width()) * pixels), 1);
  const int height = std::max(int(float(texture->Height()) * pixels), 1);
  if (width != picture->Width() || height != picture->Height()) picture->Resize(width, height);
}
