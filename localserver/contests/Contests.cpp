#include "contests/Contests.h"

#include <algorithm>
#include <stdexcept>
#include <tuple>
#include <utility>

#include "common/Xml.h"
#include "contests/Bots.h"
#include "contests/Schedule.h"
#include "play/Career.h"
#include "world/ClubGrowth.h"
#include "world/Inbox.h"
#include "world/Purse.h"
#include "world/Ties.h"
#include "world/World.h"

namespace localserver {

namespace {

bool IsFull(const Contest& contest) {
  const ContestRules& rules = RulesOf(contest);
  if (rules.isFull) return rules.isFull(contest);
  const auto in = std::ranges::count_if(contest.entrants, &Entrant::IsIn);
  return contest.places > 0 && in >= contest.places;
}

int FreeSeat(const Contest& contest) {
  std::vector<bool> isTaken(contest.entrants.size() + 1);
  for (const Entrant& entrant : contest.entrants) {
    const auto seat = static_cast<std::size_t>(entrant.seat);
    if (seat < isTaken.size()) isTaken[seat] = true;
  }
  return static_cast<int>(std::ranges::find(isTaken, false) - isTaken.begin());
}

bool CanPlay(const Contest& contest, const Entrant& entrant) {
  const Phase* phase = contest.Now();
  return phase && phase->takesResults && entrant.IsIn() && (!phase->isSecondChance || entrant.since == contest.phase);
}

Entry CanEnter(const Contest& contest, const std::string& id) {
  const Entrant* entrant = contest.Find(id);
  if (entrant && entrant->IsIn()) return Entry::IsIn;
  if (!contest.IsOn() || !contest.Now()->takesEntrants) return Entry::Closed;
  return IsFull(contest) ? Entry::Full : Entry::Done;
}

const Fee* FeeFor(const Contest& contest, const std::string& group) {
  const auto fee =
      std::ranges::find_if(contest.fees, [&](const Fee& entry) { return entry.group.empty() || entry.group == group; });
  return fee == contest.fees.end() ? nullptr : &*fee;
}

// ---- The end of a phase
void Dismiss(Contest& contest, const std::vector<const Entrant*>& staying) {
  const bool isSecondChance = contest.Now()->isSecondChance;
  for (Entrant& entrant : contest.entrants) {
    const bool waits = isSecondChance && entrant.since != contest.phase;
    if (entrant.IsIn() && !waits && !std::ranges::count(staying, &entrant)) entrant.outAfter = contest.phase;
  }
}

bool HasPlayed(const Contest& contest, const Entrant& entrant) {
  return entrant.results[static_cast<std::size_t>(contest.phase)].count > 0;
}

// Entrants without a result in this phase are out, whatever their earlier results, unless the next phase takes over the
// results.
void DismissAbsent(Contest& contest) {
  const auto next = static_cast<std::size_t>(contest.phase) + 1;
  if (!contest.Now()->takesResults || next == contest.phases.size() || contest.phases[next].goesOn) return;
  std::vector<const Entrant*> staying;
  for (const Entrant& entrant : contest.entrants) {
    if (HasPlayed(contest, entrant)) staying.push_back(&entrant);
  }
  Dismiss(contest, staying);
}

// The cut never separates entrants who are level.
void Cut(Contest& contest) {
  const ContestRules& rules = RulesOf(contest);
  const Phase& phase = *contest.Now();
  std::vector<const Entrant*> staying;
  for (const std::string& group : contest.Groups()) {
    const auto ranking = RankingForCut(contest, group);
    const int size = static_cast<int>(ranking.size());
    int stay = CountSurvivors(phase, size);
    if (phase.wayOn == Advancement::Close) {
      stay = static_cast<int>(std::ranges::count_if(ranking, [&](const Standing& standing) {
        return std::abs(standing.score - ranking.front().score) <= phase.stay;
      }));
    }
    for (int i = 0; i < size; ++i) {
      const auto index = static_cast<std::size_t>(i);
      const bool isLevel = i > 0 && ranking[index].place == ranking[index - 1].place;
      if (i >= stay && !(isLevel && std::ranges::count(staying, ranking[index - 1].entrant))) break;
      staying.push_back(ranking[index].entrant);
    }
  }
  if (rules.canStay) {
    std::erase_if(staying, [&](const Entrant* entrant) { return !rules.canStay(contest, *entrant); });
  }
  Dismiss(contest, staying);
}

// The better result wins, then the earlier one. If neither has played, the lower seat wins.
void DecidePairs(Contest& contest) {
  std::vector<const Entrant*> winners;
  const auto phase = static_cast<std::size_t>(contest.phase);
  const int sign = RulesOf(contest).lowestWins ? 1 : -1;
  const auto merit = [&](const Entrant& entrant) {
    const Result& result = entrant.results[phase];
    return std::tuple(result.count == 0, sign * result.score, result.time, entrant.seat);
  };
  for (const Pair& pair : Pairs(contest, contest.phase)) {
    if (!pair.first || !pair.second) {
      winners.push_back(pair.first ? pair.first : pair.second);
    } else {
      winners.push_back(merit(*pair.first) < merit(*pair.second) ? pair.first : pair.second);
    }
  }
  Dismiss(contest, winners);
}

// ---- The end of a contest
void CountWinnings(const World& world, const Winner& winner, Player& player) {
  long long credits = 0;
  for (const Prize& prize : winner.prizes) credits += prize.type == "AddCredits" ? prize.quantity : 0;
  if (!credits) return;
  CountCreditsWon(world, player, credits);
  AddClubCredits(world, player, credits);
}

// Contests that ended before the world began give no prizes: the sample data includes them.
void GiveAwards(World& world, Contest& contest) {
  if (UtcMilliseconds() < world.began) return;
  for (const Winner& winner : Winners(contest)) {
    Player* player = world.FindByName(winner.standing.entrant->id);
    if (!player || player->IsBot()) continue;
    CountWinnings(world, winner, *player);
    const std::size_t told = player->events.size();
    if (const auto award = RulesOf(contest).award) {
      award(world, contest, winner, *player);
    } else {
      PostPrizes(world, contest, winner, *player);
    }
    HoldMissedEvents(*player, told);
  }
}

void TakeOverResults(Contest& contest) {
  const auto phase = static_cast<std::size_t>(contest.phase);
  for (Entrant& entrant : contest.entrants) entrant.results[phase] = std::exchange(entrant.results[phase - 1], {});
}

void BeginPhase(World& world, Contest& contest) {
  ++contest.phase;
  if (contest.phase > 0 && contest.IsOn() && contest.Now()->goesOn) TakeOverResults(contest);
  contest.starts.push_back(UtcMilliseconds());
  contest.botsPlayedUntil = 0;
  contest.ahead = PlanBots(world, contest);
  contest.isChanged = true;
  if (const auto onEnd = contest.IsOver() ? RulesOf(contest).onEnd : nullptr) onEnd(world, contest);
  if (contest.IsOver()) GiveAwards(world, contest);
  if (const auto onPhase = RulesOf(contest).onPhase) onPhase(world, contest);
  if (contest.IsOn()) PostSampleResults(world, contest);
}

// ---- Time
// Returns when the contest begins, ends its phase or is deleted.
std::int64_t NextTurn(const Contest& contest) {
  if (contest.IsComing()) return contest.begins;
  return contest.starts.back() + (contest.IsOver() ? contest.kept : contest.Now()->lasts);
}

// If two are due at the same time, a running contest comes before one that is about to begin, so that players hear of
// the end of the old one first.
Contest* FindNextToTurn(const World& world) {
  Contest* next = nullptr;
  const auto order = [](const Contest& contest) {
    return std::tuple(NextTurn(contest), contest.IsComing(), std::string_view(contest.id));
  };
  for (const auto& contest : world.contests) {
    if (!next || order(*contest) < order(*next)) next = contest.get();
  }
  return next;
}

void Turn(World& world, Contest& contest) {
  if (contest.IsComing()) {
    AnnounceNext(world, contest);
    BeginPhase(world, contest);
  } else if (contest.IsOver()) {
    std::erase_if(world.contests, [&](const auto& other) { return other.get() == &contest; });
  } else {
    EndPhase(world, contest);
  }
}

void PlayBots(World& world, Contest& contest, std::int64_t until) {
  while (!contest.ahead.empty() && contest.ahead.back().time <= until) {
    const Moment moment = std::move(contest.ahead.back());
    contest.ahead.pop_back();
    contest.botsPlayedUntil = moment.time;
    contest.isChanged = true;
    const TimeOf then(moment.time);
    ApplyMoment(world, contest, moment);
  }
}

}  // namespace

void PostPrizes(World& world, const Contest& contest, const Winner& winner, Player& player) {
  if (winner.prizes.empty()) return;
  pugi::xml_document rewards;
  for (const Prize& prize : winner.prizes) {
    auto reward = rewards.append_child("e");
    Set(reward, "Type", prize.type);
    Set(reward, "Code", prize.code);
    Set(reward, "Quantity", prize.quantity);
  }
  const std::string place = std::to_string(winner.standing.place);
  PostRewards(world, player, contest.name, "Your final place: " + place + ". This is yours.", rewards);
}

// What bots do in one contest doesn't affect the other running ones. So contests are processed one by one, up to the
// next start or end of a phase.
void AdvanceContests(World& world) {
  const std::int64_t now = UtcMilliseconds();
  BeginSchedule(world);
  while (Contest* next = FindNextToTurn(world)) {
    const std::int64_t turn = NextTurn(*next);
    const auto contests = world.contests;  // a copy: the games of bots can start contests
    for (const auto& contest : contests) PlayBots(world, *contest, std::min(turn, now));
    if (NextTurn(*next) != turn) continue;  // the contest filled up, so its phase has already ended
    if (turn > now) return;
    const TimeOf then(turn);
    Turn(world, *next);
  }
}

void EndPhase(World& world, Contest& contest) {
  const std::int64_t early = contest.starts.back() + contest.Now()->lasts - UtcMilliseconds();
  for (const auto& other : world.contests) {
    if (early <= 0 || !other->IsComing() || contest.plan.empty() || other->plan != contest.plan) continue;
    other->begins = std::max(other->begins - early, UtcMilliseconds());
    other->isChanged = true;
  }
  const Advancement wayOn = contest.Now()->wayOn;
  if (wayOn == Advancement::Everybody) DismissAbsent(contest);
  if (wayOn == Advancement::Best || wayOn == Advancement::Close) Cut(contest);
  if (wayOn == Advancement::Winners) DecidePairs(contest);
  BeginPhase(world, contest);
}

const Contest* SkipToNextPhase(World& world, const std::string& name) {
  Contest* next = nullptr;
  for (const auto& contest : world.contests) {
    if ((contest->name != name && contest->id != name) || contest->IsOver()) continue;
    const auto order = [](const Contest& one) { return std::pair(one.IsComing(), one.StartOf(0)); };
    if (!next || order(*contest) < order(*next)) next = contest.get();
  }
  if (!next) return nullptr;
  if (next->IsOn()) {
    EndPhase(world, *next);
  } else {
    next->begins = UtcMilliseconds();
    AdvanceContests(world);
  }
  return next;
}

Contest& BeginContest(World& world, const pugi::xml_node& plan, const std::string& id, std::int64_t begins) {
  const auto contest = ReadPlan(plan, std::max(begins, UtcMilliseconds()), 0);
  contest->id = id.empty() ? RandomId() : id;
  world.contests.push_back(contest);
  if (contest->begins <= UtcMilliseconds()) BeginPhase(world, *contest);
  return *contest;
}

void CancelContest(World& world, const std::string& id) {
  std::erase_if(world.contests, [&](const auto& contest) { return contest->id == id; });
}

std::vector<Standing> RankingForCut(const Contest& contest, const std::string& group) {
  auto ranking = Ranking(contest, group);
  std::erase_if(ranking, [&](const Standing& standing) {
    return !standing.place || !HasPlayed(contest, *standing.entrant) || !CanPlay(contest, *standing.entrant);
  });
  return ranking;
}

int CountSurvivors(const Phase& phase, int players) {
  return phase.isPercent ? (players * phase.stay + 99) / 100 : phase.stay;
}

const Contest* FindContest(const World& world, const std::string& id) {
  const auto found = std::ranges::find(world.contests, id, [](const auto& contest) -> auto& { return contest->id; });
  return found == world.contests.end() ? nullptr : found->get();
}

Contest& ChangeContest(World& world, const std::string& id) {
  const Contest* contest = FindContest(world, id);
  if (!contest) throw std::out_of_range("no contest " + id);
  const_cast<Contest*>(contest)->isChanged = true;
  return *const_cast<Contest*>(contest);
}

std::vector<const Contest*> ContestsOf(const World& world, std::string_view kind) {
  std::vector<const Contest*> contests;
  for (const auto& contest : world.contests) {
    if (contest->kind == kind) contests.push_back(contest.get());
  }
  std::ranges::sort(contests, {}, [](const Contest* contest) { return std::pair(contest->StartOf(0), contest->id); });
  return contests;
}

Entry AddEntrant(World& world, const std::string& contestId, const std::string& entrantId, const std::string& group) {
  Contest& contest = ChangeContest(world, contestId);
  const Entry entry = CanEnter(contest, entrantId);
  if (entry != Entry::Done) return entry;
  Entrant* entrant = contest.Find(entrantId);
  if (!entrant) {
    const int seat = FreeSeat(contest);
    entrant = &contest.entrants.emplace_back();
    entrant->id = entrantId;
    entrant->seat = seat;
  }
  entrant->group = group;
  entrant->since = contest.phase;
  entrant->outAfter = -1;
  entrant->results.resize(contest.phases.size());
  if (const auto onEntry = RulesOf(contest).onEntry) onEntry(world, contest, *entrant);
  if (contest.Now()->endsWhenFull && IsFull(contest)) EndPhase(world, contest);
  return Entry::Done;
}

Entry EnterContest(World& world, const std::string& contestId, Player& player, const std::string& group) {
  const Contest& contest = ChangeContest(world, contestId);
  const Entry entry = CanEnter(contest, player.userId);
  if (entry != Entry::Done) return entry;
  const Fee* fee = FeeFor(contest, group);
  if (fee && !Pay(player, fee->balance, fee->amount)) return Entry::TooPoor;
  return AddEntrant(world, contestId, player.userId, group);
}

void LeaveContest(World& world, const std::string& contestId, const std::string& entrantId) {
  std::erase_if(ChangeContest(world, contestId).entrants,
                [&](const Entrant& entrant) { return entrant.id == entrantId; });
}

void GiveUpContest(World& world, const std::string& contestId, const std::string& entrantId) {
  Contest& contest = ChangeContest(world, contestId);
  Entrant* entrant = contest.Find(entrantId);
  if (entrant && entrant->IsIn()) entrant->outAfter = contest.phase;
}

bool PostResult(World& world, const std::string& contestId, const std::string& entrantId, long long score,
                const std::string& card) {
  Contest& contest = ChangeContest(world, contestId);
  const ContestRules& rules = RulesOf(contest);
  Entrant* entrant = contest.Find(entrantId);
  if (!entrant || !CanPlay(contest, *entrant)) return false;
  Result& result = entrant->results[static_cast<std::size_t>(contest.phase)];
  const bool isBetter = rules.lowestWins ? score < result.score : score > result.score;
  const bool counts = !result.count || rules.several == Several::Sum || (rules.several == Several::Best && isBetter);
  ++result.count;
  if (counts) {
    result.score = rules.several == Several::Sum ? result.score + score : score;
    result.card = rules.several == Several::Sum && !result.card.empty() ? result.card + ' ' + card : card;
    result.time = UtcMilliseconds();
  }
  if (rules.onResult) rules.onResult(world, contest, *entrant, {.count = 1, .score = score, .card = card});
  return true;
}

void TellIfOnline(World& world, const std::string& id, const std::string& event) {
  Player* player = world.FindByName(id);
  if (!player || player->IsBot()) return;
  player->events.push_back(event);
  HoldMissedEvents(*player, player->events.size() - 1);
}

}  // namespace localserver
