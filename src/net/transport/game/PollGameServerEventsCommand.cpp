#include "net/transport/game/PollGameServerEventsCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/Conversion.h"
#include "engine/object/Clock.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/game/RavorerRequestHandler.h"

static constexpr double shortestInterval = 0.05;  // seconds, whatever the configuration says
static constexpr double shortestRest = 0.001;     // one that rounding ends at once would be begun for ever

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
  if (*instance) Instance().StartFetching();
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
      co_await StartFetching();  // goes on when the polling starts anew: nobody sends the events again
    }
  }
}

Ref<::Run> PollGameServerEventsCommand::StartFetching() { return fetching = StartRoutine(FetchEvents(fetching)); }

// The server forgets events with its answer. It knows a request that it gets again, and answers as it did before, so
// nothing is lost with the network: no stroke of another player, and no end of a game.
Routine PollGameServerEventsCommand::FetchEvents(Ref<::Run> earlier) {
  if (earlier) co_await earlier;  // it may leave a request that is to be sent again
  earlier = nullptr;
  const auto session = RavorerRequestHandler::Instance().sessionId;
  const bool isUnanswered = unanswered && session == unansweredSession;
  const auto request = isUnanswered ? std::exchange(unanswered, nullptr) : New<GetEventsRequest>();
  co_await RequestHandler::Execute(request);
  if (request->state == Request::State::Ok) {
    silentSince.reset();
    RavorerRequestHandler::Instance().DispatchEvents(request->response->events);
    co_return;
  }
  if (!silentSince) silentSince = Clock::RealTime();
  using Error = Request::TransportError;
  if (request->transportError == Error::None || request->transportError == Error::FailedToParseResponse) co_return;
  unanswered = request;
  unansweredSession = session;
}
double PollGameServerEventsCommand::SecondsWithoutAnswer() {
  return *instance && Instance().silentSince ? Clock::RealTime() - *Instance().silentSince : 0;
}
