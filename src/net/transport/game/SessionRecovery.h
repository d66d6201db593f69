#pragma once
#include "net/transport/game/RavorerRequestQueueCommand.h"

class GetEventsRequest;
class Request;
struct GameSession;

// Restores the session with the game server and checks the current game, when the session has expired and whenever the
// client returns from the background. Only an error reply from the server leads to a restart. Without a reply the game
// continues, and the recovery is repeated in the background once the server has replied to any request.
class SessionRecovery final : public Component {
 public:
  using Notification = RavorerRequestQueueCommand::Notification;

  explicit SessionRecovery(RavorerRequestQueueCommand* queue) : queue(queue) {}

  bool IsUnderWay() const { return state != State::ProcessingQueue; }
  void RenewSession();  // after it has expired
  void LoseActorSession(Notification why);
  void GiveUp();  // the player has to restart
  void Forget();  // cancels any recovery

  Event<bool(const SavedGame*)> savedGameHandlers;  // returns whether the game is handled; null: any game

 private:
  enum class State {
    ProcessingQueue,
    VerifyingSession,
    ResumingSession,
    GettingProfile,
    VerifyingGame,
    WaitingForErrorDialog,
    WaitingForUpdate,
    WaitingForEnqueueClient,
    WaitingForRestart
  };
  // Each step returns the next one.
  struct Step {
    Step(State state) : state(state) {}
    static Step Error(std::string text, std::string subText) {
      Step step(State::WaitingForErrorDialog);
      step.text = std::move(text);
      step.subText = std::move(subText);
      return step;
    }
    State state;
    std::string text, subText;  // of the error
  };

  void ApplicationPaused(bool isPaused) override;
  void Update() override;
  void Recover(Step first);
  void RecoverSilently(Step first);
  void Announce();
  void Stop();
  Routine RunSteps(Step step);
  RoutineOf<Step> UpdateClient();
  RoutineOf<Step> Admit();
  RoutineOf<Step> VerifySession();
  RoutineOf<Step> ResumeSession();
  RoutineOf<Step> GetProfile();
  RoutineOf<Step> VerifyGame();
  RoutineOf<Step> VerifySavedGame();
  RoutineOf<Step> VerifySavedMultiplayerGame();
  RoutineOf<Step> VerifyUnsavedGame(std::shared_ptr<GameSession> game);
  bool IsEndKnown(const GameSession& game) const;
  bool IsHandled(const SavedGame& game) const { return savedGameHandlers.Offer(true, &game); }
  bool IsAnyGameHandled() const { return savedGameHandlers.Offer(true, nullptr); }
  RoutineOf<Ref<GetEventsRequest>> FetchEvents();
  Routine ShowErrorAndRestart(Step error);
  RoutineOf<bool> SendImmediately(Ref<RavorerRequest> request);
  static RoutineOf<bool> SendImmediately(Ref<RavorerRequest> request, Weak<RavorerRequestQueueCommand> parent,
                                         std::function<bool()> isCalledOff);
  Step StepAfterFailure(const RavorerRequest& request);
  Step Postpone();
  static Step CannotRecover();
  static State SessionStep();
  static State ProfileStep();
  void ExpireSession();

  static constexpr double shortestPause = 1;

  const Weak<RavorerRequestQueueCommand> queue;
  State state = State::ProcessingQueue;
  Ref<::Run> recovery;
  int recoveries = 0;
  bool isAnnounced = false;  // BeginSessionRecovery was raised
  // In real time
  std::optional<double> putOffAt;
  double pause = shortestPause;  // seconds before the next attempt; doubles each time
  double lastBackgroundTime = 0;
  bool hasClientIdTimedOut = false;
};
