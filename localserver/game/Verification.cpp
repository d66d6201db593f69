#include <chrono>

#include "common/Clock.h"
#include "common/Xml.h"
#include "game/Answers.h"

namespace localserver {

namespace {

constexpr int kMinor = 1, kAdult = 2, kAgeOfAdults = 18;

std::chrono::year_month_day DayOf(std::int64_t milliseconds) {
  using namespace std::chrono;
  return floor<days>(sys_time<std::chrono::milliseconds>(std::chrono::milliseconds(milliseconds)));
}

// Minors may not play for credits.
int KeepBirthday(Player& player, std::chrono::year_month_day born) {
  const auto today = DayOf(UtcMilliseconds());
  if (!born.ok() || born > today) throw GameError{kNotFound, "nobody was born on that day"};
  const bool hadBirthday = std::pair(today.month(), today.day()) >= std::pair(born.month(), born.day());
  const int age = int(today.year()) - int(born.year()) - (hadBirthday ? 0 : 1);
  auto profile = player.profile.first_child();
  const int status = age < kAgeOfAdults ? kMinor : kAdult;
  Set(profile, "Age", age);
  Set(profile, "AgeStatus", status);
  if (status == kMinor) Set(profile, "IsChallengeAllowed", "false");
  return status;
}

void KeepRegion(GameCall& call) {
  auto profile = call.player->profile.first_child();
  Set(profile, "Region", call.Parameter("Country"));
  Set(profile, "Subregion", call.Parameter("State"));
}

}  // namespace

void UpdatePlayerBirthDate(GameCall& call, pugi::xml_node) {
  KeepBirthday(*call.player, DayOf(std::atoll(call.Parameter("UnixTimeStamp").c_str())));
}

void UpdatePlayerLocation(GameCall& call, pugi::xml_node) { KeepRegion(call); }

void VerifyPlayer(GameCall& call, pugi::xml_node response) {
  const auto number = [&](const char* name) { return std::atoi(call.Parameter(name).c_str()); };
  const std::chrono::year_month_day born{std::chrono::year(number("Year")),
                                         std::chrono::month(unsigned(number("MonthOfYear"))),
                                         std::chrono::day(unsigned(number("DayOfMonth")))};
  Set(response, "AgeStatus", KeepBirthday(*call.player, born));
  KeepRegion(call);
}

}  // namespace localserver
