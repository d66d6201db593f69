// From the home screen to the first tee, and to the practice green.
#include "core/commands/InputLock.h"
#include "core/events/ApplicationEventManager.h"
#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/UiInput.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/RoundTest.h"
#include "play/game/putting/PracticePuttDropPanel.h"
#include "play/game/select/GameSelectionCommand.h"
#include "play/game/select/TeeOffChoices.h"
#include "play/game/select/TeeOffPanel.h"
#include "play/hud/menu/InGameMenuCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/CameraPan.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/course/HoleData.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

namespace {
using testing::HasSubstr;

// Walks from the home screen through the play menu to a chosen card, and from there to a tee or a
// practice green. The waiting helpers record a failure and return, so code that follows a wait
// checks HasFailure before it uses an object that may not have appeared.
struct RoundSelection : RoundTest {
  void OpenCard(const std::string& mode) {
    GoHome();
    Click("ButtonPlayMenu");
    RunUntil([&] { return Seen(mode); });
    UiInput::Click(Seen(mode));
  }

  // Waits until the screen has slid in. Its pictures load in real time, and may be missing.
  void PhotographAtRest(const std::string& name) {
    Pass(1);
    Photograph(name);
  }

  // Gives the text shown on an option button, or an empty string if the button did not appear, so
  // that a failed wait ends in a failed comparison and not in a null access.
  std::string Option(const std::string& type) {
    RunUntil([&] { return Seen("Button_" + type); });
    return HasFailure() ? "" : Seen("Button_" + type)->FindByName("optionLabel")->Find<Label>()->ProcessedText();
  }

  // Taps the ground at this distance from the pin.
  void TapGround(float feet) {
    Await<PracticePuttDropPanel>();
    Pass(0.2);
    if (HasFailure()) return;
    const HoleSession& hole = *Game().ActiveHoleSession();
    const Camera& camera = *GameCamera::Instance()->worldCamera;
    // The point lies this many feet from the pin along the x axis. It is put on the terrain before
    // it is projected, so the tap lands at the right spot on sloping ground too.
    const Vector3 pin = hole.holeDef->GetRenderObjectPosition(hole.pinId).EnginePosition();
    const Vector3 pixel =
        camera.WorldToScreen(Game().activeHoleData->terrain->GetGroundPoint(pin + Vector3(feet, 0, 0)));
    // Each phase gets its own step, so the game sees the finger go down in one frame and up in the
    // next.
    for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
      Input::InjectTouch(0, phase, Vector2(pixel));
      world.Step();
    }
  }
};

TEST(TeeOffRating, ShowsInHalfStars) {
  // A rating of 0 still shows one half, 3 gives six, and 9 would be eighteen but stops at the ten
  // halves of five stars.
  for (const auto& [rating, halves] : std::map<float, int>{{0, 1}, {0.75F, 1}, {1.25F, 3}, {3, 6}, {9, 10}}) {
    EXPECT_EQ(TeeOffChoices::StarsOf(rating, 10), halves) << rating;
  }
}

TEST_F(RoundSelection, PracticeStartsWithTierDefaultsAndKeepsChoicesAfterAnError) {
  OpenCard("Courses");
  RunUntil([&] { return Seen("ButtonCourse01"); });
  PhotographAtRest("select-courses");
  Click("ButtonCourse00");
  RunUntil([&] { return Seen("ButtonChal00"); });
  PhotographAtRest("select-game-types");
  Click("ButtonType01");
  EXPECT_EQ(Option("Tees"), "BACK");
  EXPECT_EQ(Option("Green"), "FAST 9.5");
  PhotographAtRest("select-ranked");
  // This click must change nothing, so the wind is read again afterwards.
  Click("Button_Wind");
  EXPECT_EQ(Option("Wind"), "MODERATE") << "the settings of a ranked game should be locked";

  Click("ButtonPractice");
  // Each click moves its option on by one choice, so the hole option moves twice. The green goes
  // from 9.5 to the 10.5 expected at the end.
  for (const char* option : {"Button_Wind", "Button_Tees", "Button_Hole", "Button_Hole", "Button_Green"}) Click(option);
  Photograph("select-practice", 1024, 768);
  // The first tee-off is refused with an error code. The second uses no further option clicks, so
  // the values checked below show that the choices outlived the error dialog.
  server.Fault("operation=GameSetup&kind=errorCode&value=1");
  Click("ButtonTeeOff");
  CloseDialog();
  Click("ButtonTeeOff");
  RunUntil([] { return GameLogic::HasGameSession(); });
  if (HasFailure()) return;
  const HoleSession& hole = *Game().holeSessions.at(0);
  EXPECT_EQ(Game().holeSessions.size(), 9u);
  EXPECT_EQ(Game().GetGameMode(), GameMode::Practice);
  EXPECT_EQ(hole.teeId, "Tee_1");
  EXPECT_EQ(hole.pinId, "Easy");
  EXPECT_GE(hole.windSpeed, 12);
  EXPECT_FLOAT_EQ(Game().GetGreenSpeed(), 10.5F);
}

// A ranked game is opened first so that its locked settings are in place. After going back, the
// random game must offer its own settings: no ranked button, and a practice round of 3 holes.
TEST_F(RoundSelection, RandomHolesAreNeverRankedEvenAfterALookAtARankedGame) {
  OpenCard("Courses");
  for (const char* button : {"ButtonCourse00", "ButtonType01"}) Click(button);
  EXPECT_EQ(Option("Tees"), "BACK");
  Pass(1);
  // The button is looked up below the tee-off panel, so that a button of the same name on another
  // panel cannot be hit.
  UiInput::Click(Find<TeeOffPanel>()->gameObject->FindByName("ButtonBack"));
  for (const char* button : {"ButtonType00", "Button_Wind"}) Click(button);
  EXPECT_FALSE(Seen("ButtonRanked"));
  PhotographAtRest("select-random");
  Click("ButtonTeeOff");
  RunUntil([] { return GameLogic::HasGameSession(); });
  ASSERT_FALSE(HasFailure());
  EXPECT_EQ(Game().holeSessions.size(), 3u);
  EXPECT_EQ(Game().GetGameMode(), GameMode::Practice);
}

TEST_F(RoundSelection, CancelledTournamentRequestReturnsToTheCourseList) {
  OpenCard("Courses");
  // Holding the answer keeps the request open until it is cancelled. The answer is released
  // afterwards, and the wait below lets the request command disappear before the list is used
  // again.
  server.Fault("operation=GetTournamentInfo&kind=hold");
  Click("ButtonCourse02");
  Click("ButtonCancel");
  server.Post(server.Http() + "/control/release", "");
  RunUntil([&] { return !Find<GameSelectionCommand>()->gameObject->FindInChildren<ExecuteRequestCommand>(); });
  // These clicks are the actual check: another course can still be opened and one of its game
  // types chosen.
  Click("ButtonCourse00");
  Click("ButtonType01");
}

TEST_F(RoundSelection, FailedCourseListReturnsToThePlayMenu) {
  server.Fault("operation=GetCourseList&kind=errorCode&value=1");
  OpenCard("Courses");
  CloseDialog();
  // Both conditions are needed: the card must be visible again, and the selection command must be
  // gone and not merely covered by the menu.
  RunUntil([&] { return Seen("Courses") && !Find<GameSelectionCommand>(); });
  Photograph("play-menu");
}

TEST_F(RoundSelection, GoalLinkOpensItsCourseAndChallengeStartsItsTournament) {
  GoHome();
  const auto link = std::make_shared<SinglePlayerCourseGameTypeDeepLink>();
  link->courseId = "LARK";
  RunUntil([] { return bool(*ApplicationEventManager::onDeepLink); });  // The menu listens once home has loaded.
  // The link names the course, so the test goes straight to a challenge without touching the play
  // menu or the course list.
  ApplicationEventManager::onDeepLink->Raise(link);
  Click("ButtonChal00");
  EXPECT_EQ(Option("Green"), "---");
  EXPECT_EQ(TextOf("editMessage"), "This round counts towards the ranking.");
  Click("ButtonTeeOff");
  RunUntil([] { return GameLogic::HasGameSession(); });
  if (HasFailure()) return;
  EXPECT_EQ(Game().gameType, GameType::SkillChallenge);
  EXPECT_THAT(Game().tournamentId, testing::EndsWith("6115"));
}

TEST_F(RoundSelection, PracticeGreenAllowsANewDropAfterEachPutt) {
  OpenCard("JexPuttPractice");
  RunUntil([&] { return Seen("Button_Putting_Hard"); });
  PhotographAtRest("select-greens");
  Click("Button_Putting_Hard");
  EXPECT_EQ(TextOf("courseDifficultyLabel"), "Hard");
  Photograph("select-hard-green");
  // Going back from one green and opening another shows that the label follows the latest choice.
  PressBack();
  Click("Button_Putting_Easy");
  EXPECT_EQ(TextOf("courseDifficultyLabel"), "Easy");
  Click("Button_Green");
  Click("ButtonTeeOff");
  // At 70 feet the tap misses the green. The drop panel stays open with its hint, which is why the
  // second tap can use the same panel.
  TapGround(70);
  EXPECT_TRUE(Seen("hint")) << "a tap beside the green should not drop the ball";
  Photograph("putting-drop");
  // Taken before the ball is dropped, to compare with the view after the putt, when the camera has
  // moved to the ball and back.
  const Vector3 view = GameCamera::Instance()->pan->PanCurrentValues();
  TapGround(12);
  AwaitShotSetup();
  if (HasFailure()) return;
  EXPECT_EQ(Shot().swingType, SwingType::Putt);
  EXPECT_NEAR(Shot().distanceToPin, 12, 1.5);
  EXPECT_FLOAT_EQ(Game().GetGreenSpeed(), 9.5F);
  Photograph("putting-setup");
  EXPECT_FALSE(Seen("overUnderParent") || Seen("holeParent")) << "practice should not show a score";

  // The shot's end has to be ordered before the swing that uses it. A holed putt brings the drop
  // panel back without another stroke.
  server.OrderShot("end=cup");
  Swing(0.5F);
  Await<PracticePuttDropPanel>();
  Pass(0.5);
  Photograph("putting-drop-again");
  EXPECT_EQ(GameCamera::Instance()->pan->PanCurrentValues(), view)
      << "the drop view should be the same after each putt";
  Click("ButtonLeave");
  RunToHome();
}

TEST_F(RoundSelection, GreensAboveThePlayersLevelAndLockedScreensIgnoreClicks) {
  GoHome();
  ASSERT_FALSE(HasFailure());
  // Has to be set before the card is opened. At level 4 the hard green is locked and shows no
  // tee-off button, while the medium one opens as usual.
  PlayerLogic::CurrentPlayer()->level = 4;
  OpenCard("JexPuttPractice");
  Click("Button_Putting_Hard");
  PhotographAtRest("select-locked-green");
  EXPECT_FALSE(Seen("ButtonTeeOff"));
  Click("Button_Putting_Medium");
  Click("Button_Green");
  ASSERT_FALSE(HasFailure());

  const auto* option = Seen("Button_Green")->Find<Collider>();
  {
    // The lock works for the life of this object, so the closing brace gives input back and the
    // option is enabled again.
    const InputLock lock({Find<GameSelectionCommand>()});
    EXPECT_FALSE(option->IsEnabled());
  }
  EXPECT_TRUE(option->IsEnabled());
}

TEST_F(RoundSelection, NextPuttStartsAtTheBallAndARefusedGreenSpeedIsNotApplied) {
  OpenCard("JexPuttPractice");
  Click("Button_Putting_Easy");
  Click("ButtonTeeOff");
  TapGround(12);
  AwaitShotSetup();
  Click("ButtonFlagstick");
  // The putt stops 4 feet from the pin. The next setup has to start there and not at the first
  // drop, 12 feet away.
  PlayShot("feet=4", 0.5F);
  AwaitShotSetup();
  ASSERT_FALSE(HasFailure());
  EXPECT_NEAR(Shot().distanceToPin, 4, 1);
  EXPECT_FALSE(Shot().isFlagstickVisible) << "a removed flagstick should stay removed";

  const float speed = Game().GetGreenSpeed();
  server.Fault("operation=SetGreenSpeed&kind=errorCode&value=1");
  // The speed is changed in the menu and sent on leaving it. As the server refuses, neither the
  // game nor its setup request may keep the new value.
  for (const char* button : {"ButtonMenu", "speedButton", "ArrowsRight", "ButtonContinue"}) {
    Click(button);
    Pass(0.4);
  }
  CloseDialog();
  Pass(0.4);
  EXPECT_FLOAT_EQ(Game().GetGreenSpeed(), speed);
  EXPECT_EQ(Game().gameSetupRequest->greenSpeed, GreenSpeed::Standard);
}

TEST_F(RoundSelection, ThePracticeGreensMenuOffersSpeedsGreensAndANewDrop) {
  OpenCard("JexPuttPractice");
  Click("Button_Putting_Easy");
  Click("ButtonTeeOff");
  // Drops a ball at this distance, waits until the shot can be played, then opens the menu and
  // picks an entry. Scorecard and hole info must be missing, as practice has neither.
  const auto dropAndChoose = [&](float feet, const char* entry) {
    TapGround(feet);
    AwaitShotSetup();
    Click("ButtonMenu");
    Pass(0.4);
    EXPECT_FALSE(Seen("scorecardButton") || Seen("holeInfoButton"));
    Click(entry);
    Pass(0.4);
  };
  dropAndChoose(12, "speedButton");
  // A game that did not start has no green speed to read, hence the check first.
  const float speed = HasFailure() ? 0 : Game().GetGreenSpeed();
  Photograph("putting-speed");
  std::vector<std::string> speeds;
  for (int option = 0; option < 7; ++option) {
    speeds.push_back(TextOf("speedLabel"));
    // The arrow is disabled at the last speed, and clicking it there is avoided. Reading 12.0 a
    // second time would fail the count below, so the list may not end on it early.
    if (Seen("ArrowsRight")->Find<Button>()->IsEnabled()) Click("ArrowsRight");
  }
  EXPECT_THAT(speeds, testing::Contains(HasSubstr("11.2")));
  EXPECT_THAT(speeds, testing::Contains(HasSubstr("12.0")).Times(1));
  for (int back = 0; back < 4; ++back) Click("ArrowsLeft");
  Click("ButtonContinue");
  // The new speed arrives with the server's answer, so the test waits for the value itself as well
  // as for the closed menu and a ready meter.
  RunUntil([&] { return Game().GetGreenSpeed() > speed && IsMeterReady() && !Find<InGameMenuCommand>(); });
  ASSERT_FALSE(HasFailure());
  EXPECT_THAT(TextOf("greenSpeedLabel"), HasSubstr(ToText(Game().GetGreenSpeed(), "F1")));

  Click("ButtonMenu");
  Pass(0.4);
  Photograph("putting-menu");
  Click("newBallDropButton");
  dropAndChoose(8, "greensButton");
  ASSERT_FALSE(HasFailure());
  const int firstGreen = Game().ActiveHoleSession()->holeNumber;
  Photograph("putting-greens");
  Click("Button_Putting_Hard");
  TapGround(8);
  AwaitShotSetup();
  // The hole number tells the greens apart, so a different one proves that the round moved to the
  // other green and did not merely reopen the drop panel.
  EXPECT_NE(Game().ActiveHoleSession()->holeNumber, firstGreen);
}
}  // namespace
