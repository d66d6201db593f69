#pragma once
#include <vector>

struct GameSession;
struct GetStatsInGameResponse;
struct PlayerStats;

// Copies the figures that the server keeps of a game into its players' records.
namespace StatLogic {
void UpdateEndGameSessionStats(GameSession& game, const std::vector<PlayerStats>& stats);
void UpdateGameSessionStats(GameSession& game, const GetStatsInGameResponse& reply);
void UpdateStats(const GetStatsInGameResponse& reply);  // of the active game
}  // namespace StatLogic
