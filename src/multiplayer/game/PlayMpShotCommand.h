#pragma once
#include <memory>
#include <vector>

#include "core/events/ApplicationEventManager.h"
#include "play/shot/ShotFlowCommand.h"

class ExecuteRequestCommand;
class PlayLocalShotCommand;
class PlayRemoteShotCommand;
struct BaseEvent;
struct DropRequestEvent;
struct DropResponseEvent;
struct GameEndEvent;
struct HitBallTimeoutEvent;
struct HoleConcededEvent;
struct PickUpBallEvent;
struct PlayerOutOfGameEvent;
struct PuttConcededEvent;
struct ShotLoadTimeoutEvent;

// One turn of a game with others, whoever's it is: a shot, or whatever the server announces in its place. The game has
// queued the events that end it, and the turn deals with them once no ball is in flight.
class PlayMpShotCommand final : public ShotFlowCommand<PlayMpShotCommand> {
 public:
  enum class Result { Continue, ResumeGame, EndIncompleteGame, EndCompleteGame };

  Result result = Result::Continue;

 private:
  template <class Kind>
  using Handler = Routine (PlayMpShotCommand::*)(std::shared_ptr<const Kind>);

  void OnRun() override;
  void OnSuspend() override;
  void OnResume() override { ResumeChildCommands(); }

  Routine WaitForShotLoad();
  Routine TellOfSilence();
  Routine PlayShot();
  void StopShot();
  bool IsShotResolving() const;
  Routine EndTurn();
  void RaiseResult(Result to);

  // What the server announces
  void OnEvent(const BaseEvent& event);
  template <class Kind>
  bool HandleIf(const BaseEvent& event, Handler<Kind> handler);
  void DealWithQueue();
  Routine HandleQueued(std::shared_ptr<const BaseEvent> event);
  Routine HandleGameEnd(std::shared_ptr<const GameEndEvent> event);
  Routine HandlePlayerOutOfGame(std::shared_ptr<const PlayerOutOfGameEvent> event);
  Routine HandleShotLoadTimeout(std::shared_ptr<const ShotLoadTimeoutEvent> event);
  Routine HandleHitBallTimeout(std::shared_ptr<const HitBallTimeoutEvent> event);
  Routine HandleDropRequest(std::shared_ptr<const DropRequestEvent> event);
  Routine HandleDropResponse(std::shared_ptr<const DropResponseEvent> event);
  Routine HandleHoleConceded(std::shared_ptr<const HoleConcededEvent> event);
  Routine HandlePuttConceded(std::shared_ptr<const PuttConcededEvent> event);
  Routine HandlePickUpBall(std::shared_ptr<const PickUpBallEvent> event);
  Routine ShowMessages(std::vector<std::string> messages);
  Routine EndDroppedGame();
  Routine OfferToWithdraw();

  Ref<ExecuteRequestCommand> loadReport;
  Ref<PlayLocalShotCommand> localShot;
  Ref<PlayRemoteShotCommand> remoteShot;
  std::vector<std::shared_ptr<BaseEvent>> missedEvents;  // of the opponent's shot, while it can't be shown yet

  bool hasShotStarted = false;
  bool isHandlingEvents = false;  // so nothing else may end the turn
  bool isEmptyingQueue = false;
};
