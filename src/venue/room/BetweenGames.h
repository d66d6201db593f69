#pragma once
#include "engine/object/Component.h"
#include "engine/object/Event.h"

class PlayVelMoraGameCommand;
class VelMoraLobbyCommand;
class VelMoraMessageCommand;
class VelMoraRoomCommand;
struct Player;
struct VelmoraGamePendingEvent;

// What a player in a venue's room reads while they don't play: what is being waited for, who has come, and the
// countdown to the next game.
class BetweenGames final : public Component {
 public:
  explicit BetweenGames(VelMoraRoomCommand* room) : room(room) {}
  Weak<PlayVelMoraGameCommand> game;  // once there is one

  // For the game
  void OnLastShotTaken();
  void OnWaitingForNextGame();
  void OnWaitingForGameStart();
  void OnWaitingForPlayers(bool ignoreGameState);
  void HandleRoomTimerExpired();

  // What the server tells
  void ShowWhatIsAwaited();  // after all news that came while the range was loading
  void OnGamePending(const VelmoraGamePendingEvent& event);
  void OnWaitingForPlayersEvent();
  void OnRejoin();
  void AwaitNextGame();  // its time is known

  void ShowArrival(const Player& player);
  void ShowWhoStaysAway(const std::string& username);
  void SetHidden(bool isHidden);
  void Clear();  // another game is on, or over

  // The countdown
  void EndLobby();
  bool HasLobby() const { return bool(lobbyCommand); }
  void RefreshList();
  Event<void()> onAborted;

 private:
  void Created() override;
  bool IsLookingAtResults() const;
  bool ShowsNames() const;
  void ShowWaiting();  // for players
  void StartLobby();
  void OnLobbyComplete();

  const Weak<VelMoraRoomCommand> room;
  Ref<VelMoraMessageCommand> messageCommand;
  Ref<VelMoraLobbyCommand> lobbyCommand;
};
