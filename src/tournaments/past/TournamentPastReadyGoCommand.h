#pragma once
#include "tournaments/past/TournamentPastListCommand.h"

// Lists past ready-go tournaments, which begin as soon as enough players have joined.
class TournamentPastReadyGoCommand final : public TournamentPastListCommand {
  RoutineOf<std::optional<Tournaments>> Load(DateRangeFilter days, bool onlyEntered) override;
  Routine ShowResults(Tournament ended) override;
};

class TournamentPastBracketCommand final : public TournamentPastListCommand {
  RoutineOf<std::optional<Tournaments>> Load(DateRangeFilter days, bool onlyEntered) override;
  Routine ShowResults(Tournament ended) override;
};
