#pragma once
#include <memory>
#include <string>

#include "engine/object/Routine.h"

class BaseCommand;
struct TournamentLists;

// Fill the lists of `TournamentLogic` from the servers. Return false after showing an error if the tournaments can't be
// shown.
namespace LoadTournaments {
RoutineOf<bool> All(Ref<BaseCommand> owner);
RoutineOf<bool> OfClub(Ref<BaseCommand> owner);
RoutineOf<std::shared_ptr<TournamentLists>> OfGroup(Ref<BaseCommand> owner, std::string groupName);  // none: failed
}  // namespace LoadTournaments
