#pragma once
#include <deque>

#include "core/commands/TypedBaseCommand.h"

class RavorerRequest;
class SessionRecovery;
struct SavedGame;

// Sends the game server's queued requests strictly one after the other, in the order they were handed in. It holds them
// back while the session is being recovered.
class RavorerRequestQueueCommand final : public TypedBaseCommand<RavorerRequestQueueCommand> {
 public:
  static void Init();
  static RavorerRequestQueueCommand& Instance() { return **instance; }

  // Ends once the request has completed, or was canceled with the whole queue. While the client starts anew there is
  // none, or one that is ending: then the request is canceled.
  static Routine Execute(Ref<RavorerRequest> request);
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

  // A flow that deals with a saved game says so while its prompt is up. Without a game it is asked whether it deals
  // with whichever there is.
  using SavedGameHandler = std::function<bool(const SavedGame*)>;
  void AddSavedGameHandler(Object* owner, SavedGameHandler isHandled = [](const SavedGame*) { return true; });
  void RemoveSavedGameHandler(Object* owner);

 private:
  struct Entry final : Object {
    explicit Entry(Ref<RavorerRequest> request) : request(std::move(request)) {}
    bool KeepWaiting() const { return !isComplete; }
    const Ref<RavorerRequest> request;
    bool isComplete = false;
  };

  void Created() override;
  Routine RunInternal() override;
  Routine SendUntilAnswered(Ref<RavorerRequest> request);

  std::deque<Ref<Entry>> waiting;
  Ref<Entry> current;
  Ref<SessionRecovery> recovery;

  static inline ProcessWide<Weak<RavorerRequestQueueCommand>> instance;
};
