#pragma once
#include <memory>

#include "engine/object/Routine.h"

class BaseCommand;
struct BaseTournamentData;

// How a tournament that has ended went: a bracket, or a list of players.
namespace PastLeaderboard {
Routine Show(Ref<BaseCommand> owner, std::shared_ptr<BaseTournamentData> tournament);
}
