#include <gmock/gmock.h>

#include "core/commands/InputLock.h"
#include "core/settings/KeyBindingManager.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "core/util/MathHelper.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/device/Application.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/Texture.h"
#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/Animation.h"
#include "localserver/RawClient.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "net/LostLine.h"
#include "net/api/equipment/SetBallEffectsRequest.h"
#include "net/api/equipment/SetEquippedBallEffectRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "play/RoundTest.h"
#include "play/aim/choice/ClubSelectionCommand.h"
#include "play/aim/choice/SpinSettingsCommand.h"
#include "play/aim/choice/SwingTypeCommand.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/shot/PlayLocalShotCommand.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/SendTurnCommand.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ShotScene.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/ball/BallTrail.h"
#include "play/shot/ball/Splash.h"
#include "play/shot/flight/HeartBeatPanel.h"
#include "play/shot/flight/PerfectSwingPanel.h"
#include "play/shot/flight/PlayTrajectoryCommand.h"
#include "play/shot/flight/ResolveShotPanel.h"
#include "play/shot/messages/ShotFeedbackEntry.h"
#include "play/shot/offers/GimmePanel.h"
#include "play/shot/offers/HoleInOneChallengeMessageCommand.h"
#include "play/shot/offers/HoleInOnePanel.h"
#include "play/shot/offers/MulliganCommand.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/Player.h"
#include "tournaments/SampleTournaments.h"
#include "ui/widgets/Animated.h"

namespace {
struct Shots : RoundTest {
  static PlayerHoleSession& Hole() { return Game().ActivePlayerHoleSession(); }
  static Vector3 Ball() { return ShotScene::Objects().ball->transform.Position(); }
  static int Credits() { return GameLogic::LocalMultiplayer()->credits; }

  std::string AwaitBanner() {
    const Ref<ShotFeedbackEntry> banner(Await<ShotFeedbackEntry>());
    std::string text = banner ? TextOf("mainMessage") : "";
    Pass(0.4);
    return text;
  }
  void AwaitNoBanner() {
    RunUntil([&] { return !Find<ShotFeedbackEntry>(); });
  }
  void Finger(const std::string& name, Touch::Phase phase) {
    const GameObject* object = Seen(name);
    ASSERT_TRUE(object) << name;
    const auto corners = object->Find<Widget>()->WorldCorners();
    Input::InjectTouch(0, phase,
                       UiCamera::FindForLayer(object->layer)->WorldToScreen((corners[0] + corners[2]) / 2.0F));
    world.Step(0.001);
  }
};
}  // namespace

TEST_F(Shots, SetupOpensOnlyOnePanelAtATime) {
  StartRound();
  Click("ButtonSwingType");
  EXPECT_TRUE(Find<SwingTypeCommand>());
  PressBack();
  EXPECT_FALSE(Find<SwingTypeCommand>());

  Click("ButtonSpinControl");
  EXPECT_TRUE(Find<SpinSettingsCommand>());
  ApplicationEventManager::processKeys->Offer(
      true, KeyBindingManager::GetKeyCodeString(KeyBindingManager::Actions::ToggleClubSelection));
  Pass(0.2);
  EXPECT_TRUE(Find<ClubSelectionCommand>());
  EXPECT_FALSE(Find<SpinSettingsCommand>());
  PressBack();
  AwaitShotSetup();

  const std::string longest = Shot().clubId;
  const auto turnWheel = [](int step) {
    ApplicationEventManager::onScrollWheel->Raise(ApplicationEventManager::ScrollWheelDirection(step));
  };
  turnWheel(-1);
  EXPECT_NE(Shot().clubId, longest);
  turnWheel(1);
  EXPECT_EQ(Shot().clubId, longest);

  // A click while the set-up is locked does nothing, and the buttons work again afterwards.
  {
    const InputLock lock({Find<SetupShotCommand>()});
    Click("ButtonClubSelection");
    EXPECT_FALSE(Find<ClubSelectionCommand>());
  }
  Pass(0.1);
  Click("ButtonClubSelection");
  EXPECT_TRUE(Find<ClubSelectionCommand>());
}

TEST_F(Shots, EndWithABannerThatHidesNeitherBallNorPin) {
  StartRound({.holes = "hole_3"});
  const Camera& camera = *GameCamera::Instance()->worldCamera;
  for (const char* order : {"feet=12", "end=cup"}) {
    SCOPED_TRACE(order);
    server.OrderShot(order);
    Swing();
    Await<PlayTrajectoryCommand>();
    Pass(0.5);
    EXPECT_TRUE(ShotScene::Objects().ballController->sphere->IsActive())
        << "the ball should be visible in flight even if it ends in the cup";
    const Ref<ShotFeedbackEntry> banner(Await<ShotFeedbackEntry>());
    Pass(1);  // until the banner has slid in
    ASSERT_TRUE(banner);
    const auto corners = banner->gameObject->Find<Widget>()->WorldCorners();
    const UiCamera& screen = *UiCamera::FindForLayer(banner->gameObject->layer);
    const Rect hidden{Vector2(screen.WorldToScreen(corners[0])), Vector2(screen.WorldToScreen(corners[2]))};
    EXPECT_FALSE(hidden.Contains(Vector2(camera.WorldToScreen(Ball()))));
    for (const float height : {0, 2, 4, 6}) {
      EXPECT_FALSE(
          hidden.Contains(Vector2(camera.WorldToScreen(CameraLogic::GetPinPosition() + Vector3(0, height, 0)))));
    }
    RunUntil([&] { return !banner; });
  }
}

TEST_F(Shots, AccelerateWhileTheButtonIsHeldAndPauseUnderTheMenu) {
  StartRound();
  Swing();
  EXPECT_TRUE(Find<PerfectSwingPanel>());
  const Ref<PlayTrajectoryCommand> flight(Await<PlayTrajectoryCommand>());
  ASSERT_TRUE(flight);
  Pass(0.3);
  const auto playedIn = [&](double seconds) {
    const float before = flight->Time();
    for (int frame = 0; frame < 10; ++frame) world.Step(seconds / 10);
    return flight->Time() - before;
  };
  Finger("ButtonAccelerate", Touch::Phase::Began);
  EXPECT_NEAR(playedIn(0.5), 1.5, 0.01);
  EXPECT_TRUE(Find<HUDCommand>()->IsInputLocked());
  Finger("ButtonAccelerate", Touch::Phase::Ended);
  EXPECT_NEAR(playedIn(0.5), 0.5, 0.01);

  Click("ButtonMenu");
  Pass(0.5);
  const Vector3 frozen = Ball();
  EXPECT_EQ(playedIn(2), 0);
  EXPECT_EQ(Ball(), frozen);
  PressBack();
  Pass(0.5);
  EXPECT_NEAR(playedIn(0.5), 0.5, 0.01);

  Await<ResolveShotPanel>();
  Finger("ButtonAccelerate", Touch::Phase::Began);
  RunUntil([&] { return !flight->IsRunning(); });
  EXPECT_FALSE(Find<HUDCommand>()->IsInputLocked()) << "input should unlock when the held button disappears";
  Input::InjectTouch(0, Touch::Phase::Ended, {});
  const ShotResult& shot = *Hole().GetLastShotResult();
  EXPECT_EQ(Ball(), MathHelper::JexToEnginePosition(shot.finalPos));
  Pass(0.6);
  EXPECT_NEAR(std::stoi(TextOf("distanceToHoleLabel")), shot.distanceToPin / 3, 1);
  EXPECT_EQ(AwaitBanner(), "Fairway");
  AwaitBallAtRest();
  EXPECT_EQ(CallsOf("HitBallE"), 1);
}

TEST_F(Shots, PlaySoundAndShowTheEquippedEffect) {
  GoHome();
  Send(New<SetEquippedBallEffectRequest>("Sparks"));
  StartRound();
  Swing();
  const Ref<PlayTrajectoryCommand> flight(Await<PlayTrajectoryCommand>());
  const GameObject& ball = *ShotScene::Objects().ball;
  EXPECT_TRUE(ball.Find<SoundSource>()->IsPlaying());
  EXPECT_TRUE(ShotScene::Objects().worldRoot->FindChild("TeeSplashHolder")->Find<Animation>()->IsPlaying());
  RunUntil([&] { return flight->Time() > 1; });
  const Ref<ParticleSystem> sparks(ball.FindInChildren<ParticleSystem>());
  ASSERT_TRUE(sparks);
  EXPECT_THAT(sparks->Particles(), testing::Not(testing::IsEmpty()));
  RunUntil([&] { return !flight->IsRunning(); });
  EXPECT_FALSE(sparks->IsPlaying());
}

TEST_F(Shots, DrawTheTrailOfACometOrOfAFlag) {
  StartRound();
  const auto trailOf = [&](const std::string& effect, const std::string& country) {
    const auto choice = New<SetBallEffectsRequest>();
    choice->fxCode = effect;
    choice->ballEffectSubCode = country;
    Send(choice);
    server.OrderShot("surface=Fairway");
    Swing(0.5);
    const Ref<PlayTrajectoryCommand> flight(Await<PlayTrajectoryCommand>());
    RunUntil([&] { return flight->Time() > 1.5; });
    const RenderObjectController& objects = ShotScene::Objects();
    const Material& material = *objects.ballTrail->gameObject->Find<MeshRenderer>()->materials.at(0);
    const Texture* stripes = objects.GetTexture("ARG");
    const std::tuple look(objects.ballTrail->TrailLength(), objects.ball->FindInChildren<ParticleSystem>() != nullptr,
                          stripes && material.TextureOf("_MainTex") == stripes);
    AwaitBallAtRest();
    return look;
  };
  EXPECT_EQ(trailOf("Comet", ""), std::tuple(0.6F, true, false));
  EXPECT_EQ(trailOf("OLYMPIC", "ARG"), std::tuple(0.4F, false, true));
}

TEST_F(Shots, OutOfBoundsLoseTheirWagerAndArePlayedAgain) {
  StartRound({.holes = "hole_3"});
  const Vector3 tee = Ball();
  const int before = Credits();
  Click("ButtonHIO");
  Click("ButtonConfirm");
  RunUntil([&] { return Find<HoleInOnePanel>()->GetMode() == HoleInOnePanel::Mode::Accepted; });
  server.OrderShot("surface=Out%20of%20Bounds");
  Swing();
  EXPECT_EQ(AwaitBanner(), "Bounds");
  Await<HoleInOneMessagePanel>();
  EXPECT_EQ(TextOf("messageLabel"), ToUpper(StringTable::GetString("holeinonechallengemissed")));
  EXPECT_FALSE(Find<JexCoin>());
  AwaitBallAtRest();
  EXPECT_EQ(Hole().score, 2);
  EXPECT_LT(glm::distance(Ball(), tee), 0.1F);
  EXPECT_TRUE(ShotScene::Objects().ballController->sphere->IsActive());
  EXPECT_FALSE(Find<HoleInOnePanel>());
  EXPECT_EQ(Credits(), before - Game().hioChallengeAmount3);
}

TEST_F(Shots, IntoWaterCostAStrokeThatAMulliganTakesBack) {
  StartRound();
  const Vector3 tee = Shot().startPos;
  EXPECT_FALSE(Find<MulliganCommand>());
  server.OrderShot("surface=Water");
  Swing();
  const Ref<Splash> splash(Await<Splash>());
  EXPECT_FALSE(ShotScene::Objects().ballController->sphere->IsActive());
  EXPECT_EQ(AwaitBanner(), "In the water");
  AwaitBallAtRest();
  EXPECT_FALSE(splash);
  EXPECT_EQ(Hole().score, 2);

  Click("ButtonMulligan");
  Click("ButtonMulliganNo");
  EXPECT_EQ(Hole().score, 2);
  Click("ButtonMulligan");
  Click("ButtonMulliganYes");
  AwaitShotSetup();
  EXPECT_EQ(Hole().score, 0);
  EXPECT_EQ(GameLogic::ActiveSession().totalScore, 0);
  EXPECT_EQ(Shot().startPos, tee);
  EXPECT_FALSE(Find<MulliganCommand>());
  Application::SetPaused(true);
  Application::SetPaused(false);
  Pass(1);
  EXPECT_FALSE(Find<ErrorDialogCommand>()) << "pausing the app should not interrupt the round";
  PlayShot("surface=Fairway");
  EXPECT_EQ(Hole().score, 1);  // the server's count
}

TEST_F(Shots, CloseToThePinOfferAGimmeOrAreTappedIn) {
  StartRound();
  PlayShot("surface=Fairway");
  server.OrderShot("feet=1.5");
  Swing();
  Await<HeartBeatPanel>();
  Await<GimmePanel>();
  Click("ButtonTryPutt");
  server.OrderShot("feet=1");
  Swing(0.1F);
  Await<GimmePanel>();
  Clock::SetByHand(Clock::UtcTicks() + TimeSpan(1, 0, 0).Ticks());  // the countdown must ignore the device's clock
  Pass(0.5);
  EXPECT_EQ(CallsOf("TakeGimme"), 0);
  Click("ButtonMenu");
  RunUntil([&] { return CallsOf("TakeGimme") == 1; });  // accepted automatically after a while, even behind the menu
  Click("ButtonClose");
  Await<ScoreCardCommand>();
  EXPECT_EQ(GameLogic::ActiveSession().holeSessions[0].score, 4);

  CloseCard();
  PlayShot("surface=Fairway");
  server.OrderShot("feet=0.4");
  Swing();
  RunUntil([&] { return Hole().isComplete; });
  const ShotParameters& tap = *Hole().GetLastShotResult()->shotParameters;
  EXPECT_EQ(std::tuple(tap.swingType, tap.power, tap.spinY), std::tuple(SwingType::Putt, 0.4F, 1.0F));
  EXPECT_EQ(Hole().score, 3);
}

TEST_F(Shots, GimmeWithALostReplyCountsOnce) {
  StartRound();
  int expected = 0;
  for (const std::string mishap : {"hold", "drop", "offline"}) {
    SCOPED_TRACE(mishap);
    PlayShot("surface=Fairway");
    server.OrderShot("feet=1.5");
    Swing();
    Await<GimmePanel>();
    server.Fault("operation=TakeGimme&times=" + std::string(mishap == "hold" ? "1" : "0") + "&kind=" + mishap);
    Click("ButtonGimme");
    if (mishap == "hold") AwaitEndOfPatience();
    AwaitText("No answer from the server");
    Photograph("gimme-unanswered-" + mishap);
    server.Post(server.Http() + (mishap == "hold" ? "/control/release" : "/control/clear"), "");
    if (mishap == "offline") server.Fault("kind=offline&value=0");
    Await<ScoreCardCommand>();
    EXPECT_EQ(GameLogic::ActiveSession().totalScore, expected += 3);
    CloseCard();
  }
}

TEST_F(Shots, HoleInOneWagerChargesTheStakeOnceAndPaysThePrize) {
  StartRound({.holes = "hole_3"});
  const int before = Credits(), stake = Game().hioChallengeAmount1;
  Click("ButtonHIO");
  GameLogic::LocalMultiplayer()->credits = stake;
  GameLogic::LocalMultiplayer()->PlayerUpdate();
  EXPECT_FALSE(Seen("ButtonConfirm")->Find<Button>()->IsEnabled());
  Click("WageMin");
  EXPECT_TRUE(Seen("ButtonConfirm")->Find<Button>()->IsEnabled());
  GameLogic::LocalMultiplayer()->credits = before;

  server.Fault("operation=AcceptHioChallenge&kind=errorCode&value=1");
  Click("ButtonConfirm");
  CloseDialog();
  EXPECT_EQ(Credits(), before);
  const std::string prize = TextOf("winInTheHole");
  server.Fault("operation=AcceptHioChallenge&kind=drop");  // The stake is taken, and the answer lost.
  Click("ButtonConfirm");
  RunUntil([&] { return Find<HoleInOnePanel>()->GetMode() == HoleInOnePanel::Mode::Accepted; });
  EXPECT_EQ(Credits(), before - stake);

  server.OrderShot("end=cup");
  const auto experience = [&] { return Seen("levelProgress")->Find<ProgressBar>()->Value(); };
  const float experienceBefore = experience();
  Swing();
  const Ref<PlayTrajectoryCommand> flight(Await<PlayTrajectoryCommand>());
  PollGameServerEventsCommand::PollEventsImmediately();
  RunUntil([&] { return Credits() > before; });
  EXPECT_EQ(TextOf("coins"), ToText(before - stake, "N0"))
      << "the balance should not reveal the result during the flight";
  EXPECT_EQ(experience(), experienceBefore) << "the level progress should not reveal the result during the flight";
  ASSERT_TRUE(flight);
  EXPECT_EQ(AwaitBanner(), "Hole-in-one!");
  Await<HoleInOneMessagePanel>();
  EXPECT_EQ(TextOf("messageLabel"), "CONGRATULATIONS!");
  EXPECT_TRUE(Find<JexCoin>());
  Pass(3);
  EXPECT_EQ(TextOf("messageLabel"), "YOU WIN " + prize + " CREDITS!");
}

TEST_F(Shots, ArePlayedOnceWhenTheirReplyIsLateOrLost) {
  StartRound();
  server.Fault("operation=HitBallE&kind=hold");
  Swing();
  const Ref<SetupShotCommand> setup(Find<SetupShotCommand>());
  RunUntil([&] { return !setup->GetShotPanelVisibility(); });
  EXPECT_TRUE(Hole().shotResults.empty());
  server.Post(server.Http() + "/control/release", "");
  AwaitBallAtRest();
  for (const std::string kind : {"drop", "damage"}) {
    server.Fault("operation=HitBallE&kind=" + kind);
    PlayShot("surface=Fairway");
  }
  EXPECT_EQ(Hole().shotResults.size(), 3);
  EXPECT_EQ(Hole().score, 3);
}

// The stroke is sent again until the server replies. Until then, nothing else can end the hole.
TEST_F(Shots, UnansweredShotsArePlayedOnceTheConnectionReturns) {
  StartRound();
  const auto awaitAnswer = [&](const std::string& mishap) {
    AwaitText("No answer from the server");
    Pass(1);
    Photograph("stroke-unanswered-" + mishap);
    EXPECT_FALSE(Find<ErrorDialogCommand>());
    server.Post(server.Http() + "/control/" + (mishap == "offline" ? "fault?kind=offline&value=0" : "clear"), "");
  };
  PlayShot("surface=Fairway");
  Click("ButtonMulligan");
  Click("ButtonMulliganYes");
  AwaitShotSetup();
  server.Fault("kind=offline");
  Swing(0.4F);
  awaitAnswer("offline");
  AwaitBallAtRest();
  EXPECT_EQ(Hole().score, 1);
  EXPECT_LT(Hole().GetLastShotResult()->totalDistance, 500) << "the ball should fly only as far as a 40 % swing allows";

  server.OrderShot("feet=0.4");
  Swing();
  RunUntil([&] { return Hole().shotResults.size() == 3; });
  server.Fault("times=0&operation=HitBallE&kind=drop");
  awaitAnswer("tap-in");
  CloseCard();
  EXPECT_EQ(GameLogic::ActiveSession().holeSessions[0].score, 3);

  PlayShot("surface=Fairway");
  server.OrderShot("feet=1.5");
  Swing();
  Await<GimmePanel>();
  Click("ButtonTryPutt");
  server.OrderShot("end=cup");
  server.Fault("times=0&operation=HitBallE&kind=drop");
  Swing(0.1F);
  awaitAnswer("putt");
  EXPECT_FALSE(Find<GimmePanel>());
  CloseCard();
  EXPECT_EQ(GameLogic::ActiveSession().holeSessions[1].score, 3);
}

TEST_F(Shots, FullServerDiskShowsANoticeUntilTheShotIsSaved) {
  StartRound();
  server.Fault("times=0&operation=HitBallE&kind=status&value=507");
  Swing();
  AwaitText("There is no room left");
  for (int i = 0; i < 20; ++i) {
    Pass(0.5);
    ASSERT_TRUE(Reads("There is no room left")) << "after " << i / 2.0 << " seconds";
  }
  Photograph("stroke-full-disk");
  server.Post(server.Http() + "/control/clear", "");
  AwaitBallAtRest();
  EXPECT_EQ(Hole().score, 1);
}

// The session expires when the server has counted the stroke, but the client hasn't yet.
TEST_F(Shots, WaitWhileTheProfileIsOpenEvenIfTheSessionExpires) {
  StartRound({.gameMode = GameMode::Ranked});
  server.OrderShot("surface=Fairway");
  server.Fault("operation=HitBallE&kind=delay&value=300");
  Swing();
  Click("ButtonProfile");
  RunUntil([&] { return Seen("Tab_Stats") && !Find<SendTurnCommand>(); });
  server.Fault("kind=expireSession");
  PollGameServerEventsCommand::PollEventsImmediately();
  Pass(5);
  EXPECT_FALSE(Find<ErrorDialogCommand>());
  EXPECT_EQ(Hole().score, 0);
  Click("ButtonBack");
  AwaitShotSetup();
  EXPECT_EQ(Hole().score, 1);
}

TEST_F(Shots, RefusedShotOffersToResumeTheSavedRound) {
  StartRound({.gameMode = GameMode::Ranked});
  PlayShot("surface=Fairway");
  const std::pair<const char*, const char*> cases[] = {{"3022", "That did not work"},  // normal only in multiplayer
                                                       {"1078", "On another device"}};
  for (const auto& [error, text] : cases) {
    server.Fault("operation=HitBallE&kind=errorCode&value=" + std::string(error));
    Swing();
    AwaitText(text);
    CloseDialog();
    Click("Button_Resume");
    AwaitShotSetup();
  }
}

TEST_F(Shots, UnreadablePathShowsErrorAndRestarts) {
  StartRound({.gameMode = GameMode::Ranked});
  PlayShot("surface=Fairway");
  server.NextReply("HitBallE", R"(<response ERR="0" GamePath="1,2,three,0" GameFps="100" Surface="Fairway"/>)");
  Swing();
  RunUntil([&] { return Seen("Button1"); });
  EXPECT_EQ(Hole().shotResults.size(), 1);
  CloseDialog();
  RunUntil([&] { return Seen("Button_Resume"); });
}

TEST_F(Shots, BattleEndRestartsTheClientEvenWithoutASavedGame) {
  StartRound();
  server.NextReply("HitBallE", R"(<response ERR="0" GamePath="0,0,0,0|9,9,0,50" Surface="Fairway" IsBattleOver="1"/>)");
  server.Fault("operation=GetSavedGame&kind=reply", R"(<response ERR="0"/>)");
  Swing();
  Click("ButtonConfirm");
  RunToHome();
  EXPECT_FALSE(Find<PlayShotCommand>());
}

// A player who has missed the bar goes on tapping, and the last taps come when the swing is over.
TEST_F(Shots, TapsThatWereMeantForTheSwingDontMoveTheAim) {
  StartRound();
  const Vector3 aim = Shot().aimPos;
  const Ref<SwingMeterPanel> meter(Find<SwingMeterPanel>());
  const auto touch = [&](Touch::Phase phase, const Vector2& pixel) {
    Input::InjectTouch(0, phase, pixel);
    world.Step(0.05);
  };
  const Vector2 grip(667, 57), onCourse(600, 300);
  touch(Touch::Phase::Began, grip);
  touch(Touch::Phase::Moved, grip - Vector2(100, 0));
  touch(Touch::Phase::Moved, grip - Vector2(200, 0));
  touch(Touch::Phase::Ended, grip - Vector2(200, 0));
  RunUntil([&] { return meter->State() == SwingMeterPanel::SwingMeterState::Disable; });

  {
    const InputLock lock({Find<SetupShotCommand>()});
  }  // as while a view loads
  int tapsAfterwards = 0;
  while (!HasFailure() && tapsAfterwards < 2) {
    touch(Touch::Phase::Began, onCourse);
    touch(Touch::Phase::Ended, onCourse);
    if (meter->State() == SwingMeterPanel::SwingMeterState::Idle) ++tapsAfterwards;
  }
  EXPECT_EQ(Shot().aimPos, aim);

  Pass(1);
  for (int tap = 0; tap < 2; ++tap) {
    touch(Touch::Phase::Began, onCourse);
    touch(Touch::Phase::Ended, onCourse);
  }
  EXPECT_NE(Shot().aimPos, aim) << "later taps should move the aim again";
}

TEST_F(Shots, GameEndsAfterTheLastHoleWithoutServerConfirmation) {
  StartRound({.holes = "hole_3"});
  Hole().isComplete = Game().ActiveHoleSession()->isComplete = true;  // as when the hole is conceded
  Find<PlayShotCommand>()->Exit();
  Await<ScoreCardCommand>();
  EXPECT_TRUE(Game().isComplete);
  Pass(1);
}

TEST_F(Shots, TournamentTimeoutIsDecidedByTheServer) {
  server.Post(server.Http() + "/control/holes?mode=hole_3", "");  // has a hole-in-one wager
  StartRound({.gameMode = GameMode::Ranked, .tournamentId = kBeatTheClock});
  const auto runOut = [&] { Game().activeShotTimeoutExpirationUtc = SteadyNow(); };
  const auto beginSwing = [&] {
    const Vector2 grip(667, 57), pulled(467, 57);
    using enum Touch::Phase;
    for (const auto& [phase, pixel] : {std::pair(Began, grip), {Moved, pulled}, {Ended, pulled}}) {
      Input::InjectTouch(0, phase, pixel);
      world.Step(0.05);
    }
    EXPECT_TRUE(Find<HUDCommand>()->IsInputLocked());
  };
  for (const int penalties : {0, 1}) {
    AwaitShotSetup();
    if (penalties) {
      beginSwing();
    } else {
      Click("ButtonHIO");
    }
    const Ref<PlayShotCommand> shot(Find<PlayShotCommand>());
    {
      const LostLine none;
      runOut();
      RunUntil([&] { return Find<SetupShotCommand>()->IsSuspended(); });
      Click("Button_Camera");  // the view can't load
      Click("ButtonMenu");
      PressBack();
      RunUntil([&] { return HUDCommand::HasScreen(); });
      EXPECT_TRUE(Find<SetupShotCommand>()->IsSuspended()) << "shot setup should stay suspended after the time is up";
      Pass(1);
    }
    Await<ShowPopupMessagesCommand>();
    // Signing in compares the client's game with the server's, which has the penalty.
    server.Fault("kind=expireSession");
    PollGameServerEventsCommand::PollEventsImmediately();
    RunUntil([&] { return !shot; });
    EXPECT_FALSE(Find<ErrorDialogCommand>());
    EXPECT_EQ(Hole().score, penalties);
  }
  AwaitShotSetup();
  EXPECT_EQ(CallsOf("ShotLoadComplete"), 3);

  RawClient other(server);
  other.SignIn("Robin", "green18");
  other.Game(kGameServer, "ResumeGame", "");
  runOut();
  AwaitText("On another device");
  CloseDialog();
  Click("Button_Resume");
  AwaitShotSetup();
  EXPECT_EQ(Hole().score, 1);
}

TEST_F(Shots, TimeoutNeitherWaitsForAViewNorReoffersTheWager) {
  server.Post(server.Http() + "/control/holes?mode=hole_3", "");  // has a hole-in-one wager
  StartRound({.gameMode = GameMode::Ranked, .tournamentId = kBeatTheClock});
  const auto runOut = [&] {
    Game().activeShotTimeoutExpirationUtc = SteadyNow();
    RunUntil([&] { return Find<SetupShotCommand>()->IsSuspended(); });
  };
  const Ref<PlayShotCommand> shot(Find<PlayShotCommand>());
  Click("ButtonHIO");
  server.Fault("operation=AcceptHioChallenge&kind=errorCode&value=1");
  server.Fault("operation=GetEvents&kind=errorCode&value=1&times=0");  // holds back the verdict
  {
    const LostLine none;
    Click("ButtonConfirm");
    runOut();
  }
  CloseDialog();
  Click("ButtonMenu");  // would be covered by a new offer
  PressBack();
  server.Post(server.Http() + "/control/clear", "");
  RunUntil([&] { return !shot; });

  AwaitShotSetup();
  const LostLine none;
  Click("Button_Camera");
  RunUntil([&] { return Find<HUDCommand>()->IsInputLocked(); });
  runOut();
  Click("ButtonMenu");
  EXPECT_TRUE(HUDCommand::IsInSubView());
}

TEST_F(Shots, AimIsBroadcastWhenSettledAndTurnEndsWhenTimeIsUp) {
  StartRound();
  BaseCommand* hole = Find<PlayShotCommand>()->Parent();
  hole->StopRoutines();
  Find<PlayShotCommand>()->Destroy();
  world.Step();
  Game().shotTimeout = 12;
  const auto turn = PlayLocalShotCommand::Create(hole, Find<HUDCommand>(), Find<MinimapCommand>());
  turn->Run();
  for (int step = 0; step < 10; ++step) {
    Shot().aimPos.x += 1;
    Shot().NotifyChanges(ShotParameters::EventFlags::AimPos);
    Pass(0.3);
  }
  RunUntil([&] { return !Find<PlayShotCommand>(); });
  RunUntil([&] { return CallsOf("HitBallClientTimeout") == 1; });
  EXPECT_EQ(CallsOf("RaiseChannelEventInGame"), 1);
  EXPECT_TRUE(turn->IsRunning());
}
