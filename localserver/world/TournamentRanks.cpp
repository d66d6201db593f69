/*
 * Turns the standings of a tournament into ranking rows, and its list of prizes into purses in the
 * record and awards to players. The ranking is split into groups named after tiers: an entrant
 * keeps the group of their entry, and an empty group name means that all tiers play together. The
 * functions keep nothing between calls; what lasts goes into the tournament's record or, through
 * `AwardPlace`, to the player.
 */
#include "TournamentRanks.h"

#include <algorithm>
#include <map>

#include "Achievements.h"
#include "TournamentRecords.h"
#include "common/Xml.h"
#include "play/Career.h"

namespace localserver {

// The tiers that have a ranking and prizes of their own.
std::vector<std::string> TiersOf(const Contest& tournament) {
  // A list that holds just "Default", or a record without `TierCodes`, gives an empty result,
  // which callers read as one common ranking.
  std::vector<std::string> tiers;
  for (const auto tier : KeptRecord(tournament).child("TierCodes").children()) {
    if (tier.child_value() != std::string_view("Default")) tiers.emplace_back(tier.child_value());
  }
  return tiers;
}

std::string GroupFor(const Contest& tournament, const Player& player) {
  const auto tiers = TiersOf(tournament);
  return std::ranges::count(tiers, player.Tier()) > 0 ? player.Tier() : "";
}

std::string RankingFor(const Contest& tournament, const Player* player, const std::string& tier) {
  const auto tiers = TiersOf(tournament);
  if (tiers.empty()) return "";
  const Entrant* entrant = player ? tournament.Find(player->userId) : nullptr;
  // The group at entry counts, not the player's present tier, which may have changed since.
  // Without an entry, or for a tier that has no ranking here, the last tier listed is shown.
  if (tier.empty() && entrant) return entrant->group;
  return std::ranges::count(tiers, tier) > 0 ? tier : tiers.back();
}

// Adding 100 before cutting the first digit keeps the leading zero of the hundredths: 9805 gives
// "98." and "105" without its 1, so "98.05".
static std::string ScoreText(const Contest& tournament, long long score) {
  if (IsChallenge(tournament)) return std::to_string(score / 100) + "." + std::to_string(100 + score % 100).substr(1);
  return score == 0 ? "E" : (score > 0 ? "+" : "") + std::to_string(score);
}

std::vector<Rank> RanksOf(World& world, const Contest& tournament, const std::string& group) {
  const auto winners = Winners(tournament);
  std::vector<Rank> ranks;
  for (const Standing& standing : Ranking(tournament, group)) {
    const Player* player = world.FindByName(standing.entrant->id);
    if (!player) continue;
    Rank& rank =
        ranks.emplace_back(Rank{.player = player, .tier = standing.entrant->group, .position = standing.place});
    if (!standing.place) continue;
    for (const auto& [first, last] : RoundsOf(tournament)) {
      if (static_cast<int>(first) > tournament.phase) break;
      // A round may span several phases; the result of the latest one reached is read. For phases
      // 1 to 3 with the tournament in phase 2, that is `results[2]`.
      const Result& result = standing.entrant->results[std::min(last, static_cast<std::size_t>(tournament.phase))];
      rank.rounds.push_back(result.count ? result.card : "-");
      rank.total += std::atoi(result.card.c_str());
    }
    rank.score = ScoreText(tournament, standing.score);
    const auto winner =
        std::ranges::find(winners, standing.entrant, [](const Winner& one) { return one.standing.entrant; });
    for (const Prize& prize : winner->prizes) rank.winnings += prize.type == "AddCredits" ? int(prize.quantity) : 0;
  }
  return ranks;
}

int RankIn(World& world, const std::string& tournamentId, const Player& player) {
  const Contest* tournament = FindTournament(world, tournamentId);
  const auto standing = tournament ? StandingOf(*tournament, player.userId) : std::nullopt;
  return standing ? standing->place : 0;
}

// ---- Prizes

static void AddPurse(pugi::xml_node parent, const char* name, long long purse) {
  auto total = parent.append_child(name);
  AddText(total, "PrizeType", "Credits");
  AddText(total, "Purse", std::to_string(purse));
}

// Writes only the total purse of each tier: clients know how it is divided.
void WritePrizes(const Contest& tournament, pugi::xml_node record) {
  auto tiers = TiersOf(tournament);
  // One empty name lets the loops run once when all tiers play together.
  if (tiers.empty()) tiers.emplace_back();
  std::map<std::string, long long> purses;
  long long total = 0;
  for (const std::string& tier : tiers) {
    for (const Prize& prize : tournament.prizes) {
      const bool isForTier = prize.group.empty() || prize.group == tier;
      // Each place from `first` to `last` gets the full quantity: 500 for places 2 to 4 adds 1500.
      // A prize without a group adds that to every tier.
      if (isForTier && prize.type == "AddCredits") purses[tier] += prize.quantity * (prize.last - prize.first + 1);
    }
    total += purses[tier];
  }
  if (!record.child("TotalPurse")) AddPurse(record, "TotalPurse", total);
  // A total other than zero also proves that there is a prize, which `prizes.back()` below relies
  // on.
  if (!total || record.child("Prizes")) return;
  auto wrappers = record.append_child("Prizes");
  for (const std::string& tier : tiers) {
    auto wrapper = wrappers.append_child("PrizeWrapper");
    AddText(wrapper, "Tier", tier.empty() ? "Default" : tier);
    AddText(wrapper.append_child("Position"), "string", "1-" + std::to_string(tournament.prizes.back().last));
    auto prizes = wrapper.append_child("Price");
    Set(prizes, "xmlns:i", "http://www.w3.org/2001/XMLSchema-instance");
    AddPurse(prizes, "TournamentPrizeData", purses[tier]);
    Set(prizes.first_child(), "i:type", "TournamentPayoutPrizeData");
  }
  AddText(record, "IsCreditPrize", "true");
}

void AwardPlace(World& world, Contest& tournament, const Winner& winner, Player& player) {
  if (winner.standing.place <= kTopTen) AddToAchievement(world, player, "TOP_TEN", 1);
  if (!IsWalkIn(tournament)) CountTournamentPlace(world, player, winner.standing.place);
  // The element name of the kept record tells the kind of tournament.
  const std::string_view kind = KeptRecord(tournament).name();
  if (kind == "ReadyGoTournamentData") AddToAchievement(world, player, "READY_GO", 1);
  if (kind == "BracketTournamentData") AddToAchievement(world, player, "BRACKET_RACKET", 1);
  PostPrizes(world, tournament, winner, player);
}

}  // namespace localserver
