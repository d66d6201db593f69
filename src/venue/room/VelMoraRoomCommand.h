/*
 * Declares the command that holds a room together from OnRun until it is destroyed. Server events
 * pass through a queue and are handled by routines in turn, while the exits share the flags at the
 * end of the class. The game uses the few public methods to bring back the golfer and to restart
 * the idle time.
 */
#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "venue/VelmoraEvents.h"
#include "venue/room/VenueRoom.h"

class BetweenGames;
class HUDCommand;
class PlayVelMoraGameCommand;
class PollingInterval;
class RoomPlayers;
struct KickedEvent;
struct QuitEvent;
struct RavorerActor;

// Runs the player's stay in a venue's room, with one game after the other. Has no parent, and opens the main menu at
// the end.
class VelMoraRoomCommand final : public TypedBaseCommand<VelMoraRoomCommand>, public VenueRoom {
 public:
  static Ref<VelMoraRoomCommand> Create(BaseCommand* parent, bool isPlayerRejoining);

  // Called by the game
  void ShowGolfer();  // waiting at the tee
  // Has no effect while the player is leaving or when the configured limit is negative. For a
  // spectator it only stops the countdown.
  void ResetInputTimeout();
  Ref<BetweenGames> betweenGames;

 private:
  void OnRun() override;
  // The children pause and resume with the room.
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
  void OnChatActivity(bool isClosing);
  Routine ShowScores();
  void AddSystemMessage(const std::string& text);

  // Leaving
  Routine RemovePlayerFromRoom();
  void EndRoom();
  Routine QuitRoom(bool showsAdvert);
  Routine QuitAfterNotice(std::string title, std::string text);
  Routine JoinOtherGame();
  void OnPlayGameCommandComplete();
  Routine RunInputTimeout();

  // Server events
  Routine ReadInbox();
  Routine HandleNextEvent();
  void HandleEvent(const BaseEvent& event);
  void OnRavorerRequestQueueNotification(RavorerRequestQueueCommand::Notification notification);
  void OnGameStart(const VelmoraStartEvent& event);
  void UpdatePlayerShotSessions(const VelmoraStartEvent& event);
  void OnGameEnd(const VelmoraGameEndEvent& event);
  Routine RestoreGame(std::shared_ptr<const VelmoraRejoinGameEvent> event);
  void OnJoin(const VelmoraJoinEvent& event);
  void OnQuit(const QuitEvent& event);
  void OnKicked(const KickedEvent& event);
  void NotifyHostOfNoShow(const RavorerActor& gone);
  void CheckForNewHost();

  Ref<RoomPlayers> players;
  Ref<HUDCommand> hudCommand;
  // Null before the game is created and again after it completes, so it is tested before use.
  Ref<PlayVelMoraGameCommand> playVelMoraGameCommand;
  Ref<PollingInterval> polling;
  Ref<::Run> inputTimeout;
  // The number of the newest StagePlayer call, by which an older one sees that it has been
  // overtaken.
  int stagings = 0;
  // isLeaving is never reset; isQuitting separately guards QuitRoom, which starts with isLeaving
  // already set.
  bool playerRejoined = false, isLeaving = false, isQuitting = false;
};
