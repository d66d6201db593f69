#include <set>

#include "engine/input/Input.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/gear/GearTest.h"
#include "shop/gear/boosts/PurchaseSlowBoostCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"

namespace {
struct SlowMeter : GearTest {
  static float Slowness() { return GameLogic::ActiveSession().swingMeterParameters->swingSpeedFactor; }
  void OpenOffer() {
    Click("BuySlowBoostButton");
    Await<PurchaseSlowBoostCommand>();
    Pass(0.4);
  }
};

TEST_F(SlowMeter, OwnedBoostIsUsedUpByOneShot) {
  Begin("Sasha");
  StartRound();
  OpenOffer();
  EXPECT_TRUE(Reads("Use"));
  Click("ButtonSlowBoost");
  EXPECT_FLOAT_EQ(Slowness(), 1.5F);
  PlayShot("feet=300");
  EXPECT_FLOAT_EQ(Slowness(), 1);
  Reload();
  EXPECT_FALSE(Me().GetPowerUpItemByBenefitType(PowerUpDef::BenefitType::SlowMeter));
}

TEST_F(SlowMeter, BoughtBoostLastsOneShot) {
  Begin();
  StartRound();
  OpenOffer();
  EXPECT_TRUE(Reads("Buy") && Reads("10 credits"));
  Photograph("slow-meter-offer");
  const int credits = Me().credits;
  Click("ButtonSlowBoost");
  RunUntil([&] { return Slowness() > 1; });
  EXPECT_EQ(Me().credits, credits - 10);
  std::set<float> heights;
  const auto watcher = New<Object>();
  world.onLayout.Add(watcher, [&] {
    if (const GameObject* button = Seen("BuySlowBoostButton")) heights.insert(button->transform.Position().y);
  });
  PlayShot("feet=300");
  EXPECT_EQ(heights.size(), 1) << "the button should appear in its final position from the first frame";
  EXPECT_FLOAT_EQ(Slowness(), 1);
  OpenOffer();
  EXPECT_TRUE(Reads("Buy"));
}

TEST_F(SlowMeter, StaysFastWhenTheOfferIsClosedOrThePurchaseFails) {
  Begin();
  StartRound();
  OpenOffer();
  for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
    Input::InjectTouch(0, phase, {400, 520});
    world.Step();
  }
  RunUntil([&] { return !Find<PurchaseSlowBoostCommand>() && !Seen("ButtonSlowBoost"); });

  OpenOffer();
  server.Fault("kind=apiError&value=ZazUraz_InsufficientCredits");
  Click("ButtonSlowBoost");
  Await<PurchaseFlowCommand>();
  Pass(3);
  Photograph("slow-meter-refused");
  EXPECT_FLOAT_EQ(Slowness(), 1);
}

TEST_F(SlowMeter, SaysThatCreditsAreShort) {
  Begin("Wyatt");
  StartRound();
  OpenOffer();
  Click("ButtonSlowBoost");
  RunUntil([&] { return Reads("A slow meter costs 10 credits."); });
  EXPECT_FLOAT_EQ(Slowness(), 1);
}
}  // namespace
