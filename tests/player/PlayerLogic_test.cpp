/*
 * Tests how profile responses become the local player's record and what that record derives from
 * its fields. Requests are filled in by hand and passed straight to PlayerLogic, so no network is
 * involved. The session singleton supplies the user id and the active player that the logic works
 * on.
 */
#include "player/PlayerLogic.h"

#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "social/ItemInboxRepositoryManager.h"

namespace {
struct PlayerProfile : testing::Test {
  World world;
  // A profile counts as the local player's when its id equals this one.
  PlayerProfile() { ClientSession::Instance().userId = "me"; }

  static Ref<GetProfileRequest> Profile(const std::string& userId) {
    const auto request = New<GetProfileRequest>(userId);
    request->response = std::make_shared<GetProfileResponse>();
    request->response->userId = userId;
    request->response->tierName = "Tour Pro";
    return request;
  }
};
}  // namespace

TEST_F(PlayerProfile, LaterOnesUpdateTheSameRecord) {
  // Someone else's profile must not create a current player.
  PlayerLogic::HandleGetProfile(*Profile("other"));
  EXPECT_FALSE(PlayerLogic::CurrentPlayer());

  const auto first = Profile("me");
  // Only the first request includes the inventory. The second one's empty club list therefore must
  // not wipe the two clubs.
  first->includeInventory = true;
  first->response->clubItems.resize(2);
  first->response->playerModel = PlayerModel{.faceCode = "face"};
  first->response->secondsUntilNewPass = 60;
  first->response->hasPremierMembership = 1;
  PlayerLogic::HandleGetProfile(*first);
  const auto player = PlayerLogic::CurrentPlayer();
  ASSERT_TRUE(player);
  EXPECT_EQ(player->tier, Tier::TourPro);
  EXPECT_TRUE(PlayerLogic::LocalPlayerHasJexMembership());

  int updates = 0;
  const auto screen = New<Object>();
  player->onPlayerUpdate.Add(&*screen, [&](Player&) { ++updates; });
  const auto second = Profile("me");
  // Neither this tier nor the "perhaps" below can be interpreted, so the earlier tier has to
  // survive.
  second->response->tierName = "Grand Wizard";
  second->response->hasUserExceededDailyUploadLimit = "perhaps";
  second->response->itemInboxItemCount = 2;
  second->response->itemInboxGlobalItemCount = 1;
  PlayerLogic::HandleGetProfile(*second);
  // Screens hold on to the record, so it must be updated in place and not replaced.
  EXPECT_EQ(PlayerLogic::CurrentPlayer(), player);
  EXPECT_EQ(updates, 1);
  // What the second one lacks, or tells in words unknown here, stays.
  EXPECT_EQ(player->clubItems.size(), 2u);
  EXPECT_EQ(player->playerModel.faceCode, "face");
  EXPECT_EQ(player->secondsUntilNewPass, 60);
  EXPECT_EQ(player->tier, Tier::TourPro);
  // Membership is the exception: a response that doesn't set it ends it.
  EXPECT_FALSE(player->hasPremierMembership);
  // Personal and global items add up: 2 + 1.
  EXPECT_EQ(ItemInboxRepositoryManager::GetInboxMailCount(), 3);
}

TEST_F(PlayerProfile, ProgressIsNotedHereAndThere) {
  Player player;
  // Step 3 is known from the server's bit mask and step 63 is set locally. Step 63 needs a 64-bit
  // shift, as a 32-bit one is undefined there.
  player.remotePlayerProgression = 1 << 3;
  player.SetPlayerProgressionCompleted(63);
  for (const int done : {3, 63}) EXPECT_TRUE(player.GetPlayerProgressionCompleted(done));
  EXPECT_FALSE(player.GetPlayerProgressionCompleted(8));
}

TEST_F(PlayerProfile, ThePictureOfTheSocialNetworkGivesWayToAnUploadedOne) {
  Player player;
  player.mobileImageUrl = "default.png";
  EXPECT_EQ(player.DisplayImageUrl(), "default.png");
  player.facebookProfileUrl = "social.png";
  EXPECT_EQ(player.DisplayImageUrl(), "social.png");
  // The social picture is still set, so the upload has to win by its own address, where the
  // default picture lost.
  player.mobileImageUrl = "upload/1.png";
  EXPECT_EQ(player.DisplayImageUrl(), "upload/1.png");
}

TEST_F(PlayerProfile, EquippingTakesTheFormerOneOutOfTheBag) {
  const auto driver = [](const char* id) {
    auto def = std::make_shared<ClubDef>();
    def->id = id;
    def->clubClass = "Driver";
    EquipmentDefRepository::Add(def);
  };
  driver("old");
  driver("new");
  auto player = std::make_shared<Player>();
  ClientSession::Instance().activePlayer = player;
  // The putter has no definition in the repository, yet it must stay in the bag when another club
  // is equipped.
  player->clubItems.resize(3);
  player->clubItems[0].id = "old";
  player->clubItems[1].id = "new";
  player->clubItems[2].id = "putter";
  player->clubItems[0].isEquipped = player->clubItems[2].isEquipped = true;
  const auto bag = [&] {
    std::string equipped;
    for (const ClubItem& club : player->clubItems) equipped += club.isEquipped ? club.id + " " : "";
    return equipped;
  };

  // An unknown id must leave the bag as it is, without taking out a club first.
  PlayerLogic::EquipClub("one that is not theirs");
  EXPECT_EQ(bag(), "old putter ");
  PlayerLogic::EquipClub("new");
  // Both drivers share a club class, so the old one makes room while the putter stays.
  EXPECT_EQ(bag(), "new putter ");
}
