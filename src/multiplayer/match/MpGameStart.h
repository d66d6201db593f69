#pragma once
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/events/EventList.h"
#include "state/game/rules/GameSetup.h"

class GameSetupRequest;
struct GameSession;
struct GameSetupData;
struct RavorerGame;

// From the lobby into the game. Every player's client does this, the host's after asking the server to set the game up.
namespace MpGameStart {
// What the game's name says of it. A lobby with more settings adds them.
Ref<GameSetupRequest> CreateRequest(const MpGameIdentifier& game);

// Practice games begin at the first tee of the course.
void UseFirstTee(GameSetupRequest& request, const GameSetupData& data);

struct Lobby {
  MpGameIdentifier game;
  std::shared_ptr<RavorerGame> room;
  GameLogic::Participants participants;  // with who shoots first
  EventList news = {};                   // that have come since the first turn was given
};
// Makes the game that the server has set up the active one, with the shot clock and the bonuses of its name. None when
// it can't be played; the log says why.
std::shared_ptr<GameSession> Start(const Lobby& lobby, const Ref<GameSetupRequest>& request, const GameSetupData& data);
}  // namespace MpGameStart
