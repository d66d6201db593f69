#include "net/transport/game/PollGameServerEventsCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/Conversion.h"
#include "engine/object/Clock.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/events/EventList.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/RavorerRequestHandler.h"

static constexpr double shortestInterval = 0.05;  // seconds, whatever the configuration says
static constexpr double shortestRest = 0.001;     // seconds; shorter rests could round to 0 and repeat forever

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
  for (bool isKnown = true; isKnown;) {  // fetch again if another call has already got this reply
    const auto request = NextRequest();
    co_await RequestHandler::Execute(request);
    isKnown = !TakeAnswer(*request);
  }
}

RoutineOf<bool> PollGameServerEventsCommand::Fetch() {
  constexpr int mostTries = 4;
  constexpr double pause = 0.5;  // longer with each try
  // A running call may have been answered before the awaited event, so a second one may be needed.
  const auto before = *unheard;
  for (int tries = 0; tries < mostTries; ++tries) {
    if (tries) co_await RealSeconds(pause * tries);
    if (!*instance) continue;
    co_await Instance().StartFetching();
    if (!*silentSince && before && *lastHeard == before) co_await Instance().StartFetching();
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

// The server deletes events once it has sent them, but repeats its reply to a call with the same invocation id. An
// unanswered call therefore keeps its id until the reply arrives, whether it is repeated in the queue or past it.
Ref<GetEventsRequest> PollGameServerEventsCommand::NextRequest() {
  const auto request = New<GetEventsRequest>();
  if (!*unheard) *unheard = RavorerRequestHandler::Instance().NextInvocationId();
  request->invocationId = *unheard;
  return request;
}

// A check of the session can fetch events before polling begins, when there is no profile yet and most listeners don't
// exist. These events are dispatched with the first poll.
static PlayerWide<EventList> earlyEvents;

bool PollGameServerEventsCommand::TakeAnswer(const GetEventsRequest& request) {
  const bool isOk = request.state == Request::State::Ok;
  if (isOk && request.invocationId == *lastHeard) return false;
  const bool isUnreadable =
      request.transportError == Request::TransportError::FailedToParseResponse && !request.gotWebPage;
  if (!isOk && !isUnreadable && !IsRefused(request)) {
    if (!*silentSince) *silentSince = Clock::RealTime();
    if (request.invocationId != *lastHeard) *unheard = request.invocationId;  // an earlier refusal may have reset it
    return true;
  }
  silentSince->reset();
  if (*unheard == request.invocationId) unheard->reset();
  if (!isOk) return true;
  *lastHeard = request.invocationId;
  EventList events = std::exchange(*earlyEvents, {});
  events.insert(events.end(), request.response->events.begin(), request.response->events.end());
  if (*instance) {
    RavorerRequestHandler::Instance().DispatchEvents(events);
  } else {
    *earlyEvents = std::move(events);
  }
  return true;
}

double PollGameServerEventsCommand::SecondsWithoutAnswer() {
  return *silentSince ? Clock::RealTime() - **silentSince : 0;
}
