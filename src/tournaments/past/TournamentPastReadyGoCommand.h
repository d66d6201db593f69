#pragma once
#include "tournaments/past/TournamentPastListCommand.h"

// Tournaments that begin when enough players came. The server picks those that the player has entered.
class TournamentPastReadyGoCommand final : public TournamentPastListCommand {
  RoutineOf<std::optional<Tournaments>> Load(DateRangeFilter days, bool onlyEntered) override;
  Routine ShowResults(Tournament ended) override;
};

class TournamentPastBracketCommand final : public TournamentPastListCommand {
  RoutineOf<std::optional<Tournaments>> Load(DateRangeFilter days, bool onlyEntered) override;
  Routine ShowResults(Tournament ended) override;
};
