#include "store/Players.h"

#include "game/Answers.h"

static Player& BlockedPlayer(const StoreCall& call) {
  Player* player = call.world.FindByNumber(call.Field("blockedCsUserId"));
  if (!player) throw StoreError{"User_NotFound", "There is no such player."};
  return *player;
}

void BlockPlayer(StoreCall& call, Reply&) { Block(*call.player, BlockedPlayer(call)); }

void UnblockPlayer(StoreCall& call, Reply&) { call.player->ties[&BlockedPlayer(call)] = Tie::Stranger; }

// The prepared awards belong to the sample's past.
void GetAwards(StoreCall& call, Reply& reply) {
  const Player* owner = call.world.FindByNumber(Find(call.query, "userId"));
  if (owner && !owner->hasPast) reply.body = "<ArrayOfAwardWrapper/>";
}
