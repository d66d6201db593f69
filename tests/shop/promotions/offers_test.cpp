/*
 * Plays a client against a scripted server to check which promotion cards the home screen shows,
 * when they change and what a press on them opens. The fixture sets up the bundles on the server
 * before a test body brings a player in. After that the tests click objects by name, wait for
 * texts, and count the requests that reached the server where the screen alone cannot tell whether
 * something was loaded again.
 */
#include "core/settings/PlayerPrefsHelper.h"
#include "engine/ui/touch/Collider.h"
#include "menu/MainMenuCardCommand.h"
#include "menu/TopHomeMenuPanel.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/game/GameDeepLinks.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/promotions/OfferBundles.h"
#include "shop/promotions/PromoManager.h"
#include "shop/promotions/PromotionsTest.h"
#include "shop/promotions/SpecialBillboardCommand.h"
#include "shop/promotions/bundles/LevelUpBundleBillboardCommand.h"
#include "shop/promotions/bundles/LevelUpBundleEntries.h"
#include "shop/promotions/bundles/PromoBundleBillboardCommand.h"
#include "shop/promotions/bundles/PromoBundleLogic.h"
#include "shop/promotions/bundles/PromoBundlePurchasePanel.h"
#include "tournaments/TournamentHomeDeepLink.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/home/TournamentHomePanel.h"

namespace {
struct HomeOffers : PromotionsTest {
  HomeOffers() { OfferBundles(server); }
  void LookAtHome(const std::string& name) {
    Pass(2);
    // Takes no picture, and reports no failure, when there is no home panel, so callers wait for
    // the card's text first.
    if (const auto* home = Find<TopHomeMenuPanel>()) Look(name, home->gameObject);
  }
  void RebuildLeftCard() { Find<MainMenuCardCommand>()->ResetCards(); }
  // Rebuilds the card last, because its choice depends on both values. The date has to be fresh,
  // as a level bundle is offered only for a day after the last level-up.
  void RiseTo(int level) {
    Me().level = level;
    PlayerPrefsHelper::SetDateTime("LastLevelUp", DateTime::UtcNow());
    RebuildLeftCard();
  }
};
}  // namespace

TEST(StarterBundles, DiscountIsRoundedToFivePercentWithHalvesToEven) {
  EXPECT_EQ(PromoBundleLogic::DiscountPercent(100, 75), 25);
  // 12.5 percent is 2.5 steps of five, and the half goes to the even 2, which gives 10.
  EXPECT_EQ(PromoBundleLogic::DiscountPercent(80, 70), 10);
  // 17.5 percent is 3.5 steps, and the half goes to the even 4, which gives 20; cutting off the
  // half would give 15.
  EXPECT_EQ(PromoBundleLogic::DiscountPercent(40, 33), 20);
  EXPECT_EQ(PromoBundleLogic::DiscountPercent(0, 75), std::nullopt);
}

TEST_F(HomeOffers, TheNextCardFollowsWhenADepositPromotionEnds) {
  GoHome();
  // startsIn and endsIn are seconds from now, so a negative start means a promotion that has
  // already begun. The place comes second in its list, so the client has to look beyond the first
  // entry.
  const auto promotion = [](const char* title, const char* place, int startsIn, int endsIn) {
    const auto at = [](int seconds) {
      return ToText(DateTime::UtcNow() + TimeSpan::FromSeconds(seconds), "yyyy-MM-dd HH:mm:ss");
    };
    return Format(
        "<ActiveDepositPromotionData><DisplayMainMenuText>{0}</DisplayMainMenuText><ImageFolder>Autumn</ImageFolder>"
        "<DisplayLocationStrings><string>Moon</string><string>{1}</string></DisplayLocationStrings>"
        "<UtcStart>{2}</UtcStart><UtcEnd>{3}</UtcEnd></ActiveDepositPromotionData>",
        {title, place, at(startsIn), at(endsIn)});
  };
  // Refreshes twice in a row on purpose: the count at the end of the test shows that both calls
  // together cause a single request.
  const auto begin = [&](const std::string& promotions) {
    server.NextReply("/promos/deposit",
                     "<ArrayOfActiveDepositPromotionData>" + promotions + "</ArrayOfActiveDepositPromotionData>");
    PromoManager::RefreshPromotions(true);
    PromoManager::RefreshPromotions(true);
  };
  begin(promotion("Autumn bonus", "MainMenu", -9, 999));
  AwaitText("Autumn bonus");
  LookAtHome("home-deposit");
  Click("BillboardObject");
  RunUntil([&] { return Find<PurchaseFlowCommand>(); });
  Find<PurchaseFlowCommand>()->Exit();
  Pass(1);

  const int before = CallsOf("/promos/deposit");
  // Only First and Second may appear: Later starts in 99 seconds and Elsewhere has no main menu
  // among its places. First ends after 9 seconds and Second after 18, which leaves Second about
  // nine seconds alone.
  begin(promotion("Later", "MainMenu", 99, 999) + promotion("Elsewhere", "Zazuraz", -9, 999) +
        promotion("First", "MainMenu", -9, 9) + promotion("Second", "MainMenu", -9, 18));
  AwaitText("First");
  AwaitText("Second");
  RunUntil([&] { return !Reads("Second"); });
  EXPECT_FALSE(Reads("Later") || Reads("Elsewhere"));
  EXPECT_EQ(CallsOf("/promos/deposit"), before + 1);
}

TEST_F(HomeOffers, TheCentreCardLeadsToTheTournaments) {
  GoHome();
  RunUntil([&] { return CallsOf("/promo/MobileHomeCenter") > 0; });
  Pass(1);
  Click("specialBillboardEntryPrefab");
  Await<TournamentHomePanel>();
}

TEST_F(HomeOffers, PromotionOpensTheScreenForItsTypeAndTarget) {
  GoHome();
  // Runs a centre card of its own with one prepared promotion, presses it and returns the link it
  // pushed, or null if it pushed none.
  const auto follow = [&](const std::string& type, const std::string& target) {
    const int loads = CallsOf("/promo/MobileHomeCenter");
    server.NextReply("/promo/MobileHomeCenter", Format("<PromoAsset><Type>{0}</Type><Target>{1}</Target>"
                                                       "<AssetURL>harbour.png</AssetURL></PromoAsset>",
                                                       {type, target}));
    const auto place = GameObject::Create("Place", Find<TopHomeMenuPanel>()->gameObject);
    const auto centre = SpecialBillboardCommand::Create(nullptr, Find<TopHomeMenuPanel>(), place);
    DeepLinkPtr link;
    centre->onButtonPush = [&](const DeepLinkPtr& pushed) { link = pushed; };
    centre->Run();
    const auto awaitReplies = [&] {
      RunUntil([&] { return !centre->gameObject->FindInChildren<ExecuteRequestCommand>(); });
    };
    RunUntil([&] { return CallsOf("/promo/MobileHomeCenter") > loads; });
    awaitReplies();
    Button* button = place->FindInChildren<TopHomeMenuBillboard>()->button;
    button->onClick.Raise(button->gameObject);
    awaitReplies();
    Pass(0.1);
    centre->Destroy();
    place->Destroy();
    return link;
  };
  // The home screen's own centre card has to send its request first, or it could take the reply
  // meant for follow.
  RunUntil([&] { return CallsOf("/promo/MobileHomeCenter") > 0; });
  EXPECT_TRUE(std::dynamic_pointer_cast<SinglePlayerCourseSelectionDeepLink>(follow("DeepLink", "play-courses")));
  EXPECT_TRUE(std::dynamic_pointer_cast<ZazUrazDeepLink>(follow("ZazUraz_Brand", "FOXWIND")));
  EXPECT_FALSE(follow("DeepLink", "Tournaments"));
  EXPECT_FALSE(follow("QuickPlay", "LARK"));
  for (const char* type : {"Tourneys_Bracket", "Tourneys_ReadyGo"}) {
    const auto link = std::dynamic_pointer_cast<TournamentHomeDeepLink>(follow(type, ""));
    ASSERT_TRUE(link) << type;
    EXPECT_EQ(link->type, TournamentHomeDeepLink::Category::Tournament) << type;
  }
}

TEST_F(HomeOffers, StarterPanelOpensDirectlyInCourseSelection) {
  Arrive("Sammy", "starter3");
  const auto offer = PromoBundleBillboardCommand::Create(nullptr, nullptr);
  offer->mode = PromoBundleBillboardCommand::Mode::CourseSelect;
  offer->Run();
  AwaitText("First steps");
  // An open panel goes away with the pause and comes back afterwards, unlike a closed one in the
  // next test.
  offer->Suspend();
  EXPECT_FALSE(Find<PromoBundlePurchasePanel>());
  offer->Resume();
  EXPECT_TRUE(Find<PromoBundlePurchasePanel>());
  offer->ClosePanel();
  AwaitEnd(offer);
  EXPECT_FALSE(Find<PromoBundlePurchasePanel>());
}

TEST_F(HomeOffers, HolidayBundleReplacesABoughtLevelBundle) {
  Arrive("Drew", "almost15");
  // Set before RiseTo, which rebuilds the cards and so decides which bundle they show.
  Me().lastLevelUpBundleBought = 15;
  RiseTo(15);
  AwaitText("50 % off");
  LookAtHome("home-holiday");
  auto* offer = Await<LevelUpBundleBillboardCommand>();
  ASSERT_TRUE(offer);
  offer->Suspend();
  offer->Resume();
  EXPECT_TRUE(Find<LevelUpBundleHomeBillboardEntry>());
  EXPECT_FALSE(Find<LevelUpBundlePurchaseBillboardEntry>()) << "a closed offer should stay closed after a pause";
}

TEST_F(HomeOffers, ANewPlayerSeesTheStarterBundles) {
  StartClient("Sammy", "starter3");
  AwaitText("25%");
  LookAtHome("home-starter");
  for (int opened = 0; opened < 2; ++opened) {
    Click("BillboardObject");
    auto* panel = Await<PromoBundlePurchasePanel>();
    ASSERT_TRUE(panel);
    Click("ButtonInfo");
    EXPECT_EQ(panel->tiers.front()->gameObject->FindAllInChildren<PromoBundleDetailEntry>().size(), 3u);
    Pass(1);
    Look("starter-bundles", panel->gameObject);

    const int refreshes = CallsOf("/promos/deposit");
    PromoManager::RefreshPromotions(true);
    Pass(1);
    EXPECT_EQ(CallsOf("/promos/deposit"), refreshes) << "promotions should not reload while the panel is open";
    PressBack();
    EXPECT_FALSE(Find<PromoBundlePurchasePanel>());
    Pass(1);
    AwaitText("25%");
  }
}

TEST_F(HomeOffers, StoreShowsTheSameOffersAsHome) {
  Arrive("Sammy", "starter3");
  RiseTo(15);
  Click("ButtonZazUraz");
  AwaitText("My offers");
  // Click finds objects by name, so the collider above the label is given one to go by.
  for (const Label* label : world.Root()->FindAllInChildren<Label>()) {
    if (label->Text() == "My offers") label->gameObject->FindInParents<Collider>()->gameObject->name = "MyOffers";
  }
  Click("MyOffers");
  RunUntil([&] { return Seen("2_LevelUpBundle") && Seen("3_StarterBundle"); });
  Pass(2);
  Look("my-offers", Seen("3_StarterBundle"));
  Click("3_StarterBundle");
  Click("Button_Close");
  RunUntil([&] { return Seen("3_StarterBundle"); });
}

TEST_F(HomeOffers, ANewLevelBringsItsBundleUnlessItsClubIsOwned) {
  StartClient("Drew", "almost15");
  GoHome();
  Pass(2);
  EXPECT_FALSE(Find<LevelUpBundleHomeBillboardEntry>());
  RiseTo(15);
  AwaitText("Good deal");
  AwaitText("and 9 more");  // only clubs and balls count
  LookAtHome("home-level-up");
  Click("BillboardObject");
  // The text stops at the tens of the minutes, so it matches from 23:50 to 23:59 and the few
  // seconds since RiseTo do not matter.
  AwaitText("Ends in 23:5");
  AwaitText("FOXWIND");
  Look("level-up-bundle", Find<LevelUpBundlePurchaseBillboardEntry>()->gameObject);
  Click("Button_Close");
  Pass(2);

  // With this club in the inventory the rebuilt card changes to the treasure chest. times=0 keeps
  // the reply in place for later requests too.
  server.Fault("kind=reply&operation=GetInventory&times=0",
               R"(<response ERR="0"><ClubIds><e ClubId="JEX_GALE_Iron5"/></ClubIds></response>)");
  RebuildLeftCard();
  AwaitText("Treasure chest");
  LookAtHome("home-level-up-fallback");
  Click("BillboardObject");
  Pass(1);
  Look("level-up-fallback", nullptr);
  Click("Button_Close");

  // Leaves two seconds of the day: the card still has to show after 0.2 seconds, and then go by
  // itself without another rebuild.
  PlayerPrefsHelper::SetDateTime("LastLevelUp", DateTime::UtcNow() - TimeSpan::FromSeconds(24 * 3600 - 2));
  RebuildLeftCard();
  Pass(0.2);
  AwaitText("Treasure chest");
  RunUntil([&] { return !Find<LevelUpBundleHomeBillboardEntry>(); });
}
