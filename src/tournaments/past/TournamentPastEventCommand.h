#pragma once
#include "tournaments/past/TournamentPastListCommand.h"

// Of the event calendar, or of the player's club.
class TournamentPastEventCommand final : public TournamentPastListCommand {
 public:
  bool isCountryClub = false;

 private:
  const Ranges& OfferedRanges() const override;
  RoutineOf<std::optional<Tournaments>> Load(DateRangeFilter days, bool onlyEntered) override;
  Routine ShowResults(Tournament ended) override;
  Routine RunInternal() override;

  RoutineOf<std::optional<Tournaments>> Fetch(DateRangeFilter days);
  RoutineOf<bool> ShowClubBar();

  struct Fetched {
    DateRangeFilter days;
    Tournaments tournaments;
  };
  std::optional<Fetched> data;  // from which those that the player has entered are picked here
};
