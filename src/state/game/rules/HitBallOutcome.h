#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct BaseHitBallData;
struct GameSession;
struct HoleScore;
struct HoleSession;
struct LocalHitBallData;
struct PlayerGameSession;
struct RemoteHitBallData;
struct ShotResult;
struct TotalScore;

// Applies the server's result of a shot to the game: the ball's path, the next lie, and all scores.
namespace GameLogic {
std::shared_ptr<ShotResult> ReadShotResult(const BaseHitBallData& reply);  // without the player's data
std::shared_ptr<ShotResult> HandleBaseHitBall(const BaseHitBallData& reply);
std::shared_ptr<ShotResult> HandleLocalHitBall(const LocalHitBallData& reply);
std::shared_ptr<ShotResult> HandleRemoteHitBall(const RemoteHitBallData& reply);

void UpdateEffectCount(const std::string& code, std::int32_t count);
void UpdateEquippedBall(PlayerGameSession& session, const BaseHitBallData& reply);
void AddHoleSessions(const std::vector<HoleSession>& holes);                            // adds tie-break holes
bool HasOutdatedScores(const GameSession& game, const std::vector<HoleScore>& scores);  // whether `scores` are outdated
void UpdateHoleScores(GameSession& game, const std::vector<HoleScore>& scores);
void UpdateTotalScores(GameSession& game, const std::vector<TotalScore>& scores);

std::shared_ptr<PlayerGameSession> LowestScoredActiveRemoteSession();
}  // namespace GameLogic
