#include "net/transport/game/RavorerRequestQueueCommand.h"

#include "net/api/devices/EndSwingDeviceSessionRequest.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/InSwingDeviceSessionRequestCommand.h"
#include "net/transport/game/RavorerRequest.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/SessionRecovery.h"
#include "net/transport/game/StartSwingDeviceSessionCommand.h"

static constexpr int mostExpiries = 3;  // of the session for one request, before the player has to restart
static constexpr double pauseWithoutSession = 3;

void RavorerRequestQueueCommand::Init() {
  if (*instance) return;
  *instance = Create(nullptr);
  Instance().Run();
}
void RavorerRequestQueueCommand::Created() { recovery = gameObject->Add<SessionRecovery>(this); }

Routine RavorerRequestQueueCommand::Execute(Ref<RavorerRequest> request) {
  if (!*instance || Instance().gameObject->IsMarked()) {  // the client starts anew, and nobody would take it
    request->Cancel();
    co_return co_await NextFrame();  // some ask again at once
  }
  const auto entry = New<Entry>(std::move(request));
  Instance().waiting.push_back(entry);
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
  Clear();
  recovery->Forget();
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

static bool LacksDeviceSession(const RavorerRequest& request, int renewals) {
  const bool isNeeded = !dynamic_cast<const EndSwingDeviceSessionRequest*>(&request);
  return isNeeded && InSwingDeviceSessionRequestCommand::TryReconnect(request, renewals);
}

// A request that finds its session expired, or that of the player's swing device, goes out again once there is a new
// one.
Routine RavorerRequestQueueCommand::SendUntilAnswered(Ref<RavorerRequest> request) {
  auto& transport = RavorerRequestHandler::Instance();
  const auto isSending = [this] { return !recovery->IsUnderWay(); };
  for (int expiries = 0, renewals = 0;;) {
    co_await Until(isSending);
    if (request->state == Request::State::Canceled) co_return;
    // An answer can arrive late: only the session that the request carried has expired with it.
    const auto sessionId = transport.sessionId;
    const auto actorSessionId = transport.actorSessionId;
    co_await transport.Execute(request);
    co_await Until(isSending);
    if (request->state != Request::State::Failed) co_return;

    if (request->errorCode == ServerError::SessionExpired) {
      if (sessionId && ++expiries > mostExpiries) {
        recovery->GiveUp();
      } else if (transport.sessionId == sessionId) {
        recovery->RenewSession();
      }
      co_await Until(isSending);
      if (!transport.sessionId) co_await RealSeconds(pauseWithoutSession);  // Nobody has answered who asked for it.
      continue;
    }
    if (LacksDeviceSession(*request, renewals)) {
      ++renewals;
      co_await Call(StartSwingDeviceSessionCommand::CreatePastQueue());
      request->invocationId.reset();  // with the new session it is a call of its own
      continue;
    }
    if (transport.actorSessionId == actorSessionId) {
      using enum Notification;
      if (request->errorCode == ServerError::ActorSessionExpired) recovery->LoseActorSession(ActorSessionExpired);
      if (request->errorCode == ServerError::ActorKicked) recovery->LoseActorSession(ActorSessionKicked);
    }
    co_return;
  }
}

void RavorerRequestQueueCommand::AddSavedGameHandler(Object* owner, SavedGameHandler isHandled) {
  recovery->savedGameHandlers.Add(owner, std::move(isHandled));
}
void RavorerRequestQueueCommand::RemoveSavedGameHandler(Object* owner) { recovery->savedGameHandlers.RemoveAll(owner); }
