/*
 * Callers put an entry into `waiting` and wait for its flag, while one endless routine takes
 * entries from the front and finishes each before the next. Init has to run before Instance is
 * used.
 */
#include "net/transport/RavorerRequestQueueCommand.h"

#include "net/transport/RavorerRequestHandler.h"

void RavorerRequestQueueCommand::Init() {
  if (*instance) return;
  *instance = Create(nullptr);
  Instance().Run();
}

Routine RavorerRequestQueueCommand::Execute(Ref<RavorerRequest> request) {
  const auto entry = New<Entry>(std::move(request));
  waiting.push_back(entry);
  co_await entry;
}

void RavorerRequestQueueCommand::Clear() {
  if (current) waiting.push_back(std::exchange(current, nullptr));
  for (const auto& entry : std::exchange(waiting, {})) {
    entry->request->Cancel();
    entry->isComplete = true;
  }
}

Routine RavorerRequestQueueCommand::RunInternal() {
  for (;;) {
    co_await Until([this] { return !waiting.empty(); });
    const auto entry = current = waiting.front();
    waiting.pop_front();
    // A request canceled while it waited isn't sent, but its entry is still completed, or its
    // caller would wait forever.
    if (entry->request->state != Request::State::Canceled) {
      co_await RavorerRequestHandler::Instance().Execute(entry->request);
    }
    entry->isComplete = true;
    if (entry->request->state != Request::State::Canceled) entry->request->NotifyComplete();
  }
}
