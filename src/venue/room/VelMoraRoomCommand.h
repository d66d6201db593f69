#pragma once
#include <map>
#include <memory>
#include <set>

#include "core/commands/TypedBaseCommand.h"
#include "engine/object/ProcessWide.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "venue/VelmoraEvents.h"

class HUDCommand;
class MPChatCommand;
class PlayVelMoraGameCommand;
class PollingInterval;
class Request;
class VelMoraLobbyCommand;
class VelMoraMessageCommand;
struct ActivateEvent;
struct CoinBalanceChangedEvent;
struct JoinEvent;
struct KickedEvent;
struct Player;
struct PlayerOutOfGameEvent;
struct QuitEvent;

enum class VenueRoomNotification {
  Pending,
  Active,
  Waiting,
  LastShotTaken,
  GameComplete,
  PlayerJoined,
  WaitingForNextGame,
  NewHost,
  PlayerRemoved
};

// The player's stay in a venue's room, where one game follows the other. It has no parent, and brings the main menu
// back when it ends. room/VelMoraRoomCommand.cpp has its life and who leaves it, room/VelMoraRoomEvents.cpp what the
// server tells of it.
class VelMoraRoomCommand final : public TypedBaseCommand<VelMoraRoomCommand> {
 public:
  static inline ProcessWide<Event<void(VenueRoomNotification)>> onRoomNotify;

  static Ref<VelMoraRoomCommand> Create(BaseCommand* parent, bool isPlayerRejoining);

  // For the game
  void ShowGolfer();  // who waits at the tee
  void OnLastShotTaken();
  void OnWaitingForNextGame();
  void OnWaitingForGameStart();
  void OnWaitingForPlayers(bool ignoreGameState);
  void HandleRoomTimerExpired();
  void ResetInputTimeout();

 private:
  void OnRun() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void Destroyed() override;

  // The start
  void HookLocalEvents();
  void UnhookLocalEvents();
  void StopListening();
  void BeginGame();
  Routine StagePlayer(bool isAimerVisible);
  void UpdateChatCommand();
  void OnChatActivity(bool isOpen);
  Routine ShowScores();
  void AddSystemMessage(const std::string& text);

  // The countdown
  void StartLobby();
  void EndLobby();
  void OnLobbyComplete();

  // Leaving
  RoutineOf<bool> SendRequest(Ref<Request> request);
  Routine RemovePlayerFromRoom();
  Routine QuitRoom(bool showsAdvert);
  Routine QuitAfterNotice(std::string title, std::string text);
  Routine JoinOtherGame();
  void OnPlayGameCommandComplete();
  Routine TimeInputOut();

  // What the server tells
  void OnRavorerEventReceived(const BaseEvent& event);
  void OnRavorerRequestQueueNotification(RavorerRequestQueueCommand::Notification notification);
  template <class Kind>
  bool HandleIf(const BaseEvent& event, void (VelMoraRoomCommand::*handler)(const Kind&));
  void OnActivate(const ActivateEvent& event);
  void OnRoomJoin(const JoinEvent& event);
  void OnQuit(const QuitEvent& event);
  void OnKicked(const KickedEvent& event);
  void OnPlayerOutOfGame(const PlayerOutOfGameEvent& event);
  void OnCoins(const CoinBalanceChangedEvent& event);
  void OnGamePending(const VelmoraGamePendingEvent& event);
  void OnGameStart(const VelmoraStartEvent& event);
  void OnJoin(const VelmoraJoinEvent& event);
  void OnGameEnd(const VelmoraGameEndEvent& event);
  void OnPlayerData(const VelmoraPlayerDataEvent& event);
  void OnRejoin(const VelmoraRejoinGameEvent& event);
  void OnWaitingForPlayersEvent(const VelmoraWaitingForPlayersEvent& event);
  void OnModeratorChanged(const VelmoraGameModeratorChangedEvent& event);
  Routine RestoreGame(std::shared_ptr<const VelmoraRejoinGameEvent> event);
  void UpdatePlayerShotSessions(const VelmoraStartEvent& event);
  void AddToGame(const std::string& userId, const VelmoraShotsSoFar& shots);
  void CheckForNewHost();

  // The others
  Routine SendGetProfile(std::string userId);
  void AddPlayer(const std::shared_ptr<Player>& player);
  std::shared_ptr<Player> FindExistingPlayer(const std::string& userId) const;
  std::vector<std::string> ActiveActors() const;
  bool AllPlayersLoaded() const;
  void RemovePlayer(const std::string& userId);
  Routine CancelInvites(std::vector<std::string> userIds);

  Ref<HUDCommand> hudCommand;
  Ref<MPChatCommand> chatCommand;  // only while the player wants one
  Ref<VelMoraMessageCommand> messageCommand;
  Ref<VelMoraLobbyCommand> lobbyCommand;
  Ref<PlayVelMoraGameCommand> playVelMoraGameCommand;
  Ref<PollingInterval> polling;
  Ref<::Run> inputTimeout;
  std::set<std::string> requestedProfiles;
  std::map<std::string, VelmoraShotsSoFar> awaitedPlayers;  // who play already, but aren't known yet
  int stagings = 0;
  bool playerRejoined = false, isLeaving = false, isQuitting = false;
};
