#pragma once
#include "multiplayer/lobby/GameModeBaseLobbyCommand.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/events/StakeEvents.h"

class GameModeLobbyPanel;
class GameModeLobbyPlayersPanel;
class GameModeSelfSlotCommand;
class GameModeStartIntoGameCommand;
class GameModeTeamSelectionCommand;
class GameModeZaraRUSlotCommand;
struct IGameModeData;

// Base of the lobbies in which players meet before a game. Evaluates the slots in every frame to find the current
// state.
class GameModePlayersLobbyCommand : public GameModeBaseLobbyCommand {
 public:
  enum class Result { None, PlayGame, Error, Kicked, HostLeft };
  enum class State {
    SettingUp,
    WaitingForRavorerGame,  // of a rematch
    WaitingForWelcomeEvent,
    WaitingForChallengeHandshake,
    WaitingForMinPlayers,  // to be ready
    WaitingForReadyValid,
    WaitingForTeamSelection,
    WaitingForHost,    // to tee off
    WaitingForTeeOff,  // by this player
    StartIntoGame
  };
  Event<void(State)> onStateChange;
  Result result = Result::None;

  // Objects shared with the lobby's screen
  struct Screen {
    std::shared_ptr<RavorerGame> ravorerGame;  // absent before a rematch
    std::shared_ptr<IGameModeData> gameModeData;
    std::optional<WelcomeEvent> welcomeEvent;
    Ref<LobbyEventQueue> preLobbyEvents;
    Ref<GameModeLobbyPanel> lobbyPanel;
    Ref<GameModeLobbyPlayersPanel> playersPanel;
  };

  void HandleTeeOff() override { hasTeeOff = true; }
  bool IsResultPlayGame() const override { return result == Result::PlayGame; }
  bool IsWaitingForTeeOff() const override {
    return state == State::WaitingForTeeOff || state == State::WaitingForHost;
  }
  Slots AllSlotsCommand() const override;

 protected:
  template <class T>
  static Ref<T> CreateOn(BaseCommand* parent, Screen screen) {
    const auto lobby = CreateAs<T>(parent);
    lobby->ravorerGame = screen.ravorerGame;
    lobby->screen = std::move(screen);
    return lobby;
  }

  // The steps that differ. `Evaluate` may set the result instead of returning a new state.
  virtual Routine SetUp() = 0;
  virtual State Evaluate() = 0;
  virtual Ref<GameModeStartIntoGameCommand> CreateStart() = 0;

  Routine RunInternal() override;
  void Destroyed() override { StopListeningToRavorerEvents(); }
  void AttemptStateTransition() override {}  // done in every frame
  int DefaultSort(const GameModeBaseSlotCommand& x, const GameModeBaseSlotCommand& y) const override;
  bool HandlePropertyChangedEvent(const PropertyChangedEvent& event, bool handled) override;

  void ReadGameIdentifier();
  Routine WaitForWelcome();  // ranked matches and challenges need the game id from this event
  bool IsOtherPlayer(const RavorerActor& actor) const;  // there, and neither this player nor the server's actor
  void Enter(State next);
  bool IsChoosingTeams();  // also true after a failure, which sets the result
  int CountReady(const Slots& slots) const;
  std::string GameId() const;

  Screen screen;
  MpGameIdentifier gameIdentifier;
  State state = State::SettingUp;
  bool hasTeeOff = false;
  Ref<GameModeZaraRUSlotCommand> zaraRuSlotCommand;
  Ref<GameModeSelfSlotCommand> selfSlotCommand;

 private:
  void StartTeamSelection();
  void SortSlots();

  Ref<GameModeTeamSelectionCommand> teamSelectionCommand;  // of alternate shot
};
