#pragma once
#include "multiplayer/lobby/GameModeBaseCommand.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/records/GameSetupData.h"

class GameModeZaraRUSlotCommand;
class GameSetupRequest;
struct IGameModeData;
struct Player;

// Leads from the lobby into the game. The host starts it and requests its setup; then all players wait for the first
// turn. Errors are shown to the player.
class GameModeStartIntoGameCommand final : public GameModeBaseCommand {
 public:
  enum class Result { PlayGame, Error };
  static constexpr double secondsForFirstTurn = 60;

  struct Lobby {
    std::shared_ptr<RavorerGame> ravorerGame;
    MpGameIdentifier gameIdentifier;
    Ref<GameModeZaraRUSlotCommand> zaraRuSlotCommand;
    std::string gameId;  // may be empty
  };
  static Ref<GameModeStartIntoGameCommand> CreateForHost(BaseCommand* parent, Lobby lobby,
                                                         std::shared_ptr<IGameModeData> gameModeData);
  static Ref<GameModeStartIntoGameCommand> CreateForGuest(BaseCommand* parent, Lobby lobby, GameSetupData setup);

  Result result = Result::Error;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> SendStart();
  RoutineOf<bool> LoadPlayers();
  RoutineOf<bool> SendGameSetup();
  RoutineOf<bool> WaitForFirstTurn();
  Routine Tell(std::string titleKey, std::string textKey);
  bool PlayGame();

  Ref<GameSetupRequest> CreateGameSetupRequest() const;
  void AddTeams(GameSetupRequest& request) const;
  void AddPracticeConditions(GameSetupRequest& request) const;
  std::vector<std::string> OtherUserIds() const;
  bool HasEnoughPlayers() const;

  Lobby lobby;
  std::shared_ptr<IGameModeData> gameModeData;  // only for the host
  std::optional<GameSetupData> gameSetupData;   // reply of the server; guests receive it from the host
  std::map<std::string, std::shared_ptr<Player>> players;
};
