#include "shop/promotions/PromotionsTest.h"
#include "shop/promotions/spender/TieredSpenderAwardPanel.h"
#include "shop/promotions/spender/TieredSpenderCommand.h"
#include "shop/promotions/spender/TieredSpenderHomePanel.h"
#include "shop/promotions/spender/TieredSpenderProgressBarComponent.h"

namespace {
struct Spender : PromotionsTest {
  // Jordan has reached the second tier, and not yet redeemed it.
  void ComeBackAsJordan() {
    StartClient("Jordan", "returns8");
    RunUntil([&] {
      for (const char* news : {"ButtonContinue", "Button_Collect"}) {
        if (GameObject* button = Seen(news)) UiInput::Click(button);
      }
      return Find<TieredSpenderAwardPanel>();
    });
  }
  void ClearTheWayHome() {
    RunUntil([&] {
      for (const char* news : {"ButtonContinue", "Button_Collect", "Button_Close", "ButtonClose", "ButtonCancel"}) {
        if (GameObject* button = Seen(news)) UiInput::Click(button);
      }
      return Seen("BillboardTieredSpender");
    });
  }
  void SkipToTheEnd() {
    Click("ButtonSkip");
    RunUntil([&] { return Seen("ButtonRedeem") || Reads("Close"); });
    Pass(0.5);
  }
};
}  // namespace

TEST_F(Spender, TheAwardIsRedeemedAndTheNextTargetFollows) {
  ComeBackAsJordan();
  AwaitText("Stage 2");
  Look("spender-award", Find<TieredSpenderAwardPanel>()->gameObject);
  RunUntil([&] { return Seen("prize_000"); });
  Pass(0.3);
  Photograph("spender-flight");
  SkipToTheEnd();
  Look("spender-award-final", Find<TieredSpenderAwardPanel>()->gameObject);
  const int credits = Me().credits;
  Click("ButtonRedeem");
  AwaitText("Only 540 more credits");
  EXPECT_EQ(Me().credits, credits + 40);
  EXPECT_EQ(Me().coinSpinCount, 3);
  Look("spender-next", nullptr);
  SkipToTheEnd();
  EXPECT_FALSE(Seen("ButtonRedeem"));
  PressBack();
  ClearTheWayHome();
  Pass(3);
  EXPECT_FALSE(Find<TieredSpenderAwardPanel>()) << "It is shown once.";
  Look("home-spender", Seen("BillboardTieredSpender"));
}

TEST_F(Spender, AFailedRedeemCanBeTriedAgainOnTheEventsScreen) {
  ComeBackAsJordan();
  SkipToTheEnd();
  server.Fault("kind=errorCode&value=1&operation=RedeemTieredSpenderRewards");
  Click("ButtonRedeem");
  CloseDialog();
  ClearTheWayHome();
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

TEST_F(Spender, WithoutAnEventNobodyWaitsForEver) {
  GoHome();
  for (int listener = 0; listener < 2; ++listener) {
    const auto subscription = TieredSpenderCommand::Create(nullptr);
    subscription->Run();
    const auto waiting = subscription->StartRoutine(subscription->WaitUpdate());
    RunUntil([&] { return waiting->HasEnded(); });
    EXPECT_EQ(subscription->result, TieredSpenderCommand::Result::Cancel);
  }
  EXPECT_EQ(CallsOf("GetTieredSpenderProgress"), 1);
}

TEST_F(Spender, TheBarShowsTheTiersAroundTheTarget) {
  GoHome();
  const auto panel = CreateTieredSpenderAwardPanel();
  auto* place = panel->gameObject->FindInChildren<TieredSpenderProgressBarNestedComponent>();  // has room for five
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
  EXPECT_EQ(markersOf(8, 3), "34567 at 350");
  EXPECT_EQ(markersOf(8, 8), "45678 at 800");
  EXPECT_EQ(markersOf(2, 1), "12 at 150");
  EXPECT_EQ(markersOf(0, 0), "failed");
}
