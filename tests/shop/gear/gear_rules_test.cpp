#include "avatar/ApparelItem.h"
#include "core/terms/JexMembershipStatus.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "shop/gear/GearTest.h"
#include "shop/gear/PowerUpItem.h"
#include "shop/gear/UpgradeGearCommand.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"

namespace {
struct GearRules : GearTest {
  void Buy(const std::string& itemId) {
    const auto request = New<PurchaseItemRequest>(itemId);
    Send(request);
    ASSERT_EQ(request->state, Request::State::Ok) << itemId;
    Reload();
  }
  static int CardsOfSponsor(const std::string& sponsor) {
    int cards = 0;
    for (const auto& piece : GearLogic::AllGearProgress().allGearProgressData) {
      if (GearLogic::GearDefFor(piece.gearCode)->sponsor == sponsor) cards += piece.gearCardCount;
    }
    return cards;
  }
};

TEST_F(GearRules, ThePriceOfASponsorshipFallsWithTheWait) {
  Begin();
  const std::pair<double, int> prices[] = {{2000, 60}, {720, 30}, {700, 30}, {60, 5}, {-1, 0}};  // by minutes left
  for (const auto& [minutes, price] : prices) {
    Me().utcNextSponsorshipUnlock = DateTime::UtcNow() + TimeSpan::FromMinutes(minutes);
    EXPECT_EQ(SponsorLogic::SponsorshipActivationCost(), price) << minutes;
    EXPECT_EQ(SponsorLogic::CanBeActivated(), price == 0) << minutes;
  }
  Me().utcNextSponsorshipUnlock = DateTime::UtcNow() + TimeSpan::FromMinutes(60);
  Me().sponsorshipCooldown = 0;
  EXPECT_EQ(SponsorLogic::SponsorshipActivationCost(), 60);
}

TEST_F(GearRules, ReputationUnlocksTheNextSponsorOnly) {
  Begin();
  const std::tuple<float, int, std::string> cases[] = {
      {0.95F, 19, ""}, {0.95F, 20, "Foxwind"}, {1.5F, 299, ""}, {1.5F, 5000, "Swingedge"}, {4, 5000, ""}};
  for (const auto& [progress, reputation, code] : cases) {
    Me().sponsorUnlockProgress = progress;
    const auto unlocked = SponsorLogic::GetUnlockedSponsor(reputation);
    EXPECT_EQ(unlocked ? unlocked->code : "", code) << progress << " + " << reputation;
  }
}

TEST_F(GearRules, SetBonusComesFromTheSponsorWithMostPieces) {
  Begin();
  EXPECT_EQ(GearLogic::SetBonus().amount, 5);
  GearLogic::EquipGear(GearLogic::EquippedGear(), {"FoxwindCap", "zori_hat_cap"});
  GearLogic::EquipGear(GearLogic::EquippedGear(), {"FoxwindShirt", "zori_shirt_harbour"});
  GearLogic::EquipGear(GearLogic::EquippedGear(), {"DefaultShoes", "zori_shoes_plain"});
  EXPECT_EQ(GearLogic::SetBonus().code, "Foxwind") << "a tie should go to the sponsor that is counted first";
  EXPECT_EQ(GearLogic::SponsorSetBonus({"VelmoraShoes", ""}).amount, 2)
      << "a piece that is not worn should add nothing to the set";
  EXPECT_TRUE(GearLogic::IsWildcardGear("ChampionCap"));
  EXPECT_FALSE(GearLogic::IsWildcardGear("FoxwindCap"));
  for (const auto& [code, assetId] : {std::pair("ChampionCap", "zori_hat_cap_gold"),
                                      {"DefaultGlove", "zori_glove_plain"},
                                      {"DefaultPants", "zori_pants_plain"}}) {
    GearLogic::EquipGear(GearLogic::EquippedGear(), {code, assetId});
  }
  EXPECT_EQ(GearLogic::SetBonus().code, "Foxwind") << "wildcard pieces should not form a set of their own";
}

TEST_F(GearRules, SeenItemsAreMatchedByTheirFullCode) {
  Begin();
  GearLogic::RecordNewItemReceived("Shirt_AB");
  EXPECT_TRUE(GearLogic::HasUserSeenThisItemBefore("Shirt_AB"));
  EXPECT_FALSE(GearLogic::HasUserSeenThisItemBefore("Shirt_A"));
}

TEST_F(GearRules, AChangeOfGenderKeepsTheOutfit) {
  Begin();
  OptionsLogic::OnAvatarGenderChange->Raise(true);
  RunUntil([&] { return CallsOf("SetEquippedGear") == 1; });
  EXPECT_EQ(GearLogic::EquippedGear().shirtCode, "VelmoraShirt");
  EXPECT_EQ(GearLogic::EquippedGear().shirtAssetId, "vovi_shirt_meadow");
  Reload();
  EXPECT_EQ(GearLogic::EquippedGear().shirtAssetId, "zori_shirt_meadow")
      << "the outfit should match the gender that is saved on the server";
}

TEST_F(GearRules, AnUpgradeCostsCardsAndCoinsAndTheDriverReachesFurther) {
  Begin();
  const std::int64_t coins = Me().coins;
  const auto upgrade = UpgradeGearCommand::Create(nullptr, {"VelmoraShirt", ""});
  upgrade->Run();
  AwaitEnd(upgrade);
  EXPECT_EQ(GearLogic::CurrentGearLevel("VelmoraShirt"), 2);
  EXPECT_EQ(GearLogic::CurrentGearCardCount("VelmoraShirt"), 0);
  EXPECT_EQ(Me().coins, coins - 200);

  // Loading another player's levels must not change the player's own.
  const auto visit = GearProgressCommand::CreateForUserId(nullptr, "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2f34");
  visit->Run();
  AwaitEnd(visit);
  Player other;
  other.userId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2f34";
  EXPECT_EQ(GearLogic::GearProgressOf(other, "VelmoraShirt")->gearLevel, 1);
  EXPECT_EQ(GearLogic::CurrentGearLevel("VelmoraShirt"), 2);

  StartRound();
  EXPECT_FLOAT_EQ(GearLogic::ApplyGearDistanceBuffs(250, "Driver"), 253);
  EXPECT_FLOAT_EQ(GearLogic::ApplyGearDistanceBuffs(250, "AW"), 250);
  Game().apparelBonusActive = false;
  EXPECT_FLOAT_EQ(GearLogic::ApplyGearDistanceBuffs(250, "Driver"), 250);
}

TEST_F(GearRules, ABoughtPackBringsTheSponsorsCardsAndReputation) {
  Begin("Sasha");
  const int cards = CardsOfSponsor("Foxwind");
  Buy("JEX_APPAREL_PACK_PLATINUM");
  EXPECT_EQ(CardsOfSponsor("Foxwind"), cards + 25);
  EXPECT_NEAR(Me().sponsorUnlockProgress, 2.57, 0.001);
}

TEST_F(GearRules, BoughtBoostsGetTheirTimeOrShotsAndAddUp) {
  using Benefit = PowerUpDef::BenefitType;
  Begin();
  for (const char* item : {"JEX_XP_BOOST", "JEX_XP_BOOST", "JEX_DORAVEZ", "JEX_PLUS_MEMBER-1_YEAR"}) Buy(item);
  const auto hoursLeft = [](Benefit benefit) {
    return (Me().GetPowerUpItemByBenefitType(benefit)->expires.value() - DateTime::UtcNow()).TotalHours();
  };
  EXPECT_NEAR(hoursLeft(Benefit::Xp), 2, 0.2);
  EXPECT_NEAR(hoursLeft(Benefit::PremierMembership), 365 * 24, 0.2);
  EXPECT_EQ(Me().GetPowerUpItemByBenefitType(Benefit::DoraVez)->shotsLeft, 20);
  EXPECT_TRUE(Me().hasPremierMembership);
  EXPECT_EQ(PlayerLogic::CurrentMembershipStatus(), JexMembershipStatus::Plus);
}

TEST_F(GearRules, AMembershipThatHasRunOutStaysUntilAnotherTakesItsPlace) {
  const auto membership = [] { return *Me().GetPowerUpItemByBenefitType(PowerUpDef::BenefitType::PremierMembership); };
  StartClient("Milo", "member12");
  GoHome();
  Reload();
  EXPECT_EQ(membership().gracePeriod, PowerUpItem::GracePeriod::RecentlyExpired);
  EXPECT_FALSE(Me().hasPremierMembership);
  Buy("JEX_PLUS_MEMBER-1_YEAR");
  EXPECT_EQ(membership().id, "JEX_PLUS_MEMBER-1_YEAR");
  EXPECT_EQ(membership().gracePeriod, PowerUpItem::GracePeriod::Active);
}
}  // namespace
