#include "core/text/SteadyTime.h"

#include <optional>

#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"

static ProcessWide<std::optional<DateTime>> start;  // by the device's clock, which is asked only once

DateTime SteadyNow() {
  const TimeSpan passed = TimeSpan::FromSeconds(Clock::AwakeTime());
  if (!*start) *start = DateTime::UtcNow() - passed;
  return **start + passed;
}
