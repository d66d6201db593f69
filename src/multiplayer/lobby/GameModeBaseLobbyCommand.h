#pragma once
#include <array>

#include "multiplayer/lobby/GameModeBaseSlotCommand.h"
#include "multiplayer/lobby/LobbyEventQueue.h"

class PollingInterval;

// Base of the lobbies: a room of the game server and its slots. Events go to the first slot that handles them, starting
// with the server's own actor, and then to the lobby.
class GameModeBaseLobbyCommand : public GameModeBaseCommand {
 public:
  // The teams in alternate shot: game properties that hold actor numbers.
  static constexpr std::array<const char*, 4> sortedTeamKeys{"captainGreen", "partnerGreen", "captainGold",
                                                             "partnerGold"};
  static constexpr const char* noTeamActor = "-1";

  using Slots = std::vector<GameModeBaseSlotCommand*>;
  virtual Slots AllSlotsCommand() const = 0;     // in the order in which events are offered to them
  virtual Slots PlayerSlotsCommand() const = 0;  // those that stand for players
  virtual void HandleTeeOff() = 0;               // the player wants to begin
  virtual bool IsResultPlayGame() const = 0;
  virtual bool IsWaitingForTeeOff() const = 0;

  const std::shared_ptr<RavorerGame>& GetRavorerGame() const { return ravorerGame; }

 protected:
  void StartListeningToRavorerEvents();
  void StopListeningToRavorerEvents();
  void OnRavorerEventsReceived(const EventList& events);
  // Starts listening and handles the queued events, so that none is lost.
  void TakeOver(const Ref<LobbyEventQueue>& queue);

  virtual void AttemptStateTransition() = 0;  // called after events were handled
  virtual int DefaultSort(const GameModeBaseSlotCommand& x, const GameModeBaseSlotCommand& y) const = 0;
  virtual bool HandleJoinEvent(const JoinEvent& /*event*/, bool /*handled*/) { return false; }
  virtual bool HandlePropertyChangedEvent(const PropertyChangedEvent& /*event*/, bool /*handled*/) { return false; }

  int TeamSort(const GameModeBaseSlotCommand& x, const GameModeBaseSlotCommand& y) const;  // greens before golds
  int GetTeamActorNum(const char* key) const;                                              // -1: nobody
  void ResetLocalTeams();

  std::shared_ptr<RavorerGame> ravorerGame;

 private:
  bool HandleRavorerEvent(const BaseEvent& event, bool handled);
  void OnRavorerRequestQueueNotification(RavorerRequestQueueCommand::Notification notification);
  void OnActorSessionKicked();

  Ref<PollingInterval> polling;  // null while not listening
};
