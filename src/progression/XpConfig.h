#pragma once
#include "engine/data/XmlFields.h"

// The experience that players get for playing day after day.
struct XpConfig {
  static constexpr const char* XmlName = "xp";

  struct Event {
    std::string category, id;
    std::int32_t number = 0, value = 0;
    void Fields(XmlFields& f);
  };
  struct Day {
    std::int32_t dayNr = 0;  // 1 is the first of the streak
    std::int32_t baseXp = 0, baseMultiplier = 0, streakMultiplier = 0;
    void Fields(XmlFields& f);
    std::int32_t StreakXP() const { return baseXp * baseMultiplier + dayNr * streakMultiplier; }
  };

  std::vector<Event> events;
  std::vector<Day> days;
  Day defaultDay;  // for unlisted days
  void Fields(XmlFields& f);
  static XpConfig& Instance();

  const Event* FindEventById(std::string_view id) const;
  const Day* GetConsecutiveDayBonus(int dayNr) const;
  std::optional<Day> GetConsecutiveDayBonusId(int dayNr) const;  // last listed day >= `dayNr` or default; none on day 1
  bool IsMilestone(int dayNr) const;
  std::vector<Day> GetConsecutiveDayBonusRange(int first, int count) const;  // unlisted days get the default
};
