#include "state/player/PlayerLogic.h"

#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/records/ImageUpload.h"
#include "net/transport/ClientSession.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearConfig.h"
#include "shop/gear/PowerUpItem.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/BalanceMark.h"
#include "state/player/Player.h"
#include "state/player/PlayerRules.h"

namespace {
struct PlayerRecords : testing::Test {
  World world;
  PlayerRecords() { ClientSession::Instance().userId = "me"; }

  static Ref<GetProfileRequest> Profile(const std::string& userId) {
    const auto request = New<GetProfileRequest>(userId);
    request->response = std::make_shared<GetProfileResponse>();
    request->response->userId = userId;
    request->response->tierName = "Tour Pro";
    return request;
  }
};
}  // namespace

TEST_F(PlayerRecords, LaterRepliesUpdateTheSamePlayer) {
  PlayerLogic::HandleGetProfile(*Profile("other"));
  EXPECT_FALSE(PlayerLogic::CurrentPlayer());

  const auto first = Profile("me");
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
  second->response->tierName = "Grand Wizard";
  second->response->hasUserExceededDailyUploadLimit = "perhaps";
  second->response->itemInboxItemCount = 2;
  second->response->itemInboxGlobalItemCount = 1;
  PlayerLogic::HandleGetProfile(*second);
  EXPECT_EQ(PlayerLogic::CurrentPlayer(), player);
  EXPECT_EQ(updates, 1);
  // Values that are missing or unknown in the second profile stay as they were.
  EXPECT_EQ(player->clubItems.size(), 2u);
  EXPECT_EQ(player->playerModel.faceCode, "face");
  EXPECT_EQ(player->secondsUntilNewPass, 60);
  EXPECT_EQ(player->tier, Tier::TourPro);
  EXPECT_FALSE(player->hasPremierMembership);
  EXPECT_EQ(ItemInboxRepositoryManager::GetInboxMailCount(), 3);
}

TEST_F(PlayerRecords, ServerTimeIgnoresChangesOfTheDeviceClock) {
  const DateTime onDevice(2026, 5, 1), onServer(2026, 5, 1, 0, 10);
  Clock::SetByHand(onDevice.Ticks());
  EXPECT_EQ(PlayerLogic::ServerNow(), onDevice) << "the device's time should be used before sign-in";
  const auto profile = Profile("me");
  profile->response->utcServerTime = onServer;
  PlayerLogic::HandleGetProfile(*profile);

  world.Step(20);
  Clock::SetByHand(DateTime(2026, 5, 3).Ticks());
  EXPECT_NEAR((PlayerLogic::ServerNow() - onServer).TotalSeconds(), 20, 0.01);
  EXPECT_NEAR(PlayerLogic::ServerTimeOffset().TotalHours(), -48, 0.2) << "the offset should follow the device's clock";

  ClientSession::Instance().activePlayer = nullptr;
  EXPECT_EQ(PlayerLogic::ServerNow(), DateTime::UtcNow());
}

TEST_F(PlayerRecords, ProgressCombinesLocalAndServerSteps) {
  Player player;
  player.remotePlayerProgression = 1 << 3;
  player.SetPlayerProgressionCompleted(63);
  for (const int done : {3, 63}) EXPECT_TRUE(player.GetPlayerProgressionCompleted(done));
  EXPECT_FALSE(player.GetPlayerProgressionCompleted(8));
}

TEST_F(PlayerRecords, UploadedPictureReplacesTheSocialNetworkPicture) {
  Player player;
  player.mobileImageUrl = "default.png";
  EXPECT_EQ(player.DisplayImageUrl(), "default.png");
  player.facebookProfileUrl = "social.png";
  EXPECT_EQ(player.DisplayImageUrl(), "social.png");
  player.mobileImageUrl = "upload/1.png";
  EXPECT_EQ(player.DisplayImageUrl(), "upload/1.png");
}

TEST_F(PlayerRecords, EquippedClubReplacesTheClubOfTheSameClass) {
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

  Item item;
  item.itemType = ItemType::Club;
  const auto equip = [&](const char* id) {
    item.gameObjectId = id;
    PlayerLogic::EquipItem(item);
  };
  equip("one that is not theirs");
  EXPECT_EQ(bag(), "old putter ");
  equip("new");
  EXPECT_EQ(bag(), "new putter ");

  EXPECT_FALSE(PlayerLogic::ClubRentedByPlayer(item));
  player->clubItems[1].isRental = true;
  EXPECT_TRUE(PlayerLogic::ClubRentedByPlayer(item));
  player->clubItems[1].isRentalExpired = true;
  EXPECT_FALSE(PlayerLogic::ClubRentedByPlayer(item));
}

TEST_F(PlayerRecords, GearBonusesApplyOnlyToOwnSwingsOutsideTournaments) {
  GearConfig config;
  const auto wear = [&](const char* code, std::string& slot, double wedges, double putters) {
    GearDef& gear = config.gearDefs.emplace_back();
    gear.code = slot = code;
    gear.setBonuses = {"SetBonusMax"};
    gear.levels.resize(2);
    gear.levels[1].level = 2;
    gear.levels[1].gearStats = GearStats{.sweetSpotPutters = putters, .meterSpeedWedges = wedges};
  };
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  wear("cap", player->playerEquippedGear.headwearCode, 30, 8);
  wear("shoes", player->playerEquippedGear.footwearCode, 45, 8);
  GearConfigRepository::Add(config);
  player->playerGearProgress.allGearProgressData = {{.gearCode = "cap", .gearLevel = 2},
                                                    {.gearCode = "shoes", .gearLevel = 2}};
  const auto game = std::make_shared<GameSession>();
  game->activePlayerGameSession = std::make_shared<PlayerGameSession>();
  game->activePlayerGameSession->player = player;
  EXPECT_EQ(PlayerLogic::GetGearMeterSpeed("SW"), 0) << "gear should have no effect without a game";
  ClientSession::Instance().activeGameSession = game;
  EXPECT_FLOAT_EQ(PlayerLogic::GetGearMeterSpeed("SW"), 0.5F);
  EXPECT_EQ(PlayerLogic::GetGearMeterSpeed("P"), 0);
  EXPECT_FLOAT_EQ(PlayerLogic::GetGearAccuracyValue("Putter"), 1);
  EXPECT_EQ(PlayerLogic::GetGearSweetValue("P"), 0);

  player->playerEquippedGear.headwearCode.clear();
  player->gearStatBoostName = "SetBonusMax";
  EXPECT_FLOAT_EQ(PlayerLogic::GetGearMeterSpeed("SW"), 0.5F) << "the game should keep the gear from its start";
  EXPECT_FLOAT_EQ(float(*GameSession().LocalPlayerGearStats().front().meterSpeedWedges), 45 * 1.15F);

  game->tournamentId = "open";
  EXPECT_EQ(PlayerLogic::GetGearMeterSpeed("SW"), 0);
  game->tournamentId.clear();
  game->activePlayerGameSession->player = std::make_shared<Player>();
  EXPECT_EQ(PlayerLogic::GetGearMeterSpeed("SW"), 0) << "gear should have no effect during another player's turn";
}

TEST_F(PlayerRecords, PowerUpShotsAreCountedOnlyForOwnedPowerUps) {
  Player player;
  player.SetRuvizuDidShotsLeft(3);
  EXPECT_EQ(player.RuvizuDidShotsLeft(), 0);
  const auto aid = std::make_shared<PowerUpDef>();
  aid->id = "aid";
  aid->powerUpParams.benefitType = PowerUpDef::BenefitType::RuvizuDid;
  EquipmentDefRepository::Add(aid);
  player.powerUpItems.emplace_back().id = "aid";
  player.SetRuvizuDidShotsLeft(3);
  EXPECT_EQ(player.RuvizuDidShotsLeft(), 3);
  EXPECT_EQ(player.DoraVezShotsLeft(), 0);
}

TEST_F(PlayerRecords, ReportsMissingRegionAndVerification) {
  EXPECT_FALSE(PlayerLogic::NeedsPlayerVerification()) << "nothing should need verification without a player";
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  player->age = 30;
  struct Case {
    const char *region, *state;
    bool isMissing;
  };
  for (const auto& [region, state, isMissing] :
       {Case{"None", "", true}, {"USA", "", true}, {"USA", "OR", false}, {"FRA", "", false}}) {
    PlayerLogic::UpdatePlayerRegion(region, state);
    EXPECT_EQ(PlayerLogic::NeedsToSetRegion(), isMissing) << region << state;
  }
  EXPECT_TRUE(PlayerLogic::NeedsPlayerVerification())
      << "a player who may not play for credits should need verification";
  player->isChallengeAllowed = true;
  EXPECT_FALSE(PlayerLogic::NeedsPlayerVerification());
  player->age = 0;
  EXPECT_TRUE(PlayerLogic::NeedsPlayerVerification());
  player->hasBeenAskedForVerificationThisSession = true;
  EXPECT_FALSE(PlayerLogic::NeedsPlayerVerification());
}

TEST_F(PlayerRecords, PictureReviewSetsTheErrorTextAndTheUploadBan) {
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  const auto verdict = [](ImageReviewResult result, bool isOverLimit, bool isBanned) {
    const ImageUploadResponse response{.result = result, .isOverLimit = isOverLimit, .isBanned = isBanned};
    return PlayerLogic::UpdatePlayerFlagsAfterUpload(&response);
  };
  EXPECT_EQ(verdict(ImageReviewResult::Accepted, false, false), "");
  EXPECT_TRUE(PlayerLogic::CanUploadCustomPhoto());
  EXPECT_EQ(verdict(ImageReviewResult::Rejected, true, false), "ImageFilter.MaxUpload");
  EXPECT_EQ(verdict(ImageReviewResult::Rejected, false, false), "ImageFilter.Rejected");
  EXPECT_EQ(verdict(ImageReviewResult::Accepted, false, true), "ImageFilter.Banned");
  EXPECT_FALSE(PlayerLogic::CanUploadCustomPhoto());
  EXPECT_EQ(PlayerLogic::UpdatePlayerFlagsAfterUpload(nullptr), "ImageFilter.Error");
}

TEST_F(PlayerRecords, ABalanceIsRightWhenTheServersFiguresComeEarlyOrLate) {
  const auto profile = Profile("me");
  profile->response->credits = 100;
  PlayerLogic::HandleGetProfile(*profile);
  const Player& player = *PlayerLogic::CurrentPlayer();

  const auto first = BalanceMark::Now();
  PlayerLogic::CreatePlayerFromProfile(*Profile("other"), false);
  PlayerLogic::SetCreditBalance(100);  // from before the first purchase
  first.SpendCredits(30);
  EXPECT_EQ(player.credits, 70);
  const auto second = BalanceMark::Now();
  PlayerLogic::SetCreditBalance(70);  // after the first
  EXPECT_EQ(player.credits, 70);
  second.SpendCredits(20);
  EXPECT_EQ(player.credits, 50);
  const auto third = BalanceMark::Now();
  third.SpendCredits(10);
  for (const int late : {70, 50, 40}) {  // the balances after each of the purchases
    PlayerLogic::SetCreditBalance(late);
    EXPECT_EQ(player.credits, 40);
  }
  const auto fourth = BalanceMark::Now();
  PlayerLogic::SetCreditBalance(15);  // includes the fourth purchase
  fourth.SpendCredits(25);
  EXPECT_EQ(player.credits, 15);
  PlayerLogic::SetCreditBalance(100);  // a gift, from which earlier purchases aren't subtracted again
  EXPECT_EQ(player.credits, 100);

  first.AddCoins(5);
  EXPECT_EQ(player.coins, 5);
  PlayerLogic::HandleGetProfile(*profile);
  first.AddCoins(5);
  BalanceMark().AddCoins(5);
  EXPECT_EQ(player.coins, 0);
}
