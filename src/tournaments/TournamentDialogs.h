#pragma once
#include <string>

#include "engine/object/Routine.h"

class BaseCommand;

// Dialogs shared by the tournament screens.
namespace TournamentDialogs {
Routine ShowUnknownTournament(Ref<BaseCommand> owner);                // no list contains the tournament
Routine OpenRules(Ref<BaseCommand> owner, std::string tournamentId);  // in the browser, for the signed-in player
}  // namespace TournamentDialogs
