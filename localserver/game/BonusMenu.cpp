/*
 * Runs the daily spin and scratch card, the login calendar and the spender event. Spin and Scratch
 * first call PlayDailyGame, whose zero means that no game is left, and only then advance a kept
 * counter and pay the prize. The calendar works on the kept answer to GetPlayerLoginCalendar:
 * redeeming marks days there as claimed, which stops a second payment.
 */
#include <vector>

#include "common/Definitions.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Bonuses.h"
#include "world/Purse.h"
#include "world/Rewards.h"
#include "world/SpenderEvent.h"

namespace localserver {

namespace {

// Prizes rotate instead of being drawn at random, so that every prize can be seen and tests can predict it.
std::size_t NextTurn(const GameCall& call, const char* counter) {
  auto kept = call.Kept("Bonuses");
  // A missing attribute reads as 0, so the first turn is 0. The caller gets the old value while
  // the next one is stored.
  const unsigned turn = kept.attribute(counter).as_uint();
  Set(kept, counter, turn + 1);
  return turn;
}

// The prize must be one of those on the client's reel, which its configuration lists.
void GiveSpinPrize(GameCall& call, pugi::xml_node response) {
  const auto& configuration = Definitions(call.world.data / "tablet/DynamicEnvironmentConfig/Android/Live.xml");
  const auto prizes = configuration.select_nodes("//SpinnerPrizes/SpinnerPrize");
  if (prizes.empty()) return;
  // With eight prizes, turns 0, 5 and 6 give the indexes 2, 7 and 0.
  const auto prize = prizes[(NextTurn(call, "Spins") + 2) % prizes.size()].node();
  const std::string kind = prize.attribute("prizeItem").value();
  const int quantity = prize.attribute("quantity").as_int();
  if (kind == "Coins") {
    AddCoins(*call.player, quantity);
    Set(response, "SpinResultCoinCount", quantity);
  } else {
    // Every kind except "Coins" and "Spins" is paid out as scratch cards.
    AddToProfile(*call.player, kind == "Spins" ? "CoinSpinCount" : "CoinScratcherCount", quantity);
    Set(response, kind == "Spins" ? "SpinResultSpinCount" : "SpinResultScratcherCount", quantity);
  }
}

}  // namespace

void Spin(GameCall& call, pugi::xml_node response) {
  const std::int64_t next = PlayDailyGame(call.world, *call.player, DailyGame::Spin);
  if (!next) throw GameError{kNotFound, "no spins left"};
  GiveSpinPrize(call, response);
  // Read after the prize was given, so the counts include spins or cards just won.
  for (const char* count : {"CoinSpinCount", "CoinScratcherCount"}) {
    Set(response, count, call.player->profile.first_child().attribute(count).as_int());
  }
  Set(response, "UtcNextDailySpin", next);
}

// Returns the winning field and nine others, of which no three match.
void Scratch(GameCall& call, pugi::xml_node response) {
  constexpr int kAmounts[] = {750, 50, 5000, 100, 1500, 250, 500};
  constexpr std::size_t kKinds = std::size(kAmounts), kLosers = 9;
  const std::int64_t next = PlayDailyGame(call.world, *call.player, DailyGame::Scratcher);
  if (!next) throw GameError{kNotFound, "no scratch cards left"};
  // Since 3 and 7 share no factor, seven turns reach all seven amounts: the indexes are 0, 3, 6,
  // 2, 5, 1, 4, so the wins start with 750, 100 and 500. Another number of amounts must not be a
  // multiple of 3.
  const std::size_t winner = NextTurn(call, "Scratchers") * 3 % kKinds;
  auto results = response.append_child("ScratcherResults");
  for (std::size_t i = 0; i <= kLosers; ++i) {
    // The offset is 0 only for the winner. For i from 1 to 9 it is 2, 3, 4, 5, 6, 1, 2, 3, 4, so
    // the winning amount appears once and no other more than twice.
    const std::size_t beyondWinner = i == 0 ? 0 : 1 + i % (kKinds - 1);
    auto field = results.append_child("e");
    Set(field, "Coins", kAmounts[(winner + beyondWinner) % kKinds]);
    Set(field, "Winner", i == 0 ? 1 : 0);
  }
  AddCoins(*call.player, kAmounts[winner]);
  Set(response, "UtcNextDailyScratcher", next);
}

void GetPlayerLoginCalendar(GameCall&, pugi::xml_node response) {
  for (auto day : response.child("Calendar").child("Periods").children()) Set(day, "IsUnlocked", HasBegun(day));
}

void RedeemLoginCalendarRewards(GameCall& call, pugi::xml_node response) {
  auto rewards = response.append_child("Rewards");
  for (auto day : call.Kept("GetPlayerLoginCalendar").child("Calendar").child("Periods").children()) {
    // Earlier days that were missed are paid too, as only claimed days and those still to come are
    // skipped.
    if (day.attribute("IsClaimed").as_bool() || !HasBegun(day)) continue;
    Set(day, "IsClaimed", true);
    auto given = rewards.append_child("e");
    Set(given, "CalendarPeriod", day.attribute("PeriodCode").as_int());
    auto list = given.append_child("Rewards");
    for (const auto reward : day.child("Rewards").children()) {
      auto copy = list.append_copy(reward);
      copy.set_name("e");
      Grant(call.world, *call.player, copy);
    }
  }
}

void GetTieredSpenderProgress(GameCall&, pugi::xml_node response) {
  if (!IsRunning(response.child("TieredSpenderEvent"))) response.remove_children();
}

}  // namespace localserver
