#include "net/transport/game/PollGameServerEventsCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/Conversion.h"
#include "engine/object/Clock.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/events/EventList.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/Patience.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "state/player/PlayerWide.h"

static constexpr double shortestInterval = 0.05;  // seconds, whatever the configuration says
static constexpr double shortestRest = 0.001;     // seconds; shorter rests could round to 0 and repeat forever

static PlayerWide<Ref<GetEventsRequest>> lastCall;
static PlayerWide<std::optional<double>> silentSince;
// A check of the session can fetch events before polling begins, when there is no profile yet and most listeners don't
// exist. These events are dispatched with the first poll.
static PlayerWide<EventList> earlyEvents;

// An unreadable reply counts, because the server would only repeat it.
static bool HasReply(const GetEventsRequest& call) {
  const bool isUnreadable = call.transportError == Request::TransportError::FailedToParseResponse && !call.gotWebPage;
  return IsAnswered(call) || isUnreadable;
}

void PollGameServerEventsCommand::Init() {
  if (*instance) return;
  *instance = Create(nullptr);
  Instance().Run();
}

double PollGameServerEventsCommand::CurrentPollingInterval() const {
  double shortest = MobileConfigRepository::Vars().settings.defaultPollingRate;
  for (const double interval : pollingIntervals) shortest = std::min(shortest, interval);
  return std::max(shortest, shortestInterval);
}

void PollGameServerEventsCommand::AddPollingInterval(double seconds) {
  pollingIntervals.push_back(seconds);
  RestartPolling();
}
void PollGameServerEventsCommand::RemovePollingInterval(double seconds) {
  const auto found = std::find(pollingIntervals.begin(), pollingIntervals.end(), seconds);
  if (found == pollingIntervals.end()) {
    DebugUtils::LogWarning("Attempt to remove non-existent polling interval: " + ToText(seconds));
    return;
  }
  pollingIntervals.erase(found);
  RestartPolling();
}
void PollGameServerEventsCommand::PollEventsImmediately() {
  if (*instance && RavorerRequestHandler::Instance().sessionId) Instance().StartFetching();
}

void PollGameServerEventsCommand::OnRun() { RestartPolling(); }
void PollGameServerEventsCommand::OnExit() { StopRoutines(); }
void PollGameServerEventsCommand::Enabled() {
  if (IsRunning()) RestartPolling();
}
void PollGameServerEventsCommand::RestartPolling() {
  if (polling) polling->Stop();
  if (gameObject->IsActiveInTree()) polling = StartRoutine(Poll());
}

Routine PollGameServerEventsCommand::Poll() {
  for (;;) {
    const auto& transport = RavorerRequestHandler::Instance();
    const double interval = CurrentPollingInterval();
    const double rest = transport.lastRequestTime + interval - Clock::RealTime();
    if (!transport.sessionId) {
      co_await RealSeconds(interval);
    } else if (rest > shortestRest) {
      co_await RealSeconds(rest);
    } else {
      co_await StartFetching();  // keeps running if polling restarts, so that no events are lost
    }
  }
}

Ref<::Run> PollGameServerEventsCommand::StartFetching() { return fetching = StartRoutine(FetchEvents(fetching)); }

Routine PollGameServerEventsCommand::FetchEvents(Ref<::Run> earlier) {
  if (earlier) co_await earlier;
  earlier = nullptr;
  Ref<GetEventsRequest> poll;
  do {
    co_await Until([] { return !RavorerRequestQueueCommand::IsHalted(); });
    if (gameObject->IsMarked()) co_return;  // the player has signed out
    poll = co_await FetchBy(RequestHandler::Execute);
  } while (poll->state == Request::State::Canceled);  // by the check of the session, while the queue was halted
}

RoutineOf<bool> PollGameServerEventsCommand::Fetch() {
  constexpr int mostTries = 4;
  constexpr double pause = 0.5;  // longer with each try
  for (int tries = 0; tries < mostTries; ++tries) {
    if (tries) co_await RealSeconds(pause * tries);
    if (!*instance) continue;
    co_await Instance().StartFetching();
    if (!*silentSince) co_return true;
  }
  co_return false;
}

Routine PollGameServerEventsCommand::FetchBriefly() {
  constexpr double patience = 5;
  if (!*instance) co_return;
  const auto news = Instance().StartFetching();
  co_await Until(
      [news, latest = Clock::RealTime() + patience] { return news->HasEnded() || Clock::RealTime() > latest; });
}

// The server deletes events once it has sent them, but may repeat its reply to a call with the same invocation id. So a
// call takes over the id of the last one if that has no reply.
RoutineOf<Ref<GetEventsRequest>> PollGameServerEventsCommand::FetchBy(Sender send) {
  constexpr double patience = 5;  // seconds without any reply from the server
  Ref<GetEventsRequest> last;
  while (last != *lastCall && (last = *lastCall)) {  // an event or another routine may have sent a new call
    const auto isLost = CreateTimeoutCheck(last, patience);
    co_await Until([&] { return last->state != Request::State::Active || isLost(); });
    TakeReply();
  }
  const auto call = *lastCall = New<GetEventsRequest>();
  if (last) {
    if (!HasReply(*last)) call->invocationId = last->invocationId;
    if (last->state != Request::State::Ok) last->Cancel();  // it may still wait in the halted queue
  }
  const bool isRepeat = call->invocationId.has_value();
  // In a routine of its own, so that the call continues if its sender is stopped: a server may send events only once.
  co_await RavorerRequestHandler::Instance().StartRoutine(send(call));
  if (call->state == Request::State::Active) call->Cancel();  // the check of the session no longer waits
  TakeReply();
  // A repeated reply may be older than the question.
  if (isRepeat && call->state == Request::State::Ok) co_return co_await FetchBy(std::move(send));
  co_return call;
}

void PollGameServerEventsCommand::TakeReply() {
  if (!*lastCall) return;
  const auto reply = std::exchange((*lastCall)->response, nullptr);
  if (!HasReply(**lastCall)) {
    if (!*silentSince) *silentSince = Clock::RealTime();
    return;
  }
  silentSince->reset();
  if (!reply || reply->errorCode) return;
  earlyEvents->insert(earlyEvents->end(), reply->events.begin(), reply->events.end());
  if (*instance) RavorerRequestHandler::Instance().DispatchEvents(std::exchange(*earlyEvents, {}));
}

double PollGameServerEventsCommand::SecondsWithoutAnswer() {
  return *silentSince ? Clock::RealTime() - **silentSince : 0;
}
