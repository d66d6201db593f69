#include "game/CoinLeague.h"

#include <algorithm>
#include <cmath>

#include "common/Xml.h"
#include "world/Purse.h"

namespace localserver {

namespace {

constexpr int kBotResults = 7;  // one a day

int DivisionOf(const Contest& league) { return league.record.first_child().attribute("division").as_int(); }

const Contest* FindWeek(const World& world, int division) {
  for (const Contest* league : ContestsOf(world, "league")) {
    if (league->IsOn() && DivisionOf(*league) == division) return league;
  }
  return nullptr;
}

const Contest* FindVenueWeek(const World& world) {
  const auto weeks = ContestsOf(world, "venueWeek");
  const auto week = std::ranges::find_if(weeks, &Contest::IsOn);
  return week == weeks.end() ? nullptr : *week;
}

// The player's last week, if it ended less than a week ago.
const Contest* FindLastWeek(const World& world, const Player& player) {
  constexpr std::int64_t kWeek = 7 * 24 * 3'600'000LL;
  for (const Contest* league : ContestsOf(world, "league")) {
    if (league->IsOver() && league->End() > UtcMilliseconds() - kWeek && league->Find(player.userId)) return league;
  }
  return nullptr;
}

Result WinCoins(const Contest& league, const Bot& who, const Luck& luck) {
  const double usual = league.record.first_child().attribute("coins").as_double() / kBotResults;
  const double skill = std::clamp(1.6 - who.overPar / 25, 0.1, 2.0);
  return {.score = 50 * std::llround(usual * skill * std::exp(0.7 * luck.NormalValue("coins")) / 50)};
}

// Must match the client's ranking: ten players go up and ten go down; from the lowest division all go up.
int NextDivision(const Contest& league, const Standing& standing) {
  constexpr int kChanging = 10, kHighestToRise = 4, kLowestToFall = 2;
  const int division = DivisionOf(league), players = static_cast<int>(league.entrants.size());
  if (!division || (division <= kHighestToRise && standing.place <= kChanging)) return division + 1;
  const bool falls = division >= kLowestToFall && 2 * kChanging < players && standing.place > players - kChanging;
  return falls ? division - 1 : division;
}

// The prize is paid when the player reads the notice. Coins of an unread notice are added to the new one.
void TellOfWeek(World&, Contest& league, const Winner& winner, Player& player) {
  auto profile = player.profile.first_child();
  const int before = DivisionOf(league), now = NextDivision(league, winner.standing);
  const char* change = now > before   ? "You advanced to division "
                       : now < before ? "You moved down to division "
                                      : "You stay in division ";
  auto notice = ChildOrNew(profile, "SoftCurrencyMessage");
  long long coins = notice.attribute("Coins").as_llong();
  for (const Prize& prize : winner.prizes) coins += prize.quantity;
  Set(notice, "MessageId", league.id);
  Set(notice, "Division", now);
  Set(notice, "PreviousDivision", before);
  Set(notice, "Group", profile.attribute("Group").as_int(1));
  Set(notice, "Position", winner.standing.place);
  Set(notice, "Coins", coins);
  Set(notice, "Body", change + std::to_string(now) + ".");
  Set(profile, "Division", now);
  Set(profile, "CoinsEarned", 0);
}

}  // namespace

const ContestRules kLeagueRules = {.lowestWins = false,
                                   .several = Several::Sum,
                                   .resultsInPhase = kBotResults,
                                   .isKeen = true,
                                   .play = WinCoins,
                                   .award = TellOfWeek};

const ContestRules kVenueWeekRules = {
    .lowestWins = false, .several = Several::Sum, .resultsInPhase = kBotResults, .isKeen = true, .play = WinCoins};

void CountForVenueWeek(World& world, const Player& winner, long long coins) {
  const Contest* week = FindVenueWeek(world);
  if (!week) return;
  AddEntrant(world, week->id, winner.userId);
  PostResult(world, week->id, winner.userId, coins);
}

std::optional<Standing> StandingInVenue(const World& world, const Player& player) {
  const Contest* week = FindVenueWeek(world);
  const auto standing = week ? StandingOf(*week, player.userId) : std::nullopt;
  return standing && standing->place ? standing : std::nullopt;
}

void CountForLeague(World& world, Player& winner, long long coins) {
  const auto profile = winner.profile.first_child();
  if (profile.attribute("Division").as_int(-1) < 0) Set(profile, "Division", 0);
  AddToProfile(winner, "CoinsEarned", coins);
  const Contest* week = FindWeek(world, profile.attribute("Division").as_int());
  if (!week) return;
  AddEntrant(world, week->id, winner.userId);
  PostResult(world, week->id, winner.userId, coins);
}

void GetCoinsLeaderboard(GameCall& call, pugi::xml_node response) {
  const auto own = call.player->profile.first_child();
  const int division = own.attribute("Division").as_int(-1);
  const bool isVenue = call.Parameter("VelmoraLeaderboard") == "1";
  const Contest* week = isVenue                                ? FindVenueWeek(call.world)
                        : call.Parameter("WeekOffset") == "-1" ? FindLastWeek(call.world, *call.player)
                                                               : FindWeek(call.world, division);
  Set(response, "Division", isVenue ? division : week ? DivisionOf(*week) : -1);
  Set(response, "Group", own.attribute("Group").as_int(1));
  auto list = response.append_child("Leaderboard");
  if (!week) return;
  for (const Standing& standing : Ranking(*week)) {
    const Player* player = call.world.FindByName(standing.entrant->id);
    if (!player || !standing.place) continue;
    const auto profile = player->profile.first_child();
    auto row = list.append_child("e");
    Set(row, "Username", player->username);
    Set(row, "UserId", player->userId);
    Set(row, "Country", profile.attribute("Region").value());
    Set(row, "Level", profile.attribute("Level").as_int(1));
    Set(row, "Coins", standing.score);
    Set(row, "Position", standing.place);
  }
}

}  // namespace localserver
