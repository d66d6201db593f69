#include "engine/ui/touch/PressSeries.h"

#include <limits>

#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/UiInput.h"

namespace {
struct Series {
  double beganAt = 0;
  double pressedAt = -std::numeric_limits<double>::infinity();
};
ProcessWide<Series> series;

double SeriesBegin() {
  const double now = Clock::UnscaledTime();
  return now - series->pressedAt <= PressSeries::longestGap ? series->beganAt : now;
}
}  // namespace

void PressSeries::Count() { *series = {.beganAt = SeriesBegin(), .pressedAt = Clock::UnscaledTime()}; }

bool PressSeries::WaitsForPause(const GameObject* object) {
  const auto* button = object ? object->Find<Button>() : nullptr;
  return button && button->spendsOrDeletes;
}
bool PressSeries::CanMean(const GameObject* object, double thereSince) {
  const double readUntil = WaitsForPause(object) ? SeriesBegin() : Clock::UnscaledTime();
  return readUntil - thereSince >= UiInput::moment;
}
