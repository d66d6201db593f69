#pragma once
#include "net/events/SessionEvents.h"
#include "venue/VelmoraEvents.h"

struct PlayerOutOfGameEvent;
struct RavorerGame;
struct RemoteHitBallData;
struct VelMoraGameSettings;

// These functions apply the server's events of a venue's room to the player's session. They do nothing else; the room
// updates the screen.
namespace VelMoraLogic {
void HandleGamePending(const VelmoraGamePendingEvent& event);
void HandleGamePending(const VelmoraRejoinGameEvent& event);  // if the game hasn't begun
void HandleGameJoin(const VelmoraJoinEvent& event);
void HandleGameStart(RavorerGame& game, const VelmoraStartEvent& event);
void HandleGameRejoin(RavorerGame& game, const VelmoraRejoinGameEvent& event);  // if the game is running
void HandleGameComplete(const VelmoraGameEndEvent& event);
void HandlePlayerData(const std::vector<VelmoraPlayerDataEvent::PlayerData>& data);  // the players' colours
void HandleNewHost(const std::string& userId);
void HandleQuit(RavorerGame& game, const QuitEvent& event);
void HandlePlayerOutOfGame(const PlayerOutOfGameEvent& event);
void HandleRemoteHitball(const RemoteHitBallData& shot);
void ApplyGameSettings(const VelMoraGameSettings& settings);
}  // namespace VelMoraLogic
