#include "store/Players.h"

#include "common/Text.h"
#include "world/Ties.h"

static Player& BlockedPlayer(const StoreCall& call) {
  Player* player = call.world.FindByNumber(call.Field("blockedCsUserId"));
  if (!player) throw StoreError{"User_NotFound", "There is no such player."};
  return *player;
}

void BlockPlayer(StoreCall& call, Reply&) { ChangeTie(*call.player, BlockedPlayer(call), kBlock); }

void UnblockPlayer(StoreCall& call, Reply&) { ChangeTie(*call.player, BlockedPlayer(call), kUnblock); }

// The prepared awards belong to the sample's past.
void GetAwards(StoreCall& call, Reply& reply) {
  const Player* owner = call.world.FindByNumber(Find(call.query, "userId"));
  if (owner && !owner->hasPast) reply.body = "<ArrayOfAwardWrapper/>";
}
