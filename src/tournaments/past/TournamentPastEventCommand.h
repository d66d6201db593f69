#pragma once
#include "tournaments/past/TournamentPastListCommand.h"

// Past tournaments of the event calendar or of the player's club.
class TournamentPastEventCommand final : public TournamentPastListCommand {
 public:
  bool isCountryClub = false;

 private:
  const Ranges& OfferedRanges() const override;
  RoutineOf<std::optional<Tournaments>> Load(DateRangeFilter days, bool onlyEntered) override;
  RoutineOf<bool> ShowBar() override;
  Routine ShowResults(Tournament ended) override;
};
