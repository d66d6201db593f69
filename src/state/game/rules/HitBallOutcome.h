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

// Writes what the server made of a shot into the game: the ball's way, the next lie, and everybody's scores.
namespace GameLogic {
std::shared_ptr<ShotResult> ReadShotResult(const BaseHitBallData& reply);  // without the player's part in it
std::shared_ptr<ShotResult> HandleBaseHitBall(const BaseHitBallData& reply);
std::shared_ptr<ShotResult> HandleLocalHitBall(const LocalHitBallData& reply);
std::shared_ptr<ShotResult> HandleRemoteHitBall(const RemoteHitBallData& reply);

void UpdateEffectCount(const std::string& code, std::int32_t count);
void UpdateEquippedBall(PlayerGameSession& session, const BaseHitBallData& reply);
void AddHoleSessions(const std::vector<HoleSession>& holes);                    // to decide a tie
bool KnowsLess(const GameSession& game, const std::vector<HoleScore>& scores);  // than the game: strokes only add up
void UpdateHoleScores(GameSession& game, const std::vector<HoleScore>& scores);
void UpdateTotalScores(GameSession& game, const std::vector<TotalScore>& scores);

std::shared_ptr<PlayerGameSession> LowestScoredActiveRemoteSession();
}  // namespace GameLogic
