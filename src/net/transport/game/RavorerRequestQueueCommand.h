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

  // Ends when the request has completed, or was canceled with the whole queue. While the client restarts, requests are
  // canceled at once.
  static Routine Execute(Ref<RavorerRequest> request);
  static bool IsHalted();  // while the session is being recovered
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

  // Flows that handle a saved game register here, so that the session recovery leaves the game to them. With null the
  // handler is asked whether it handles any saved game.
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
