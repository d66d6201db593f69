/*
 * Reads the experience settings from XML and answers questions about events and streak days. The
 * XML nests the days two elements deep, while XpConfig is flat, so small adapter structs hold a
 * reference to the config and write straight into it. The lookups differ in what they do for an
 * unlisted day: a null pointer, the default day or no value.
 */
#include "progression/XpConfig.h"

#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"

XpConfig& XpConfig::Instance() { return Downloaded<XpConfig>(); }

namespace {
struct Days {
  XpConfig& config;
  void Fields(XmlFields& f) {
    // The default day gets no day number from the file; it stays 0 until
    // GetConsecutiveDayBonusRange fills it in on a copy.
    f.Attribute("defaultMultiplier", config.defaultDay.baseMultiplier);
    f.Attribute("defaultStreakMultiplier", config.defaultDay.streakMultiplier);
    f.Attribute("defaultBaseXp", config.defaultDay.baseXp);
    f.List(nullptr, "day", config.days);
  }
};
struct ConsecutiveXP {
  XpConfig& config;
  void Fields(XmlFields& f) { f.Element("days", Days{config}); }
};
}  // namespace

void XpConfig::Fields(XmlFields& f) {
  f.List("events", "event", events);
  f.Element("consecutiveXp", ConsecutiveXP{*this});
}
void XpConfig::Event::Fields(XmlFields& f) {
  f.Attribute("category", category);
  f.Attribute("id", id);
  f.Attribute("nr", number);
  f.Attribute("value", value);
}
void XpConfig::Day::Fields(XmlFields& f) {
  f.Attribute("dayNr", dayNr);
  f.Attribute("baseXp", baseXp);
  f.Attribute("baseMultiplier", baseMultiplier);
  f.Attribute("streakMultiplier", streakMultiplier);
}

const XpConfig::Event* XpConfig::FindEventById(std::string_view id) const { return FindFirst(events, &Event::id, id); }
const XpConfig::Day* XpConfig::GetConsecutiveDayBonus(int dayNr) const { return FindFirst(days, &Day::dayNr, dayNr); }
std::optional<XpConfig::Day> XpConfig::GetConsecutiveDayBonusId(int dayNr) const {
  if (dayNr < 2) return std::nullopt;
  // Searches from the back of the list. With days 2, 3 and 5 listed in that order, day 3 gives the
  // entry for 5, and day 6 gives the default.
  const auto last = std::find_if(days.rbegin(), days.rend(), [&](const Day& day) { return day.dayNr >= dayNr; });
  return last == days.rend() ? defaultDay : *last;
}
bool XpConfig::IsMilestone(int dayNr) const {
  return std::ranges::any_of(days, [&](const Day& day) { return day.dayNr == dayNr && day.baseMultiplier > 1; });
}
std::vector<XpConfig::Day> XpConfig::GetConsecutiveDayBonusRange(int first, int count) const {
  std::vector<Day> range;
  for (int dayNr = first; dayNr < first + count; ++dayNr) {
    const Day* listed = GetConsecutiveDayBonus(dayNr);
    range.push_back(listed ? *listed : defaultDay);
    // StreakXP multiplies by dayNr, so a copy of the default needs the real day number.
    range.back().dayNr = dayNr;
  }
  return range;
}
