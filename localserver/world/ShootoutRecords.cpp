/*
 * Runs knockout tournaments on top of the general contest code and describes them to clients as
 * XML. A contest is a row of phases; those that take results are rounds, and a second-chance phase
 * repeats a round as another cycle. The contest code gets its hooks from `kShootoutRules`, for the
 * bots' play, the right to stay and the prizes, while the Describe functions only read the
 * contest. Status, round numbers and boards aren't stored here: they are derived on demand from
 * the current phase, the clock and each entrant's `since`, `outAfter` and results.
 */
#include "ShootoutRecords.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <map>
#include <sstream>

#include "Achievements.h"
#include "Inbox.h"
#include "Prepared.h"
#include "TournamentRecords.h"
#include "common/Codes.h"
#include "common/Text.h"
#include "common/Xml.h"

namespace localserver {

namespace {

constexpr std::int64_t kResultsOnShow = 12 * 3'600'000;  // milliseconds in which entrants can still see the results

// The node is a handle into the contest's own record, so a change made through it would alter the
// record, although the contest is const. Copy what has to be edited, as `DescribeShootout` does.
pugi::xml_node DataOf(const Contest& shootout) { return shootout.record.first_child(); }

// Accepts any phase number, including -1 and the one past the end, which several callers pass
// while they step through the phases. The range check has to stay in front of the lookup.
bool IsPlayed(const Contest& shootout, int phase) {
  return phase >= 0 && phase < static_cast<int>(shootout.phases.size()) &&
         shootout.phases[static_cast<std::size_t>(phase)].takesResults;
}

// At least one phase must take results, since nothing else stops the search backwards.
int LastRound(const Contest& shootout) {
  int phase = static_cast<int>(shootout.phases.size()) - 1;
  while (!IsPlayed(shootout, phase)) --phase;
  return phase;
}

// For players, a round ends before its phase does, so that a game that was begun in time can be finished.
std::int64_t RoundEnd(const Contest& shootout, int phase) {
  constexpr std::int64_t kLongestGame = 20 * 60'000;
  const auto at = static_cast<std::size_t>(phase);
  const std::int64_t lasts = shootout.phases[at].lasts;
  // A phase of 24 hours closes for players after 23 hours and 40 minutes. One of 30 minutes gives
  // up only half its length and closes after 15, so that short phases keep time to play. The start
  // of the next phase is the upper limit in either case.
  return std::min(shootout.StartOf(at + 1), shootout.StartOf(at) + lasts - std::min(kLongestGame, lasts / 2));
}
bool HasRoundEnded(const Contest& shootout) {  // while its phase goes on
  return IsPlayed(shootout, shootout.phase) && UtcMilliseconds() >= RoundEnd(shootout, shootout.phase);
}

// The phase of the round that has just ended, until its result is known; otherwise -1.
int CountedRound(const Contest& shootout) {
  if (HasRoundEnded(shootout)) return shootout.phase;
  if (shootout.IsOver() || IsPlayed(shootout, shootout.phase)) return -1;
  return IsPlayed(shootout, shootout.phase - 1) ? shootout.phase - 1 : -1;
}

// The next round of entrants who are still in.
int NextRound(const Contest& shootout) {
  // The current phase is returned if it is a regular round. Otherwise the search passes over
  // breaks and second chances, which are only for entrants who join them, and it stops at the last
  // round even if the shootout is already beyond it.
  const int last = LastRound(shootout);
  int phase = shootout.phase;
  while (phase < last &&
         (!IsPlayed(shootout, phase) || shootout.phases[static_cast<std::size_t>(phase)].isSecondChance)) {
    ++phase;
  }
  return std::min(phase, last);
}

// Entrants who gave up also have to wait for the next cycle.
bool CanTryAgain(const Contest& shootout, const Entrant& entrant) {
  if (shootout.IsOver() || entrant.outAfter >= shootout.phase) return false;
  // `HasRoundEnded` adds 0 or 1 here: a second chance that is running now still counts, but once
  // its round has closed, the search starts with the phase after it.
  return std::any_of(shootout.phases.begin() + shootout.phase + HasRoundEnded(shootout), shootout.phases.end(),
                     [](const Phase& phase) { return phase.isSecondChance; });
}

const Result& ResultIn(const Entrant& entrant, int phase) {
  // `at` throws for a phase without an entry, and also for -1, which becomes a huge index. Callers
  // therefore need a phase that exists.
  return entrant.results.at(static_cast<std::size_t>(phase));
}

// ---- Cards
// "LARK:7:4:5": 5 strokes on hole 7 of LARK, a par 4.
struct HoleScore {
  std::string course;
  int hole = 0, par = 0, strokes = 0;
};
// Holes are separated by spaces, and a piece without exactly four fields is skipped, so an empty
// card gives no scores. Fields that should be numbers but aren't make `std::stoi` throw.
std::vector<HoleScore> ReadCard(const std::string& card) {
  std::vector<HoleScore> scores;
  for (const std::string& text : Split(card, ' ')) {
    const auto parts = Split(text, ':');
    if (parts.size() != 4) continue;
    scores.push_back({parts[0], std::stoi(parts[1]), std::stoi(parts[2]), std::stoi(parts[3])});
  }
  return scores;
}
int StrokesOn(const std::string& card) {
  int strokes = 0;
  for (const HoleScore& score : ReadCard(card)) strokes += score.strokes;
  return strokes;
}

// ---- Bots
std::vector<Bot> BotsForShootout(const World& world, const Contest& shootout) {
  std::vector<Bot> bots;
  const auto add = [&](const Player* player) {
    if (!player->IsBot()) return;
    Bot& who = bots.emplace_back(AsBot(*player));
    for (const auto level : DataOf(shootout).child("Sections").children()) {  // the hardest that they may play
      // A later level replaces an earlier one, so this relies on the record listing its levels
      // from easy to hard. A bot to whom no level is open keeps the group that `AsBot` gave it.
      if (IsOpenTo(level, *player)) who.group = level.attribute("Id").value();
    }
  };
  std::ranges::for_each(world.Everybody(), add);
  std::ranges::for_each(world.Crowd(), add);
  return bots;
}

// Makes up a single hole, a par 4, from the bot's average over 18 holes and some luck. With
// `overPar` 18 and a luck value of 1, the sum is 1 + 0.8 = 1.8, which is rounded to 2 over par and
// gives a card that ends in ":1:4:6". The clamp keeps each hole between 2 under and 3 over par.
Result PlayHole(const Contest& shootout, const Bot& who, const Luck& luck) {
  constexpr int kPar = 4, kHolesOfAverage = 18;
  constexpr double kSpread = 0.8;
  const auto score =
      std::clamp(std::lround(who.overPar / kHolesOfAverage + kSpread * luck.NormalValue("hole")), -2L, 3L);
  const std::string course = DataOf(shootout).attribute("Course").value();
  return {.score = score, .card = course + ":1:" + std::to_string(kPar) + ':' + std::to_string(kPar + score)};
}

// Looks at the current phase only, so it has to be asked before the contest moves on to the next
// one. Holes from earlier rounds don't help an entrant to stay.
bool HasPlayedAllHoles(const Contest& shootout, const Entrant& entrant) {
  return ResultIn(entrant, shootout.phase).count >= kShootoutHoles;
}

// ---- Events and prizes
void TellOfPhase(World& world, Contest& shootout) {
  // Entrants who are already out are told as well. The event has no details, only its code.
  for (const Entrant& entrant : shootout.entrants) TellIfOnline(world, entrant.id, Begin(kShootoutAssigned) + "/>");
}

const char* FrameOf(int place) {
  constexpr const char* kBest[] = {"firstplace", "secondplace", "thirdplace"};
  constexpr int kTopTen = 10;
  if (place >= 1 && place <= 3) return kBest[place - 1];
  return place <= kTopTen ? "topten" : "finalist";
}

// The newest badge stands beside the player's picture.
void GiveBadge(const World& world, const Contest& shootout, const Standing& standing, Player& player) {
  const std::string level = LevelOf(shootout, standing.entrant->group).attribute("Name").value();
  // For the theme "spring", the level "Pro" and place 2, this gives "spring:Pro,secondplace". The
  // badge list and the profile get the same text, so that both show the same badge.
  const std::string value = DataOf(shootout).attribute("Theme").value() + (':' + level + ',') + FrameOf(standing.place);
  auto badge = ChildOrNew(Kept(world, player, "GetPlayerBadges"), "PlayerBadges").prepend_child("e");
  Set(badge, "BadgeId", shootout.id);
  Set(badge, "Name", shootout.name);
  Set(badge, "Value", value);
  Set(badge, "ShowdownRank", standing.place);
  Set(badge, "UtcCreated", UtcMilliseconds());
  Set(player.profile.first_child(), "PlayerBadges", value);
}

void GiveAward(World& world, Contest& shootout, const Winner& winner, Player& player) {
  const Entrant& entrant = *winner.standing.entrant;
  // This comes before the check for prizes because finalists get their badge and achievement even
  // if their place wins nothing.
  if (entrant.IsIn()) {  // after the final
    GiveBadge(world, shootout, winner.standing, player);
    AddToAchievement(world, player, "FINALIST", 1);
  }
  if (winner.prizes.empty()) return;
  ShootoutWinnings prize{.shootout = shootout.name, .place = winner.standing.place};
  const std::string ball = LevelOf(shootout, entrant.group).attribute("BallId").value();
  // All parts are gathered into one message. Credits, coins and the level's own ball are added up,
  // so two parts of 100 credits are announced as 200, while other goods stay separate items.
  for (const Prize& part : winner.prizes) {
    const int quantity = static_cast<int>(part.quantity);
    if (part.type == "AddCredits") {
      prize.credits += quantity;
    } else if (part.type == "AddCoins") {
      prize.coins += quantity;
    } else if (part.code == ball) {
      prize.ball = ball;
      prize.balls += quantity;
    } else {
      auto item = prize.items.append_child("e");
      Set(item, "Type", part.type);
      Set(item, "Code", part.code);
      Set(item, "Quantity", quantity);
    }
  }
  PostShootoutPrize(world, player, prize);
}

// ---- A player's results
// Players with a second chance have taken part in both cycles.
bool TookPartIn(const Contest& shootout, const Entrant& entrant, int phase) {
  if (!IsPlayed(shootout, phase) || phase > shootout.phase) return false;
  // Results are checked first because a second chance moves `since` to a later phase, and the
  // earlier round would otherwise be lost. Without results, an entrant still took part if they
  // were in at that time, except in a second chance that they didn't join: someone who is in since
  // phase 0 merely waits during a second chance in phase 1.
  if (ResultIn(entrant, phase).count) return true;
  const bool isSecondChance = shootout.phases[static_cast<std::size_t>(phase)].isSecondChance;
  const bool wasIn = phase >= entrant.since && (entrant.IsIn() || phase <= entrant.outAfter);
  return wasIn && (!isSecondChance || phase == entrant.since);
}

// False while the phase is still current, since the cut comes with the change of phase. The check
// of `since` keeps players who failed a round and came back by a second chance from counting as
// survivors of their first attempt.
bool HasSurvived(const Contest& shootout, const Entrant& entrant, int phase) {
  return shootout.phase > phase && phase >= entrant.since && (entrant.IsIn() || entrant.outAfter > phase);
}

// Players who give up a running round leave its ranking at once, instead of at the cut.
bool IsRanked(const Contest& shootout, const Entrant& entrant, int phase) {
  return ResultIn(entrant, phase).count && (phase < shootout.phase || entrant.IsIn());
}

// All who aren't ranked share the last place.
std::vector<Standing> BoardOf(const Contest& shootout, const std::string& group, int phase) {
  std::vector<Standing> board, others;
  for (const Standing& standing : Ranking(shootout, group, phase)) {
    if (!TookPartIn(shootout, *standing.entrant, phase)) continue;
    (IsRanked(shootout, *standing.entrant, phase) ? board : others).push_back(standing);
  }
  int place = 0, ahead = 0;  // places of the previous row: here, and in the whole ranking
  for (std::size_t i = 0; i < board.size(); ++i) {
    // Removing rows leaves gaps in the places of the whole ranking, so they are counted anew while
    // ties are kept. Remaining places 2, 2 and 4 become 1, 1 and 3: the second row has the same
    // old place as the first and shares its new one, and the third gets its index plus one.
    if (board[i].place != ahead) place = static_cast<int>(i) + 1;  // otherwise tied with the previous row
    ahead = std::exchange(board[i].place, place);
  }
  for (Standing& standing : others) standing.place = static_cast<int>(board.size()) + 1;
  board.insert(board.end(), others.begin(), others.end());
  return board;
}

// The last place that advances, or has advanced if the round is over; 0: none.
int CutoffRank(const Contest& shootout, const std::vector<Standing>& board, int phase) {
  int ranked = 0, lastThrough = 0;
  for (const Standing& standing : board) {
    ranked += IsRanked(shootout, *standing.entrant, phase);
    if (HasSurvived(shootout, *standing.entrant, phase)) lastThrough = standing.place;
  }
  // A finished round reports what really happened, and a running one is an estimate from those
  // ranked so far. For phase -1, which stands for no board, the list is empty and the result is 0
  // without a lookup in the phases.
  if (phase < shootout.phase) return lastThrough;
  return ranked ? CountSurvivors(shootout.phases[static_cast<std::size_t>(phase)], ranked) : 0;
}

int PlaceIn(const Contest& shootout, const Entrant& entrant, int phase) {
  const auto board = BoardOf(shootout, entrant.group, phase);
  // Rows are matched by address, so `entrant` must be the element that belongs to this shootout,
  // not a copy. Someone without a row gets place 0.
  const auto found = std::ranges::find(board, &entrant, &Standing::entrant);
  return found == board.end() ? 0 : found->place;
}

void DescribeScores(const Result& result, pugi::xml_node list) {
  const auto scores = ReadCard(result.card);
  // Clients get a row for each hole of the round, with a score of 0 and no course for those not
  // played yet. `HoleNumber` is the position in the round and `CourseHoleNumber` the hole on the
  // course: "LARK:7:4:5" as the first score gives 1 and 7, with a `ParScore` of 1.
  for (std::size_t i = 0; i < kShootoutHoles; ++i) {
    auto score = list.append_child("e");
    Set(score, "HoleNumber", static_cast<int>(i) + 1);
    Set(score, "Score", 0);
    if (i >= scores.size()) continue;
    Set(score, "CourseCode", scores[i].course);
    Set(score, "CourseHoleNumber", scores[i].hole);
    Set(score, "Par", scores[i].par);
    Set(score, "ParScore", scores[i].strokes - scores[i].par);
    Set(score, "Score", scores[i].strokes);
  }
}

void DescribeResult(const Contest& shootout, const Entrant& entrant, int phase, pugi::xml_node node) {
  const ShootoutRound round = ShootoutRoundOf(shootout, phase);
  const Result& result = ResultIn(entrant, phase);
  Set(node, "RoundNumber", round.number);
  Set(node, "RoundCycle", round.cycle);
  Set(node, "Rank", PlaceIn(shootout, entrant, phase));
  Set(node, "HolesPlayed", result.count);
  Set(node, "TotalScore", StrokesOn(result.card));
  Set(node, "TotalParScore", result.score);
  Set(node, "Qualified", HasSurvived(shootout, entrant, phase) ? "True" : "False");
  DescribeScores(result, node.append_child("Scores"));
}

// ---- Shootouts
const char* StatusOf(const Contest& shootout) {
  if (shootout.IsOver()) return "Complete";
  if (IsPlayed(shootout, shootout.phase) && !HasRoundEnded(shootout)) return "InProgress";
  // Reached only when no round is open. Any round up to now means that results are being counted
  // or the next round is awaited; without one, the shootout hasn't had its first round yet.
  for (int phase = shootout.phase; phase >= 0; --phase) {
    if (IsPlayed(shootout, phase)) return "RoundProcessing";
  }
  return "Open";
}

bool WillTakeEntrants(const Contest& shootout) {
  // The maximum keeps a phase of -1, before the start, from pointing in front of the list. As in
  // `CanTryAgain`, a round that has closed is skipped. Unlike `TakesEntrantsNow`, this also looks
  // at later phases.
  return std::ranges::any_of(shootout.phases.begin() + std::max(shootout.phase, 0) + HasRoundEnded(shootout),
                             shootout.phases.end(), &Phase::takesEntrants);
}

void DescribeRounds(const Contest& shootout, pugi::xml_node list) {
  constexpr std::int64_t kHour = 3'600'000;
  for (int phase = 0; phase < static_cast<int>(shootout.phases.size()); ++phase) {
    const auto at = static_cast<std::size_t>(phase);
    const int number = ShootoutRoundOf(shootout, phase).number;
    if (!IsPlayed(shootout, phase)) continue;
    // Cycles of a round share its number and therefore one row. The first cycle sets the length
    // and the cutoff, and each later one moves `UtcEnd`, so the row ends with the last cycle.
    auto round = list.find_child_by_attribute("Number", std::to_string(number).c_str());
    if (!round) {
      Set(round = list.append_child("e"), "Number", number);
      // Whole hours only: a phase of 90 minutes is shown as 1.
      Set(round, "SpanHours", static_cast<int>(shootout.phases[at].lasts / kHour));
      Set(round, "HoleCount", kShootoutHoles);
      Set(round, "BucketSize", shootout.bots);
      Set(round, "CutoffPercentage", shootout.phases[at].stay);
    }
    Set(round, "UtcEnd", RoundEnd(shootout, phase));
  }
}

}  // namespace

// A result is one hole here: `PlayHole` makes one at a time, and a result count is read as the
// number of holes played. `resultsInPhase` and `HasPlayedAllHoles` must therefore agree on
// `kShootoutHoles`, or bots could play a full phase and still not be allowed to stay.
const ContestRules kShootoutRules = {.several = Several::Sum,
                                     .onlyLastPhaseCounts = true,
                                     .mostResultsFirst = true,
                                     .bots = BotsForShootout,
                                     .resultsInPhase = kShootoutHoles,
                                     .play = PlayHole,
                                     .canStay = HasPlayedAllHoles,
                                     .onPhase = TellOfPhase,
                                     .award = GiveAward};

bool ShootoutState::CanPlay() const {
  // The status is a plain C string, so comparing it directly would compare addresses instead of
  // text.
  return std::string_view(status) == "PendingStart" || std::string_view(status) == "Active";
}

bool TakesEntrantsNow(const Contest& shootout) {
  // `IsOn` has to be checked first, since `Now` is dereferenced right after it.
  return shootout.IsOn() && shootout.Now()->takesEntrants && !HasRoundEnded(shootout);
}

ShootoutRound ShootoutRoundOf(const Contest& shootout, int phase) {
  ShootoutRound round{0, 1};
  for (int i = 0; i <= phase && i < static_cast<int>(shootout.phases.size()); ++i) {
    if (!IsPlayed(shootout, i)) continue;
    const bool isSecondChance = shootout.phases[static_cast<std::size_t>(i)].isSecondChance;
    // If phases 0 and 1 are a round and its second chance, 2 is a break and 3 is the next round,
    // they give round 1 cycle 1, round 1 cycle 2, again round 1 cycle 2, and round 2 cycle 1. A
    // break changes nothing and so repeats the previous round.
    round = isSecondChance ? ShootoutRound{round.number, round.cycle + 1} : ShootoutRound{round.number + 1, 1};
  }
  // Before the first round the count is still 0, but clients are shown round 1.
  return {std::max(round.number, 1), round.cycle};
}

std::vector<const Contest*> ShownShootouts(const World& world) {
  auto shootouts = ContestsOf(world, "shootout");
  std::erase_if(shootouts, [](const Contest* shootout) {
    const bool isGone = shootout->IsOver() && UtcMilliseconds() >= shootout->End() + kResultsOnShow;
    return shootout->IsComing() || isGone;
  });
  return shootouts;
}

// Entrants can see a finished shootout's results for some time. Other players only find a running one.
const Contest* FindShootoutFor(const World& world, const Player& player) {
  const auto shootouts = ShownShootouts(world);
  // The first match in the order of `ContestsOf` wins, so a finished shootout that the player
  // entered can come before a running one. The result is null if there is none.
  const auto found = std::ranges::find_if(
      shootouts, [&](const Contest* shootout) { return shootout->IsOn() || shootout->Find(player.userId); });
  return found == shootouts.end() ? nullptr : *found;
}

// An unknown id gives an empty node, whose attributes read as empty text. `IsOpenTo` treats such a
// level as closed.
pugi::xml_node LevelOf(const Contest& shootout, const std::string& id) {
  return DataOf(shootout).child("Sections").find_child_by_attribute("Id", id.c_str());
}
bool IsOpenTo(const pugi::xml_node& level, const Player& player) {
  return level && IsTierReached(player.Tier(), level.attribute("TierMin").value());
}

ShootoutState ShootoutStateOf(const Contest& shootout, const std::string& userId) {
  const Entrant* entrant = shootout.Find(userId);
  if (!entrant) return {};
  const auto state = [&](const char* status, int phase) {
    return ShootoutState{status, phase, ResultIn(*entrant, phase).count};
  };
  // The order of these checks matters. A round that is being counted comes first, so that its
  // players see it as pending before they learn whether they are out. Only then do being out, the
  // end of the shootout and the round to play decide.
  if (const int counted = CountedRound(shootout); counted >= 0 && TookPartIn(shootout, *entrant, counted)) {
    return state("PendingRoundComplete", counted);
  }
  if (!entrant->IsIn()) {
    return state(CanTryAgain(shootout, *entrant) ? "RetryAvailable" : "Disqualified", entrant->outAfter);
  }
  if (shootout.IsOver()) return state("Complete", LastRound(shootout));
  // With a second chance in phase 1 and the next round in phase 2, an entrant who joined in phase
  // 1 plays now, while one who is in since phase 0 gets phase 2 and "PendingNextRound".
  const bool isSecondChance = shootout.Now()->isSecondChance && entrant->since == shootout.phase;
  const int phase = isSecondChance ? shootout.phase : NextRound(shootout);
  if (phase > shootout.phase) return state("PendingNextRound", phase);
  const int holes = ResultIn(*entrant, phase).count;
  if (phase < shootout.phase || holes >= kShootoutHoles) return state("PendingRoundComplete", phase);
  // "PendingStart" is only for the round in which the entrant joined. Survivors who reach a later
  // round are "Active" even before their first hole.
  return state(holes == 0 && entrant->since == phase ? "PendingStart" : "Active", phase);
}

void DescribeShootout(const Contest& shootout, pugi::xml_node node) {
  const auto data = DataOf(shootout);
  const ShootoutRound round = ShootoutRoundOf(shootout, shootout.phase);
  Set(node, "Id", shootout.id);
  Set(node, "Name", shootout.name);
  Set(node, "Theme", data.attribute("Theme").value());
  Set(node, "Status", StatusOf(shootout));
  Set(node, "CurrentRound", round.number);
  Set(node, "CurrentCycle", round.cycle);
  Set(node, "IsJoinable", WillTakeEntrants(shootout) ? "1" : "0");
  Set(node, "UtcReference", UtcMilliseconds());
  Set(node, "UtcEnd", shootout.End());
  // The levels are copied before they are extended. Working on the record itself would add the
  // rounds again with each request and lose the `BallId` that prizes and awards still need.
  for (auto level : node.append_copy(data.child("Sections")).children()) {
    const std::string id = level.attribute("Id").value();
    const auto fee = std::ranges::find(shootout.fees, id, &Fee::group);
    Set(level, "EntryFee", fee == shootout.fees.end() ? 0 : fee->amount);
    Set(level, "EntryFeeType", fee == shootout.fees.end() ? "Coins" : fee->balance);
    // Must match the `Id` that `DescribeShootoutPrizes` gives to its distributions.
    Set(level, "PrizeDistributionId", "prizes-" + id);
    level.remove_attribute("BallId");  // sent with the prizes
    DescribeRounds(shootout, level.append_child("Rounds"));
  }
  auto phases = node.append_child("Phases");
  for (int phase = 0; phase < static_cast<int>(shootout.phases.size()); ++phase) {
    // Each cycle has its own entry here, unlike in the `Rounds` of a level, where cycles share a
    // row.
    if (!IsPlayed(shootout, phase)) continue;
    auto entry = phases.append_child("e");
    Set(entry, "UtcStart", shootout.StartOf(static_cast<std::size_t>(phase)));
    Set(entry, "UtcEnd", RoundEnd(shootout, phase));
    Set(entry, "RoundNumber", ShootoutRoundOf(shootout, phase).number);
    Set(entry, "RoundCycle", ShootoutRoundOf(shootout, phase).cycle);
  }
}

void DescribeShootoutResults(const World& world, const Contest& shootout, const Player& player, pugi::xml_node node) {
  const Entrant* entrant = shootout.Find(player.userId);
  const ShootoutState state = ShootoutStateOf(shootout, player.userId);
  // Someone who hasn't joined has no phase of their own, so the shootout's current round is shown
  // instead.
  const ShootoutRound round = ShootoutRoundOf(shootout, entrant ? state.phase : shootout.phase);
  const std::string course = DataOf(shootout).attribute("Course").value();
  auto own = node.append_child("PlayerState");
  Set(own, "Status", state.status);
  Set(own, "CourseSearch", course);
  Set(own, "CourseName", course);
  Set(own, "SectionId", entrant ? entrant->group : "");
  Set(own, "RoundNumber", round.number);
  Set(own, "RoundCycle", round.cycle);
  Set(own, "HolesPlayedCount", state.holes);
  Set(own, "HolesToPlayCount", kShootoutHoles - state.holes);
  std::string blocks;  // the games that can be played: "2,3"
  const int holes = entrant ? HolesOfShootoutGame(world, LevelOf(shootout, entrant->group)) : kShootoutHoles;
  // In a room with one-hole games, a player with 1 hole done starts at block 1 / 1 + 1 = 2 and
  // gets "2,3". With three-hole games, a new player gets just "1". If no game can be played now,
  // the list stays empty.
  for (int block = state.holes / holes + 1; state.CanPlay() && block <= kShootoutHoles / holes; ++block) {
    blocks += (blocks.empty() ? "" : ",") + std::to_string(block);
  }
  Set(own, "BlocksAvailable", blocks);

  auto results = node.append_child("Results");
  for (int phase = 0; entrant && phase < static_cast<int>(shootout.phases.size()); ++phase) {
    if (TookPartIn(shootout, *entrant, phase)) {
      DescribeResult(shootout, *entrant, phase, results.append_child("e"));
    }
  }
}

void DescribeShootoutBoard(World& world, const Contest& shootout, const Player& player, ShootoutRound wanted,
                           pugi::xml_node node) {
  const Entrant* self = shootout.Find(player.userId);
  // Players who haven't joined see the board of the first level.
  const std::string group =
      self ? self->group : DataOf(shootout).child("Sections").first_child().attribute("Id").value();
  int shown = -1;
  for (int phase = 0; phase <= shootout.phase && phase < static_cast<int>(shootout.phases.size()); ++phase) {
    const ShootoutRound round = ShootoutRoundOf(shootout, phase);
    if (!IsPlayed(shootout, phase) || round.number != wanted.number) continue;
    // Without a wanted cycle, the first one is the default, and a later one replaces it only if
    // the player took part in it. A player with a second chance thus sees cycle 2, and a spectator
    // cycle 1.
    const bool isOwn = shown < 0 || (self && TookPartIn(shootout, *self, phase));
    if (wanted.cycle ? round.cycle == wanted.cycle : isOwn) shown = phase;
  }
  const auto board = shown < 0 ? std::vector<Standing>() : BoardOf(shootout, group, shown);
  Set(node, "ShootoutSectionId", group);
  Set(node, "RoundNumber", wanted.number);
  // Names the cycle that was really chosen when the request left it open.
  Set(node, "RoundCycle", shown < 0 ? wanted.cycle : ShootoutRoundOf(shootout, shown).cycle);
  Set(node, "BucketId", 1);
  auto list = node.append_child("Results");
  for (const Standing& standing : board) {
    const Player* entrant = world.FindByName(standing.entrant->id);
    if (!entrant) continue;  // the saved world was damaged
    const Result& result = ResultIn(*standing.entrant, shown);
    auto row = list.append_child("e");
    Set(row, "PlayerId", entrant->csUserId);
    Set(row, "UserId", entrant->userId);
    Set(row, "UserName", entrant->username);
    Set(row, "Ranking", standing.place);
    Set(row, "HolesCompleted", result.count);
    Set(row, "TotalScore", StrokesOn(result.card));
    Set(row, "TotalParScore", result.score);
  }
  if (const int last = CutoffRank(shootout, board, shown)) Set(node, "CutoffRank", last);
  // Covers only the rows, so a new cutoff alone doesn't change it. Values of `std::hash` can be
  // compared within one run of the program, but needn't be the same in the next.
  Set(node, "Hash", std::to_string(std::hash<std::string>()(ElementText(list))));
}

void DescribeShootoutPrizes(const Contest& shootout, const std::string& levelId, pugi::xml_node list) {
  for (const auto level : DataOf(shootout).child("Sections").children()) {
    const std::string id = level.attribute("Id").value(), ball = level.attribute("BallId").value();
    if (!levelId.empty() && levelId != id) continue;
    auto distribution = list.append_child("e");
    Set(distribution, "Id", "prizes-" + id);
    Set(distribution, "Name", level.attribute("Name").value());
    Set(distribution, "BallId", ball);
    auto places = distribution.append_child("Prizes");
    for (const Prize& prize : shootout.prizes) {
      if (!prize.group.empty() && prize.group != id) continue;
      // A prize for places 4 to 10 is spread over seven rows, one for each place. Prizes of
      // different kinds for the same place meet in one row, which is looked up by its rank. A
      // prize without a group applies to all levels.
      for (int place = prize.first; place <= prize.last; ++place) {
        auto entry = places.find_child_by_attribute("Rank", std::to_string(place).c_str());
        if (!entry) Set(entry = places.append_child("e"), "Rank", place);
        const char* own = prize.type == "AddCredits" ? "Credits" : prize.type == "AddCoins" ? "Coins" : "BallCount";
        if (prize.code.empty() || prize.code == ball) {
          Set(entry, own, prize.quantity);
          continue;
        }
        auto item = ChildOrNew(entry, "Items").append_child("e");
        Set(item, "Type", prize.type);
        Set(item, "Code", prize.code);
        Set(item, "Quantity", prize.quantity);
      }
    }
  }
}

// Returns either 1 or 3, so callers can divide by it and a round always splits into whole games.
// If the prepared reply, the room or its option is absent, the empty nodes lead to the default and
// a round is one game.
int HolesOfShootoutGame(const World& world, const pugi::xml_node& level) {
  const auto pools = LoadPrepared(world, nullptr, "game/GetRiskPools");
  const auto rooms = pools ? pools->first_child().child("RiskPools") : pugi::xml_node();
  const auto room = rooms.find_child_by_attribute("Name", level.attribute("RiskPool").value());
  const std::string option = room.child("HoleOptions").first_child().attribute("attValue").as_string("random_3");
  return option == "random_1" ? 1 : kShootoutHoles;
}

}  // namespace localserver
