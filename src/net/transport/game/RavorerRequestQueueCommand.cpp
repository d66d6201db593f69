#include "net/transport/game/RavorerRequestQueueCommand.h"

#include "net/transport/ServerError.h"
#include "net/transport/game/RavorerRequest.h"
#include "net/transport/game/RavorerRequestHandler.h"

static constexpr int mostExpiries = 3;  // of the session for one request, before the player has to restart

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
    if (entry->isComplete) continue;
    entry->request->Cancel();
    entry->isComplete = true;
  }
}

void RavorerRequestQueueCommand::Reset() {
  hasClientIdTimedOut = false;
  Clear();
  Recover(State::ProcessingQueue);
}

Routine RavorerRequestQueueCommand::RunInternal() {
  for (;;) {
    co_await Until([this] { return !waiting.empty(); });
    const auto entry = current = waiting.front();
    waiting.pop_front();
    try {
      co_await SendUntilAnswered(entry->request);
    } catch (const std::exception& error) {  // it can't be written: the others must not wait for it
      entry->request->Log(LogLevel::Exception, error.what());
      entry->request->state = Request::State::Failed;
    }
    if (std::exchange(entry->isComplete, true)) continue;
    if (entry->request->state != Request::State::Canceled) entry->request->NotifyComplete();
  }
}

// A request that finds its session expired goes out again once there is a new one.
Routine RavorerRequestQueueCommand::SendUntilAnswered(Ref<RavorerRequest> request) {
  auto& transport = RavorerRequestHandler::Instance();
  const auto isSending = [this] { return state == State::ProcessingQueue; };
  for (int expiries = 0;;) {
    co_await Until(isSending);
    if (request->state == Request::State::Canceled) co_return;
    // An answer can arrive late: only the session that the request carried has expired with it.
    const auto sessionId = transport.sessionId;
    const auto actorSessionId = transport.actorSessionId;
    co_await transport.Execute(request);
    co_await Until(isSending);
    if (request->state != Request::State::Failed) co_return;

    if (request->errorCode == ServerError::SessionExpired) {
      if (++expiries > mostExpiries) {
        Recover(CannotRecover());
      } else if (transport.sessionId == sessionId) {
        ExpireSession();
        Recover(State::ResumingSession);
      }
      continue;
    }
    if (transport.actorSessionId == actorSessionId) {
      if (request->errorCode == ServerError::ActorSessionExpired) LoseActorSession(Notification::ActorSessionExpired);
      if (request->errorCode == ServerError::ActorKicked) LoseActorSession(Notification::ActorSessionKicked);
    }
    co_return;
  }
}

void RavorerRequestQueueCommand::ExpireSession() {
  onNotification.Raise(Notification::SessionExpired);
  auto& transport = RavorerRequestHandler::Instance();
  if (transport.IsActorSessionActive()) LoseActorSession(Notification::ActorSessionExpired);
  transport.sessionId.reset();
}

void RavorerRequestQueueCommand::LoseActorSession(Notification why) {
  RavorerRequestHandler::Instance().ClearActorSessionId();
  onNotification.Raise(why);
}

void RavorerRequestQueueCommand::AddSavedGameHandler(Object* owner, SavedGameHandler isHandled) {
  savedGameHandlers.push_back({owner, std::move(isHandled)});
}
void RavorerRequestQueueCommand::RemoveSavedGameHandler(Object* owner) {
  std::erase_if(savedGameHandlers, [owner](const Handler& one) { return !one.owner || one.owner == owner; });
}
bool RavorerRequestQueueCommand::IsHandled(const SavedGame& game) const {
  return std::any_of(savedGameHandlers.begin(), savedGameHandlers.end(),
                     [&](const Handler& one) { return one.owner && one.isHandled(game); });
}
