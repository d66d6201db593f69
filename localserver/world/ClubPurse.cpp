/*
 * Works out the prizes of a club's tournament from its purse and the payout rule in its record.
 * While players enter, DividePurse spreads the purse over all places of the rule. At the end
 * SettlePurse divides it anew among the places that were really taken, or gives contribution and
 * fees back if nobody has a result. A tournament without a known rule is left alone by both.
 */
#include "ClubPurse.h"

#include <algorithm>
#include <numeric>
#include <span>

#include "Inbox.h"
#include "World.h"
#include "common/Xml.h"
#include "contests/Contests.h"

namespace localserver {

namespace {

struct PayoutRule {
  const char* name;  // as in the tournament form
  std::vector<int> shares;
};
const PayoutRule kPayoutRules[] = {{"BracketWinner", {1}},
                                   {"BracketTopFour", {50, 30, 10, 10}},
                                   {"Winner", {1}},
                                   {"TopThree", {50, 30, 20}},
                                   {"TopTen", {30, 18, 12, 10, 8, 6, 5, 4, 4, 3}}};

pugi::xml_node RecordIn(const Contest& tournament) { return tournament.record.first_child().first_child(); }

int FeeOf(const Contest& tournament) { return tournament.fees.empty() ? 0 : tournament.fees.front().amount; }

// An unknown or absent rule gives an empty span. Otherwise the span points into kPayoutRules, so
// it stays valid.
std::span<const int> SharesOf(const Contest& tournament) {
  const std::string rule = RecordIn(tournament).child_value("payoutRule");
  const auto* found = std::ranges::find(kPayoutRules, rule, &PayoutRule::name);
  return found == std::end(kPayoutRules) ? std::span<const int>() : std::span<const int>(found->shares);
}

// The winner also gets the remainder.
void Divide(Contest& tournament, std::span<const int> shares) {
  // Computed from the record and the number of entrants each time, and the prizes are rebuilt, so
  // dividing again after an entry adds nothing twice.
  const long long purse = RecordIn(tournament).child("purse").text().as_llong() +
                          static_cast<long long>(FeeOf(tournament)) * std::ssize(tournament.entrants);
  const int whole = std::accumulate(shares.begin(), shares.end(), 0);
  tournament.prizes.clear();
  long long left = purse;
  for (const int share : shares) {
    const int place = static_cast<int>(tournament.prizes.size()) + 1;
    tournament.prizes.push_back(
        {.first = place, .last = place, .type = "AddCredits", .quantity = purse * share / whole});
    left -= tournament.prizes.back().quantity;
  }
  // Division rounds down: 101 credits by 50, 30 and 20 give 50, 30 and 20, and the 1 left makes
  // the first prize 51. This has to precede the removal of empty prizes, which with a purse of 1
  // would otherwise leave no first prize.
  if (!shares.empty()) tournament.prizes.front().quantity += left;
  std::erase_if(tournament.prizes, [](const Prize& prize) { return prize.quantity == 0; });
  for (const char* told : {"TotalPurse", "Prizes", "IsCreditPrize"}) RecordIn(tournament).remove_child(told);
}

void GiveBack(World& world, const Contest& tournament, Player* player, long long credits) {
  if (!player || player->IsBot() || credits <= 0) return;
  pugi::xml_document rewards;
  auto reward = rewards.append_child("e");
  Set(reward, "Type", "AddCredits");
  Set(reward, "Quantity", credits);
  PostRewards(world, *player, tournament.name, "Nobody has played. These credits are yours again.", rewards);
}

}  // namespace

void DividePurse(Contest& tournament) {
  if (const auto shares = SharesOf(tournament); !shares.empty()) Divide(tournament, shares);
}

void SettlePurse(World& world, Contest& tournament) {
  const auto shares = SharesOf(tournament);
  if (shares.empty()) return;
  const auto ranking = Ranking(tournament);
  const auto placed = static_cast<std::size_t>(std::ranges::count_if(ranking, &Standing::place));
  // Shares are weighed against the sum of those in use, so the purse is still paid in full. Two
  // placed players under TopThree split it 50 to 30, which makes 64 and 37 of 101 credits.
  if (placed) return Divide(tournament, shares.first(std::min(placed, shares.size())));
  const auto record = RecordIn(tournament);
  GiveBack(world, tournament, world.FindByNumber(record.child_value("CreatorCsUserId")),
           record.child("purse").text().as_llong());
  for (const Entrant& entrant : tournament.entrants) {
    GiveBack(world, tournament, world.FindByName(entrant.id), FeeOf(tournament));
  }
}

}  // namespace localserver
