#include "contests/Bots.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>
#include <tuple>

#include "world/World.h"

namespace localserver {

namespace {

constexpr double kUsualOverPar = 18;  // for players without an average
constexpr double kPar = 72;

std::uint64_t Mix(std::uint64_t seed, std::string_view text) {
  for (const unsigned char letter : text) seed = (seed ^ letter) * 0x100000001b3;
  seed = (seed ^ (seed >> 30)) * 0xbf58476d1ce4e5b9;
  seed = (seed ^ (seed >> 27)) * 0x94d049bb133111eb;
  return seed ^ (seed >> 31);
}

// The bots that take part: always the same, and as many as the schedule says.
std::vector<Bot> Chosen(const World& world, const Contest& contest) {
  const ContestRules& rules = RulesOf(contest);
  std::multimap<double, Bot> bots;  // in random order
  for (Bot& who : (rules.bots ? rules.bots : AccountsWithoutPassword)(world, contest)) {
    if (!contest.Now()->takesEntrants && !contest.Find(who.id)) continue;
    const double order = Luck(contest, who.id).Share("order");
    bots.emplace(order, std::move(who));
  }
  std::vector<Bot> chosen;
  for (auto& [order, who] : bots) {
    if (chosen.size() < static_cast<std::size_t>(contest.bots)) chosen.push_back(std::move(who));
  }
  return chosen;
}

// Moves a single result towards the start of the phase, so that leaderboards don't stay empty for days. With `isKeen`,
// the first result comes even earlier.
double Early(const Contest& contest, double share, int result = 0) {
  const ContestRules& rules = RulesOf(contest);
  if (rules.isKeen && !result) return std::pow(share, 4);
  return rules.resultsInPhase == 1 ? share * share : share;
}

// The share of the phase after which a bot enters. If the phase ends when it is full, the last place is taken only at
// its end, so that only real players end it early.
double EntryOf(const Contest& contest, const Bot& who, double order) {
  constexpr double kLatest = 0.7;
  if (RulesOf(contest).isKeen) return 0;
  return contest.Now()->endsWhenFull ? order : kLatest * Early(contest, Luck(contest, who.id).Share("entry"));
}

}  // namespace

Bot AsBot(const Player& player) {
  const double average = player.profile.first_child().attribute("AverageScore").as_double();
  return {.id = player.userId, .overPar = average > 0 ? average - kPar : kUsualOverPar};
}

std::vector<Bot> AccountsWithoutPassword(const World& world, const Contest&) {
  std::vector<Bot> bots;
  for (const Player* player : world.Everybody()) {
    if (player->PlaysWithAnybody()) bots.push_back(AsBot(*player));
  }
  return bots;
}

Result StrokesFromPar(const Contest&, const Bot& who, const Luck& luck) {
  constexpr double kSpread = 2.2;
  const auto score = std::lround(who.overPar / 2 + kSpread * luck.NormalValue("strokes"));
  return {.score = score, .card = std::to_string(36 + score)};
}

Luck::Luck(const Contest& contest, const std::string& who, int result)
    : seed(Mix(Mix(0xcbf29ce484222325, contest.id),
               who + '/' + std::to_string(contest.phase) + '/' + std::to_string(result))) {}

double Luck::Share(std::string_view use) const { return static_cast<double>(Mix(seed, use) >> 11) / double(1LL << 53); }

double Luck::NormalValue(std::string_view use) const {
  const std::string name(use);
  return std::sqrt(-2 * std::log(1 - Share(name + '1'))) * std::cos(2 * std::numbers::pi * Share(name + '2'));
}

std::vector<Moment> PlanBots(const World& world, const Contest& contest) {
  std::vector<Moment> moments;
  const Phase* phase = contest.Now();
  if (!phase || contest.bots <= 0 || !(phase->takesEntrants || phase->takesResults)) return moments;
  const auto add = [&](const Bot& who, double part, int result) {
    std::int64_t time = contest.starts.back() + std::llround(part * static_cast<double>(phase->lasts - 1));
    if (result < 0) time = std::max(time, who.since);
    if (time > contest.botsPlayedUntil && time >= who.since)
      moments.push_back({time, who.id, who.group, who.overPar, result});
  };
  // If the next phase takes over the results, bots post theirs only there.
  const std::size_t next = static_cast<std::size_t>(contest.phase) + 1;
  const bool waits = next < contest.phases.size() && contest.phases[next].goesOn;
  const int results = phase->takesResults && !waits ? RulesOf(contest).resultsInPhase : 0;
  const auto bots = Chosen(world, contest);
  for (std::size_t i = 0; i < bots.size(); ++i) {
    const Bot& who = bots[i];
    const double entry = phase->takesEntrants ? EntryOf(contest, who, double(i + 1) / double(bots.size())) : 0;
    if (phase->takesEntrants) add(who, entry, -1);
    for (int result = 0; result < results; ++result) {
      const double time = Early(contest, Luck(contest, who.id, result).Share("time"), result);
      add(who, entry + (1 - entry) * (result + time) / results, result);
    }
  }
  std::ranges::sort(moments, std::greater(),
                    [](const Moment& moment) { return std::tie(moment.time, moment.who, moment.result); });
  return moments;
}

void ApplyMoment(World& world, Contest& contest, const Moment& moment) {
  if (moment.result < 0) {
    AddEntrant(world, contest.id, moment.who, moment.group);
    return;
  }
  const ContestRules& rules = RulesOf(contest);
  const Bot who{.id = moment.who, .group = moment.group, .overPar = moment.overPar};
  const Result result = (rules.play ? rules.play : StrokesFromPar)(contest, who, Luck(contest, who.id, moment.result));
  PostResult(world, contest.id, who.id, result.score, result.card);
}

}  // namespace localserver
