/*
 * Turns a shootout's start and end events into consecutive phases and answers questions about
 * them. The constructor moves the events to the device's clock and sorts them into `sortedEvents`;
 * only then can `AddPhases` derive `phases` from them. Neither list changes afterwards. Some
 * lookups compare the phases or events with the present time, while others depend on the schedule
 * alone.
 */
#include "events/shootouts/model/ShootoutsTimerPool.h"

#include <algorithm>

#include "engine/data/FindFirst.h"
#include "net/api/events/GetShootoutRequest.h"

using Phase = ShootoutsTimerPool::Phase;
using EventKind = ShootoutsTimerEvent::Kind;

ShootoutsTimerPool::ShootoutsTimerPool(const GetShootoutResponse& reply)
    : ShootoutsTimerPool(reply.utcReference, reply.shootout.utcReference, reply.shootout.GetTimerEvents()) {}

ShootoutsTimerPool::ShootoutsTimerPool(const DateTime& utcNow, const DateTime& utcReference,
                                       const std::vector<ShootoutsTimerEvent>& events) {
  for (ShootoutsTimerEvent event : events) {  // events with the same time keep their order
    // If the server's 12:00 corresponds to 12:05 on the device, an event at 13:00 moves to 13:05.
    event.time = event.time + (utcNow - utcReference);
    sortedEvents.insert(std::ranges::upper_bound(sortedEvents, event.time, {}, &ShootoutsTimerEvent::time), event);
  }
  AddPhases();
}

static DateTime AYearLater(const DateTime& time) {
  const int year = time.Year() + 1, month = time.Month();  // the 29th of February becomes the 28th
  return DateTime(year, month, std::min(time.DayOfMonth(), DateTime::DaysInMonth(year, month))) + time.TimeOfDay();
}

void ShootoutsTimerPool::AddPhases() {
  std::vector<ShootoutsTimerEvent> rounds = sortedEvents;
  std::erase_if(rounds, [](const auto& event) { return event.kind == EventKind::EndShootout; });
  const auto first = std::ranges::find(rounds, EventKind::StartRound, &ShootoutsTimerEvent::kind);
  const bool hasEnd = std::ranges::count(rounds, EventKind::EndRound, &ShootoutsTimerEvent::kind) > 0;
  // Without both a start and an end of a round there are no phases at all, and the phase lookups
  // return null. Past this line `rounds` has at least two events, so the loop adds at least one
  // phase after the preview.
  if (first == rounds.end() || !hasEnd) return;

  phases.push_back({Phase::Type::Preview, -1, -1, DateTime::Earliest(), first->time});
  for (std::size_t i = 1; i < rounds.size(); ++i) {
    const ShootoutsTimerEvent &from = rounds[i - 1], &to = rounds[i];
    // Neighbours with the same round and cycle are a start and its end. Start 1/1 at 10:00, end
    // 1/1 at 11:00 and start 1/2 at 11:10 give Active 1/1 until 11:00, then Processing 1/1 until
    // 11:10.
    const bool isRound = from.roundNumber == to.roundNumber && from.roundCycle == to.roundCycle;
    phases.push_back({isRound ? Phase::Type::Active : Phase::Type::Processing, from.roundNumber, from.roundCycle,
                      from.time, to.time});
  }
  // A copy, since `push_back` in `add` may move the elements and would leave a reference dangling.
  const Phase last = phases.back();
  const auto add = [&](Phase::Type type, const DateTime& from, const DateTime& to) {
    phases.push_back({type, last.roundNumber, last.roundCycle, from, to});
  };
  // If the end of the shootout isn't the latest event, Ended follows the last round directly and
  // has no limit. Otherwise it lasts a year, after which no phase is current.
  if (const ShootoutsTimerEvent& end = sortedEvents.back(); end.kind == EventKind::EndShootout) {
    add(Phase::Type::EndedProcessing, last.end, end.time);
    add(Phase::Type::Ended, end.time, AYearLater(end.time));
  } else {
    add(Phase::Type::Ended, last.end, DateTime::Latest());
  }
}

// Open refers to the type of the phase, not to the present time. The number is captured by value,
// as the lambda outlives this call.
static auto IsOpenRound(std::int32_t roundNumber) {
  return [=](const Phase& phase) { return phase.type == Phase::Type::Active && phase.roundNumber == roundNumber; };
}

const Phase* ShootoutsTimerPool::GetActivePhase() const {
  return FindFirst(phases, [now = DateTime::UtcNow()](const Phase& phase) { return phase.Contains(now); });
}
// The phases after the last round carry its number and cycle too, so the result can also be
// EndedProcessing or Ended.
const Phase* ShootoutsTimerPool::FindPhase(std::int32_t roundNumber, std::int32_t roundCycle) const {
  return FindFirst(phases, [&, now = DateTime::UtcNow()](const Phase& phase) {
    return phase.roundNumber == roundNumber && phase.roundCycle == roundCycle && phase.Contains(now);
  });
}
const Phase* ShootoutsTimerPool::FindRoundPhase(std::int32_t roundNumber) const {
  return FindFirst(phases, [isOpen = IsOpenRound(roundNumber)](const Phase& phase) {
    return isOpen(phase) && phase.roundCycle == 1;
  });
}
const Phase* ShootoutsTimerPool::FindBeginningOfRoundPhase(std::int32_t roundNumber) const {
  return FindFirst(phases, IsOpenRound(roundNumber));
}
const Phase* ShootoutsTimerPool::FindEndOfRoundActivePhase(std::int32_t roundNumber) const {
  const Phase* last = nullptr;
  for (const Phase& phase : phases) {
    if (IsOpenRound(roundNumber)(phase)) last = &phase;
  }
  return last;
}
std::optional<TimeSpan> ShootoutsTimerPool::GetTimeToStart(std::int32_t roundNumber) const {
  const Phase* phase = FindFirst(phases, [&](const Phase& one) { return one.roundNumber == roundNumber; });
  return phase ? std::optional(phase->start - DateTime::UtcNow()) : std::nullopt;
}

const ShootoutsTimerEvent* ShootoutsTimerPool::FindEvent(EventKind kind, std::int32_t roundNumber,
                                                         std::int32_t roundCycle) const {
  return FindFirst(sortedEvents, [&](const ShootoutsTimerEvent& event) {
    return event.kind == kind && event.roundNumber == roundNumber && event.roundCycle == roundCycle;
  });
}
// Empty if the schedule has no such event, which is not the same as false.
std::optional<bool> ShootoutsTimerPool::IsRoundCycleStarted(std::int32_t roundNumber, std::int32_t roundCycle) const {
  const auto* event = FindEvent(EventKind::StartRound, roundNumber, roundCycle);
  return event ? std::optional(event->time <= DateTime::UtcNow()) : std::nullopt;
}
std::optional<bool> ShootoutsTimerPool::IsRoundCycleEnded(std::int32_t roundNumber, std::int32_t roundCycle) const {
  const auto* event = FindEvent(EventKind::EndRound, roundNumber, roundCycle);
  return event ? std::optional(event->time < DateTime::UtcNow()) : std::nullopt;
}
// -1 in the preview, 0 without a current phase, and still the last round's number once the
// shootout has ended.
std::int32_t ShootoutsTimerPool::GetActiveRoundNumber() const {
  const Phase* phase = GetActivePhase();
  return phase ? phase->roundNumber : 0;
}
// As `after` is exclusive and `until` inclusive, a caller that continues from its previous `until`
// gets an event on the boundary once, not twice.
std::vector<ShootoutsTimerEvent> ShootoutsTimerPool::GetTimerEvents(const DateTime& after,
                                                                    const DateTime& until) const {
  std::vector<ShootoutsTimerEvent> due;
  std::ranges::copy_if(sortedEvents, std::back_inserter(due),
                       [&](const auto& event) { return after < event.time && event.time <= until; });
  return due;
}
