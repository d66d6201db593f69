#pragma once
#include <deque>

#include "core/commands/TypedBaseCommand.h"

class RavorerRequest;
struct GameSession;
struct SavedGame;

// Sends the game server's queued requests strictly one after the other, in the order they were handed in. When the
// session is lost, and whenever the client comes back from the background, it holds everything back, recovers the
// session and checks that the game in progress is still the server's. What cannot be recovered ends in a restart.
class RavorerRequestQueueCommand final : public TypedBaseCommand<RavorerRequestQueueCommand> {
 public:
  static void Init();
  static RavorerRequestQueueCommand& Instance() { return **instance; }

  // Ends once the request has completed, or was canceled with the whole queue.
  Routine Execute(Ref<RavorerRequest> request);
  void Clear();
  void Reset();  // forgets the requests and any recovery

  enum class Notification {
    BeginSessionRecovery,
    BeginClientUpdate,
    EndClientUpdate,
    EndSessionRecovery,
    SessionExpired,
    ActorSessionExpired,
    ActorSessionKicked
  };
  Event<void(Notification)> onNotification;

  // A flow that deals with a saved game says so while its prompt is up.
  using SavedGameHandler = std::function<bool(const SavedGame&)>;
  void AddSavedGameHandler(Object* owner, SavedGameHandler isHandled);
  void RemoveSavedGameHandler(Object* owner);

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
  struct Entry final : Object {
    explicit Entry(Ref<RavorerRequest> request) : request(std::move(request)) {}
    bool KeepWaiting() const { return !isComplete; }
    const Ref<RavorerRequest> request;
    bool isComplete = false;
  };

  Routine RunInternal() override;
  Routine SendUntilAnswered(Ref<RavorerRequest> request);
  void ApplicationPaused(bool isPaused) override;

  // Recovery: each step answers which one follows.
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
  void Recover(Step first);
  void StopRecovery();
  Routine RunRecovery(Step step);
  RoutineOf<Step> UpdateClient();
  RoutineOf<Step> Admit();
  RoutineOf<Step> VerifySession();
  RoutineOf<Step> ResumeSession();
  RoutineOf<Step> GetProfile();
  RoutineOf<Step> VerifyGame();
  RoutineOf<Step> VerifySavedGame();
  RoutineOf<Step> VerifySavedMultiplayerGame();
  RoutineOf<Step> VerifyUnsavedGame(std::shared_ptr<GameSession> game);
  Routine ShowErrorAndRestart(Step error);
  RoutineOf<bool> Send(Ref<RavorerRequest> request);
  Step StepAfterFailure(const RavorerRequest& request);
  static Step CannotRecover();
  static State ProfileStep();
  void ExpireSession();
  void LoseActorSession(Notification why);
  State SessionStep() const;
  bool IsHandled(const SavedGame& game) const;

  std::deque<Ref<Entry>> waiting;
  Ref<Entry> current;
  State state = State::ProcessingQueue;
  Ref<::Run> recovery;
  int recoveries = 0;
  double lastBackgroundTime = 0;
  bool hasClientIdTimedOut = false;

  struct Handler {
    Weak<Object> owner;
    SavedGameHandler isHandled;
  };
  std::vector<Handler> savedGameHandlers;

  static inline ProcessWide<Weak<RavorerRequestQueueCommand>> instance;
};
