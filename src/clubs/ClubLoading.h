#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "core/commands/BaseCommand.h"

struct CountryClubData;
struct CountryClubMemberData;

// How every screen about a club begins. Each answers nothing when it failed: the player has been told. A screen about
// the player's club ends when they turn out to be no member any more.
namespace ClubLoading {
RoutineOf<std::shared_ptr<CountryClubData>> Club(Ref<BaseCommand> owner, std::int32_t csClubId);
RoutineOf<std::optional<std::vector<CountryClubMemberData>>> Members(Ref<BaseCommand> owner, std::int32_t csClubId);
// Tells a player who turns out to be no member any more, and ends the screen.
Routine EndMembership(Ref<BaseCommand> screen, std::string clubName);

Routine Permissions(Ref<BaseCommand> owner);  // of the player, whose title has changed
}  // namespace ClubLoading
