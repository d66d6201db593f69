/*
 * Opens screens over home and the store, lets news, links or an update arrive, and checks which
 * screen is visible and which ones come back. Panels behind are judged by their alpha or by
 * whether they still exist, so some tests keep hold of a panel or command across the interruption.
 * The number of back presses follows from how many layers were opened, so a new layer changes the
 * count.
 */
#include "account/signin/LoginLoaderPanel.h"
#include "data/update/UpdatePanel.h"
#include "engine/device/Application.h"
#include "engine/ui/UiPanel.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/links/DeepLinkFactory.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ShoppingTest.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/store/TopShopData.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/card/TopShopDetailCardPanel.h"
#include "shop/store/tiles/TopShopParentEntry.h"
#include "social/friends/FriendsCommand.h"
#include "state/session/PushedEvents.h"
#include "tournaments/TournamentHomeDeepLink.h"
#include "tournaments/boards/Tournaments2021LeaderboardCommand.h"
#include "tournaments/boards/paged/PagedLeaderboardPanel.h"
#include "tournaments/card/Tournaments2021DetailsPanel.h"

// A screen that the player has opened stays in front, whatever opens or closes behind it.
namespace {
struct InFrontOfHome : ShoppingTest {
  // Urgent news, which may lead to an item of the store.
  void BringNews(const std::string& gameId = "") {
    std::string link = R"(LinkType="0")";
    // An item's id of 42 gives the address zazuraz/i=42. The quotes of the JSON are written as
    // entities because it sits inside an XML attribute.
    if (!gameId.empty()) {
      link = R"(LinkType="7" LinkText="Look" JSON="{&quot;Url&quot;:&quot;zazuraz/i=)" +
             ToText(Fetch(gameId)->item->id) + R"(&quot;}")";
    }
    // The event makes the client ask for the waiting message, so the id and the reply must both be
    // there before it is raised.
    PlayerLogic::AddPendingMessageId("news", true);
    server.NextReply("GetMessage", R"(<response ERR="0"><Message MessageId="news" IsUrgent="1" Header="News" )" + link +
                                       "/></response>");
    SessionLogic::onUrgentMessage->Raise();
    Await<LoginLoaderPanel>();
  }
};
}  // namespace

TEST_F(InFrontOfHome, ARankingStaysOverTheCardWhenNewsComesAndGoes) {
  Arrive();
  const auto link = std::make_shared<TournamentHomeDeepLink>();
  link->tournamentId = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6106";
  Find<TopMainMenuCommand>()->DispatchDeepLink(link);
  const auto* details = Await<Tournaments2021DetailsPanel>();
  const auto& card = *details->gameObject->Find<UiPanel>();
  Click(details->detailEntry->leaderboardButton->gameObject->name);
  Await<Tournaments2021LeaderboardCommand>();
  Pass(1);
  BringNews();
  Click("ButtonClose");
  Pass(1);
  EXPECT_EQ(card.Alpha(), 0);

  const auto* board = Find<PagedLeaderboardPanel>()->gameObject->Find<UiPanel>();
  BringNews("JEX_RIDGE_Wood");
  Click("ButtonEnter");
  Await<TopShopDetailCardPanel>();
  EXPECT_EQ(board->Alpha(), 0) << "the leaderboard should not cover the store";
  // One press leaves the item's card and one the store, which uncovers the ranking; the third,
  // further down, closes the ranking and shows the card.
  PressBack();
  PressBack();
  RunUntil([&] { return board->Alpha() > 0; });
  PressBack();
  EXPECT_GT(card.Alpha(), 0);
}

TEST_F(InFrontOfHome, TheStoreIsRestoredAfterANewsLinkToAnItem) {
  Arrive();
  Find<TopMainMenuCommand>()->DispatchDeepLink(DeepLinkFactory::CreateDeepLinkTarget("ClubsDrivers"));
  const Ref<TopShopCommand> store(Await<TopShopCommand>());
  RunUntil([&] { return Find<TopShopParentEntry>() && !store->IsInputLocked(); });
  const auto driver = Find<TopShopParentEntry>()->currentItem;
  Click("ButtonHardCurrency");
  Await<PurchaseFlowPanel>();
  BringNews("JEX_16_01_Putter");
  Click("ButtonEnter");
  Await<TopShopDetailCardPanel>();
  EXPECT_FALSE(Find<PurchaseFlowPanel>()) << "the wallet should not cover the store";
  PressBack();
  PressBack();
  RunUntil([&] { return store->IsRunning(); });

  store->OpenCard(driver);
  // The putter from the news must not have replaced the list behind the card: one step to the
  // right still has to land on a driver.
  Click("ButtonRight");
  Pass(1);
  EXPECT_EQ(store->shopData->selectedItem->itemCategory, ItemCategory::Drivers)
      << "the card should still browse the drivers";

  BringNews("JEX_16_01_Putter");
  Click("ButtonEnter");
  // The news opens a second store over the player's own, and the link to the friends has to close
  // both.
  RunUntil([&] { return world.Root()->FindAllInChildren<TopShopCommand>().size() == 2; });
  Application::OnDeepLink().Raise("zuzu://Friends");
  Await<FriendsCommand>();
  Pass(1);
  EXPECT_FALSE(Find<TopShopCommand>()) << "no store should stay open behind the friends screen";
}

TEST_F(InFrontOfHome, AnUpdateIsOfferedAtHomeAndPutOffByTheBackKey) {
  Arrive();
  Clock::SetByHand(Clock::UtcTicks() + TimeSpan::FromMinutes(20).Ticks());
  Click("ButtonOptions");
  Pass(1);
  server.NextReply("/tablet/DynamicEnvironmentConfig/Android/VersionConfig.xml",
                   "<versionConfig epoch='1' updateType='Optional'/>");
  Click("ButtonBack");
  Await<UpdatePanel>();
  Application::OnDeepLink().Raise("zuzu://Friends");
  Await<FriendsCommand>();
  Pass(1);
  EXPECT_FALSE(Seen("Button_Update_Later") && Reads("A new version is here"));
  // Leaves the friends screen, and only then may the offer be read; the next press puts it off and
  // stays at home.
  PressBack();
  AwaitText("A new version is here");
  PressBack();
  EXPECT_FALSE(Find<UpdatePanel>());
  EXPECT_TRUE(Find<TopHomeMenuPanel>());
}
