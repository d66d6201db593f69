/*
 * Checks that an expired power-up leaves the player's list, that one without an expiry date stays,
 * and that listeners hear of the change once. The clock is set by hand, so the dates of the items
 * are fixed in relation to it.
 */
#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "net/transport/ClientSession.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/PowerUpItem.h"
#include "shop/gear/boosts/PowerUps.h"
#include "state/player/Player.h"

TEST(PowerUps, AreRemovedWhenTheyExpire) {
  World world;
  Clock::SetByHand(DateTime(2024, 5, 1).Ticks());
  const auto membership = std::make_shared<PowerUpDef>();
  membership->id = "membership";
  membership->premierMembership = PowerUpDef::PremierMembershipData{};
  EquipmentDefRepository::Add(membership);
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  const auto add = [&](const char* id, std::optional<DateTime> expires) {
    PowerUpItem item;
    item.id = id;
    item.expires = expires;
    player->powerUpItems.push_back(item);
  };
  add("membership", DateTime(2024, 4, 1));
  add("boost", DateTime(2024, 5, 1, 0, 0, 1));
  add("putting aid", std::nullopt);  // is used up by shots
  int updates = 0;
  const auto timer = world.Root()->Add<ObjectTimer>();
  player->onPlayerUpdate.Add(timer, [&](Player&) { ++updates; });
  // The steps end at 0.6, 1.2 and 1.8 seconds. The list is still whole at the first, has lost one
  // item at the second and loses no more by the third.
  for (const std::size_t left : {3U, 2U, 2U}) {
    world.Step(0.6);
    EXPECT_EQ(player->powerUpItems.size(), left);
  }
  EXPECT_EQ(player->powerUpItems.back().id, "putting aid");
  EXPECT_EQ(updates, 1);
}
