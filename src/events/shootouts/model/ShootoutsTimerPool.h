#pragma once
#include <optional>
#include <vector>

#include "engine/data/DateTime.h"
#include "engine/data/Enumeration.h"
#include "events/shootouts/model/ShootoutsTimerEvent.h"

struct GetShootoutResponse;

// Immutable schedule of a shootout: a preview, the rounds with one or more cycles each, a pause for counting after each
// cycle, and the end. Times are converted from the server's clock to this device's.
class ShootoutsTimerPool {
 public:
  struct Phase {
    NESTED_ENUM(Type, Invalid, Preview, Active, Processing, EndedProcessing, Ended)

    Type type = Type::Invalid;
    std::int32_t roundNumber = 0, roundCycle = 0;  // -1 in the preview; of the cycle just ended while it is counted
    DateTime start, end;                           // the end is exclusive

    bool Contains(const DateTime& time) const { return start <= time && time < end; }
    bool ActiveOrProcessing() const { return type == Type::Active || type == Type::Processing; }
    bool EndedOrEndedProcessing() const { return type == Type::EndedProcessing || type == Type::Ended; }
    bool IsInitial() const { return roundNumber == 1 && roundCycle == 1; }
    TimeSpan GetTimeSpan() const { return end - start; }
  };

  explicit ShootoutsTimerPool(const GetShootoutResponse& reply);
  // `utcNow` is the device time that corresponds to the server time `utcReference`.
  ShootoutsTimerPool(const DateTime& utcNow, const DateTime& utcReference,
                     const std::vector<ShootoutsTimerEvent>& events);

  const std::vector<Phase>& Phases() const { return phases; }
  const Phase* GetActivePhase() const;                                              // the current one
  const Phase* FindPhase(std::int32_t roundNumber, std::int32_t roundCycle) const;  // null unless it is the current one
  const Phase* FindRoundPhase(std::int32_t roundNumber) const;                      // first cycle of the round
  const Phase* FindBeginningOfRoundPhase(std::int32_t roundNumber) const;
  const Phase* FindEndOfRoundActivePhase(std::int32_t roundNumber) const;
  std::optional<TimeSpan> GetTimeToStart(std::int32_t roundNumber) const;  // negative once the round has begun
  std::optional<bool> IsRoundCycleStarted(std::int32_t roundNumber, std::int32_t roundCycle) const;
  std::optional<bool> IsRoundCycleEnded(std::int32_t roundNumber, std::int32_t roundCycle) const;
  std::int32_t GetActiveRoundNumber() const;
  std::vector<ShootoutsTimerEvent> GetTimerEvents(const DateTime& after, const DateTime& until) const;

 private:
  void AddPhases();
  const ShootoutsTimerEvent* FindEvent(ShootoutsTimerEvent::Kind kind, std::int32_t roundNumber,
                                       std::int32_t roundCycle) const;

  std::vector<ShootoutsTimerEvent> sortedEvents;
  std::vector<Phase> phases;
};
