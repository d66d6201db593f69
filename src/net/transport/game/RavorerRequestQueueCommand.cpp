#include "net/transport/game/RavorerRequestQueueCommand.h"

#include "net/api/devices/EndSwingDeviceSessionRequest.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/InSwingDeviceSessionRequestCommand.h"
#include "net/transport/game/RavorerRequest.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/SessionRecovery.h"
#include "net/transport/game/StartSwingDeviceSessionCommand.h"

static constexpr int mostExpiries = 3;  // session expiries per request before the player has to restart
static constexpr double pauseWithoutSession = 3;

void RavorerRequestQueueCommand::Init() {
  if (*instance) return;
  *instance = Create(nullptr);
  Instance().Run();
}
void RavorerRequestQueueCommand::Created() { recovery = gameObject->Add<SessionRecovery>(this); }

Routine RavorerRequestQueueCommand::Execute(Ref<RavorerRequest> request) {
  if (!*instance || Instance().gameObject->IsMarked()) {  // the client is restarting
    request->Cancel();
    co_return co_await NextFrame();  // some callers try again at once
  }
  const auto entry = New<Entry>(std::move(request));
  Instance().waiting.push_back(entry);
  co_await entry;
}

bool RavorerRequestQueueCommand::IsHalted() { return *instance && Instance().recovery->IsUnderWay(); }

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
    } catch (const std::exception& error) {  // The request can't be encoded: continue with the next one.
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

// Sends a request again if its session, or that of the player's swing device, had expired and was renewed.
Routine RavorerRequestQueueCommand::SendUntilAnswered(Ref<RavorerRequest> request) {
  auto& transport = RavorerRequestHandler::Instance();
  const auto isSending = [this] { return !recovery->IsUnderWay(); };
  for (int expiries = 0, renewals = 0;;) {
    co_await Until(isSending);
    if (request->state == Request::State::Canceled) co_return;
    // The reply may arrive after a renewal: it only concerns the session that the request was sent with.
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
      if (!transport.sessionId) co_await RealSeconds(pauseWithoutSession);  // The renewal got no reply.
      continue;
    }
    if (LacksDeviceSession(*request, renewals)) {
      ++renewals;
      co_await Call(StartSwingDeviceSessionCommand::CreateImmediate());
      request->invocationId.reset();  // a new call in the new session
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
