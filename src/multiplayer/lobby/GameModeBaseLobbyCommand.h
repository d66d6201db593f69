#pragma once
#include <array>

#include "multiplayer/lobby/GameModeBaseSlotCommand.h"
#include "multiplayer/lobby/LobbyEventQueue.h"

class PollingInterval;

// A room of the game server and its places. Each event goes to the first place that takes it, the server's own actor
// first, and then to the lobby.
class GameModeBaseLobbyCommand : public GameModeBaseCommand {
 public:
  // Who plays together in alternate shot: properties of the game that hold actor numbers.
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
  // Goes on where the queue ends, so that nothing is lost in between.
  void TakeOver(const Ref<LobbyEventQueue>& queue);

  virtual void AttemptStateTransition() = 0;  // after events that were taken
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

  Ref<PollingInterval> polling;  // while it listens
};
