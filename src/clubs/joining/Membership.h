#pragma once
#include <optional>
#include <set>

#include "core/commands/BaseCommand.h"

class ZazUrazRequest;

// Whether the player is in a club, as the server has it: the profile tells.
namespace Membership {
Routine Reload(Ref<BaseCommand> owner);
// The clubs that have yet to answer the player; none when that can't be known now.
RoutineOf<std::optional<std::set<std::int32_t>>> AskedClubs(Ref<BaseCommand> owner);
// After a request that a club has taken. Some let the player in at once.
Routine TellOfRequest(Ref<BaseCommand> owner, bool isAutoJoined);
// After a failure: the answer may have got lost, or another club has let the player in meanwhile.
Routine ReloadIfUncertain(Ref<BaseCommand> owner, Ref<ZazUrazRequest> failed);
}  // namespace Membership
