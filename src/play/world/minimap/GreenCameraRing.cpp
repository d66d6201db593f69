/*
 * Steps through a list of views by index, wrapping at both ends. Begin stores the golfer's view,
 * from which Build makes the list, so GoTo finds nothing without an earlier Begin. Leave resets
 * the indices but keeps the list.
 */
#include "play/world/minimap/GreenCameraRing.h"

#include <algorithm>

#include "play/world/camera/CameraSelection.h"

void GreenCameraRing::Build() {
  cameras.clear();
  if (avatarCamera) cameras = CameraSelection::Create().GetGreenRotationCameras(*avatarCamera);
}

std::optional<int> GreenCameraRing::Find(const std::optional<CoverageDef>& view) const {
  const auto found = std::ranges::find(cameras, view);
  return found == cameras.end() ? std::nullopt : std::optional(int(found - cameras.begin()));
}

bool GreenCameraRing::Begin(const std::optional<CoverageDef>& avatarView) {
  avatarCamera = avatarView;
  Build();
  const auto place = Find(avatarCamera);
  if (place) beginning = current = *place;
  return place.has_value();
}

bool GreenCameraRing::GoTo(const CoverageDef& view) {
  Build();
  const auto place = Find(view);
  if (place) current = *place;
  return place.has_value();
}

void GreenCameraRing::Leave() { beginning = current = none; }

std::optional<CoverageDef> GreenCameraRing::GetNextGreenCamera(int direction) {
  const int count = int(cameras.size()), next = current + direction;
  if (count == 0) return {};
  // With four views, 3 + 1 wraps to 0 and 0 - 1 to 3. After Leave, a step forward gives the first
  // view.
  current = next >= count ? 0 : next < 0 ? count - 1 : next;
  return cameras[std::size_t(current)];
}
