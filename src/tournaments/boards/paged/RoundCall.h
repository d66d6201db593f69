#pragma once
#include <optional>
#include <string>

#include "engine/data/DateTime.h"

struct TournamentData;

// What a tournament's board tells of the round, and whether the next one starts from it. Empty texts aren't shown.
struct RoundCall {
  std::string status;             // in place of all else
  std::string round;              // "Round 2"
  std::optional<DateTime> until;  // its end, or its beginning
  bool isToBegin = false, isToEnter = false;
  std::string action;  // of the button

  static RoundCall Of(const TournamentData& tournament);
};
