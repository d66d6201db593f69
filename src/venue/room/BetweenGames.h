#pragma once
#include "engine/object/Component.h"
#include "engine/object/Event.h"

class BaseCommand;
class PlayVelMoraGameCommand;
class VelMoraLobbyCommand;
class VelMoraMessageCommand;
struct Player;
struct VelmoraGamePendingEvent;

// Shows messages to a player in a venue's room who isn't playing: what the room is waiting for, who has joined, and the
// countdown to the next game.
class BetweenGames final : public Component {
 public:
  explicit BetweenGames(BaseCommand* room) : room(room) {}
  Weak<PlayVelMoraGameCommand> game;  // null before the first game

  // Called by the game
  void OnLastShotTaken();
  void OnWaitingForNextGame();
  void OnWaitingForGameStart();
  void OnWaitingForPlayers(bool ignoreGameState);
  void HandleRoomTimerExpired();

  // Called for the server's events
  void ShowWaitState();  // call after all events that arrived during loading
  void OnGamePending(const VelmoraGamePendingEvent& event);
  void OnWaitingForPlayersEvent();
  void OnRejoin();
  void AwaitNextGame();  // the start time is known

  void ShowArrival(const Player& player);
  void ShowNoShow(const std::string& username);
  void SetHidden(bool isHidden);
  void Clear();  // call when a game begins or ends

  // The countdown
  void EndLobby();
  bool HasLobby() const { return bool(lobbyCommand); }
  void RefreshList();
  Event<void()> onAborted;

 private:
  void Created() override;
  bool IsLookingAtResults() const;
  bool ShowsNames() const;
  void ShowWaiting();  // for other players
  void StartLobby();
  void OnLobbyComplete();

  const Weak<BaseCommand> room;
  Ref<VelMoraMessageCommand> messageCommand;
  Ref<VelMoraLobbyCommand> lobbyCommand;
};
