/*
 * Ends a match and settles everything that depends on its result. EndMatch closes the match, finds
 * the winning sides, pays coins and credits, and then tells and books the result for each real
 * player who is still there. The list of winners steers all of this: empty means that nobody has
 * won, one entry is a sole winner, and several share the win. A dropped match gets an empty list,
 * so stakes go back, and neither careers nor records are touched.
 */
#include <algorithm>
#include <cmath>

#include "common/Codes.h"
#include "common/Xml.h"
#include "game/CoinLeague.h"
#include "game/Shootouts.h"
#include "match/Records.h"
#include "match/Turns.h"
#include "match/rules/Rules.h"
#include "play/Career.h"
#include "play/Feats.h"
#include "rooms/Tidings.h"
#include "world/Bonuses.h"
#include "world/Gear.h"
#include "world/Goals.h"
#include "world/Purse.h"
#include "world/TurfWars.h"

namespace localserver {

namespace {

constexpr const char* kNoScore = "NE";  // for players who didn't finish

// The winnings and the bonus of the winner's apparel, which is rounded up.
int CoinsFor(const World& world, const Match& match, Player& winner) {
  // Bots get the bare winnings. For a real player with a bonus of 5 percent, winnings of 150 bring
  // 7.5, rounded up to 8, so 158 in total.
  if (winner.IsBot()) return match.winnings;
  return match.winnings + static_cast<int>(std::ceil(match.winnings * CoinsOfGear(world, winner) / 100));
}

void PayCoins(World& world, const Match& match, const std::vector<int>& winners) {
  if (winners.empty()) {
    // Without a winner, all seats get their entry fee back, and no result of the coin game is
    // sent.
    for (const Seat& seat : match.seats) AddCoins(*seat.player, match.entryFee);
    return;
  }
  // The coins go to one player: the first seat of the first winning side.
  Player& winner = *match.SeatOf(winners[0]).player;
  const int won = CoinsFor(world, match, winner);
  AddCoins(winner, won);
  CountForLeague(world, winner, won);
  const auto loser = std::ranges::find_if(match.seats, [&](const Seat& seat) { return seat.player != &winner; });
  if (loser != match.seats.end()) CountForTurfWar(world, winner, *loser->player, won);
  auto event = MakeEvent(kHeadToHead, kOwnActor);
  auto result = event.first_child();
  Set(result, "GameId", match.gameId);
  // The event knows two players, taken from the first and the last seat.
  Set(result, "FirstPlayerUserId", match.seats.front().player->userId);
  Set(result, "SecondPlayerUserId", match.seats.back().player->userId);
  Set(result, "WinnerUserId", winner.userId);
  Set(result, "StakePerPlayer", match.entryFee);
  Set(result, "CoinsWon", won);
  Set(result.append_child("WinnersArray").append_child("e"), "UserId", winner.userId);
  auto coins = result.append_child("CoinsWonArray").append_child("e");
  Set(coins, "UserId", winner.userId);
  Set(coins, "Coins", won);
  for (Player* player : match.Listeners()) Tell(*player, event);
}

// `amount` includes the player's own stake, which doesn't count as won.
void GiveCredits(const World& world, const Match& match, Player& player, int amount) {
  if (amount <= 0) return;
  AddCredits(player, amount);
  // With a stake of 100, a payment of 150 counts as 50 won, and a returned stake of 100 as
  // nothing.
  const int won = amount - match.stakes.price;
  if (won > 0 && !player.IsBot()) CountCreditsWon(world, player, won);
}

// Each skin brings its value from every player. Skins that nobody has won are shared by the players who have stayed, or
// by all if none has.
void PaySkins(const World& world, const Match& match) {
  // Seats of players who have left still count here. With a skin value of 10 and 4 seats, each
  // skin is worth 40; 2 skins left over among 3 who stayed give 80 / 3 = 26 each, and the
  // remainder isn't paid.
  const int value = match.stakes.skinValue * static_cast<int>(match.seats.size());
  const auto staying = match.Sides();
  const int shares = static_cast<int>(staying.empty() ? match.seats.size() : staying.size());
  for (const Seat& seat : match.seats) {
    if (seat.isOut && !staying.empty()) continue;
    const int won = seat.isOut ? 0 : SkinsWonBy(match, seat.side);
    GiveCredits(world, match, *seat.player, won * value + SkinsLeft(match) * value / shares);
  }
}

// The winner gets their own stake back and half of the purse. Without a sole winner, everybody gets their stake back.
void PayCredits(const World& world, const Match& match, const std::vector<int>& winners) {
  // Dropped skins games take the path below, where the empty list of winners returns the stakes.
  if (match.type == kSkins && !match.isDropped) return PaySkins(world, match);
  for (const Seat& seat : match.seats) {
    // True only if this side is the sole winner. With a price of 100 and a purse of 180, each seat
    // of that side gets 100 + 90; the other seats get nothing. If two sides share the win,
    // everybody gets 100.
    const bool hasWon = winners == std::vector{seat.side};
    if (hasWon || winners.size() != 1) {
      GiveCredits(world, match, *seat.player, match.stakes.price + (hasWon ? match.stakes.purse / 2 : 0));
    }
  }
}

void AddRow(const Match& match, const Seat& seat, pugi::xml_node results) {
  auto row = results.append_child("e");
  if (match.IsTeamGame()) {
    Set(row, "TeamId", seat.side == 0 ? "Green" : "Gold");
  } else {
    Set(row, "ActorNum", seat.round->actor);
    Set(row, "UserId", seat.player->userId);
  }
  Set(row, "Score", seat.isOut ? kNoScore : std::to_string(RulesOf(match).total(match, seat.side)));
  if (match.type == kSkins) Set(row, "SkinsWon", seat.isOut ? 0 : SkinsWonBy(match, seat.side));  // as in PaySkins
}

pugi::xml_document DescribeEnd(const Match& match, const std::vector<int>& winners, EndReason reason) {
  auto event = MakeEvent(kGameEnd, kOwnActor);
  auto end = event.first_child();
  // When several sides share the win, the first one is named, except in skins, where a shared win
  // names nobody.
  const bool hasWinner = !winners.empty() && (match.type != kSkins || winners.size() == 1);
  const Seat* winner = hasWinner ? &match.SeatOf(winners[0]) : nullptr;
  Set(end, "ResultReason", static_cast<int>(reason));
  // Teams are numbered from 1 here, so Green is 1 and Gold is 2. Other games send the actor
  // number, and -1 stands for no winner.
  Set(end, "Winner", !winner ? -1 : match.IsTeamGame() ? winner->side + 1 : winner->round->actor);
  Set(end, "WinnerUsername", winner ? winner->player->username : "");
  Set(end, "Stake", match.type == kSkins ? 0 : match.stakes.price);  // for a rematch; skins are replayed for free
  Set(end, "Purse", winners.size() == 1 ? match.stakes.purse : 0);
  auto results = end.append_child("Result");
  std::vector<int> told;
  for (const Seat& seat : match.seats) {
    // Partners share a side, so a team gets one row, written at its first seat.
    if (!std::ranges::count(told, seat.side)) AddRow(match, seat, results);
    told.push_back(seat.side);
  }
  return event;
}

// Only games played to their last hole are added to the player's career. There, the first to finish may already have
// won.
void NoteRound(GameCall& call, const Seat& seat, EndReason reason) {
  // A copy, because cards are removed below and the seat's own round must keep them.
  Round round = *seat.round;
  const bool isAtLastHole =
      std::ranges::all_of(round.cards.begin() + round.current + 1, round.cards.end(), &HoleCard::IsDecider);
  const bool isFinished = round.IsComplete() || (isAtLastHole && reason == EndReason::Regular);
  // Comes after the checks above, which need the full list and the old index. The index is then
  // moved to the last card that remains, since the old one may lie beyond the end.
  std::erase_if(round.cards, [](const HoleCard& card) { return card.IsDecider() || card.isCutShort; });
  if (round.cards.empty() || !isFinished) return;
  round.current = round.cards.size() - 1;
  AddToCareer(call.world, *seat.player, round, CourseNameOf(call, round));
}

}  // namespace

void EndMatch(GameCall& call, Match& match, EndReason reason) {
  // From here on IsRunning is false, so further concessions and drop requests are refused.
  match.phase = MatchPhase::Over;
  match.next = -1;
  // Only ever sets the flag, so a match cancelled earlier stays without a winner whatever the
  // reason is now.
  match.isDropped |= reason == EndReason::Drop;
  const auto winners = match.isDropped ? std::vector<int>() : WinnersOf(match);
  BookShootoutGame(call.world, match);
  if (match.IsCoinGame()) PayCoins(call.world, match, winners);
  // Runs for coin games, too. Where no credits were staked the amounts are 0, and GiveCredits
  // returns at once.
  PayCredits(call.world, match, winners);
  const auto event = DescribeEnd(match, winners, reason);
  for (const Seat& seat : match.seats) {
    if (!seat.isThere || seat.player->IsBot()) continue;
    Tell(*seat.player, event);
    // Players who are out but still connected learn the result, yet the game isn't added to their
    // career, goals or coin statistics.
    if (seat.isOut || reason == EndReason::Drop) continue;
    NoteRound(call, seat, reason);
    NoteGameFinished(call.world, *seat.player, *seat.round);
    AdvanceGoals(call.world, *seat.player, "FTE_COMPLETE_HEAD_TO_HEAD_1");
    const bool hasWon = winners == std::vector{seat.side};
    if (match.IsCoinGame()) CountCoinGame(call.world, *seat.player, match.roomFee, hasWon);
  }
  if (reason != EndReason::Drop) NoteResult(call.world, match, winners);
}

}  // namespace localserver
