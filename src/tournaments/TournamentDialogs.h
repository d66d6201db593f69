#pragma once
#include <string>

#include "engine/object/Routine.h"

class BaseCommand;

// What several tournament screens show in the same way.
namespace TournamentDialogs {
Routine ShowUnknownTournament(Ref<BaseCommand> owner);                // none of the lists has it
Routine OpenRules(Ref<BaseCommand> owner, std::string tournamentId);  // in the browser, for the signed-in player
}  // namespace TournamentDialogs
