#include "clubs/boards/CCHomeLeaderboardsAddPrizesCommand.h"
#include "clubs/passes/CCBuyPassesCommand.h"
#include "clubs/passes/CountryClubUsePassCommand.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"
#include "menu/links/Destinations.h"
#include "progression/levels/LevelAndTierUpCommand.h"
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

  // The flow knows a feature by its class, so that needn't run.
  template <class T>
  static Ref<T> Feature() {
    return TypedBaseCommand<T>::Create(nullptr);
  }
  Ref<PurchaseFlowCommand> BuyFor(BaseCommand* feature) {
    const auto flow = PurchaseFlowCommand::Create(feature);
    Complete(flow);
    return flow;
  }
  // After the server has had time to tell its own figure.
  int SettledCredits() {
    Pass(20);
    return Me().credits;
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
  PressBack();  // from saving, to the question
  RunUntil([&] { return Seen("Button_Yes"); });
  PressBack();
  RunUntil([&] { return !Find<PurchaseFlowCommand>(); });

  Settings::SetInt(PlayerPrefsKey::UnBindedPlayer, 0);
  Click("ButtonSoftCurrency");
  Await<PurchaseFlowPanel>();
  PressBack();
  RunUntil([&] { return !Find<PurchaseFlowCommand>(); });
}

TEST_F(PurchaseFlow, WithoutAPromotionTheBarOfTheSpendingEventShows) {
  server.Fault("kind=status&value=404&times=0&operation=/promos/deposit");
  StartClient("Jordan", "returns8");
  Await<TieredSpenderManagerCommand>();
  PurchaseFlowCommand::CreateForBalances(nullptr, InAppSubPanel::Coins)->Run();
  RunUntil([&] { return Seen("tieredSpenderProgressBarNestedComponent"); });
  EXPECT_FALSE(Seen("topBit"));
  Look("purchase-spender");
}

TEST_F(PurchaseFlow, AnOfferOfANewLevelNeedsItsPriceAndNoMore) {
  Arrive();
  const auto offer = *ZazUrazLogic::purchaseItem = Fetch("JEX_12_01_Driver");
  const auto levelUp = Feature<LevelAndTierUpCommand>();
  Me().credits = offer->item->price - 1;
  const auto refused = BuyFor(levelUp);
  EXPECT_EQ(refused->result, Result::Failed);
  EXPECT_EQ(refused->reason, PurchaseFlowCommand::FailureReason::Credits);
  EXPECT_EQ(Sent("purchase"), 0);

  Me().credits = offer->item->price;
  EXPECT_EQ(BuyFor(levelUp)->result, Result::Success);
  EXPECT_EQ(Sent("purchase"), 1);
  EXPECT_TRUE(PlayerLogic::OwnedByPlayer(offer->item->id));

  *ZazUrazLogic::purchaseItem = Fetch("JEX_PLUMB_Putter");
  levelUp->isMakingRentalPurchase = true;
  EXPECT_EQ(BuyFor(levelUp)->result, Result::Success);
  EXPECT_EQ(Sent("rent"), 1);
}

TEST_F(PurchaseFlow, APurchaseWhoseAnswerIsLostIsNotRepeatedAndTheServersFiguresShow) {
  Arrive();
  const auto offer = *ZazUrazLogic::purchaseItem = Fetch("JEX_12_01_Driver");
  server.Fault("kind=drop&operation=/zazuraz/item/" + ToText(offer->item->id) + "/purchase");
  server.Fault("kind=status&value=503&operation=GetProfile");  // nor can the balance be looked up at once
  const auto flow = PurchaseFlowCommand::Create(Feature<LevelAndTierUpCommand>());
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
  *ZazUrazLogic::purchaseItem = Fetch("JEX_12_01_Driver");
  Me().credits = 5000;
  const auto flow = PurchaseFlowCommand::Create(Feature<LevelAndTierUpCommand>());
  flow->Run();
  CloseDialog();
  AwaitEnd(flow);
  EXPECT_EQ(flow->result, Result::Failed);
  EXPECT_EQ(Me().credits, 4);
}

TEST_F(PurchaseFlow, AQuickOrderPutsTheBestFirst) {
  Arrive();
  const auto near = Fetch("JEX_BREEZE_Driver"), far = Fetch("JEX_AURORA_Driver");
  ASSERT_TRUE(near && far);
  for (const auto order : {QuickItemSortOrder::Distance, QuickItemSortOrder::Precision}) {
    ZazUrazLogic::SetItemList(std::make_shared<ItemList>(std::vector{near->item, far->item}));
    ZazUrazLogic::SortBy(order);
    EXPECT_EQ((*ZazUrazLogic::itemsList)->items.front(), far->item) << NameOf(order);
  }
}

TEST_F(PurchaseFlow, GiftsPassesAndPrizesAreChargedOnce) {
  Arrive("Alex", "larkclub5");
  int credits = Me().credits;
  const auto balls = Fetch("JEX_BALL_PEBBLE_OPTION_SET");
  const ItemGroupItem& color = balls->itemGroupItems.back();
  const auto gift = Feature<MPGiftingCommand>();
  gift->giftingAction = {
      .itemId = balls->item->id, .groupItemId = color.itemGroupKey, .userName = "Marlow", .totalPrice = color.price};
  EXPECT_EQ(BuyFor(gift)->result, Result::Success);
  EXPECT_EQ(SettledCredits(), credits -= color.price);

  const auto prize = Feature<CCHomeLeaderboardsAddPrizesCommand>();
  prize->prizeAmount = 25;
  EXPECT_EQ(BuyFor(prize)->result, Result::Success);
  EXPECT_EQ(SettledCredits(), credits -= 25);

  *ZazUrazLogic::cachedPassItem = Fetch(ZazUrazLogic::ticketItemId);
  const auto pass = Feature<CountryClubUsePassCommand>();
  EXPECT_EQ(BuyFor(pass)->result, Result::Failed);  // it tells its creator instead
  EXPECT_TRUE(pass->purchaseComplete);

  const auto forMembers = Feature<CCBuyPassesCommand>();
  const auto passes = Fetch("JEX_TICKET_OPTION_SET");
  forMembers->giftingAction = {.groupItemId = passes->itemGroupItems.front().itemGroupKey, .totalPrice = 1};
  EXPECT_EQ(BuyFor(forMembers)->result, Result::Success);
  EXPECT_EQ(Sent("gift/countryclub"), 1);
}
