#include "engine/ui/WorldPanel.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/RenderTarget.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"
#include "engine/scene/Shapes.h"
#include "engine/ui/PanelDrawing.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/Widget.h"

static ProcessWide<std::vector<WorldPanel*>> worldPanels;

WorldPanel::WorldPanel(Camera* camera, Ref<Material> material) : camera(camera), material(std::move(material)) {}

void WorldPanel::Created() {
  renderer = gameObject->Add<MeshRenderer>();
  renderer->mesh = New<Mesh>(Shapes::ScreenQuad());
  renderer->materials = {material};
  renderer->castsShadows = renderer->receivesShadows = false;
  renderer->SetEnabled(false);
}

void WorldPanel::Enabled() { worldPanels->push_back(this); }
void WorldPanel::Disabled() { std::erase(*worldPanels, this); }

std::optional<Vector3> WorldPanel::PointUnder(const Vector2& pixel) const {
  if (!camera || !camera->IsActiveAndEnabled()) return {};
  const Ray ray = camera->ScreenToRay(pixel);
  const Vector3 facing = gameObject->transform.Forward();
  const float distance =
      glm::dot(gameObject->transform.Position() - ray.origin, facing) / glm::dot(ray.direction, facing);
  return distance >= 0 && std::isfinite(distance) ? std::optional(ray.At(distance)) : std::nullopt;
}

void WorldPanel::PaintAll() {
  if (!Graphics::Exists()) return;
  for (WorldPanel* panel : *worldPanels) panel->Paint();
}

void WorldPanel::Paint() {
  // Text is rendered for every size, so a panel that comes closer grows in steps.
  constexpr float stepsPerPixel = 16, mostPixelsPerUnit = 4, measuredUnits = 100;
  auto* const panel = gameObject->Find<UiPanel>();
  renderer->SetEnabled(false);
  if (!camera || !panel || !panel->IsEnabled()) return;

  const Transform& transform = gameObject->transform;
  const Vector3 origin = camera->WorldToScreen(transform.Position());
  const Vector3 above = camera->WorldToScreen(transform.TransformPoint({0, measuredUnits, 0}));
  const float seenPixelsPerUnit = glm::distance(Vector2(origin), Vector2(above)) / measuredUnits;
  const float pixelsPerUnit =
      std::min(std::round(seenPixelsPerUnit * stepsPerPixel) / stepsPerPixel, mostPixelsPerUnit);
  if (!(origin.z >= camera->nearPlane && pixelsPerUnit > 0)) return;

  const ShownPanel shown = panel->Show(*gameObject, pixelsPerUnit);
  if (!shown.canvas) return;
  if (std::exchange(painted, shown.shapes) != shown.shapes || shown.shapes->HaveDynamicContent()) {
    PaintWidgets(*shown.canvas, pixelsPerUnit);
  }
  material->SetColor("_Color", colors::White.WithAlpha(shown.alpha));
  PlaceMesh(origin, seenPixelsPerUnit);
  renderer->SetEnabled(true);
}

void WorldPanel::PaintWidgets(UiCanvas& canvas, float pixelsPerUnit) {
  constexpr float shadowRoom = 8, sizeStep = 16, reach = 2048;  // Small changes of a text fit into the same picture.
  const Rect bounds = Widget::BoundsOf(gameObject, gameObject).Grown(shadowRoom);
  pictureArea = {glm::clamp(glm::floor(bounds.min * pixelsPerUnit / sizeStep) * sizeStep, -reach, -sizeStep),
                 glm::clamp(glm::ceil(bounds.max * pixelsPerUnit / sizeStep) * sizeStep, sizeStep, reach)};
  const int width = int(pictureArea.Width()), height = int(pictureArea.Height());
  if (!picture || picture->Width() != width || picture->Height() != height) {
    picture = New<RenderTarget>(width, height);
    material->SetTexture("_MainTex", picture);
  }

  Graphics& graphics = Graphics::Now();
  graphics.SetTarget(picture);
  graphics.Clear(colors::None);
  canvas.Draw(glm::translate(Matrix4(1), Vector3(-pictureArea.Center() / pixelsPerUnit, 0)));
  graphics.SetTarget(nullptr);
}

// Aligns the pixels of the picture with those of the screen.
void WorldPanel::PlaceMesh(const Vector2& origin, float pixelsPerUnit) {
  const Rect area = pictureArea.Moved(glm::round(origin) - origin);
  const MeshData& quad = renderer->mesh->Data();
  std::vector<Vector3> places;
  for (const Vector2& at : quad.coordinates) places.emplace_back((area.min + at * area.Size()) / pixelsPerUnit, 0);
  if (places != quad.positions) renderer->mesh->Change().positions = places;
}
