#pragma once
#include <memory>

#include "engine/object/Routine.h"

class BaseCommand;
class BasePanel;
struct BaseTournamentData;

// Shows the result of a past tournament: a bracket or a ranking. The panel `below` is hidden in the meantime.
namespace PastLeaderboard {
Routine Show(Ref<BaseCommand> owner, std::shared_ptr<BaseTournamentData> tournament, Ref<BasePanel> below);
}
