#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "core/commands/BaseCommand.h"
#include "net/transport/SendOptions.h"

class RavorerRequest;
struct CountryClubData;
struct CountryClubMemberData;

// The requests that club screens start with. On failure the result is empty and the player has seen the error; if the
// player is no longer a member, the screen exits.
namespace ClubLoading {
// Both also load the player's permissions in their own club, but only ClubWithRights() waits for them.
RoutineOf<std::shared_ptr<CountryClubData>> Club(Ref<BaseCommand> owner, std::int32_t csClubId);
RoutineOf<std::shared_ptr<CountryClubData>> ClubWithRights(Ref<BaseCommand> owner, std::int32_t csClubId);
RoutineOf<std::optional<std::vector<CountryClubMemberData>>> Members(Ref<BaseCommand> owner, std::int32_t csClubId);
// Tells the player that they are no longer a member, and exits the screen.
Routine EndMembership(Ref<BaseCommand> screen, std::string clubName);

// For requests that only members may send. If the server refuses one, this reloads the player's membership, and sends
// the request again only if they are still a member. Errors that `options` hide from the player are just returned.
RoutineOf<bool> SendAsMember(Ref<BaseCommand> screen, Ref<RavorerRequest> request, SendOptions options);

Routine Permissions(Ref<BaseCommand> owner);  // called when the player's title has changed
}  // namespace ClubLoading
