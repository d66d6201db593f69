/*
 * Plays whole rounds against the local server and checks what becomes of them: scores, the setup
 * of shots, and above all whether a round survives on the server or is deleted. The client is
 * killed, cancelled or starved of data at chosen moments and then started again. As it keeps only
 * the player's files, a resumed round shows what the server had saved. Some tests send a
 * GameSetupRequest themselves, which creates a round on the server without the client playing it.
 */
#include "clubs/goals/CCGoalsNotificationPanel.h"
#include "core/strings/StringTable.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopHomeMenuPanel.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "net/api/multiplayer/GetSavedGameRequest.h"
#include "net/events/ClubEvents.h"
#include "net/events/EventCode.h"
#include "net/records/GameSetupData.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/RoundTest.h"
#include "play/game/flow/GameSetupSteps.h"
#include "play/game/flow/LoadGameCommand.h"
#include "play/game/holeinfo/HoleInfoPanel.h"
#include "play/game/saved/DeleteSavedGameCommand.h"
#include "play/hud/HUDFigures.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/world/HoleDef.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"

namespace {
using testing::HasSubstr;

struct SinglePlayerRounds : RoundTest {
  static Round Ranked(const char* holes) { return {.holes = holes, .gameMode = GameMode::Ranked}; }
  static std::string ClubType() { return EquipmentDefRepository::Find<ClubDef>(Shot().clubId)->type; }
  // Converting to Vector2 drops the height, which course coordinates keep in z. Distances and
  // directions are therefore compared on the ground.
  static Vector2 Pin() {
    const auto hole = Game().ActiveHoleSession();
    return Vector2(hole->holeDef->GetRenderObjectPosition(hole->pinId).position);
  }

  void ChooseFromMenu(const char* button) {
    Click("ButtonMenu");
    Click(button);
    Click("ButtonConfirm");
  }
  // Works only for a round about which the client asks at the start, since it waits for the button
  // to resume.
  void ResumeAfterKill() {
    KillClientAndStartAgain();
    Click("Button_Resume");
    AwaitShotSetup();
  }
  // Requests the saved round from the server. Returns the error code, or 0.
  int SavedGameError() {
    const auto request = New<GetSavedGameRequest>();
    Send(request);
    return request->errorCode;
  }
};

// CreateGame is a coroutine that needs a command as its parent. This command lends itself and
// keeps the result for the test.
struct TeeOff final : TypedBaseCommand<TeeOff> {
  Routine RunInternal() override { creation = co_await CreateGame(Ref<BaseCommand>(this), request); }
  const Ref<GameSetupRequest> request = New<GameSetupRequest>();
  // Starts as a success, so a failure seen later can only come from CreateGame.
  GameCreation creation = GameCreation::Ready;
};
}  // namespace

TEST_F(SinglePlayerRounds, ScoresMatchTheServerAfterThreeHoles) {
  GoHome();
  Click("ButtonPlayMenu");
  RunUntil([&] { return Seen("Courses"); });
  UiInput::Click(Seen("Courses"));
  for (const char* button : {"ButtonCourse00", "ButtonType00", "ButtonTeeOff"}) Click(button);
  // One list per hole, with one order for each swing. The second hole has four swings and, with
  // the penalty, five strokes.
  const std::vector<std::vector<std::string>> orders{
      {"feet=20", "feet=6", "end=cup"}, {"end=off", "feet=20", "feet=6", "end=cup"}, {"feet=9", "end=cup"}};
  // A failed assertion inside a helper leaves only that helper, so the loop has to look for
  // failures itself.
  for (std::size_t hole = 0; hole < orders.size() && !HasFailure(); ++hole) {
    Click("Button_Continue");
    AwaitShotSetup();
    ASSERT_FALSE(HasFailure());
    EXPECT_EQ(Game().currentHoleIndex, int(hole));
    EXPECT_THAT(Shot().startSurfaceId, HasSubstr("Tee"));
    for (const std::string& order : orders[hole]) PlayShot(order);
    // The last card stays open, because the experience summary has to be closed first.
    if (hole + 1 < orders.size()) CloseCard();
  }
  Click("Button_Continue");  // closes the experience summary
  Await<ScoreCardCommand>();
  ASSERT_FALSE(HasFailure());
  Pass(1);
  Photograph("round-last-card");

  // The shot that left the course cost a penalty stroke.
  const PlayerGameSession& robin = GameLogic::ActiveSession();
  EXPECT_EQ(robin.holeSessions[0].score, 3);
  EXPECT_EQ(robin.holeSessions[1].score, 5);
  EXPECT_EQ(robin.holeSessions[2].score, 2);
  const auto statistics = New<GetStatsInGameRequest>(Game().gameId);
  Send(statistics);
  // The server adds up 3 + 5 + 2 by its own count, so an error in the client's penalty would show
  // as a difference.
  EXPECT_EQ(statistics->response->stats.at(0).totalScore, 10);
  EXPECT_EQ(robin.totalScore, 10);
  EXPECT_EQ(Game().currentHoleIndex, 2);

  CloseCard();
  Await<TopHomeMenuPanel>();
  // The server ends a finished round by itself, so the client must not ask for its deletion.
  EXPECT_EQ(CallsOf("DeleteSavedGame"), 0);
  EXPECT_THAT(server.Log(), testing::Not(HasSubstr("violation")));
}

TEST_F(SinglePlayerRounds, PreparesEachShotForItsLie) {
  StartRound({.holes = "hole_2"});
  ASSERT_FALSE(HasFailure());
  Photograph("round-tee");
  EXPECT_EQ(ClubType(), "1W");
  const auto driver = EquipmentDefRepository::Find<ClubDef>(Shot().clubId);
  // Clubs give their distances in yards and positions are in feet, hence the factor 3.
  EXPECT_NEAR(glm::distance(Vector2(Shot().startPos), Vector2(Shot().aimPos)),
              3 * *driver->clubDistances.GetDefaultDistance("Full"), 0.5);
  const Vector2 toPin = glm::normalize(Pin() - Vector2(Shot().startPos));
  const Vector2 toAim = glm::normalize(Vector2(Shot().aimPos - Shot().startPos));
  // The product of two unit vectors is the cosine of their angle. Below 0.999 they are more than
  // about 2.5 degrees apart.
  EXPECT_LT(glm::dot(toPin, toAim), 0.999F) << "the hole bends, and the aim follows it";

  PlayShot("feet=300");
  Photograph("round-approach");
  EXPECT_NE(ClubType(), "1W");
  // From here the pin is within reach, so the aim is the pin itself and the comparison can be
  // exact.
  EXPECT_EQ(Vector2(Shot().aimPos), Pin());

  PlayShot("feet=12");
  Photograph("round-putt");
  EXPECT_EQ(ClubType(), "P");
  EXPECT_EQ(Shot().swingType, SwingType::Putt);
  EXPECT_NEAR(Shot().distanceToPin, 12, 0.5);
  EXPECT_FALSE(Shot().puttDefs.empty());
}

TEST_F(SinglePlayerRounds, PresentsEachHoleUntilThePlayerSwitchesThatOff) {
  StartRound({.showsHoleInfo = true});
  EXPECT_EQ(TextOf("courseNameLabel"), "Larkwater");
  EXPECT_EQ(TextOf("holeParLabel"), "4");
  Pass(3);
  Photograph("round-hole-info");
  EXPECT_EQ(world.Root()->FindAllInChildren<TeeDistanceEntry>().size(), 3U);
  Click("checkBox");
  Click("Button_Continue");
  // Needs the information to be closed first, as the shot is not set up while it is shown.
  PlayShot("end=cup");
  CloseCard();
  // Nobody presses Continue on the second hole, so this returns only if the information stays
  // away.
  AwaitShotSetup();
  EXPECT_FALSE(OptionsLogic::Options().holeInfoEnabled.Get());
}

TEST_F(SinglePlayerRounds, ChallengeHasOneShotPerHoleAimedAtThePin) {
  StartRound({.courseId = "LARK_SC_01",
              .holes = "full_18",
              .gameType = GameType::SkillChallenge,
              .gameMode = GameMode::Ranked,
              .tournamentId = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6103"});
  ASSERT_FALSE(HasFailure());
  EXPECT_EQ(Vector2(Shot().aimPos), Pin());
  PlayShot("feet=12");
  CloseCard();
  AwaitShotSetup();
  // The session keeps hundredths of a foot: 12 feet are 1200, and the tolerance of 50 is half a
  // foot.
  EXPECT_NEAR(GameLogic::ActiveSession().holeSessions[0].distanceToPin, 1200, 50);

  ResumeAfterKill();
  ASSERT_FALSE(HasFailure());
  EXPECT_EQ(Game().currentHoleIndex, 1);
  // After the restart this figure can only come from the server, so the unit must survive saving
  // and loading too.
  EXPECT_NEAR(GameLogic::ActiveSession().holeSessions[0].distanceToPin, 1200, 50);
}

TEST_F(SinglePlayerRounds, RestartsWithItsSettingsAndIsDeletedWhenItIsLeft) {
  StartRound({.holes = "back_9", .teeId = "Tee_3"});
  ASSERT_FALSE(HasFailure());
  const std::string firstId = Game().gameId;
  const Vector3 tee = Shot().startPos;
  PlayShot();
  ChooseFromMenu("restartButton");
  // The old round is ready for a shot as well, so the new id is what tells the two apart.
  RunUntil([&] { return Game().gameId != firstId && IsMeterReady(); });
  // The same tee position shows that the restart kept the chosen tee.
  EXPECT_EQ(Shot().startPos, tee);
  EXPECT_EQ(GameLogic::HoleNumber(), 10);
  // The first column of the card belongs to hole 10 when only the back nine are played.
  EXPECT_EQ(HUDFigures::HoleNumberOnCard(1), 10);
  EXPECT_EQ(CallsOf("DeleteSavedGame"), 1);

  CCGoalsUpdateEvent clubGoal;
  clubGoal.code = int(EventCode::CCGoalUpdateEvent);
  // News from the club that arrives during a round is held back. It must appear once the player is
  // back in the menu, and not be lost.
  RavorerRequestHandler::Instance().onEventReceived.Raise(clubGoal);
  Pass(1);
  EXPECT_FALSE(Find<CCGoalsNotificationPanel>());
  Game().gameId = "another";  // not the id under which the server saves the round
  ChooseFromMenu("mainMenuButton");
  Await<TopHomeMenuPanel>();
  Await<CCGoalsNotificationPanel>();
  // This is the error with which the server answers when no round is saved. Leaving must delete
  // the round even though the client's id doesn't match.
  EXPECT_EQ(SavedGameError(), 1078);
}

TEST_F(SinglePlayerRounds, CancelledSetupDeletesTheRound) {
  GoHome();
  // The server holds back its reply, which leaves time to cancel while the request is under way.
  server.Fault("operation=GameSetup&kind=hold");
  const auto teeOff = TeeOff::Create(nullptr);
  teeOff->request->courseId = "LARK";
  teeOff->Run();
  RunUntil([&] { return CallsOf("GameSetup") == 1; });
  Click("ButtonCancel");
  // Lets the reply through only after the player has cancelled. The server has a round by then
  // that nobody wants, and the client has to delete it.
  server.Post(server.Http() + "/control/release", "");
  RunUntil([&] { return CallsOf("DeleteSavedGame") == 1; });
  EXPECT_EQ(teeOff->creation, GameCreation::Failed);
  EXPECT_EQ(SavedGameError(), 1078);
}

TEST_F(SinglePlayerRounds, FailedViewDownloadKeepsTheRound) {
  // Drops the downloaded view before the hole begins.
  const auto loseView = [&] {
    // Hooks into the end of loading, so the view is lost after its download but before the hole
    // can use it. The hook must be in place before the loading command completes.
    Await<LoadGameCommand>()->onComplete.Add(world.Root(), [](BaseCommand*) { CoverageLoaderCache::Clear(); });
  };
  // BeginRound returns while loading is still going on, early enough for the hook.
  BeginRound(Ranked("random_3"));
  ASSERT_FALSE(HasFailure());
  loseView();
  Click("Button2_2");
  server.OrderShot("end=cup");
  Swing();
  ASSERT_FALSE(HasFailure());
  // The second attempt loads the same round again and doesn't set up a new one.
  EXPECT_EQ(CallsOf("GameSetup"), 1);

  // The next hole loads behind the open scorecard, so the hook is set before the card is closed.
  loseView();
  CloseCard();
  Click("Button2_1");
  Await<TopHomeMenuPanel>();
  // No error means that the server still has the round, although the player went back to the menu.
  EXPECT_EQ(SavedGameError(), 0);
}

TEST_F(SinglePlayerRounds, LosesNothingWheneverTheClientIsKilled) {
  BeginRound(Ranked("front_9"));
  Await<LoadGameCommand>();
  ResumeAfterKill();
  ASSERT_FALSE(HasFailure()) << "a client killed while loading should resume the round";
  EXPECT_EQ(GameLogic::ActiveSession().totalScore, 0);
  EXPECT_THAT(Shot().startSurfaceId, HasSubstr("Tee"));

  PlayShot("surface=Sand");
  // Takes a copy, because the shot itself does not outlive the client.
  const ShotInputs lie = Shot();
  ResumeAfterKill();
  ASSERT_FALSE(HasFailure()) << "a client killed while aiming should resume the round";
  EXPECT_LT(glm::distance(Shot().startPos, lie.startPos), 0.05F);
  EXPECT_EQ(Shot().startSurfaceId, lie.startSurfaceId);
  EXPECT_EQ(Shot().startSurfaceDepth, lie.startSurfaceDepth);
  EXPECT_EQ(Game().ActivePlayerHoleSession().score, 1);

  // PlayShot would wait until the ball is at rest. Here the client has to die after the stroke is
  // counted but before the ball has landed.
  server.OrderShot("feet=12");
  Swing();
  RunUntil([&] { return Game().ActivePlayerHoleSession().score == 2; });
  ResumeAfterKill();
  ASSERT_FALSE(HasFailure()) << "a client killed during the ball's flight should resume the round";
  // The server had already settled where the ball ends, so the next shot starts there, although
  // the client never showed it.
  EXPECT_NEAR(Shot().distanceToPin, 12, 0.5);
  EXPECT_EQ(Game().ActivePlayerHoleSession().score, 2);

  PlayShot("end=cup");
  // Stops while the card is still open. The hole is finished for the server, so the round goes on
  // at the second tee.
  Await<ScoreCardCommand>();
  ResumeAfterKill();
  ASSERT_FALSE(HasFailure()) << "a client killed at the scorecard should resume the round";
  EXPECT_EQ(GameLogic::HoleNumber(), 2);
  EXPECT_THAT(Shot().startSurfaceId, HasSubstr("Tee"));
  EXPECT_EQ(GameLogic::ActiveSession().holeSessions[0].score, 3);
  EXPECT_EQ(GameLogic::ActiveSession().totalScore, 3);
}

TEST_F(SinglePlayerRounds, OfPracticeIsDeletedWithoutAQuestionAtTheNextStart) {
  BeginRound({});
  KillClientAndStartAgain();
  // Reaching the menu without a click shows that no question was asked.
  Await<TopHomeMenuPanel>();
  EXPECT_EQ(CallsOf("DeleteSavedGame"), 1);
}

TEST_F(SinglePlayerRounds, RankedRoundCanBeResumedAfterPractice) {
  StartRound(Ranked("random_3"));
  PlayShot("feet=20");
  const auto practice = New<GameSetupRequest>();
  practice->courseId = "LARK";
  practice->gameMode = GameMode::Practice;
  // Goes straight to the server, so a practice round now exists beside the ranked one, and the
  // client knows nothing of it.
  Send(practice);
  KillClientAndStartAgain();
  // Waits for either outcome, so that a lost round fails the check below and doesn't hold up the
  // test.
  RunUntil([&] { return Seen("Button_Resume") || Find<TopHomeMenuPanel>(); });
  EXPECT_TRUE(Seen("Button_Resume"));
}

TEST_F(SinglePlayerRounds, ForfeitingTheNewerRoundOffersTheOlderRound) {
  StartRound(Ranked("random_3"));
  PlayShot("feet=20");
  const auto next = New<GameSetupRequest>();
  next->courseId = "LARK";
  next->gameMode = GameMode::Ranked;
  Send(next);
  KillClientAndStartAgain();
  Click("Button_Forfeit");
  Click("ButtonConfirm");
  // Waits for the deletion first, because the button could still belong to the question about the
  // newer round.
  RunUntil([&] { return CallsOf("DeleteSavedGame") == 1 && (Seen("Button_Resume") || Find<TopHomeMenuPanel>()); });
  Click("Button_Resume");
  AwaitShotSetup();
  // Three holes identify the older round, which was started with random_3.
  EXPECT_EQ(Game().holeSessions.size(), 3u);
}

TEST_F(SinglePlayerRounds, ThatWasSavedStaysOnTheServerUntilThePlayerForfeits) {
  // The request for the saved round fails until the fault is cleared. The client must not take
  // that error for a missing round and must leave the save alone.
  server.Fault("operation=GetSavedGame&kind=errorCode&value=1&times=0");
  StartClient("Morgan", "teebox2");
  CloseDialog();
  Await<TopHomeMenuPanel>();
  server.Post(server.Http() + "/control/clear", "");

  KillClientAndStartAgain();
  // The saved round stands at hole 2 with a score of 4.
  EXPECT_EQ(TextOf("holeLabel") + " " + TextOf("scoreLabel"), "2 4");
  // Day and month come without a leading zero, and the year has four digits.
  EXPECT_THAT(TextOf("savedDateLabel"), testing::MatchesRegex("[1-9][0-9]? / [1-9][0-9]? / [0-9]{4}"));
  Pass(2);
  Photograph("round-resume");
  Click("Button_Forfeit");
  Click("ButtonConfirm");
  Await<TopHomeMenuPanel>();
  EXPECT_EQ(SavedGameError(), 1078);
}

TEST_F(SinglePlayerRounds, ThatThisClientCannotPlayCanWaitOrBeForfeited) {
  StartClient("Quinn", "slope3");
  EXPECT_EQ(TextOf("helpText"), StringTable::GetString("resumeGameNotATabletSupportedTournament"));
  Pass(1);
  Photograph("round-not-resumable");
  // For such a round this button only puts off the decision and leads to the menu. The question
  // comes back at the next start, which shows that the round was kept.
  Click("Button_Resume");
  Await<TopHomeMenuPanel>();
  KillClientAndStartAgain();
  Click("Button_Forfeit");
  Click("ButtonConfirm");
  Await<TopHomeMenuPanel>();
  EXPECT_EQ(SavedGameError(), 1078);
}

TEST_F(SinglePlayerRounds, StandingIsShownAfterDeletingTheRound) {
  GoHome();
  const auto request = New<GameSetupRequest>();
  request->courseId = "LARK";
  // Gives the server a round to delete, without playing it in the client.
  Send(request);
  const auto deletion = DeleteSavedGameCommand::Create(nullptr, DeleteSavedGameCommand::ShowResult);
  deletion->Run();
  Click("Button_Forfeit");
  Finish(deletion);
  // The result must describe the very round that was set up above. If there is no result, value()
  // throws and the test fails.
  EXPECT_EQ(deletion->result.value().id, request->response->data.gameId);
  EXPECT_EQ(SavedGameError(), 1078);
}
