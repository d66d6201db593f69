#include "store/Players.h"

#include "game/Answers.h"

static Player& BlockedPlayer(const StoreCall& call) {
  Player* player = call.world.FindByNumber(call.Field("blockedCsUserId"));
  if (!player) throw StoreError{"User_NotFound", "There is no such player."};
  return *player;
}

void BlockPlayer(StoreCall& call, Reply&) { Block(*call.player, BlockedPlayer(call)); }

void UnblockPlayer(StoreCall& call, Reply&) { call.player->ties[&BlockedPlayer(call)] = Tie::Stranger; }
