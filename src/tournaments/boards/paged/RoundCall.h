#pragma once
#include <optional>
#include <string>

#include "engine/data/DateTime.h"

struct TournamentData;

// Texts about the current round on a tournament's board, and the text of the button that starts a round. Empty texts
// aren't shown.
struct RoundCall {
  std::string status;             // replaces everything else
  std::string round;              // "Round 2"
  std::optional<DateTime> until;  // end of the round, or its start if `isToBegin`
  bool isToBegin = false, isToEnter = false;
  std::string action;  // text of the button

  static RoundCall Of(const TournamentData& tournament);
};
