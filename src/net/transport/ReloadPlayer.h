#pragma once
#include "core/commands/BaseCommand.h"
#include "net/transport/SendTogether.h"

class GetProfileRequest;
struct GetInventoryResponse;

// What the servers keep of the player, and their record holds.
namespace PlayerPart {
enum : unsigned {
  Profile = 1,  // balances and counts, and the bag, too
  Bag = 2,      // clubs and balls
  Owned = 4,    // items of the store
  Rented = 8,   // these too
  Gear = 16     // how far it has got
};
}
// Asks for all of them together. The player is told of the first one alone, which decides the answer; what else doesn't
// come stays as it is.
RoutineOf<bool> LoadPlayer(Ref<BaseCommand> parent, unsigned parts, SendOptions options);
RoutineOf<bool> LoadPlayer(Ref<BaseCommand> parent, unsigned parts);
// The bag alone, for who needs the reply itself: absent when it didn't come.
RoutineOf<std::shared_ptr<const GetInventoryResponse>> LoadBag(Ref<BaseCommand> parent, SendOptions options);
// The profile alone, as the request asks for it.
RoutineOf<bool> LoadProfile(Ref<BaseCommand> parent, Ref<GetProfileRequest> request, SendOptions options);

// All that is changed by what spends or gives. When the balances don't come, they are asked for again behind the
// screens until they do.
RoutineOf<bool> ReloadPlayer(Ref<BaseCommand> parent, bool tellsOfFailure);
void ReloadPlayerLater();
