#pragma once
#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "play/shot/ShotFlowCommand.h"

class DropGameReactionCommand;
class PlayLocalShotCommand;
class PlayRemoteShotCommand;
class SendTurnCommand;
struct BaseEvent;
struct DropRequestEvent;
struct DropResponseEvent;
struct GameEndEvent;
struct HitBallTimeoutEvent;
struct HoleConcededEvent;
struct PickUpBallEvent;
struct PlayerOutOfGameEvent;
struct PuttConcededEvent;
struct ResumableGameEvent;
struct ShotLoadTimeoutEvent;

// One turn of a multiplayer game, of any player: a shot, or a server event in its place. Handles the game's inbox in
// order, and leaves events after the turn's end to the next turn.
class PlayMpShotCommand final : public ShotFlowCommand<PlayMpShotCommand> {
 public:
  enum class Result { Continue, ResumeGame, EndIncompleteGame, EndCompleteGame };

  Result result = Result::Continue;
  bool wasUnseen = false;  // the shot was counted without being shown

 private:
  struct Reaction;  // to an event
  static const Reaction* FindReaction(const BaseEvent& event);

  void OnRun() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void OnExit() override;

  Routine PlayTurn();
  Routine ShowConnectionWarnings();
  void RaiseResult(Result to);

  // The shot
  void PrepareShot();
  void OnShotStart(const BaseEvent& event);
  Routine WaitForShotLoad();
  Routine ReportShotLoad();
  Routine PlayShot();
  void EndShot();
  void StopShot();
  bool IsShotResolving() const;

  // The inbox
  static std::deque<std::shared_ptr<const BaseEvent>>& Inbox();  // drops events that no turn reacts to
  bool IsNextEventDue() const;
  RoutineOf<bool> HandleNextEvent();
  template <auto handler>
  RoutineOf<bool> EndWith(std::shared_ptr<const BaseEvent> event);
  RoutineOf<bool> FollowShot(std::shared_ptr<const BaseEvent> event);
  RoutineOf<bool> HandlePlayerTimeout(std::shared_ptr<const BaseEvent> event);
  RoutineOf<bool> HandleDropRequest(std::shared_ptr<const BaseEvent> event);
  RoutineOf<bool> HandleDropResponse(std::shared_ptr<const BaseEvent> event);
  Routine HandleGameEnd(std::shared_ptr<const GameEndEvent> event);
  Routine HandlePause(std::shared_ptr<const ResumableGameEvent> event);
  Routine HandlePlayerOutOfGame(std::shared_ptr<const PlayerOutOfGameEvent> event);
  Routine HandleShotLoadTimeout(std::shared_ptr<const ShotLoadTimeoutEvent> event);
  Routine HandleHitBallTimeout(std::shared_ptr<const HitBallTimeoutEvent> event);
  Routine HandleHoleConceded(std::shared_ptr<const HoleConcededEvent> event);
  Routine HandlePuttConceded(std::shared_ptr<const PuttConcededEvent> event);
  Routine HandlePickUpBall(std::shared_ptr<const PickUpBallEvent> event);
  Routine HandleDropAccepted(std::shared_ptr<const DropResponseEvent> event);
  Routine AnswerDropRequest(std::shared_ptr<const DropRequestEvent> event);
  Routine ShowDropDeclined();
  Routine ShowMessages(std::vector<std::string> messages);
  Routine OfferToWithdraw();

  Ref<::Run> shotLoad, shotStart;  // preparations for the shot
  Ref<SendTurnCommand> loadReport;
  Ref<PlayLocalShotCommand> localShot;
  Ref<PlayRemoteShotCommand> remoteShot;
  Ref<DropGameReactionCommand> dropQuestion;

  bool mayShoot = false;  // all players have loaded the shot
  bool isPlayed = false;  // or the player has picked up the ball
};
