#pragma once
#include <optional>
#include <set>

#include "core/commands/BaseCommand.h"

class ZazUrazRequest;

// The player's club membership on the server, which is part of the profile.
namespace Membership {
RoutineOf<bool> Reload(Ref<BaseCommand> owner);  // false if loading fails
// Returns the clubs with a pending request from the player, or nullopt if loading fails.
RoutineOf<std::optional<std::set<std::int32_t>>> LoadRequestedClubs(Ref<BaseCommand> owner);
// Says that a join request was sent, or accepted at once.
Routine TellOfRequest(Ref<BaseCommand> owner, bool isAutoJoined);
// Called after a failed join request, as the club may have accepted the player anyway.
Routine ReloadIfUncertain(Ref<BaseCommand> owner, Ref<ZazUrazRequest> failed);
}  // namespace Membership
