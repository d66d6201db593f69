/*
 * Works out winners, losers and coins from what the server sent. An explicit list of head-to-head
 * winners takes precedence; otherwise skins or scores decide, and the losers are the remaining
 * rows. The returned pointers point into gameEndResult.results, so they become invalid if that
 * vector is changed or destroyed. Nothing is cached: each query for the winners works them out
 * again and leaves its breadcrumbs again.
 */
#include "multiplayer/end/MPEndGameResult.h"

#include <algorithm>

#include "core/strings/EnumConverter.h"
#include "engine/data/FindFirst.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"

namespace {
using EndResult = MPEndGameResult::GameEndResultResult;

void LeaveCrumb(const std::string& text) { ErrorTrackingManager::LeaveBreadcrumb(text); }

// In team games, `winnerActorNum` is a team number, which may equal an actor's number.
bool AreTeams(const EndResult& game) {
  return std::ranges::any_of(game.results, [](const auto& row) { return row.userId.empty() && !row.teamId.empty(); });
}

MPEndGameResult::Rows WinningTeam(const EndResult& game) {
  const std::string teamId = EnumConverter::TeamWinnerNumberToTeamId(game.winnerActorNum);
  LeaveCrumb("TeamWin: " + teamId + ", ActorNum: " + std::to_string(game.winnerActorNum));
  // The list has one element even if the team isn't found, so it is neither empty nor a tie.
  return {teamId.empty() ? nullptr : FindFirst(game.results, &MPEndGameResult::Row::teamId, teamId)};
}

// Equal scores tie, except for coins, where somebody always wins.
MPEndGameResult::Rows WinnersByScore(const EndResult& game) {
  const auto* winner =
      AreTeams(game) ? nullptr : FindFirst(game.results, &MPEndGameResult::Row::actorNum, game.winnerActorNum);
  // Reached for team games, and also when no row has the winning actor number.
  if (!winner) return WinningTeam(game);
  LeaveCrumb("Winner by ActorNum, UserId:" + winner->userId);
  MPEndGameResult::Rows winners{winner};
  if (GameLogic::IsCoinGame()) return winners;
  LeaveCrumb("Non coin game, check for tie");
  for (const auto& row : game.results) {
    // The winner is already in the list and is skipped by user id. If A wins with 70 and B also
    // has 70 while C has 72, the result is A and B.
    if (row.score != winner->score || row.userId == winner->userId) continue;
    LeaveCrumb("Tie: UserId: " + row.userId);
    winners.push_back(&row);
  }
  return winners;
}

MPEndGameResult::Rows WinnersBySkins(const EndResult& game) {
  LeaveCrumb("Skins Winner");
  if (game.winnerActorNum != -1) {
    LeaveCrumb("ActorNum: " + std::to_string(game.winnerActorNum));
    return {FindFirst(game.results, &MPEndGameResult::Row::actorNum, game.winnerActorNum)};
  }
  // Starting from 0 means that when nobody has won a skin, all rows with a count of 0 tie. Counts
  // of 3, 3 and 1 make the first two rows winners.
  int most = 0;
  for (const auto& row : game.results) most = std::max(most, row.skinsWon.value_or(0));
  LeaveCrumb("No actorNum, searching for max: " + std::to_string(most));
  MPEndGameResult::Rows winners;
  for (const auto& row : game.results) {
    if (row.skinsWon != most) continue;
    LeaveCrumb("UserId: " + row.userId);
    winners.push_back(&row);
  }
  return winners;
}
}  // namespace

MPEndGameResult::Rows MPEndGameResult::GetWinnersResult() const {
  // A list that is present decides even if it is empty.
  if (!headToHeadResult.winnersArray) {
    return IsSkinsGame() ? WinnersBySkins(gameEndResult) : WinnersByScore(gameEndResult);
  }
  LeaveCrumb("HeadToHead Winner");
  Rows winners;
  for (const auto& winner : *headToHeadResult.winnersArray) {
    LeaveCrumb("UserId: " + winner.userId);
    // A winner without a row is added as null, which keeps the number of winners, and so the tie
    // check, right.
    winners.push_back(FindPlayerResult(winner.userId));
  }
  return winners;
}

MPEndGameResult::Rows MPEndGameResult::GetLosersResult() const {
  const Rows winners = GetWinnersResult();
  Rows losers;
  // Several head-to-head winners mean a tie, for which no losers are listed.
  if (headToHeadResult.winnersArray && winners.size() > 1) return losers;
  for (const auto& row : gameEndResult.results) {
    // Compares addresses, which works because both sides point into the same vector. A null winner
    // matches no row, so every row then counts as a loser.
    if (std::ranges::find(winners, &row) == winners.end()) losers.push_back(&row);
  }
  return losers;
}

bool MPEndGameResult::IsSkinsGame() const {
  return std::ranges::all_of(gameEndResult.results, [](const Row& row) { return row.skinsWon.has_value(); });
}

const MPEndGameResult::Row* MPEndGameResult::FindPlayerResult(const std::string& userId) const {
  return FindFirst(gameEndResult.results, &Row::userId, userId);
}

std::int64_t MPEndGameResult::GetCoinsWon(const std::string& userId) const {
  // If the list per player is present, it alone decides: a player who isn't in it gets 0, not
  // coinsWon.
  if (headToHeadResult.coinsWonArray) {
    const auto* won =
        FindFirst(*headToHeadResult.coinsWonArray, &HeadToHeadChallengeEvent::PlayerCoins::userId, userId);
    return won ? won->coins : 0;
  }
  const Rows winners = GetWinnersResult();
  const bool hasWon = std::ranges::any_of(winners, [&](const Row* row) { return row && row->userId == userId; });
  // The amount isn't divided, so each of several winners gets the full coinsWon.
  return hasWon ? headToHeadResult.coinsWon : 0;
}
