#pragma once
#include <string>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

struct GameEndEvent;
struct GameSession;
struct GameSessionUpdateData;
struct GameStateTransitEvent;
struct GetCCEventBattleInfoResponse;
struct GetRiskPoolsResponse;
struct GimmeData;
struct HeadToHeadChallengeEvent;
struct HitBallTimeoutEvent;
struct HoleConcededData;
struct PickUpBallData;
struct PickUpBallEvent;
struct PlayerOutOfGameEvent;
struct RiskPool;
struct ShotLoadTimeoutEvent;
struct ShotTimeoutEvent;
struct TournamentHitBallTimeoutEvent;
struct WinnersCircleShotEvent;
struct WinnersCircleShotResult;

// Applies events other than shots to the game.
namespace GameLogic {
// A turn that ends without a shot
void HandleBaseGimme(const GimmeData& data);
void HandleLocalGimme(const GimmeData& data);
inline void HandleRemoteGimme(const GimmeData& data) { HandleBaseGimme(data); }
void HandleHoleConcededData(const HoleConcededData& data);
void HandleGameSessionUpdateData(const GameSessionUpdateData& data,
                                 const std::string& userId = {});  // whose turn it was; empty: the active player
void HandlePickUpBallData(const PickUpBallData& data);
void HandlePickUpBallEvent(const PickUpBallEvent& event);

// Players who take too long, or leave
void HandleShotLoadTimeout(const ShotLoadTimeoutEvent& event);
bool CheckHitBallTimeoutDisqualification(const ShotTimeoutEvent& event);
void HandleHitBallTimeout(const HitBallTimeoutEvent& event);
void HandleTourmanetHitBallTimeout(const TournamentHitBallTimeoutEvent& event);
std::vector<std::string> GetHitBallTimeoutMessages(const HitBallTimeoutEvent& event);
std::vector<std::string> GetHitBallTimeoutMessages(const TournamentHitBallTimeoutEvent& event);
bool CheckForAFK(const HitBallTimeoutEvent& event, const GameSession& game);  // far behind in the second half
void HandlePlayerOutOfGame(const PlayerOutOfGameEvent& event);
std::string GetForfeitMessageCoins();

// The shot clocks
inline ProcessWide<Event<void()>> OnMultiplayerTimerStart;
void StartShotTimer();
void StartTournamentShotTimer();
void StopShotTimer();

// The end of the game
void HandleGameStateTransitEvent(const GameStateTransitEvent& event);
void HandleGameEnd(const GameEndEvent& event);
void FixUpEndGameSkins(const GameEndEvent& event, GameSession& game);
void HandleGameEndResult(const GameEndEvent& event);
void HandleHeadToHeadEvent(const HeadToHeadChallengeEvent& event);
void HandleWinnersCircleShotEvent(const WinnersCircleShotEvent& event);
const WinnersCircleShotResult& WinnersCircleResult();

// Coin games, and battles of clubs
std::vector<RiskPool>& RiskPools();
void HandleRiskPoolUpdateRequest(const GetRiskPoolsResponse& reply);
const RiskPool* GetRiskPool(const std::string& entryFee);
const RiskPool* GetCurrentRiskPool();
void HandleCCEventInfo(const GetCCEventBattleInfoResponse& reply);
}  // namespace GameLogic
