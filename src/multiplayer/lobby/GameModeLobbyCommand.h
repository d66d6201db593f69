#pragma once
#include "multiplayer/lobby/GameModePlayersLobbyCommand.h"
#include "net/events/StakeEvents.h"

class ConfirmDialogCommand;
class ConfirmPanel;
class GameModeChatCommand;
class GameModeHostLobbyCommand;
class GameModeLobbyPlayersCommand;

// The lobby's screen: the game's settings, the players and the chat. It runs the lobby of the host, of a guest or of a
// game that players were matched into, and closes when nobody has teed off after five minutes.
class GameModeLobbyCommand final : public GameModeBaseCommand, public IGameModeOpenGameSessionCommand {
 public:
  enum class CommandResult { Back, Play, Kicked, HostLeft };
  static constexpr double kLobbyTimeoutInSeconds = 300;

  static Ref<GameModeLobbyCommand> Create(BaseCommand* parent, std::shared_ptr<RavorerGame> game,
                                          std::optional<WelcomeEvent> welcomeEvent,
                                          Ref<LobbyEventQueue> preLobbyEvents);
  // For a rematch, whose game doesn't exist yet. The player is its host.
  static Ref<GameModeLobbyCommand> Create(BaseCommand* parent, std::shared_ptr<IGameModeData> rematchData);
  void InitHostRematchRavorerGame(const std::shared_ptr<RavorerGame>& game,
                                  const Ref<LobbyEventQueue>& events);  // once the rematch has a game

  void Init(const std::shared_ptr<GameModeData>& gameModeData) override;
  const std::shared_ptr<RavorerGame>& GetRavorerGame() const override { return screen.ravorerGame; }
  bool IsResultKeepGameOpen() const override { return result == CommandResult::Play; }
  void Hide(bool hide) { SetSubPanelVisiblity(!hide); }

  Routine EditEquipment();  // in place of the lobby

  CommandResult result = CommandResult::Back;

 private:
  using LobbyState = GameModePlayersLobbyCommand::State;

  Routine RunInternal() override;
  void Destroyed() override;

  void CreateDependencies(const std::optional<MpGameIdentifier>& gameIdentifier);
  void CreatePlayersPanel();
  void BecomeGuestOfRematch();
  void CreateHeader();
  void CreateActiveLobby();
  bool IsAutoLobby() const;
  bool IsHost() const;
  void SetSubPanelVisiblity(bool visible);

  Routine HandleButtons();
  void TeeOff();
  void OnLobbyStateChange(LobbyState state);
  void OnLobbyComplete(BaseCommand* lobby);
  Routine LobbyTimer();
  void OnBackButton() { StartRoutine(Leave()); }
  Routine Leave();

  GameModePlayersLobbyCommand::Screen screen;
  Ref<GameModePlayersLobbyCommand> activeLobbyCommand;
  Ref<GameModeHostLobbyCommand> rematchLobby;  // set while the player hosts a rematch
  Ref<GameModeChatCommand> chatCommand;
  Ref<GameModeLobbyPlayersCommand> playerCommand;
  Ref<ConfirmPanel> loaderPanel;  // while the game begins
  Ref<ConfirmDialogCommand> leaveQuestion;
  Ref<::Run> timer;
};
