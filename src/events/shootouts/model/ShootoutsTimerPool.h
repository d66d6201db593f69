#pragma once
#include <optional>
#include <vector>

#include "engine/data/DateTime.h"
#include "engine/data/Enumeration.h"
#include "events/shootouts/model/ShootoutsTimerEvent.h"

struct GetShootoutResponse;

// The schedule of a shootout as a table of phases, by this device's clock, which may differ from the server's: a
// preview, then rounds, each in one or more cycles with a pause for counting after each, and the end. It never changes.
class ShootoutsTimerPool {
 public:
  struct Phase {
    NESTED_ENUM(Type, Invalid, Preview, Active, Processing, EndedProcessing, Ended)

    Type type = Type::Invalid;
    std::int32_t roundNumber = 0, roundCycle = 0;  // -1 in the preview; while results are counted, those just ended
    DateTime start, end;                           // the end belongs to the next one

    bool Contains(const DateTime& time) const { return start <= time && time < end; }
    bool ActiveOrProcessing() const { return type == Type::Active || type == Type::Processing; }
    bool EndedOrEndedProcessing() const { return type == Type::EndedProcessing || type == Type::Ended; }
    bool IsInitial() const { return roundNumber == 1 && roundCycle == 1; }
    TimeSpan GetTimeSpan() const { return end - start; }
  };

  explicit ShootoutsTimerPool(const GetShootoutResponse& reply);
  // `utcNow` is this device's clock at the moment of `utcReference` by the server's.
  ShootoutsTimerPool(const DateTime& utcNow, const DateTime& utcReference,
                     const std::vector<ShootoutsTimerEvent>& events);

  const std::vector<Phase>& Phases() const { return phases; }
  const Phase* GetActivePhase() const;                                              // of now
  const Phase* FindPhase(std::int32_t roundNumber, std::int32_t roundCycle) const;  // of that round, when it is now
  const Phase* FindRoundPhase(std::int32_t roundNumber) const;                      // its first cycle
  const Phase* FindBeginingOfRoundPhase(std::int32_t roundNumber) const;
  const Phase* FindEndOfRoundActivePhase(std::int32_t roundNumber) const;
  std::optional<TimeSpan> GetTimeToStart(std::int32_t roundNumber) const;  // below zero once it has begun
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
