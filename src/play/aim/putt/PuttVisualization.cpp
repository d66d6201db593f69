/*
 * Turns a path in server coordinates into a trail mesh, with a sphere and a circle at its last
 * point. Updates count only between Start and Stop, and the length from the mesh decides the
 * radius.
 */
#include "play/aim/putt/PuttVisualization.h"

#include "core/util/MathHelper.h"
#include "engine/draw/Curve.h"
#include "engine/scene/WorldTemplate.h"
#include "play/aim/putt/PuttCone.h"

Ref<PuttVisualization> PuttVisualization::Create(GameObject* parent) {
  return WorldTemplate::Open<PuttVisualization>("RenderObjects/PuttVisualization", parent);
}

void PuttVisualization::Start() { isActive = true; }
void PuttVisualization::Stop() {
  // A second Stop, or one before Start, touches no objects.
  if (std::exchange(isActive, false)) HideLine();
}

void PuttVisualization::HideLine() {
  trail->ClearMesh();
  for (GameObject* object : {trail->gameObject, &*sphere, &*circle}) object->SetActive(false);
}

void PuttVisualization::UpdateVisualization(std::span<const Vector3> path) {
  if (!isActive) return;
  // Hides the line but stays active, so the next longer path shows it again.
  if (path.size() < 2) return HideLine();
  std::vector<Vector3> points(path.size());
  std::ranges::transform(path, points.begin(), MathHelper::JexToEnginePosition);
  const float radius = RadiusFor(trail->UpdateMesh(points));
  trail->SetDiscRadius(radius);
  sphere->transform.SetPosition(points.back());
  circle->transform.SetPosition(points.back());
  circle->transform.SetLocalScale({2 * radius, 1, 2 * radius});
  trail->gameObject->SetActive(true);
  sphere->SetActive(true);
  circle->SetActive(radius > 0);
}

float PuttVisualization::RadiusFor(float length) const {
  const NumberList& numbers = radiusCurve;
  Curve curve{.smooth = false};
  // The numbers {0, 0.1, 10, 0.5} give the keys (0, 0.1) and (10, 0.5). An odd number left at the
  // end is dropped.
  for (std::size_t i = 0; i + 1 < numbers.size(); i += 2) curve.keys.push_back({numbers[i], numbers[i + 1]});
  return length > 0 ? curve.At(length) : 0;
}
