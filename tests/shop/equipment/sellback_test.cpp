#include "core/strings/StringTable.h"
#include "net/api/inventory/SellItemsRequest.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/EquipmentTest.h"
#include "shop/equipment/sellback/SellBackCommand.h"
#include "shop/equipment/sellback/SellBackPanel.h"

namespace {
struct SellBack : EquipmentTest {
  static constexpr const char* kSell = "/zazuraz/items/sell";

  void Open() {
    Click("ButtonProfile");
    Click("Button_Sell");
    Await<SellBackPanel>();
    Pass(0.5);
  }
  std::vector<int> Prices() {
    std::vector<int> prices;
    for (const auto* entry : world.Root()->FindAllInChildren<SellBackEntry>()) prices.push_back(entry->club.itemPrice);
    return prices;
  }
};
}  // namespace

TEST_F(SellBack, SellingASpareClubAddsCredits) {
  GoHome();
  for (const char* id : {"JEX_BREEZE_IRON_SET", "JEX_BREEZE_Driver", kGaleDriver}) Buy(id);
  Open();
  Show("sell list");
  EXPECT_THAT(Prices(), testing::ElementsAre(450, 150, 225));
  Click("ButtonHardCurrency");
  Await<PurchaseFlowCommand>();
  Pass(0.5);
  Click("ButtonBack");

  Click("Button_Sell");
  Show("sell question");
  PressBackKey();
  RunUntil([&] { return !Seen("Button_Sell_Item"); });
  Click("Button_Sell");
  Click("Button_Sell_Item");
  RunUntil([&] { return Prices().size() == 2; });
  RunUntil([&] { return Me().credits == 4200 - 450 - 300 - 900 + 450; });
  EXPECT_EQ(CallsOf(kSell), 1);
  EXPECT_FALSE(ServersClub(kGaleDriver));
  EXPECT_EQ(Find<SellBackCommand>()->result, SellBackCommand::Result::ItemSold);
  Pass(1);
  PressBackKey();
  AwaitNo<SellBackCommand>();
}

TEST_F(SellBack, ASaleWhoseAnswerIsLostIsPaidOnce) {
  GoHome();
  Buy(kGaleDriver);
  PlayerLogic::AddOwnedItem(IdOf(kGaleDriver));
  Open();
  server.Fault(std::string("kind=drop&operation=") + kSell);
  Click("Button_Sell");
  Click("Button_Sell_Item");
  AwaitText("Nothing to sell");
  EXPECT_EQ(CallsOf(kSell), 1);
  EXPECT_EQ(Me().credits, 4200 - 900 + 450);
  EXPECT_FALSE(PlayerLogic::OwnedByPlayer(IdOf(kGaleDriver)));
  Show("sell nothing");
}

TEST_F(SellBack, ClubSoldOnAnotherDeviceIsNotSoldAgain) {
  GoHome();
  Buy(kGaleDriver);
  Open();
  Click("Button_Sell");
  Send(New<SellItemsRequest>(std::vector{IdOf(kGaleDriver)}));
  Click("Button_Sell_Item");
  AwaitText(StringTable::GetString("sellItemAlreadySold"));
  CloseDialog();
  AwaitText("Nothing to sell");
  EXPECT_EQ(Find<SellBackCommand>()->result, SellBackCommand::Result::None);
}
