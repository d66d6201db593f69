#include "state/player/BalanceMark.h"

#include "engine/object/ProcessWide.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

namespace {
struct BalanceReports {
  std::int64_t credits = 0, coins = 0;
};
ProcessWide<BalanceReports> balanceReports;
}  // namespace

BalanceMark BalanceMark::Now() {
  BalanceMark mark;
  mark.creditReports = balanceReports->credits;
  mark.coinReports = balanceReports->coins;
  return mark;
}

void BalanceMark::AddCredits(std::int32_t amount) const {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player || creditReports != balanceReports->credits) return;
  player->credits += amount;
  player->PlayerUpdate();
}
void BalanceMark::AddCoins(std::int64_t amount) const {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player || coinReports != balanceReports->coins) return;
  player->coins += amount;
  player->PlayerUpdate();
}

void BalanceMark::NoteServerCredits() { ++balanceReports->credits; }
void BalanceMark::NoteServerCoins() { ++balanceReports->coins; }
