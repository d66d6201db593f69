#pragma once
#include "engine/object/Component.h"
#include "engine/object/Event.h"

class PlayVelMoraGameCommand;
class VelMoraLobbyCommand;
class VelMoraMessageCommand;
class VelMoraRoomCommand;
struct Player;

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

  void ShowWaiting();  // the room does, for players
  void ShowArrival(const Player& player);
  void ShowWhoStaysAway(const std::string& username);
  void SetHidden(bool isHidden);
  void Clear();  // another game is on, or over

  // The countdown
  void StartLobby();
  void EndLobby();
  bool HasLobby() const { return bool(lobbyCommand); }
  void RefreshList();
  Event<void()> onAborted;

 private:
  void Created() override;
  bool IsLookingAtResults() const;
  bool ShowsNames() const;
  void OnLobbyComplete();

  const Weak<VelMoraRoomCommand> room;
  Ref<VelMoraMessageCommand> messageCommand;
  Ref<VelMoraLobbyCommand> lobbyCommand;
};
