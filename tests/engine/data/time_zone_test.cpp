/*
 * Checks that the next local midnight is found as a UTC time, at 08:00 in winter and 07:00 in
 * summer, and across both clock changes.
 */
#include <gtest/gtest.h>

#include "engine/data/Conversion.h"
#include "engine/data/TimeZone.h"

TEST(TimeZone, KnowsTheNextMidnightOfThePacificCoast) {
  const TimeZone& zone = TimeZone::Find("America/Los_Angeles");
  const struct {
    const char *now, *midnight;
  } rows[] = {{"2026-01-15T07:59:00Z", "2026-01-15 08:00"}, {"2026-01-15T08:00:00Z", "2026-01-16 08:00"},
              {"2026-07-01T06:59:00Z", "2026-07-01 07:00"}, {"2026-07-01T07:00:00Z", "2026-07-02 07:00"},
              {"2026-03-08T09:00:00Z", "2026-03-09 07:00"},   // the night in which summer time begins
              {"2026-11-01T07:30:00Z", "2026-11-02 08:00"}};  // and the one in which it ends
  // Midnight itself counts as past: 08:00 in January gives 08:00 a day later.
  for (const auto& row : rows) {
    EXPECT_EQ(ToText(zone.NextMidnight(*FromText<DateTime>(row.now)), "yyyy-MM-dd HH:mm"), row.midnight) << row.now;
  }
}
