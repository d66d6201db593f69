/*
 * Works out the bonuses that come with time: daily games, club passes, the streak of days played
 * and the login calendar. No timer runs here; what has fallen due is granted when a player asks
 * for their status or plays a daily game. Due times are kept in the player's "Bonuses" record and
 * counts in the profile. AddBonusStatus grants first and then reports, and NoteGameFinished moves
 * the streak on.
 */
#include "Bonuses.h"

#include <algorithm>
#include <string>
#include <utility>

#include "Achievements.h"
#include "Boosts.h"
#include "ClubRecords.h"
#include "Experience.h"
#include "Prepared.h"
#include "Purse.h"
#include "SpenderEvent.h"
#include "common/Xml.h"
#include "play/Round.h"

namespace localserver {

namespace {

constexpr std::int64_t kBonusDay = 24 * 3'600'000;

// Time is counted from a midnight in UTC, so cutting off the remainder gives the last one:
// 90,000,000 becomes 86,400,000.
std::int64_t BeginOfDay(std::int64_t time) { return time - time % kBonusDay; }

constexpr const char* kPassDue = "UtcNextPass";

struct DailyGameNames {
  const char *count, *due, *secondsLeft;
};
// PlayDailyGame uses DailyGame as the index, so the order must be that of the enum: spin, then
// scratcher.
constexpr DailyGameNames kDailyGames[] = {
    {"CoinSpinCount", "UtcNextDailySpin", "SecondsUntilNextDailySpin"},
    {"CoinScratcherCount", "UtcNextDailyScratcher", "SecondsUntilNextDailyScratcher"},
};

// Counts midnights, not spans of 24 hours: a game at 23:59 is one day old at 00:01.
std::int64_t DaysSinceLastGame(const pugi::xml_node& profile) {
  return UtcMilliseconds() / kBonusDay - profile.attribute("LastGameFinishedDate").as_llong() / kBonusDay;
}

// A game played yesterday still holds the streak; after a whole day without one it reads as 0,
// though the stored count is unchanged.
int StreakOf(const pugi::xml_node& profile) {
  return DaysSinceLastGame(profile) > 1 ? 0 : profile.attribute("ConsecutiveDaysPlayedCount").as_int();
}

// The sample's calendar is half over. That of a new player begins with their first visit.
pugi::xml_node CalendarOf(const World& world, Player& player) {
  constexpr const char* kReply = "GetPlayerLoginCalendar";
  // This must be found out before Kept is called, as it depends on the calendar not being among
  // the player's replies yet.
  const bool begins = !player.hasPast && !player.replies.contains(kReply);
  auto calendar = Kept(world, player, kReply).child("Calendar");
  std::int64_t start = UtcMilliseconds();
  if (begins) Set(calendar, "UtcCalendarStart", start);
  for (auto day : calendar.child("Periods").children()) {
    if (begins) {
      Set(day, "IsClaimed", false);
      // Gives this day the current start and moves start on by 24 hours for the next one.
      Set(day, "UtcPeriodStart", std::exchange(start, start + kBonusDay));
    }
    // Rewards open at midnight UTC, not at the hour of the first visit. Repeating this on later
    // calls changes nothing.
    Set(day, "UtcPeriodStart", BeginOfDay(day.attribute("UtcPeriodStart").as_llong()));
  }
  return calendar;
}

void AddCalendarStatus(const pugi::xml_node& calendar, pugi::xml_node reply) {
  bool hasMore = false, isDue = false;
  for (const auto day : calendar.child("Periods").children()) {
    if (day.attribute("IsClaimed").as_bool()) continue;
    hasMore = true;
    // An unclaimed day that has begun can be claimed now, while hasMore also counts days still to
    // come.
    isDue = isDue || HasBegun(day);
  }
  const char* code = calendar.attribute("Code").value();
  Set(reply, "ActiveLoginCalendars", hasMore ? code : "");
  Set(reply, "LoginCalendarsWithUnclaimedRewards", isDue ? code : "");
}

// Players in a club get a pass every day, up to a maximum; a paid membership can raise the rate and the maximum.
// Returns when the next pass is due, or 0.
std::int64_t GrantPasses(const World& world, Player& player) {
  const auto benefits = BenefitsOf(world, player);
  // A rate of 2 gives a pass every 12 hours. The lower bound of 1 prevents a division by zero.
  const std::int64_t wait = kBonusDay / std::max(benefits.attribute("passGenerationRate").as_int(1), 1);
  const int most = benefits.attribute("passMaximum").as_int(1);
  auto times = Kept(world, player, "Bonuses");
  std::int64_t due = times.attribute(kPassDue).as_llong();
  const auto hasRoom = [&] { return player.profile.first_child().attribute("PassCount").as_int() < most; };
  // Makes up for passes missed while the player was away. If one was due 30 hours ago and the wait
  // is 24 hours, two are granted and the next is due in 18. It stops early when the maximum is
  // reached.
  for (; due && due <= UtcMilliseconds() && hasRoom(); due += wait) AddToProfile(player, "PassCount", 1);
  // The due time is put back below only for a club member with room for more. Someone at the
  // maximum therefore starts a full wait once there is room, instead of saving up time.
  times.remove_attribute(kPassDue);
  if (!ClubOf(world, player) || !hasRoom()) return 0;
  if (!due) due = UtcMilliseconds() + wait;
  Set(times, kPassDue, due);
  return due;
}

}  // namespace

// After a game has been played, the next free one is due on the next day at the latest. Players who have never had a
// game get one at once.
void GrantDailyGames(const World& world, Player& player) {
  auto times = Kept(world, player, "Bonuses");
  for (const DailyGameNames& game : kDailyGames) {
    const std::int64_t due = times.attribute(game.due).as_llong();
    const bool hasAny = player.profile.first_child().attribute(game.count).as_int() > 0;
    // With a due time, the player waits for it. Without one, a game is given just to those who
    // have none left.
    if (due ? due > UtcMilliseconds() : hasAny) continue;
    AddToProfile(player, game.count, 1);
    times.remove_attribute(game.due);
  }
}

std::int64_t PlayDailyGame(const World& world, Player& player, DailyGame game) {
  // Grants first, so a game that has just fallen due can be played at once.
  GrantDailyGames(world, player);
  const DailyGameNames& names = kDailyGames[static_cast<int>(game)];
  if (player.profile.first_child().attribute(names.count).as_int() < 1) return 0;
  AddToProfile(player, names.count, -1);
  auto times = Kept(world, player, "Bonuses");
  const std::int64_t now = UtcMilliseconds(), tomorrow = BeginOfDay(now) + kBonusDay;
  const auto delay = BenefitsOf(world, player).attribute("nextFreeScratcherDelay");
  const std::int64_t wait = game == DailyGame::Scratcher && delay ? delay.as_llong() * 3'600'000 : kBonusDay;
  // A due time that is already set stays, so playing further games doesn't put off the free one.
  // With a delay of 6 hours, a card scratched at 10:00 brings the next at 16:00, but one scratched
  // at 20:00 brings it at midnight.
  if (!times.attribute(names.due)) Set(times, names.due, std::min(tomorrow, now + wait));
  return times.attribute(names.due).as_llong();
}

void NoteGameFinished(const World& world, Player& player, Round& round) {
  auto profile = player.profile.first_child();
  // Both values must be read before the profile is updated below. A count of 3 from yesterday
  // becomes 4 and earns the bonus; after a gap it becomes 1 and earns none, and a second game
  // today leaves it as it is.
  const bool isFirstToday = DaysSinceLastGame(profile) > 0;
  const int streak = StreakOf(profile) + (isFirstToday ? 1 : 0);
  if (isFirstToday && streak > 1) {
    round.earnings.daysInARow = streak;
    round.earnings.streak = ExperienceForStreak(world, streak);
    AddExperience(world, player, round.earnings.streak);
  }
  Set(profile, "ConsecutiveDaysPlayedCount", std::max(streak, 1));
  Set(profile, "LastGameFinishedDate", UtcMilliseconds());
  // StreakOf now sees today's date and the new count.
  RaiseAchievementTo(world, player, "LOGIN_STREAK", StreakOf(profile));
}

bool HasBegun(const pugi::xml_node& calendarDay) {
  return calendarDay.attribute("UtcPeriodStart").as_llong() <= UtcMilliseconds();
}

void AddBonusStatus(const World& world, Player& player, pugi::xml_node profileReply) {
  GrantDailyGames(world, player);
  const auto profile = player.profile.first_child();
  for (const DailyGameNames& game : kDailyGames) {
    // Without a due time this is negative, and the client is told 0 seconds.
    const std::int64_t left = Kept(world, player, "Bonuses").attribute(game.due).as_llong() - UtcMilliseconds();
    Set(profileReply, game.count, profile.attribute(game.count).as_int());
    Set(profileReply, game.secondsLeft, std::max<std::int64_t>(left, 0) / 1000);
  }
  // Must come before PassCount is reported, since it can raise that count.
  const std::int64_t nextPass = GrantPasses(world, player);
  Set(profileReply, "PassCount", profile.attribute("PassCount").as_int());
  Set(profileReply, "SecondsUntilNewPass", nextPass ? (nextPass - UtcMilliseconds()) / 1000 : 0);
  Set(profileReply, "ConsecutiveDaysPlayedCount", StreakOf(profile));
  AddCalendarStatus(CalendarOf(world, player), profileReply);
  const auto event = Kept(world, player, kSpenderReply).child("TieredSpenderEvent");
  Set(profileReply, "TieredSpenderEventId", IsRunning(event) ? event.attribute("Id").value() : "");
}

}  // namespace localserver
