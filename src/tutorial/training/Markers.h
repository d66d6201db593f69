#pragma once
#include "engine/ui/UiCamera.h"
#include "engine/ui/Widget.h"

// Move the markers of the lessons to the controls of other panels.
namespace Markers {
inline void MoveTo(Widget& marker, const Vector3& world) {
  const Vector3 local = marker.gameObject->Parent()->transform.InverseTransformPoint(world);
  marker.MoveFromPlace(Vector2(local) - marker.Place());
}
inline Vector3 FromScreen(const Widget& marker, const Vector3& pixel) {
  return UiCamera::FindForLayer(marker.gameObject->layer)->ScreenToWorld(pixel);
}
inline void MoveToScreen(Widget& marker, const Vector3& pixel) { MoveTo(marker, FromScreen(marker, pixel)); }
}  // namespace Markers
