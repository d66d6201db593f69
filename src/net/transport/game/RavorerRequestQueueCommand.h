#pragma once
#include <deque>

#include "core/commands/TypedBaseCommand.h"
#include "net/transport/game/RavorerRequest.h"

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

  // Recovery: each step chooses the next one.
  void Recover(State first);
  void StopRecovery();
  Routine RunRecovery();
  Routine UpdateClient();
  Routine Admit();
  Routine VerifySession();
  Routine ResumeSession();
  Routine GetProfile();
  Routine VerifyGame();
  Routine ShowErrorAndRestart();
  Routine Send(Ref<RavorerRequest> request);
  void HandleFailure(const RavorerRequest& request);
  void GiveUp(const std::string& text, const std::string& subText);
  void ExpireSession();
  void LoseActorSession(Notification why);
  State SessionStep() const;
  bool IsHandled(const SavedGame& game) const;

  std::deque<Ref<Entry>> waiting;
  Ref<Entry> current;
  State state = State::ProcessingQueue, next = State::ProcessingQueue;
  Ref<::Run> recovery;
  int recoveries = 0;
  std::string errorText, errorSubText;
  double lastBackgroundTime = 0;
  bool hasClientIdTimedOut = false;

  struct Handler {
    Weak<Object> owner;
    SavedGameHandler isHandled;
  };
  std::vector<Handler> savedGameHandlers;

  static inline ProcessWide<Weak<RavorerRequestQueueCommand>> instance;
};
