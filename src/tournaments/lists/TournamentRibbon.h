#pragma once
#include <optional>
#include <string>

#include "core/terms/Tier.h"
#include "engine/draw/Color.h"

struct BaseTournamentData;

// How a player stands in a tournament, as a strip on its card.
struct TournamentRibbon {
  std::string text;
  Color color;
  bool isClosed = false;  // neither to enter nor to play
  Color textColor = colors::White;

  // Nothing to say: it can be entered, and there is room.
  static std::optional<TournamentRibbon> InTable(const BaseTournamentData& tournament, int fewSpots);
  static std::optional<TournamentRibbon> InEventCalendar(const BaseTournamentData& tournament, Tier playerTier,
                                                         int fewSpots);
};
