#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "core/commands/BaseCommand.h"
#include "net/transport/SendOptions.h"

class RavorerRequest;
struct CountryClubData;
struct CountryClubMemberData;

// How every screen about a club begins. Each answers nothing when it failed: the player has been told. A screen about
// the player's club ends when they turn out to be no member any more.
namespace ClubLoading {
// What their title allows players in their own club is asked for, too. Another server says it, and few wait for that.
RoutineOf<std::shared_ptr<CountryClubData>> Club(Ref<BaseCommand> owner, std::int32_t csClubId);
RoutineOf<std::shared_ptr<CountryClubData>> ClubWithRights(Ref<BaseCommand> owner, std::int32_t csClubId);
RoutineOf<std::optional<std::vector<CountryClubMemberData>>> Members(Ref<BaseCommand> owner, std::int32_t csClubId);
// Tells a player who turns out to be no member any more, and ends the screen.
Routine EndMembership(Ref<BaseCommand> screen, std::string clubName);

// For what a club answers only its members: when it refuses, the player may have been removed, or the club closed.
RoutineOf<bool> SendAsMember(Ref<BaseCommand> screen, Ref<RavorerRequest> request, SendOptions options);

Routine Permissions(Ref<BaseCommand> owner);  // of the player, whose title has changed
}  // namespace ClubLoading
