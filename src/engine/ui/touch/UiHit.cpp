#include "engine/ui/PanelDrawing.h"
#include "engine/ui/WorldPanel.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/UiInput.h"
#include "engine/ui/touch/UiReach.h"

namespace {
bool IsOpen(const GameObject& object, const Vector3& world) {
  bool inPanel = false;
  for (const GameObject* above = &object; above; above = above->Parent()) {
    const auto* panel = above->Find<UiPanel>();
    if (!panel) continue;
    inPanel = true;
    if (!panel->IsEnabled() || panel->Alpha() <= 0) return false;
    if (!panel->Clips()) continue;
    const Vector4 region = panel->FinalClipRegion();
    const Vector2 point(above->transform.InverseTransformPoint(world));
    if (!Rect::Around(Vector2(region), {region.z, region.w}).Contains(point)) return false;
  }
  return inPanel;
}

// Returns where a touch meets the object's plane, or nullopt if no camera shows the object.
std::optional<Vector3> PointUnder(const Vector2& pixel, const GameObject& object) {
  if (const UiCamera* camera = UiCamera::FindForLayer(object.layer)) {
    return camera->IsEnabled() ? std::optional(camera->ScreenToWorld(Vector3(pixel, 0))) : std::nullopt;
  }
  const auto* panel = object.FindInParents<WorldPanel>();
  return panel ? panel->PointUnder(pixel) : std::nullopt;
}

// Sibling indexes from the root of the world down to the object.
std::vector<int> PathOf(const GameObject* object) {
  std::vector<int> path;
  for (; object->Parent(); object = object->Parent()) path.push_back(object->SiblingIndex());
  std::ranges::reverse(path);
  return path;
}

bool IsIn(const GameObject* object, const GameObject* around) {
  while (object && object != around) object = object->Parent();
  return object;
}

struct Hit {
  GameObject* object;
  bool isSeen;  // in the visible area, not only in the margin for fingers
  std::ptrdiff_t panel = 0;
  int depth = 0;
  bool operator<(const Hit& other) const {
    if (panel != other.panel) return panel < other.panel;
    return depth != other.depth ? depth < other.depth : PathOf(object) < PathOf(other.object);
  }
};

void AddHit(std::vector<Hit>& hits, const Collider& collider, const Vector2& pixel) {
  const GameObject& object = *collider.gameObject;
  const std::optional<Vector3> world = PointUnder(pixel, object);
  if (!world) return;
  const Vector2 point(object.transform.InverseTransformPoint(*world));
  if (!collider.Area().Contains(point) || !IsOpen(object, *world)) return;
  hits.push_back({collider.gameObject, collider.SeenArea().Contains(point)});
}

// The free space of a list counts as part of the panel around it, so that buttons shown in an empty list can be
// pressed.
const UiPanel* PanelOf(const GameObject* object) {
  const UiPanel* around = object->Find<ScrollView>() && object->Parent() ? UiPanel::Of(object->Parent()) : nullptr;
  return around ? around : UiPanel::Of(object);
}

GameObject* FrontOf(std::vector<Hit>& hits, const std::vector<UiPanel*>& panels) {
  for (Hit& hit : hits) {
    const bool isInWorld = hit.object->FindInParents<WorldPanel>();  // and so behind everything on the screen
    hit.panel = isInWorld ? -1 : std::ranges::find(panels, PanelOf(hit.object)) - panels.begin();
    const auto* widget = hit.object->Find<Widget>();
    hit.depth = widget ? widget->Depth() : 0;
  }
  if (hits.empty()) return nullptr;
  std::sort(hits.rbegin(), hits.rend());
  GameObject* const front = hits.front().object;
  // The invisible margin around a small control ends where another control is visible.
  const auto seen = std::ranges::find_if(hits, &Hit::isSeen);
  const bool isControl = seen != hits.end() && seen->object->Find<Collider>()->leastSize != Vector2(0);
  return isControl && !IsIn(front, seen->object) ? seen->object : front;
}
}  // namespace

GameObject* UiInput::At(const Vector2& pixel) {
  std::vector<Hit> hits;
  for (const Collider* collider : Collider::All()) {
    if (collider->IsActiveAndEnabled()) AddHit(hits, *collider, pixel);
  }
  if (hits.size() <= 1) return hits.empty() ? nullptr : hits.front().object;
  return FrontOf(hits, PanelsFromBackToFront());
}

#ifndef NDEBUG
std::vector<GameObject*> ObjectsInReach() {
  // Most objects are far apart, so comparing their pixel areas first saves most of the work.
  struct Place {
    const Collider* collider;
    Rect pixels;
    Vector2 middle;
  };
  std::vector<Place> places;
  for (const Collider* collider : Collider::All()) {
    const UiCamera* camera = UiCamera::FindForLayer(collider->gameObject->layer);
    if (!collider->IsActiveAndEnabled() || !camera) continue;
    const Rect area = collider->Area();
    const auto pixelOf = [&](const Vector2& point) {
      return Vector2(camera->WorldToScreen(collider->gameObject->transform.TransformPoint(Vector3(point, 0))));
    };
    Rect pixels{pixelOf(area.min), pixelOf(area.min)};
    for (const Vector2& corner : {area.max, Vector2(area.min.x, area.max.y), Vector2(area.max.x, area.min.y)}) {
      pixels.min = glm::min(pixels.min, pixelOf(corner));
      pixels.max = glm::max(pixels.max, pixelOf(corner));
    }
    places.push_back({collider, pixels.Grown(1), pixelOf(area.Center())});
  }
  const auto panels = PanelsFromBackToFront();
  std::vector<GameObject*> inReach;
  for (const Place& place : places) {
    std::vector<Hit> hits;
    for (const Place& other : places) {
      if (other.pixels.Contains(place.middle)) AddHit(hits, *other.collider, place.middle);
    }
    if (FrontOf(hits, panels) == place.collider->gameObject) inReach.push_back(place.collider->gameObject);
  }
  return inReach;
}
#endif
