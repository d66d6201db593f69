#pragma once
#include <memory>
#include <string>

#include "engine/object/Routine.h"

class BaseCommand;
struct TournamentLists;

// Fills the lists of `TournamentLogic` from the servers. Each answers whether the tournaments can be shown; if
// not, the player has been told.
namespace LoadTournaments {
RoutineOf<bool> All(Ref<BaseCommand> owner);
RoutineOf<bool> OfClub(Ref<BaseCommand> owner);
RoutineOf<std::shared_ptr<TournamentLists>> OfGroup(Ref<BaseCommand> owner, std::string groupName);  // none: failed
}  // namespace LoadTournaments
