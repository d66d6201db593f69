#pragma once
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/events/EventList.h"
#include "state/game/rules/GameSetup.h"

class GameSetupRequest;
struct GameSession;
struct GameSetupData;
struct RavorerGame;

// Starts the game from the lobby. Every client does this; the host's client first asks the server to set the game up.
namespace MpGameStart {
// Fills the request from the game's name. Lobbies with more settings add them afterwards.
Ref<GameSetupRequest> CreateRequest(const MpGameIdentifier& game);

// Practice games begin at the first tee of the course.
void UseFirstTee(GameSetupRequest& request, const GameSetupData& data);

struct Lobby {
  MpGameIdentifier game;
  std::shared_ptr<RavorerGame> room;
  GameLogic::Participants participants;  // including who shoots first
  EventList news = {};                   // received since the first turn event
};
// Makes the game that the server has set up the active one. Returns null and logs the reason if the game can't be
// played.
std::shared_ptr<GameSession> Start(const Lobby& lobby, const Ref<GameSetupRequest>& request, const GameSetupData& data);
}  // namespace MpGameStart
