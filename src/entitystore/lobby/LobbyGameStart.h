#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "entitystore/LobbyDataViewContext.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/records/GameRoomResponse.h"

class GameSetupRequest;
struct Player;

// Starts the lobby's game. The host's client asks the server to start and set up the game; guests get events for this.
// Then all wait for the first turn, which the lobby receives.
class LobbyGameStart final : public TypedBaseCommand<LobbyGameStart> {
 public:
  static constexpr double secondsForFirstTurn = 60;

  struct Lobby {
    MpGameIdentifier gameIdentifier;
    GameRoomResponse room;
    std::shared_ptr<const BaseEvent> gameSetupEvent;  // only for guests
    std::reference_wrapper<LobbyDataViewContext> context;
  };
  static Ref<LobbyGameStart> Create(BaseCommand* lobbyCommand, Lobby lobby);

  bool hasGame = false;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> LoadPlayers();
  RoutineOf<bool> SendStart();
  bool HasOtherPlayers() const;
  RoutineOf<bool> SendGameSetup();
  void PlayGame();
  bool IsFirstTurnKnown() const;

  std::optional<Lobby> lobby;
  std::map<std::string, std::shared_ptr<Player>> players;  // by user id
  Ref<GameSetupRequest> gameSetup;
};
