#pragma once
#include "core/commands/BaseCommand.h"
#include "net/transport/SendTogether.h"

class GetProfileRequest;
struct GetInventoryResponse;

// The parts of the player's record that can be loaded separately.
namespace PlayerPart {
enum : unsigned {
  Profile = 1,  // balances and counts, and the bag, too
  Bag = 2,      // clubs and balls
  Owned = 4,    // items of the store
  Rented = 8,   // rented items
  Gear = 16     // how far it has got
};
}
// Requests all parts at the same time. Only a failure of the first part is shown and returned; other parts that fail
// keep their old data.
RoutineOf<bool> LoadPlayer(Ref<BaseCommand> parent, unsigned parts, SendOptions options);
RoutineOf<bool> LoadPlayer(Ref<BaseCommand> parent, unsigned parts);
// Loads only the bag. Returns null if the request has failed.
RoutineOf<std::shared_ptr<const GetInventoryResponse>> LoadBag(Ref<BaseCommand> parent, SendOptions options);
// Loads only the profile, with the given request.
RoutineOf<bool> LoadProfile(Ref<BaseCommand> parent, Ref<GetProfileRequest> request, SendOptions options);

// Reloads everything that a purchase or gift can change. If the balances don't arrive, they are requested again in the
// background until they do.
RoutineOf<bool> ReloadPlayer(Ref<BaseCommand> parent, bool tellsOfFailure);
void ReloadPlayerLater();
