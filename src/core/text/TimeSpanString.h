#pragma once
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"
#include "engine/data/TimeSpan.h"
#include "engine/object/Component.h"

// Formats a time span with the units chosen by its panel: "2 hrs 5 min", or "2 hours" if the other unit is zero.
class TimeSpanString final : public Component {
 public:
  NESTED_ENUM(TimeUnit, Days, Hours, Minutes, Seconds)
  std::vector<TimeUnit> usedUnits;

  std::string ToString(TimeSpan span) const;
};
