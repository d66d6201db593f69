#pragma once
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"
#include "engine/data/TimeSpan.h"
#include "engine/object/Component.h"

// Writes a time span in words, with the units that its panel chose: "2 hrs 5 min", or "2 hours" when a unit is zero.
class TimeSpanString final : public Component {
 public:
  NESTED_ENUM(TimeUnit, Days, Hours, Minutes, Seconds)
  std::vector<TimeUnit> usedUnits;

  std::string ToString(TimeSpan span) const;
};
