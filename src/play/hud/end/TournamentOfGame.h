#pragma once
#include <memory>

#include "engine/object/Routine.h"

class BaseCommand;
struct TournamentData;

// Returns the tournament of the active game, from the cache or else from the server. Null outside tournaments, and if
// the request fails.
enum class FetchFailure { Shown, Silent };
RoutineOf<std::shared_ptr<TournamentData>> FetchTournamentData(Ref<BaseCommand> parent, FetchFailure failure);
