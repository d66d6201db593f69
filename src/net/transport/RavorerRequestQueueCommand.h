#pragma once
#include <deque>

#include "core/commands/TypedBaseCommand.h"
#include "net/transport/RavorerRequest.h"

// Sends the game server's queued requests strictly one after the other, in the order they were handed in.
class RavorerRequestQueueCommand final : public TypedBaseCommand<RavorerRequestQueueCommand> {
 public:
  static void Init();
  static RavorerRequestQueueCommand& Instance() { return **instance; }

  // Ends once the request has completed, or was canceled with the whole queue.
  Routine Execute(Ref<RavorerRequest> request);
  void Clear();

 private:
  struct Entry final : Object {
    explicit Entry(Ref<RavorerRequest> request) : request(std::move(request)) {}
    bool KeepWaiting() const { return !isComplete; }
    const Ref<RavorerRequest> request;
    bool isComplete = false;
  };
  Routine RunInternal() override;

  std::deque<Ref<Entry>> waiting;
  Ref<Entry> current;

  static inline ProcessWide<Weak<RavorerRequestQueueCommand>> instance;
};
