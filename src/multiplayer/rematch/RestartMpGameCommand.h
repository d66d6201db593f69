#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/SendOptions.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"

class GameModeLobbyCommand;
class LobbyEventQueue;
class MPVersusPanel;
class PollingInterval;
class WaitForOthers;
struct EventList;
struct GameModeRematchData;
struct GameRoomResponse;
struct Invitation;

// Plays a finished game again with the same players. It begins the next flow by itself: the game, or the main menu.
class RestartMpGameCommand final : public TypedBaseCommand<RestartMpGameCommand> {
 public:
  enum class Result { NoGame, PlayGame };

  // With `gameModeRematchData` the game gets a lobby. Coin games have none.
  static Ref<RestartMpGameCommand> Create(BaseCommand* parent, const std::string& gameId,
                                          const std::shared_ptr<GameModeRematchData>& gameModeRematchData = nullptr);

  Result result = Result::NoGame;

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void OnExit() override;
  void Destroyed() override;

  void OpenLobby();
  Routine LoadFees();
  void ShowVersusPanel();
  void CloseScreens();        // except the versus panel while the game loads
  RoutineOf<bool> Rematch();  // returns whether the new game can start
  std::string RematchName() const;
  RoutineOf<std::shared_ptr<Invitation>> WaitForInvitation();
  void ShowGame(const GameRoomResponse& room);
  RoutineOf<bool> RunLobby(std::shared_ptr<GameRoomResponse> room, Ref<LobbyEventQueue> meanwhile);
  RoutineOf<bool> RunAutoLobby(std::shared_ptr<GameRoomResponse> room, Ref<LobbyEventQueue> meanwhile);
  Routine ShowPlayerQuit(std::string reason);
  Routine DeleteGame();
  void GoOn();  // to the game, or to the menu

  SendOptions UntilGivenUp() const;
  void GiveUp();
  void LosePlace();
  void StartListening();
  void StopListening();
  void OnEventsReceived(const EventList& events);
  void OnQueueNotification(RavorerRequestQueueCommand::Notification notification);

  std::string gameId;
  std::shared_ptr<GameModeRematchData> gameModeRematchData;
  Ref<GameModeLobbyCommand> gameModeLobbyCommand;
  Ref<MPVersusPanel> versusPanel;
  Ref<WaitForOthers> waiting;  // null if there is a lobby
  Ref<BaseCommand> activeLobby;
  std::shared_ptr<Invitation> invitation;
  bool isWaitingForInvitation = false, hasGivenUp = false, hasLostPlace = false;
  Ref<PollingInterval> polling;  // while this command listens
};
