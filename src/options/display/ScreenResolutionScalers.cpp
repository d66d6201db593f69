/*
 * Applies layout corrections once at the start: each component picks the entries for the current
 * screen size, then scales, moves or plays tweens in list order.
 */
#include "options/display/ScreenResolutionScalers.h"

#include "engine/ui/Screen.h"
#include "ui/device/DeviceLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

// Returns the entries for the current screen size.
static std::vector<std::span<const float>> Fitting(const NumberList& entries, std::size_t length) {
  std::vector<std::span<const float>> fitting;
  // An incomplete entry at the end is dropped: with a length of 3, seven numbers are read as two
  // entries. The spans point into `entries`, which must not change meanwhile.
  for (std::size_t i = 0; i + length <= entries.size(); i += length) {
    const std::span entry = std::span(entries).subspan(i, length);
    if (entry[0] == float(Screen::Width()) && entry[1] == float(Screen::Height())) fitting.push_back(entry);
  }
  return fitting;
}

void MobileScreenResolutionScaler::Started() {
  if (DeviceLogic::IsDesktopBuild()) return;
  auto& transform = gameObject->transform;
  for (const auto entry : Fitting(scaleRatios, 5)) {
    if (entry[2] > 0) transform.SetLocalScale({entry[2], entry[2], 1});
    // The offsets of several matching entries add up, while the last positive factor replaces
    // earlier ones.
    transform.SetLocalPosition(transform.LocalPosition() + Vector3(entry[3], entry[4], 0));
  }
}
void ScreenResolutionScaler::Started() {
  if (DeviceLogic::IsMobileBuild()) return;
  for (const auto entry : Fitting(scaleRatios, 3)) gameObject->transform.SetLocalScale({entry[2], entry[2], 1});
}
void ScreenResolutionTweener::Started() {
  if (DeviceLogic::IsMobileBuild()) return;
  for (const auto entry : Fitting(scaleTweens, 3)) PlayTweenHelper::PlayTweenGroup(playTween, int(entry[2]), false);
}
