#pragma once
#include <optional>
#include <string>

#include "core/terms/Tier.h"
#include "engine/draw/Color.h"

struct BaseTournamentData;

// The player's status in a tournament, as a ribbon on its card.
struct TournamentRibbon {
  std::string text;
  Color color;
  bool isClosed = false;  // the player can neither enter nor play
  Color textColor = colors::White;

  // Return nullopt if the player can enter and enough spots are left.
  static std::optional<TournamentRibbon> InTable(const BaseTournamentData& tournament, int fewSpots);
  static std::optional<TournamentRibbon> InEventCalendar(const BaseTournamentData& tournament, Tier playerTier,
                                                         int fewSpots);
};
