/*
 * Builds a check that keeps its own start time and forgets it whenever the request isn't active.
 */
#include "net/transport/game/Patience.h"

#include <algorithm>
#include <optional>

#include "engine/object/Clock.h"
#include "net/transport/game/RavorerRequestHandler.h"

std::function<bool()> CreateTimeoutCheck(const Ref<RavorerRequest>& request, double seconds) {
  return [request, seconds, sentAt = std::optional<double>()]() mutable {
    if (request->state != Request::State::Active) {
      sentAt.reset();
      return false;
    }
    if (!sentAt) sentAt = Clock::RealTime();
    // Sent at 100 with the last answer at 103, a patience of 5 ends after 108.
    return Clock::RealTime() > std::max(*sentAt, RavorerRequestHandler::Instance().lastAnswerTime) + seconds;
  };
}
