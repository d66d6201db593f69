#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"
#include "progression/levels/LevelUpOffers.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ShoppingTest.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/promotions/bonus/BonusMenuCommand.h"
#include "shop/promotions/spender/TieredSpenderManagerCommand.h"

namespace {
struct PurchaseFlow : ShoppingTest {
  using Result = PurchaseFlowCommand::Result;

  Ref<PurchaseFlowCommand> Buy(FeaturePurchase purchase) {
    const auto flow = PurchaseFlowCommand::Create(nullptr, std::move(purchase));
    Complete(flow);
    return flow;
  }
};
}  // namespace

TEST_F(PurchaseFlow, TheHeaderShowsTheBalancesAndSellsNothing) {
  Arrive();
  *ZazUrazLogic::purchaseItem = Fetch("JEX_12_01_Driver");
  Click("ButtonHardCurrency");
  EXPECT_EQ(TextOf("creditBalance"), "4,200");
  EXPECT_FALSE(Seen("Button_Dynamic_Purchase"));
  Look("purchase-balances");
  Click("ButtonBack");
  RunUntil([&] { return !Find<PurchaseFlowPanel>(); });
  Click("ButtonHardCurrency");
  Click("ButtonSeeGoals");  // which bring credits
  RunUntil([&] { return Find<BonusMenuCommand>() && !Find<PurchaseFlowPanel>(); });
  EXPECT_EQ(Sent("purchase"), 0);
}

TEST_F(PurchaseFlow, AGuestWhoGoesBackIsAskedToSaveTheAccount) {
  Arrive();
  Settings::SetInt(PlayerPrefsKey::UnBindedPlayer, 1);
  Click("ButtonHardCurrency");
  Await<PurchaseFlowPanel>();
  Click("ButtonBack");
  RunUntil([&] { return Seen("Button_Yes"); });
  Look("purchase-guest");
  Click("Button_Yes");
  RunUntil([&] { return !Seen("Button_Yes"); });
  PressBack();  // from saving the account back to the question
  RunUntil([&] { return Seen("Button_Yes"); });
  PressBack();
  RunUntil([&] { return !Find<PurchaseFlowCommand>(); });

  Settings::SetInt(PlayerPrefsKey::UnBindedPlayer, 0);
  Click("ButtonSoftCurrency");
  Await<PurchaseFlowPanel>();
  PressBack();
  RunUntil([&] { return !Find<PurchaseFlowCommand>(); });
}

TEST_F(PurchaseFlow, SpendingEventBarShowsWhenThereIsNoPromotion) {
  server.Fault("kind=status&value=404&times=0&operation=/promos/deposit");
  StartClient("Jordan", "returns8");
  Await<TieredSpenderManagerCommand>();
  PurchaseFlowCommand::CreateForBalances(nullptr, InAppSubPanel::Coins)->Run();
  RunUntil([&] { return Seen("tieredSpenderProgressBarNestedComponent"); });
  EXPECT_FALSE(Seen("topBit"));
  Look("purchase-spender");
}

TEST_F(PurchaseFlow, LevelUpOfferRequiresExactlyItsPrice) {
  Arrive();
  const auto offer = Fetch("JEX_12_01_Driver");
  Me().credits = offer->item->price - 1;
  const auto refused = Buy(LevelUpOffers::PurchaseLevelUpItem(*offer));
  EXPECT_EQ(refused->result, Result::Failed);
  EXPECT_EQ(refused->reason, PurchaseFlowCommand::FailureReason::Credits);
  EXPECT_EQ(Sent("purchase"), 0);

  Me().credits = offer->item->price;
  EXPECT_EQ(Buy(LevelUpOffers::PurchaseLevelUpItem(*offer))->result, Result::Success);
  EXPECT_EQ(Sent("purchase"), 1);
  EXPECT_TRUE(PlayerLogic::OwnedByPlayer(offer->item->id));

  EXPECT_EQ(Buy(LevelUpOffers::RentLevelUpItem(*Fetch("JEX_PLUMB_Putter")))->result, Result::Success);
  EXPECT_EQ(Sent("rent"), 1);
}

TEST_F(PurchaseFlow, LostPurchaseReplyDoesNotBuyTwiceAndUpdatesTheBalance) {
  Arrive();
  const auto offer = Fetch("JEX_12_01_Driver");
  server.Fault("kind=drop&operation=/zazuraz/item/" + ToText(offer->item->id) + "/purchase");
  server.Fault("kind=status&value=503&operation=GetProfile");  // the first attempt to load the balance fails, too
  const auto flow = PurchaseFlowCommand::Create(nullptr, LevelUpOffers::PurchaseLevelUpItem(*offer));
  flow->Run();
  RunUntil([&] { return Seen("Button2_1"); });
  Look("purchase-unknown");
  EXPECT_EQ(Me().credits, 4200);
  Click("Button2_1");
  AwaitEnd(flow);
  EXPECT_EQ(flow->result, Result::Success);
  EXPECT_EQ(Sent("purchase"), 1);
  EXPECT_EQ(Me().credits, 4200 - offer->item->price);
  EXPECT_TRUE(PlayerLogic::OwnedByPlayer(offer->item->id));
}

TEST_F(PurchaseFlow, ARefusalCorrectsABalanceThatWasOutOfDate) {
  Arrive("Wyatt", "sponsor6");
  const auto offer = Fetch("JEX_12_01_Driver");
  Me().credits = 5000;
  const auto flow = PurchaseFlowCommand::Create(nullptr, LevelUpOffers::PurchaseLevelUpItem(*offer));
  flow->Run();
  CloseDialog();
  AwaitEnd(flow);
  EXPECT_EQ(flow->result, Result::Failed);
  EXPECT_EQ(Me().credits, 4);
}

TEST_F(PurchaseFlow, QuickSortListsTheBestItemFirst) {
  Arrive();
  const auto near = Fetch("JEX_BREEZE_Driver"), far = Fetch("JEX_AURORA_Driver");
  ASSERT_TRUE(near && far);
  for (const auto order : {QuickItemSortOrder::Distance, QuickItemSortOrder::Precision}) {
    ZazUrazLogic::SetItemList(std::make_shared<ItemList>(std::vector{near->item, far->item}));
    ZazUrazLogic::SortBy(order);
    EXPECT_EQ((*ZazUrazLogic::itemsList)->items.front(), far->item) << NameOf(order);
  }
}
