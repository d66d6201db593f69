#include <algorithm>
#include <map>
#include <tuple>

#include "contests/Contests.h"

namespace localserver {

namespace {

// The ranking criteria in order of importance; smaller values are ahead.
struct Merit {
  int leftAfter = 0;  // who stayed in longer comes first
  int phases = 0;     // then those with results in more phases
  int results = 0;    // then those with more results, if `mostResultsFirst`
  long long score = 0;

  auto operator<=>(const Merit&) const = default;
};

struct Candidate {
  Standing standing;
  Merit merit;
  std::int64_t time = 0;
};

bool HasPairs(const Contest& contest) {
  return std::ranges::any_of(contest.phases, [](const Phase& phase) { return phase.wayOn == Advancement::Winners; });
}

// The results that count, of one phase or of all so far.
std::vector<const Result*> Counting(const Contest& contest, const Entrant& entrant, std::optional<int> phase) {
  std::vector<const Result*> results;
  for (int i = 0; i < static_cast<int>(entrant.results.size()); ++i) {
    const Result& result = entrant.results[static_cast<std::size_t>(i)];
    if (result.count && (!phase || *phase == i)) results.push_back(&result);
  }
  // In a bracket, too, only the last match counts.
  const bool onlyLastCounts = RulesOf(contest).onlyLastPhaseCounts || HasPairs(contest);
  if (onlyLastCounts && results.size() > 1) results = {results.back()};
  return results;
}

Candidate Assess(const Contest& contest, const Entrant& entrant, std::optional<int> phase) {
  const auto results = Counting(contest, entrant, phase);
  Candidate candidate;
  candidate.standing = {&entrant, results.empty() ? 0 : 1};
  for (const Result* result : results) {
    candidate.standing.score += result->score;
    candidate.time = std::max(candidate.time, result->time);
  }
  if (!phase) {
    candidate.merit.leftAfter = entrant.IsIn() ? -static_cast<int>(contest.phases.size()) : -entrant.outAfter;
    if (HasPairs(contest)) return candidate;  // nothing else counts in a bracket
    candidate.merit.phases = -static_cast<int>(results.size());
  }
  if (RulesOf(contest).mostResultsFirst) {
    for (const Result* result : results) candidate.merit.results -= result->count;
  }
  candidate.merit.score = candidate.standing.score * (RulesOf(contest).lowestWins ? 1 : -1);
  return candidate;
}

// Level entrants are listed by the time of their result.
std::vector<Standing> Place(std::vector<Candidate> candidates) {
  std::ranges::sort(candidates, {}, [](const Candidate& candidate) {
    return std::tuple(candidate.standing.place == 0, candidate.merit, candidate.time,
                      std::string_view(candidate.standing.entrant->id));
  });
  std::vector<Standing> standings;
  for (std::size_t i = 0; i < candidates.size(); ++i) {
    Standing& standing = standings.emplace_back(candidates[i].standing);
    if (!standing.place) continue;
    const bool isLevel = i > 0 && candidates[i].merit == candidates[i - 1].merit;
    standing.place = isLevel ? standings[i - 1].place : static_cast<int>(i) + 1;
  }
  return standings;
}

// Divides the prizes of the places `first` to `last` equally among the winners who share them, and hands out the
// remainders in rotation. Kinds with fewer prizes than winners have their own rotation, so that nobody gets a coin in
// place of a pack.
void Share(const Contest& contest, std::vector<Winner>& winners, std::size_t begin, int first, int last) {
  std::map<std::pair<std::string, std::string>, long long> sums;
  for (const Prize& prize : contest.prizes) {
    if (!prize.group.empty() && prize.group != winners[begin].standing.entrant->group) continue;
    const int places = std::min(last, prize.last) - std::max(first, prize.first) + 1;
    if (places > 0) sums[{prize.type, prize.code}] += prize.quantity * places;
  }
  const int count = last - first + 1;
  long long nextOfFew = 0, nextOfMany = 0;  // index of the winner who gets the next remainder
  for (const auto& [what, sum] : sums) {
    long long& next = sum < count ? nextOfFew : nextOfMany;
    for (int i = 0; i < count; ++i) {
      Winner& winner = winners[begin + static_cast<std::size_t>(i)];
      const long long part = sum / count + ((i - next + count) % count < sum % count);
      if (part) winner.prizes.push_back({first, last, "", what.first, what.second, part});
    }
    next = (next + sum) % count;
  }
}

}  // namespace

std::vector<Standing> Ranking(const Contest& contest, const std::string& group, std::optional<int> phase) {
  std::vector<Candidate> candidates;
  for (const Entrant& entrant : contest.entrants) {
    if (entrant.group == group) candidates.push_back(Assess(contest, entrant, phase));
  }
  return Place(std::move(candidates));
}

std::optional<Standing> StandingOf(const Contest& contest, const std::string& id, std::optional<int> phase) {
  const Entrant* entrant = contest.Find(id);
  if (!entrant) return std::nullopt;
  const auto ranking = Ranking(contest, entrant->group, phase);
  return *std::ranges::find(ranking, entrant, &Standing::entrant);
}

std::vector<Standing> RankingOfGroups(const Contest& contest, std::optional<int> phase) {
  std::vector<Candidate> groups;
  for (const std::string& group : contest.Groups()) {
    const auto members = Ranking(contest, group, phase);
    Candidate all;
    all.standing = {members.front().entrant, members.front().place ? 1 : 0};
    for (const Standing& member : members) all.standing.score += member.place ? member.score : 0;
    all.merit.score = all.standing.score * (RulesOf(contest).lowestWins ? 1 : -1);
    groups.push_back(all);
  }
  return Place(std::move(groups));
}

std::vector<Pair> Pairs(const Contest& contest, int phase) {
  const auto index = static_cast<std::size_t>(phase);
  const auto before = std::ranges::count(contest.phases.begin(), contest.phases.begin() + phase, Advancement::Winners,
                                         &Phase::wayOn);  // how often the field has been halved
  const int width = 2 << before;                          // seats that compete for one place
  std::vector<Pair> pairs(static_cast<std::size_t>((std::max(contest.places, 2) + width - 1) / width));
  for (const Entrant& entrant : contest.entrants) {
    const auto place = static_cast<std::size_t>(entrant.seat / width);
    if ((!entrant.IsIn() && entrant.outAfter < phase) || place >= pairs.size()) continue;
    Pair& pair = pairs[place];
    (entrant.seat % width < width / 2 ? pair.first : pair.second) = &entrant;
    if (index + 1 < contest.starts.size() && entrant.outAfter != phase) pair.winner = &entrant;
  }
  return pairs;
}

std::vector<Winner> Winners(const Contest& contest) {
  std::vector<Winner> winners;
  for (const std::string& group : contest.Groups()) {
    const auto ranking = Ranking(contest, group);
    const std::size_t begin = winners.size();
    for (const Standing& standing : ranking) {
      if (standing.place) winners.push_back({standing, {}});
    }
    for (std::size_t i = begin; i < winners.size();) {
      std::size_t next = i;
      while (next < winners.size() && winners[next].standing.place == winners[i].standing.place) ++next;
      Share(contest, winners, i, static_cast<int>(i - begin) + 1, static_cast<int>(next - begin));
      i = next;
    }
  }
  return winners;
}

}  // namespace localserver
