#pragma once
#include <memory>

#include "engine/object/Routine.h"

class BaseCommand;
class BasePanel;
struct BaseTournamentData;

// How a tournament that has ended went: a bracket, or a list of players. The panel below is out of sight meanwhile.
namespace PastLeaderboard {
Routine Show(Ref<BaseCommand> owner, std::shared_ptr<BaseTournamentData> tournament, Ref<BasePanel> below);
}
