#pragma once
#include "core/commands/BaseCommand.h"

// What members can do with their place in the club, and their owner with the club. Each asks first.
namespace ClubMembership {
RoutineOf<bool> Leave(Ref<BaseCommand> owner);                         // true: the player has no club any more
RoutineOf<bool> Close(Ref<BaseCommand> owner, std::int32_t csClubId);  // for all members

Routine InviteFriends(Ref<BaseCommand> owner);  // those who are in no club
}  // namespace ClubMembership
