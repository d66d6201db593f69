#pragma once
#include "multiplayer/lobby/GameModeBaseCommand.h"
#include "multiplayer/lobby/LobbyEventQueue.h"

struct IGameModeData;

// The lobby's screen: the game's settings, the players and the chat. It runs the lobby of the host, of a guest or of a
// game that players were matched into, and ends after five minutes at the latest.
class GameModeLobbyCommand final : public GameModeBaseCommand, public IGameModeOpenGameSessionCommand {
 public:
  enum class CommandResult { Back, Play, Kicked };

  static Ref<GameModeLobbyCommand> Create(BaseCommand* parent, std::shared_ptr<RavorerGame> game,
                                          std::optional<WelcomeEvent> welcomeEvent, Ref<LobbyEventQueue> preLobbyEvents);
  // For a rematch, whose game doesn't exist yet. The player is its host.
  static Ref<GameModeLobbyCommand> Create(BaseCommand* parent, std::shared_ptr<IGameModeData> rematchData);
  void InitHostRematchRavorerGame(std::shared_ptr<RavorerGame> game);  // now it does

  void Init(const std::shared_ptr<GameModeData>& gameModeData) override;
  const std::shared_ptr<RavorerGame>& GetRavorerGame() const override { return ravorerGame; }
  bool IsResultKeepGameOpen() const override { return result == CommandResult::Play; }
  void Hide(bool hide);

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;

  std::shared_ptr<IGameModeData> gameModeData;
  std::shared_ptr<RavorerGame> ravorerGame;
  std::optional<WelcomeEvent> welcomeEvent;
  Ref<LobbyEventQueue> preLobbyEvents;
};
