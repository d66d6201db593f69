/*
 * Follows a tiered spender event from the player's side: the award for a reached tier, the redeem,
 * the progress shown on the home screen, in the store and on the receipt, and the way progress is
 * loaded again. All tests but the last two begin with ComeBackAsJordan, which leaves the award on
 * screen, and then pass it with SkipToTheEnd. Of the last two, one checks waiting without an event
 * and the other hands made-up tiers to the progress bar.
 */
#include "core/commands/CommandHook.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/match/MPBannerNotificationPanel.h"
#include "net/errors/ErrorDialogPanel.h"
#include "shop/StoreDeepLinks.h"
#include "shop/promotions/PromotionsTest.h"
#include "shop/promotions/bonus/ClaimCommand.h"
#include "shop/promotions/spender/TieredSpenderAwardPanel.h"
#include "shop/promotions/spender/TieredSpenderCommand.h"
#include "shop/promotions/spender/TieredSpenderHomePanel.h"
#include "shop/promotions/spender/TieredSpenderManagerCommand.h"
#include "shop/promotions/spender/TieredSpenderProgressBarComponent.h"
#include "shop/promotions/spender/TieredSpenderRequests.h"
#include "social/invitations/Invitation.h"

namespace {
struct Spender : PromotionsTest {
  // Jordan has reached the second tier, and not yet redeemed it.
  void ComeBackAsJordan() {
    ReachJordansSpenderAward();
    // Leaves only this method, so callers wrap the call in ASSERT_NO_FATAL_FAILURE to end the test
    // as well. It also stops after a failed EXPECT on the way.
    ASSERT_FALSE(HasFailure());
  }
  // Ends at either of two stops: an award that still offers its redeem button, or a last page that
  // reads Close.
  void SkipToTheEnd() {
    Click("ButtonSkip");
    RunUntil([&] { return Seen("ButtonRedeem") || Reads("Close"); });
    Pass(0.5);
  }
};
}  // namespace

TEST_F(Spender, TheAwardIsRedeemedAndTheNextTargetFollows) {
  ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
  AwaitText("Stage 2");
  Look("spender-award", Find<TieredSpenderAwardPanel>()->gameObject);
  RunUntil([&] { return Seen("prize_000"); });
  Pass(0.3);
  Photograph("spender-flight");
  SkipToTheEnd();
  Look("spender-award-final", Find<TieredSpenderAwardPanel>()->gameObject);
  const int credits = Me().credits;
  // The same 128000 is expected before and after the redeem, so a client that added coins to the
  // server's balance itself would fail the second check.
  EXPECT_EQ(Me().coins, 128000) << "the coins should include the weekly result";
  Click("ButtonRedeem");
  AwaitText("Only 540 more credits");
  EXPECT_EQ(Me().credits, credits + 40);
  EXPECT_EQ(Me().coins, 128000) << "the coins should match the server's balance";
  EXPECT_EQ(Me().coinSpinCount, 3);
  Look("spender-next", nullptr);
  SkipToTheEnd();
  EXPECT_FALSE(Seen("ButtonRedeem"));
  PressBack();
  RunUntil([&] { return Seen("BillboardTieredSpender"); });
  Pass(3);
  EXPECT_FALSE(Find<TieredSpenderAwardPanel>()) << "the award should be shown only once";
  Look("home-spender", Seen("BillboardTieredSpender"));
}

TEST_F(Spender, HomeCardDisappearsWhenTheEventEnds) {
  ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
  SkipToTheEnd();
  Click("ButtonRedeem");
  AwaitText("Only 540 more credits");
  SkipToTheEnd();
  PressBack();
  RunUntil([&] { return Seen("BillboardTieredSpender"); });
  // Moves the client's world on by 40 days at once; the card has to notice the end without a new
  // visit to the home screen.
  world.Step(40 * 24 * 3600.0);
  RunUntil([&] { return !Seen("BillboardTieredSpender"); });
  Look("home-after-spender", nullptr);
}

TEST_F(Spender, CheckoutAndReceiptShowTheEvent) {
  ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
  SkipToTheEnd();
  Click("ButtonRedeem");
  AwaitText("Only 540 more credits");
  SkipToTheEnd();
  PressBack();
  RunUntil([&] { return Seen("BillboardTieredSpender"); });
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<ZazUrazDeepLink>());
  RunUntil([&] { return Seen("ButtonTieredSpender"); });
  // An empty invitation will do, because only the banner's presence has to hide the bar, and its
  // removal has to bring it back.
  const auto banner = CreateMPBannerNotificationPanel();
  banner->Init(Invitation());
  Pass(1);
  Look("spender-store-news", banner->gameObject);
  EXPECT_FALSE(Seen("ButtonTieredSpender")) << "a banner should take the place of the event's bar, not cover a part";
  banner->Destroy();
  Pass(1);
  Look("spender-store", Seen("ButtonTieredSpender"));
  OpenItem("JEX_RIDGE_Wood");
  Click("ButtonPurchase");
  Look("spender-checkout", Seen("ItemCard"));
  // The locator alone proves little, so the label inside shows that it has been filled. The
  // assertion comes first because the next line uses the object.
  ASSERT_TRUE(Seen("tieredSpenderWidgetLocator"));
  EXPECT_TRUE(Seen("tieredSpenderWidgetLocator")->FindInChildren<Label>());
  Click("ButtonGetItem");
  TextOf("ReceiptName");
  Pass(2);
  Look("spender-receipt", Seen("Receipt"));
  ASSERT_TRUE(Seen("tieredSpenderLocator"));
  EXPECT_TRUE(Seen("tieredSpenderLocator")->FindInChildren<Label>());
}

TEST_F(Spender, AFailedRedeemCanBeTriedAgainOnTheEventsScreen) {
  ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
  SkipToTheEnd();
  // Without times the fault hits one request, so the second redeem below succeeds although nothing
  // is cleared.
  server.Fault("kind=errorCode&value=1&operation=RedeemTieredSpenderRewards");
  Click("ButtonRedeem");
  CloseDialog();
  Click("BillboardTieredSpender");
  auto* home = Await<TieredSpenderHomePanel>();
  ASSERT_TRUE(home);
  Pass(2);
  Click("T3");
  AwaitText("T3 prize 1:");
  Look("spender-home", home->gameObject);

  Click("ButtonRedeemTier");
  SkipToTheEnd();
  Click("ButtonRedeem");
  AwaitText("Nearly there!");
  SkipToTheEnd();
  Click("ButtonSkip");
  RunUntil([&] { return !Find<TieredSpenderAwardPanel>() && !Seen("ButtonRedeemTier"); });
  PressBack();
  RunUntil([&] { return !Find<TieredSpenderHomePanel>() && Seen("BillboardTieredSpender"); });
}

TEST_F(Spender, APurchaseCountsAndItsAwardWaitsUntilTheCardCloses) {
  ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
  SkipToTheEnd();
  PressBack();
  Click("ButtonZazUraz");
  RunUntil([&] { return Seen("ButtonTieredSpender"); });
  Pass(2);
  Look("spender-store", nullptr);
  Click("ButtonTieredSpender");
  AwaitText("540 credits to T3");
  PressBack();
  RunUntil([&] { return !Find<TieredSpenderHomePanel>() && Seen("ButtonTieredSpender"); });
  Pass(1);

  OpenItem("JEX_12_01_Driver");
  Click("ButtonPurchase");
  AwaitText("540 more credits bring 2 x");
  Look("spender-next-reward", nullptr);
  Click("ButtonGetItem");
  AwaitText("This purchase counts towards Autumn rewards!");
  Pass(3);
  Look("spender-receipt", nullptr);
  // Three seconds have passed, so the award would be here if it did not wait for the receipt to
  // close.
  EXPECT_FALSE(Find<TieredSpenderAwardPanel>());
  Click("ButtonCloseReceipt");
  Outcome();
  AwaitText("Stage 3");
}

TEST_F(Spender, AGiftOfTheInboxIsClaimed) {
  ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
  SkipToTheEnd();
  PressBack();
  const auto claim = [&](const char* id) {
    Guid gift;
    EXPECT_TRUE(ReadText(id, gift));
    const auto command = ClaimCommand::Create(nullptr, gift);
    command->Run();
    return command;
  };
  const auto unknown = claim("00000000-0000-0000-0000-000000000001");
  CloseDialog();
  RunUntil([&] { return !unknown->IsRunning(); });

  // Read after the failed claim, so only the known gift accounts for the 1500 coins.
  const std::int64_t coins = Me().coins;
  const auto known = claim("7d1f0a34-5b1e-4f0c-8a53-90c1d2e3f402");
  TapThroughPackOpening();
  RunUntil([&] { return !known->IsRunning(); });
  EXPECT_EQ(Me().coinSpinCount, 2);
  ExpectBalance(coins + 1500, Me().credits);
}

TEST_F(Spender, TheDebugCommandsShowTheAwardAgain) {
  ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
  for (const auto& [command, headline] : {std::pair{"testtier", "Nearly there!"}, {"NewTier", "Congratulations!"}}) {
    // Each round starts with an award on screen, first Jordan's own and then the one from the last
    // command. It has to be gone before the dispatch, or the wait could find an old text.
    SkipToTheEnd();
    PressBack();
    RunUntil([&] { return !Find<TieredSpenderAwardPanel>(); });
    CommandHook::Dispatch(command);
    AwaitText(headline);
  }
}

TEST_F(Spender, ProgressReloadsAfterChangesAndClosesWithTheEvent) {
  ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
  SkipToTheEnd();
  PressBack();
  RunUntil([&] { return Seen("BillboardTieredSpender"); });
  server.Fault("kind=errorCode&value=1&operation=GetTieredSpenderProgress");
  ++Me().credits;
  CloseDialog();
  Click("BillboardTieredSpender");  // also repeats the failed request
  ASSERT_TRUE(Await<TieredSpenderHomePanel>());
  Pass(2);

  const int loads = CallsOf("GetTieredSpenderProgress");
  server.Fault("kind=delay&value=400&operation=GetTieredSpenderProgress");
  TieredSpenderManagerCommand::Instance()->Invalidate();
  RunUntil([&] { return Find<LoadTieredSpenderProgressCommand>(); });
  ++Me().credits;
  // The credits change while the first request is still under way, so its answer is out of date
  // and a second one has to follow. The wait accepts exactly two.
  RunUntil(
      [&] { return CallsOf("GetTieredSpenderProgress") == loads + 2 && !Find<LoadTieredSpenderProgressCommand>(); });

  // A reply without an event counts as its end: the result turns to Cancel and the next tap on the
  // open screen leads home.
  server.NextReply("GetTieredSpenderProgress", R"(<response ERR="0"/>)");
  TieredSpenderManagerCommand::Instance()->Invalidate();
  RunUntil(
      [&] { return TieredSpenderManagerCommand::Instance()->result == TieredSpenderManagerCommand::Result::Cancel; });
  Click("T3");
  RunUntil([&] { return !Find<TieredSpenderHomePanel>() && Find<TopHomeMenuPanel>(); });
  Pass(2);
  EXPECT_FALSE(Seen("BillboardTieredSpender"));
}

TEST_F(Spender, FailedLoadShowsAnErrorOnceAndAgainOnRequest) {
  ASSERT_NO_FATAL_FAILURE(ComeBackAsJordan());
  SkipToTheEnd();
  PressBack();
  RunUntil([&] { return Seen("BillboardTieredSpender"); });
  server.Fault("kind=errorCode&value=1&times=0&operation=GetTieredSpenderProgress");
  ++Me().credits;
  // The first dialog belongs to the reload after the change of credits, the second to the player's
  // own tap. A load caused by entering the store fails as well, but without a dialog.
  CloseDialog();
  Click("BillboardTieredSpender");
  CloseDialog();
  const int loads = CallsOf("GetTieredSpenderProgress");
  Click("ButtonZazUraz");
  RunUntil([&] { return CallsOf("GetTieredSpenderProgress") > loads; });
  Pass(2);
  EXPECT_FALSE(Find<ErrorDialogPanel>());
  server.Post(server.Http() + "/control/clear", "");
  PressBack();
  Click("BillboardTieredSpender");
  EXPECT_TRUE(Await<TieredSpenderHomePanel>());
}

TEST_F(Spender, SubscribersStopWaitingWhenThereIsNoEvent) {
  GoHome();
  for (int listener = 0; listener < 2; ++listener) {
    const auto subscription = TieredSpenderCommand::Create(nullptr);
    subscription->Run();
    const auto waiting = subscription->StartRoutine(subscription->WaitUpdate());
    RunUntil([&] { return waiting->HasEnded(); });
    EXPECT_EQ(subscription->result, TieredSpenderCommand::Result::Cancel);
  }
  // The home screen and both listeners together make one request; the second listener ends without
  // asking again.
  EXPECT_EQ(CallsOf("GetTieredSpenderProgress"), 1);
}

TEST_F(Spender, TheBarShowsTheTiersAroundTheTarget) {
  GoHome();
  const auto panel = CreateTieredSpenderAwardPanel();
  auto* place = panel->gameObject->FindInChildren<TieredSpenderProgressBarNestedComponent>();  // at most five tiers
  // Gives each tier a limit of 100 times its number and puts the credits 50 above the last reached
  // limit. The result lists the markers' names and the shown credits, such as "12 at 150".
  const auto markersOf = [&](int tiers, int reached) {
    TieredSpenderDefinition event;
    for (int tier = 1; tier <= tiers; ++tier) event.tiers.emplace_back().limit = tier * 100;
    TieredSpenderVisitor visitor;
    place->Init(visitor, TieredSpenderModel::Update(0, event, {0, reached, reached * 100 + 50, 0}), 0);
    Pass(12);
    std::string numbers;
    for (const auto* marker : place->gameObject->FindAllInChildren<TieredSpenderProgressTierComponent>()) {
      numbers += marker->gameObject->FindByName("markerNameLabel")->Find<Label>()->Text();
    }
    return visitor.Failed() ? "failed" : numbers + " at " + TextOf("creditSpentLabel");
  };
  EXPECT_EQ(markersOf(8, 0), "12345 at 50");
  // Five of eight markers fit, starting at the last reached tier: three reached gives 3 to 7.
  EXPECT_EQ(markersOf(8, 3), "34567 at 350");
  // Starting at 8 would run past the end, so the window moves back to 4 to 8. The shown credits
  // stop at the last limit, 800 instead of 850.
  EXPECT_EQ(markersOf(8, 8), "45678 at 800");
  EXPECT_EQ(markersOf(2, 1), "12 at 150");
  EXPECT_EQ(markersOf(0, 0), "failed");
}
