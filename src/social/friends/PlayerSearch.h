#pragma once
#include "core/commands/BaseCommand.h"
#include "social/FriendsLogic.h"

namespace PlayerSearch {
enum class Match { PartOfName, WholeName };

// Searches players by name on the server. Returns nullopt after a failure, which the player has already seen.
RoutineOf<std::optional<FriendsLogic::Friends>> Find(Ref<BaseCommand> parent, std::string name, Match match);
}  // namespace PlayerSearch
