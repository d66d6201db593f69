#include "engine/data/Text.h"
#include "net/api/equipment/SaveBagRequest.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubLists.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentTest.h"
#include "shop/equipment/bag/EquipmentBannerPanel.h"
#include "shop/equipment/bag/EquipmentEntry.h"
#include "shop/equipment/bag/EquipmentEquippedPanel.h"
#include "shop/equipment/inventory/BagSetup.h"
#include "shop/equipment/specs/EquipmentSpecsPanel.h"

namespace {
struct Snapshot : EquipmentTest {
  std::shared_ptr<PlayerInventory> robins;

  Snapshot() {
    GoHome();
    Buy(kGaleDriver);
    const auto request = New<GetInventoryRequest>();
    Send(request);
    robins = std::make_shared<PlayerInventory>(*request->response);
  }
  PlayerInventory::Entry EntryOf(const std::string& id) {
    return *std::ranges::find(robins->inventory, id, &PlayerInventory::InventoryData::id);
  }
  // Returns the optional clubs that would be saved with this one, or "none" if the bag has no place.
  std::string OptionalClubsWith(const char* id, bool isSimple) {
    const auto item = std::make_shared<Item>();
    item->gameObjectId = id;
    const auto save = BagSetup::With(*robins, {{item, ""}}, isSimple);
    constexpr int putterAndIrons = 7;
    return save ? Join({save->clubIds.begin() + putterAndIrons, save->clubIds.end()}, " ") : "none";
  }
};
}  // namespace

TEST_F(Snapshot, NewClubTakesTheMatchingSlotInTheBag) {
  EXPECT_EQ(OptionalClubsWith(kGaleDriver, true),
            "JEX_12_01_Driver JEX_08_01_3W JEX_08_01_4H JEX_08_01_SW JEX_08_01_LW");
  EXPECT_THAT(OptionalClubsWith("JEX_TALON_AW_BLACK", true), testing::EndsWith("JEX_08_01_SW JEX_TALON_AW_BLACK"));
  EXPECT_EQ(OptionalClubsWith("JEX_TALON_AW_BLACK", false), "none");

  robins->equippedClubs.optionalClubs.resize(1);
  EXPECT_EQ(OptionalClubsWith(kGaleDriver, true), "Jex_08_01_Driver10.5 JEX_12_01_Driver");
  EXPECT_EQ(OptionalClubsWith(kDriver, true), kDriver);
  EXPECT_EQ(OptionalClubsWith("JEX_GALE_Wood", false), "none");
}

TEST_F(Snapshot, EquipmentIsComparedByItsWeightedStats) {
  const auto club = [](const char* id) { return EquipmentDefRepository::Find<ClubDef>(id).get(); };
  EXPECT_TRUE(EquipLogic::IsClubBetter(club(kDriver), club(kGaleDriver)));
  EXPECT_FALSE(EquipLogic::IsClubBetter(club(kGaleDriver), club(kDriver)));
  EXPECT_FALSE(EquipLogic::IsClubBetter(club(kDriver), club(kDriver)));
  EXPECT_TRUE(EquipLogic::IsClubBetter(nullptr, club(kDriver)));
  EXPECT_FALSE(EquipLogic::IsClubBetter(club(kDriver), nullptr));

  const auto ball = [](const char* id) { return EquipmentDefRepository::Find<BallSetDef>(id).get(); };
  EXPECT_TRUE(EquipLogic::IsBallBetter(ball("JEX_BALL_PEBBLE"), ball("JEX_BALL_OSPREY")));
  EXPECT_FALSE(EquipLogic::IsBallBetter(ball("JEX_BALL_OSPREY"), ball("JEX_BALL_PEBBLE")));

  ClubSetDef shorter, longer;
  shorter.distance = "100-180";
  longer.distance = "190-100";
  EXPECT_TRUE(EquipLogic::IsClubSetBetter(&shorter, &longer));
  EXPECT_FALSE(EquipLogic::IsClubSetBetter(&longer, &shorter));
}

TEST_F(Snapshot, ClubsArePickedByClass) {
  EXPECT_THAT(ClubLists::AllDrivers(Me().clubItems),
              testing::ElementsAre(testing::Field(&ClubItem::id, kGaleDriver), testing::Field(&ClubItem::id, kDriver)));
  EXPECT_EQ(ClubLists::AllWedges(Me().clubItems).size(), 3U);
}

TEST_F(Snapshot, TileAndBannerNameTheirItem) {
  const auto tile = CreateEquipmentEntry();
  tile->Init(EntryOf("JEX_BALL_STARLING"));
  EXPECT_TRUE(Shows("24 "));
  const auto banner = CreateEquipmentBannerPanel();
  banner->OffsetDepth(30);
  banner->UpdateView(EntryOf(kGaleDriver));
  Show("glance banner");
  EXPECT_TRUE(Shows("Gale driver"));
}

TEST_F(Snapshot, BagOverviewAsksWhichOptionalSlotToUse) {
  const auto panel = CreateEquipmentEquippedPanel();
  panel->OffsetDepth(30);
  panel->Init(robins);
  const auto gale = EntryOf(kGaleDriver), putter = EntryOf("JEX_16_01_Putter");
  EXPECT_EQ(panel->EquippedComparableItem(gale), EntryOf(kDriver));

  gale->isEquipped = true;
  panel->StartRoutine(panel->EquipOrUnEquip(gale));
  Show("glance choosing");
  Click("OptionalClub2");
  EXPECT_EQ(panel->EquippedClubs().optionalClubs[1], gale);
  EXPECT_FALSE(EntryOf("JEX_08_01_3W")->isEquipped);

  putter->isEquipped = false;
  panel->StartRoutine(panel->EquipOrUnEquip(putter));
  Show("glance missing");
  EXPECT_FALSE(panel->AllMandatoryEquipment());
}

TEST_F(Snapshot, StatisticsAreShownAndCompared) {
  const auto panel = CreateEquipmentSpecsPanel();
  panel->isPurchaseFlow = true;
  panel->UpdateSpecsView(EntryOf(kGaleDriver), EntryOf(kDriver));
  EXPECT_TRUE(Shows("+"));
  panel->UpdateSpecsView(EntryOf(kDriver), EntryOf(kDriver));
  panel->UpdateSpecsView(EntryOf(kDriver));
  EXPECT_TRUE(Shows("215") && Shows("2.5"));
  panel->UpdateSpecsView(EntryOf("JEX_16_01_Putter"));
  EXPECT_TRUE(Shows("Balance") && !Shows("Shaping"));
}
