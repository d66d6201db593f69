#pragma once
#include <memory>

#include "engine/object/Routine.h"

class BaseCommand;
struct TournamentData;

// The record of the tournament that the active game belongs to, from the cache or else from the server. Absent outside
// tournaments, and when the server doesn't give it.
enum class FetchFailure { Shown, Silent };
RoutineOf<std::shared_ptr<TournamentData>> FetchTournamentData(Ref<BaseCommand> parent, FetchFailure failure);
