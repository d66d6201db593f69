/*
 * Defines links that carry a tournament's id and a game session to their receiver.
 */
#pragma once
#include <string>

#include "core/events/DeepLink.h"

struct GameSession;

struct TournamentBracketLeaderboardDeepLink : DeepLink {  // of the tournament just played
  std::string tournamentId;
  // Shared ownership keeps the session alive while the link exists.
  std::shared_ptr<GameSession> gameSession;
};
struct TournamentQuickStartDeepLink : DeepLink {
  std::string tournamentId;
  std::shared_ptr<GameSession> gameSession;
};
