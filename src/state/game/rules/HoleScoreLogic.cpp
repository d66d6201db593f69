/*
 * Works out who leads, who won a hole and how many skins it is worth. CalcLead picks the two sides
 * to compare and stores their difference with opposite signs, which GetMatchPlayScoreString can
 * turn into text.
 */
#include "state/game/rules/HoleScoreLogic.h"

#include <algorithm>

#include "multiplayer/game/TeamGameSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"

namespace HoleScoreLogic {
void CalcMatchPlayScore(PlayerGameSession& first, PlayerGameSession& second) {
  first.matchPlayScoreDifferential = first.totalScore - second.totalScore;
  second.matchPlayScoreDifferential = -first.matchPlayScoreDifferential;
}

void CalcAltShotScore(TeamGameSession& first, TeamGameSession& second) {
  first.altShotScoreDifferential = first.totalScore - second.totalScore;
  second.altShotScoreDifferential = -first.altShotScoreDifferential;
}

void CalcLead(const GameSession& game) {
  const auto& players = game.playerGameSessions;
  const auto& teams = game.teamGameSessions;
  // A difference is set only for exactly two sides; otherwise the old values stay.
  if (game.gameType == GameType::MatchPlay && players.size() == 2) CalcMatchPlayScore(*players[0], *players[1]);
  if (game.IsTeamGame() && teams.size() == 2) CalcAltShotScore(*teams[0], *teams[1]);
}

std::string GetMatchPlayScoreString(int differential) {
  if (differential == 0) return "AS";
  return std::to_string(std::abs(differential)) + (differential > 0 ? " UP" : " DN");
}

// With both sides complete, a concession loses the hole whatever the strokes, and otherwise the
// lower score wins: 4 against 5 gives First. If just one side is complete and nobody conceded or
// forfeited, that side wins.
HoleWinner CalcMatchPlayHoleScore(const PlayerHoleSession& first, const PlayerHoleSession& second) {
  if (first.isComplete && second.isComplete) {
    if (first.isConceded) return HoleWinner::Second;
    if (second.isConceded) return HoleWinner::First;
    if (first.score == second.score) return HoleWinner::Halved;
    return first.score < second.score ? HoleWinner::First : HoleWinner::Second;
  }
  if (first.isConceded || first.isForfeited) return HoleWinner::Second;
  return second.isConceded || second.isForfeited || first.isComplete ? HoleWinner::First : HoleWinner::Second;
}

int CurrentHoleSkinWorth() {
  const GameSession& game = GameLogic::Game();
  const auto wasWon = [&](int hole) {
    return std::ranges::any_of(game.playerGameSessions,
                               [hole](const auto& player) { return player->holeSessions.at(hole).skinsWon >= 1; });
  };
  int worth = 1;
  // Counts back to the last hole somebody won. At index 4, with holes 3 and 2 unwon and hole 1
  // won, the worth is 3. On the first hole the loop doesn't run and it is 1.
  for (int hole = game.currentHoleIndex - 1; hole >= 0 && !wasWon(hole); --hole) ++worth;
  return worth;
}
}  // namespace HoleScoreLogic
