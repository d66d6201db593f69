#pragma once
#include "multiplayer/lobby/GameModeBaseCommand.h"
#include "net/events/SessionEvents.h"
#include "net/transport/game/RavorerGame.h"

struct FirstTurnEvent;
struct GameSetupEvent;
struct ProposeEvent;
struct ProposeResponseEvent;
struct SkinsChallengeAcceptedEvent;
struct WelcomeEvent;

// A slot of a lobby, with an actor of the game or still free. Receives the actor's events after `ravorerGame` has been
// updated. Handlers return true if no other slot needs the event.
class GameModeBaseSlotCommand : public GameModeBaseCommand {
 public:
  void Init(std::shared_ptr<RavorerGame> game, std::shared_ptr<RavorerActor> actor);
  const std::shared_ptr<RavorerActor>& Actor() const { return ravorerActor; }

  bool HandleRavorerEvent(const BaseEvent& event);
  virtual bool HandleActorSessionKicked();  // the server has closed the player's place

  virtual void Reset() { ravorerActor = nullptr; }
  virtual bool IsReadyValid() const = 0;
  virtual bool IsResultError() const = 0;  // the lobby can't go on
  virtual void UpdateSortIndex(int /*sortIndex*/) {}

 protected:
  virtual bool HandleFirstTurnEvent(const FirstTurnEvent& /*event*/) { return false; }
  virtual bool HandleKickedEvent(const KickedEvent& /*event*/) { return true; }
  virtual bool HandleJoinEvent(const JoinEvent& /*event*/) { return false; }  // called for every player who joins
  virtual bool HandleQuit(const QuitEvent& /*event*/) { return true; }
  virtual bool HandleActivate(const ActivateEvent& /*event*/) { return false; }
  virtual bool HandleGameSetup(const GameSetupEvent& /*event*/) { return false; }
  virtual bool HandleStart(const StartEvent& /*event*/) { return false; }
  virtual bool HandlePropertyChanged(const PropertyChangedEvent& /*event*/) { return true; }
  virtual bool HandleWelcome(const WelcomeEvent& /*event*/) { return false; }
  virtual bool HandleProposeResponse(const ProposeResponseEvent& /*event*/) { return false; }
  virtual bool HandleSkinsChallengeAccepted(const SkinsChallengeAcceptedEvent& /*event*/) { return false; }
  virtual bool HandlePropose(const ProposeEvent& /*event*/) { return false; }
  virtual bool KickSelf() { return false; }

  // Publishes how far the signed-in player has set up the equipment. Returns false if the request failed, after showing
  // the error.
  RoutineOf<bool> PublishEquipState(MpPlayerEquipState state);

  std::shared_ptr<RavorerActor> ravorerActor;  // null while the slot is free
  std::shared_ptr<RavorerGame> ravorerGame;    // the lobby's own copy
};
