#include "core/strings/StringTable.h"
#include "data/RefreshExternalStringsCommand.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "menu/TopMainMenuCommand.h"
#include "shop/checkout/CheckoutTest.h"
#include "shop/gear/GearTest.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "shop/gear/packs/SponsorBoxController.h"
#include "shop/gear/packs/SponsorPackOpeningPanel.h"
#include "shop/gear/packs/SponsorshipPackOpeningCommand.h"
#include "shop/gear/sponsors/SponsorChoosePanel.h"
#include "shop/gear/sponsors/SponsorshipDeepLink.h"

namespace {
using PackTier = SponsorPackData::PackTier;

struct Packs : GearTest {
  static SponsorPackData Pack(PackTier tier, std::vector<SponsorPackData::ApparelItem> items, int reputation = 0) {
    return {.sponsorCode = "Velmora", .packTier = tier, .reputation = reputation, .apparelItems = std::move(items)};
  }
  void AwaitContinue() {
    RunUntil([&] { return Reads("Continue"); });
  }
};

TEST_F(Packs, AreOpenedOneAfterTheOtherAndCountedOnce) {
  Begin("Umar");
  const int shirts = GearLogic::CurrentGearCardCount("VelmoraShirt");
  const auto opening = SponsorshipPackOpeningCommand::Create(
      nullptr, {Pack(PackTier::Gold, {{"VelmoraShirt", 3}, {"FoxwindGlove", 1}, {"SwingedgeCap", 2, 200}}, 50),
                Pack(PackTier::Bronze, {}), Pack(PackTier::Platinum, {{"VelmoraShirt", 2}, {"Unknown", 1}}, 650)});
  opening->Run();
  AwaitSeen("ButtonGeneric");
  Pass(1);
  EXPECT_TRUE(Reads("Gold sponsor pack"));
  Photograph("pack-closed");
  Click("TapArea");
  AwaitContinue();
  EXPECT_TRUE(Reads(std::to_string(shirts + 3) + "/2"));
  EXPECT_TRUE(Reads("+200"));
  EXPECT_TRUE(Reads("+50 reputation"));
  EXPECT_TRUE(Reads("Foxwind")) << "the sponsor that the pack unlocks should be shown";
  Photograph("pack-revealed");
  Click("ButtonGeneric");

  RunUntil([&] { return Reads("Platinum sponsor pack") && Seen("ButtonGeneric"); });
  Pass(1);
  Photograph("pack-platinum");
  Click("ButtonGeneric");
  Click("ButtonSkip");
  const double skippedAt = Clock::Time();
  AwaitContinue();
  EXPECT_LT(Clock::Time() - skippedAt, 2.5);
  EXPECT_TRUE(Reads(std::to_string(shirts + 5) + "/2")) << "the first pack's cards should be included";
  EXPECT_FALSE(Reads("Foxwind")) << "a sponsor that is already unlocked should not be shown again";
  EXPECT_TRUE(Reads("Swingedge")) << "the next unlocked sponsor should be shown";
  Click("ButtonGeneric");
  AwaitEnd(opening);
  opening->Destroy();
  Pass(0.2);
  EXPECT_EQ(GearLogic::CurrentGearCardCount("VelmoraShirt"), shirts + 5);
  EXPECT_EQ(GearLogic::CurrentGearLevel("FoxwindGlove"), 1);
  EXPECT_FALSE(Find<SponsorBoxController>());
}

TEST_F(Packs, ShowTheLongestNamesInEveryLanguage) {
  Begin("Umar");
  for (const std::string language : {"de", "fr", "es"}) {
    StringTable::SetLanguageByCode(language);
    Finish(RefreshExternalStringsCommand::Create(nullptr));
    const auto opening =
        SponsorshipPackOpeningCommand::Create(nullptr, {Pack(PackTier::Platinum, {{"MaxStrawHat", 5},
                                                                                  {"SwingedgeGlove", 5},
                                                                                  {"SwingedgeShoes", 5},
                                                                                  {"SwingedgePants", 5},
                                                                                  {"ChampionCap", 5}})});
    opening->Run();
    Click("ButtonGeneric");
    Click("ButtonSkip");
    RunUntil([&] { return Reads(StringTable::GetString("continueTxt")); });
    Photograph("pack-" + language);
    Click("ButtonGeneric");
    AwaitEnd(opening);
    opening->Destroy();
    Pass(0.2);
  }
}

TEST_F(Packs, AwardIsRevealedAtOnceAndCountsEvenIfInterrupted) {
  Begin();
  const int shirts = GearLogic::CurrentGearCardCount("VelmoraShirt");
  const auto opening = MultiPackOpeningCommand::Create(nullptr);
  opening->AddSponsorPacks({Pack(PackTier::Bronze, {{"VelmoraShirt", 1}}, 20),
                            Pack(PackTier::Silver, {{"VelmoraShirt", 2}}),
                            Pack(PackTier::Silver, {{"VelmoraPants", 2}}), Pack(PackTier::Gold, {{"FoxwindCap", 3}}),
                            Pack(PackTier::MaxEpic, {{"MaxStrawHat", 1}}, 20)});
  opening->AddEquipment("JEX_BALL_STARLING", 2);
  opening->AddCoinAward(1500);
  opening->AddCreditAward(25);
  opening->Run();
  AwaitSeen("ButtonGeneric");
  Pass(1.2);
  EXPECT_TRUE(Reads("Silver pack") && Reads("2x") && Reads("Epic pack"));
  EXPECT_FALSE(Reads("Bronze pack")) << "only the three highest tiers should have a box";
  Photograph("award-closed");
  Click("ButtonGeneric");
  AwaitContinue();
  Photograph("award-revealed");
  for (const char* text : {"+1,500", "+25", "+40 reputation"}) EXPECT_TRUE(Reads(text)) << text;
  EXPECT_EQ(Seen("RewardItem_0")->FindByName("rdPoints")->Find<Label>()->Text(), "+ 3");

  ScrollView* list = Seen("itemScrollView")->Find<ScrollView>();
  EXPECT_FALSE(list->IsInView(Seen("RewardItem_0")));
  list->Turn(20);
  Pass(2);
  EXPECT_TRUE(list->IsInView(Seen("RewardItem_0")));

  opening->Destroy();
  Pass(0.2);
  EXPECT_EQ(GearLogic::CurrentGearCardCount("VelmoraShirt"), shirts + 3);
}

TEST_F(Packs, AwardWithoutPacksHasABoxAndAnEmptyAwardIsSkipped) {
  Begin();
  const auto empty = MultiPackOpeningCommand::Create(nullptr);
  empty->Run();
  EXPECT_FALSE(empty->IsRunning());

  const auto coins = MultiPackOpeningCommand::Create(nullptr);
  coins->AddCoinAward(300);
  coins->Run();
  AwaitSeen("ButtonGeneric");
  Pass(1);
  Photograph("award-of-coins", 1024, 768);
  Click("ButtonGeneric");
  AwaitContinue();
  EXPECT_TRUE(Reads("+300"));
  Click("ButtonGeneric");
  AwaitEnd(coins);
}

using BoughtPacks = CheckoutTest;

TEST_F(BoughtPacks, AddTheirCardsAndUnlockASponsor) {
  const auto cards = [] {
    int sum = 0;
    for (const auto& piece : GearLogic::AllGearProgress().allGearProgressData) sum += piece.gearCardCount;
    return sum;
  };
  Arrive("Umar", "sponsor6");
  RunUntil([] { return GearLogic::IsGearProgressLoaded(); });
  const int held = cards();
  OpenItem("JEX_APPAREL_PACK_SILVER");
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  Click("ButtonGeneric");
  RunUntil([&] { return Seen("unlockName"); });
  Pass(2);
  EXPECT_EQ(TextOf("unlockName"), "Foxwind");
  Photograph("pack-bought");
  Click("ButtonGeneric");
  RunUntil([] { return SponsorLogic::IsSponsorUnlocked(*SponsorLogic::FindSponsorDef("Foxwind")); });
  EXPECT_EQ(cards(), held + 6);

  card->Destroy();
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<SponsorshipDeepLink>());
  Await<SponsorChoosePanel>();
  Pass(1);
  EXPECT_TRUE(Seen("SponsorFoxwind")->FindByName("ButtonActivateNow")->IsActive());
}
}  // namespace
