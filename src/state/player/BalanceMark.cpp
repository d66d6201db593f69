/*
 * Keeps local balance changes and server balances from being counted twice. Each currency has its
 * own list of unconfirmed changes and a news counter; a mark copies the counters, and a later
 * change applies only while its counter is still the same. Server figures pass through Take, which
 * returns the balance for the caller to store.
 */
#include "state/player/BalanceMark.h"

#include <algorithm>
#include <vector>

#include "engine/object/ProcessWide.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

namespace {
struct BalanceReports {
  struct Change {
    std::int64_t before, amount;
  };
  std::vector<Change> untold;  // local changes that no balance from the server includes yet
  std::int64_t news = 0;       // number of server balances that differed from the shown one

  // Drops the changes made before the shown balance stood at the figure, or all of them if none
  // started from it, then adds the rest. Example: from 100, spending 30 and then 20 shows 50. A
  // figure of 70 drops the first change and gives 70 - 20 = 50, which isn't news.
  std::int64_t Take(std::int64_t figure, std::int64_t shown) {
    untold.erase(untold.begin(), std::ranges::find(untold, figure, &Change::before));
    for (const Change& change : untold) figure += change.amount;
    if (figure != shown) ++news;
    return figure;
  }
  void TakeAll() {
    untold.clear();
    // Counts as news even if the balance is the same, so marks taken before the profile no longer
    // apply.
    ++news;
  }
};
ProcessWide<BalanceReports> creditReports, coinReports;

template <class Balance>
void ChangeBalance(Balance PlayerProfile::* balance, BalanceReports& reports, std::int64_t newsAtMark,
                   std::int64_t amount) {
  const auto player = PlayerLogic::CurrentPlayer();
  // The counter starts at 0 and only grows, so a default mark of -1 never matches.
  if (!player || newsAtMark != reports.news) return;
  // Recorded before the addition, because Take needs the old balance.
  if (amount) reports.untold.push_back({player.get()->*balance, amount});
  player.get()->*balance += static_cast<Balance>(amount);
  player->PlayerUpdate();
}
}  // namespace

BalanceMark BalanceMark::Now() {
  BalanceMark mark;
  mark.creditNews = creditReports->news;
  mark.coinNews = coinReports->news;
  return mark;
}

void BalanceMark::AddCredits(std::int32_t amount) const {
  ChangeBalance(&Player::credits, *creditReports, creditNews, amount);
}
void BalanceMark::AddCoins(std::int64_t amount) const { ChangeBalance(&Player::coins, *coinReports, coinNews, amount); }

std::int32_t BalanceMark::CreditsBy(std::int32_t figure, const Player& player) {
  return static_cast<std::int32_t>(creditReports->Take(figure, player.credits));
}
std::int64_t BalanceMark::CoinsBy(std::int64_t figure, const Player& player) {
  return coinReports->Take(figure, player.coins);
}
void BalanceMark::NoteProfile() {
  creditReports->TakeAll();
  coinReports->TakeAll();
}
