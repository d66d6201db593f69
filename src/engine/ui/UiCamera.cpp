/*
 * Lists the cameras so that one can be found by its layer, and converts points between world,
 * viewport and screen. World y runs from -1 to 1 and x from minus to plus the aspect ratio; z
 * passes through unchanged.
 */
#include "engine/ui/UiCamera.h"

#include "engine/object/ProcessWide.h"
#include "engine/ui/Screen.h"

static ProcessWide<std::vector<UiCamera*>> all;

void UiCamera::Created() { all->push_back(this); }
void UiCamera::Destroyed() { std::erase(*all, this); }

UiCamera* UiCamera::FindForLayer(int layer) {
  for (UiCamera* camera : *all) {
    // Of several cameras on a layer, the first created is returned.
    if (camera->gameObject->layer == layer) return camera;
  }
  return nullptr;
}

static float Aspect() { return float(Screen::Width()) / float(Screen::Height()); }

// On a 200 by 100 screen the aspect is 2, so world (1, 0) becomes (0.75, 0.5).
Vector3 UiCamera::WorldToViewport(const Vector3& world) const {
  return {(world.x / Aspect() + 1) / 2, (world.y + 1) / 2, world.z};
}
Vector3 UiCamera::ViewportToWorld(const Vector3& point) const {
  return {(point.x * 2 - 1) * Aspect(), point.y * 2 - 1, point.z};
}
Vector3 UiCamera::WorldToScreen(const Vector3& world) const {
  const Vector2 inside = viewport.min + Vector2(WorldToViewport(world)) * viewport.Size();
  return {inside * Vector2(Screen::Width(), Screen::Height()), world.z};
}
// Undoes WorldToScreen step by step; the viewport's size must not be zero on either axis.
Vector3 UiCamera::ScreenToWorld(const Vector3& pixel) const {
  const Vector2 inside = Vector2(pixel) / Vector2(Screen::Width(), Screen::Height());
  return ViewportToWorld({(inside - viewport.min) / viewport.Size(), pixel.z});
}
