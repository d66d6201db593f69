#include "core/strings/StringTable.h"
#include "engine/web/WebTransfer.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/aim/choice/SpinSettingsCommand.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/PlayShotCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/EquipmentTest.h"
#include "shop/equipment/balls/BallFXSettingsPanel.h"
#include "shop/equipment/balls/PurchaseBallCommand.h"
#include "shop/equipment/balls/SelectCountryFlagPanel.h"
#include "shop/equipment/balls/SelectFlagEffectCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/BallEffects.h"
#include "state/game/session/PlayerGameSession.h"
#include "tournaments/TournamentHitBallTimeoutEvent.h"

namespace {
struct BallsInAGame : EquipmentTest {
  static constexpr const char* kBuy = "PurchaseBall_ButtonBuy";

  BallsInAGame() {
    StartClient("Wynn", "lastball1");
    StartRound();
  }
  static const BallSetItem& InPlay() { return GameLogic::ActiveSession().equippedBallSet; }
  static std::string EquippedEffect() {
    const BallEffect* effect = GameLogic::GetInGameEquippedEffect();
    return effect ? effect->code : "";
  }
  std::vector<SelectFXEntry*> OpenEffects() {
    Click("ButtonSpinControl");
    Await<SelectFXEntry>();
    return world.Root()->FindAllInChildren<SelectFXEntry>();
  }
};
}  // namespace

TEST_F(BallsInAGame, WornOutBallCanBeBoughtAgain) {
  AwaitText(StringTable::GetString("HitsLeftOnBall"));
  Show("balls last hit");
  auto& meter = *GameLogic::ActiveSession().swingMeterParameters;
  meter.onUpdate.Raise(meter, SwingMeterParameters::Active);
  RunUntil([&] { return !Seen(kBuy); });
  meter.onUpdate.Raise(meter, SwingMeterParameters::Inactive);

  const auto credits = Me().credits;
  PlayerLogic::SetCreditBalance(0);
  Click(kBuy);
  AwaitText(StringTable::GetString("Purchase.InsufficientCredits"));
  Show("balls short");
  PlayerLogic::SetCreditBalance(credits);

  RunUntil([&] { return Seen(kBuy); });
  Click("ButtonClubSelection");
  RunUntil([&] { return !Seen(kBuy); });
  PressBack();
  RunUntil([&] { return Seen(kBuy); });

  PlayShot();
  EXPECT_EQ(InPlay().id, "Jex_Ball_Default");
  RunUntil([&] { return Seen("BuyAgainButton") || Seen(kBuy); });
  Show("balls worn out");
  if (!Seen(kBuy)) Click("BuyAgainButton");
  RunUntil([&] { return Seen(kBuy); });
  Show("balls again");
  const std::int32_t price = Find<PurchaseBallCommand>()->ballSetItem->price;
  Click(kBuy);
  AwaitText(StringTable::GetString("PurchasingComplete"));
  Show("balls bought");
  EXPECT_EQ(InPlay().id, "JEX_BALL_STARLING");
  EXPECT_EQ(Me().credits, credits - price);
}

TEST_F(BallsInAGame, HudReturnsWhenTheShotClockEndsAPurchase) {
  const Ref<PlayShotCommand> shot(Find<PlayShotCommand>());
  AwaitText(StringTable::GetString("HitsLeftOnBall"));
  Pass(1);
  server.Fault("kind=hold");
  Click(kBuy);
  const auto pass = [&](int frames) {
    while (shot && frames-- > 0) {
      WebTransfer::Work(0.01);
      world.Step(0.05);
    }
  };
  pass(10);
  EXPECT_TRUE(Find<PurchaseFlowCommand>());
  EXPECT_FALSE(Seen("ButtonMenu"));

  TournamentHitBallTimeoutEvent verdict;
  verdict.userId = GameLogic::LocalMultiplayer()->userId;
  verdict.remainingTries = 1;
  RavorerRequestHandler::Instance().onEventReceived.Raise(verdict);
  pass(400);
  EXPECT_FALSE(shot);
  server.Post(server.Http() + "/control/release", "");
  AwaitShotSetup();
  EXPECT_TRUE(Seen("ButtonMenu"));
}

TEST_F(BallsInAGame, BuyingBeforeTheLastHitKeepsTheBallInPlay) {
  Click(kBuy);
  AwaitText(StringTable::GetString("PurchasingComplete"));
  PlayShot();
  EXPECT_EQ(InPlay().id, "JEX_BALL_STARLING");
}

TEST_F(BallsInAGame, ABallThatIsNoLongerSoldGivesWayToItsSuccessor) {
  PlayShot();
  GameLogic::ActiveSession().startingBallSetId = "JEX_BALL_WREN";
  Click("BuyAgainButton");
  AwaitText("Take Starling for");
  Click(kBuy);
  AwaitText(StringTable::GetString("PurchasingComplete"));
  EXPECT_EQ(InPlay().id, "JEX_BALL_STARLING");
}

TEST_F(BallsInAGame, EffectsAreChosenSwitchedOffAndBought) {
  EXPECT_EQ(EquippedEffect(), "");
  const auto countries = SelectFlagEffectCommand::Create(nullptr);
  countries->Run();
  Type("searchInput", "Atlantis");
  Pass(1);
  PressBack();
  EXPECT_FALSE(countries->IsRunning()) << "the back key should close the list even if no country matches";
  countries->Destroy();

  auto rows = OpenEffects();
  Show("effects list");
  ASSERT_EQ(rows.size(), 4U);  // two owned effects, the comet that the store offers, and "no effect"
  EXPECT_FALSE(rows[1]->buttonSelect->IsEnabled());
  Click("Button_BallEffect");
  RunUntil([&] { return EquippedEffect() == "Sparks"; });
  Show("effects chosen");
  Click("Button_NoBallEffect");
  RunUntil([&] { return EquippedEffect().empty(); });

  Pass(0.3);
  ClickOn(rows[1]->buttonAddEffect->gameObject);
  AwaitText("Purchasing Effect");
  Show("effects offer");
  Click(kBuy);
  Await<SelectCountryFlagPanel>();
  Show("effects countries");
  Type("searchInput", "Atlantis");
  AwaitText("No country found");
  Show("effects no country");
  Type("searchInput", " United");
  EXPECT_TRUE(Seen("0_united states"));
  EXPECT_FALSE(Seen("argentina"));
  Click("0_united states");
  AwaitNo<SpinSettingsCommand>();
  EXPECT_EQ(GameLogic::GetEquippedFlagCode(), "USA");
  EXPECT_EQ(GameLogic::GetInGameEquippedEffect()->count, 100);
  EXPECT_EQ(Me().credits, 4200 - 120);

  Pass(0.3);
  ClickOn(OpenEffects()[1]->buttonSelect->gameObject);
  Click("argentina");
  RunUntil([&] { return GameLogic::GetEquippedFlagCode() == "ARG"; });
}

TEST_F(BallsInAGame, BoughtFlagIsEquippedOnlyWithACountry) {
  ClickOn(OpenEffects()[1]->buttonAddEffect->gameObject);
  Click(kBuy);
  Await<SelectCountryFlagPanel>();
  Pass(0.5);
  PressBack();
  AwaitNo<SpinSettingsCommand>();
  EXPECT_EQ(EquippedEffect(), "");
  // The offer for the ball returns once the purchase message has gone.
  RunUntil([&] { return Seen(kBuy) && Shows(StringTable::GetString("HitsLeftOnBall")); });
}

TEST_F(BallsInAGame, BackClosesTheOfferOfAnEffect) {
  for (const bool isTooDear : {false, true}) {
    SCOPED_TRACE(isTooDear);
    ClickOn(OpenEffects()[1]->buttonAddEffect->gameObject);
    AwaitText("Purchasing Effect");
    if (isTooDear) {
      PlayerLogic::SetCreditBalance(0);
      Click(kBuy);
      AwaitText(StringTable::GetString("Purchase.InsufficientCredits"));
    }
    Pass(0.5);
    PressBack();
    Pass(0.5);
    EXPECT_FALSE(Find<SpinSettingsCommand>());
    EXPECT_TRUE(Seen("SwingSlider"));
  }
}

TEST_F(BallsInAGame, BoughtEffectIsEquippedEvenIfBackIsPressed) {
  ClickOn(OpenEffects()[2]->buttonAddEffect->gameObject);
  Click(kBuy);
  RunUntil([&] {
    PressBack();
    return !Find<SpinSettingsCommand>();
  });
  EXPECT_EQ(EquippedEffect(), "Comet");
}

using LostBalls = EquipmentTest;
TEST_F(LostBalls, LastBallIsAnnouncedAndCanBeReplacedWhenLost) {
  StartClient("Wade", "lastball1");
  StartRound();
  AwaitText(StringTable::GetString("LastBallRemaining"));
  Show("balls last one");
  // A lost ball is sometimes found again.
  for (const float power : {1.0F, 0.9F, 0.8F}) {
    if (BallsInAGame::InPlay().id == "JEX_BALL_STARLING") PlayShot("surface=Water", power);
  }
  AwaitText(StringTable::GetString("BallTakenOut"));
  Show("balls taken out");
  Click(BallsInAGame::kBuy);
  AwaitText(StringTable::GetString("PurchasingComplete"));
  EXPECT_EQ(BallsInAGame::InPlay().id, "JEX_BALL_STARLING");
}

TEST(BallReplacements, ResolveToTheNewestBallAndRejectCycles) {
  World world;
  for (const auto& [id, next] : std::map<std::string, std::string>{
           {"old", "newer"}, {"newer", "newest"}, {"newest", ""}, {"lost", "gone"}, {"hen", "egg"}, {"egg", "hen"}}) {
    const auto def = std::make_shared<BallSetDef>();
    def->id = id;
    def->zazUrazData.replacementId = next;
    EquipmentDefRepository::Add(def);
  }
  EXPECT_EQ(PurchaseBallCommand::FindReplacementEquipmentDef("old")->id, "newest");
  EXPECT_FALSE(PurchaseBallCommand::FindReplacementEquipmentDef("lost"));
  EXPECT_FALSE(PurchaseBallCommand::FindReplacementEquipmentDef("hen"));
}
