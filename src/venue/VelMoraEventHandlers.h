#pragma once
#include "net/events/SessionEvents.h"
#include "venue/VelmoraEvents.h"

struct PlayerOutOfGameEvent;
struct RavorerGame;
struct RemoteHitBallData;
struct VelMoraGameSettings;

// What the server tells of a venue's room changes the player's session there. None of these does more than that; the
// room decides what is seen of it.
namespace VelMoraLogic {
void HandleGamePending(const VelmoraGamePendingEvent& event);
void HandleGamePending(const VelmoraRejoinGameEvent& event);  // of a game that hasn't begun
void HandleGameJoin(const VelmoraJoinEvent& event);
void HandleGameStart(RavorerGame& game, const VelmoraStartEvent& event);
void HandleGameRejoin(RavorerGame& game, const VelmoraRejoinGameEvent& event);  // of one that is on
void HandleGameComplete(const VelmoraGameEndEvent& event);
void HandlePlayerData(const std::vector<VelmoraPlayerDataEvent::PlayerData>& data);  // their colours
void HandleNewHost(const std::string& userId);
void HandleQuit(RavorerGame& game, const QuitEvent& event);
void HandlePlayerOutOfGame(const PlayerOutOfGameEvent& event);
void HandleRemoteHitball(const RemoteHitBallData& shot);
void ApplyGameSettings(const VelMoraGameSettings& settings);
}  // namespace VelMoraLogic
