#pragma once
#include "core/commands/BaseCommand.h"

// Leaving or closing a club, and inviting friends. Each function asks the player first.
namespace ClubMembership {
RoutineOf<bool> Leave(Ref<BaseCommand> owner);                         // true: the player has no club any more
RoutineOf<bool> Close(Ref<BaseCommand> owner, std::int32_t csClubId);  // for all members

Routine InviteFriends(Ref<BaseCommand> owner);  // only friends without a club
}  // namespace ClubMembership
