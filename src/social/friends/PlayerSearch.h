#pragma once
#include "core/commands/BaseCommand.h"
#include "social/FriendsLogic.h"

namespace PlayerSearch {
enum class Match { PartOfName, WholeName };

// Asks the server for players of that name. Absent after a failure, of which the player has been told.
RoutineOf<std::optional<FriendsLogic::Friends>> Find(Ref<BaseCommand> parent, std::string name, Match match);
}  // namespace PlayerSearch
