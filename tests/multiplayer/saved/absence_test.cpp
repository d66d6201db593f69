/*
 * Puts the app to sleep at awkward moments of a match and checks that the player comes back to the
 * right screen without an error dialog. The tests first set up a delay, a held reply, a lost line
 * or a shot by Casey, then call BeAway, and then run the client until a panel or the swing meter
 * shows how it ended. The order matters: a fault must be in place before the request that it
 * should hit.
 */
#include "core/events/ApplicationEventManager.h"
#include "engine/device/Application.h"
#include "engine/object/Clock.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopHomeMenuPanel.h"
#include "multiplayer/end/GameModeWinnerPanel.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "multiplayer/saved/ResumeMPGamePanel.h"
#include "net/LostLine.h"
#include "net/errors/ConnectionLostPanel.h"
#include "net/errors/ErrorDialogCommand.h"

namespace {
// The player looks at another app for a while.
struct MatchesWhileAway : LiveMatchTest {
  // `meanwhile` runs between the pause and the jump of the clock, so what it does on the server
  // happens while the client is paused.
  void BeAway(double seconds = 10, const std::function<void()>& meanwhile = {}) {
    Application::SetPaused(true);
    if (meanwhile) meanwhile();
    Clock::Advance(seconds);
    Application::SetPaused(false);
  }
  void PlayUntilCaseysLastPutt() {
    StartMatch(GameType::StrokePlay, "hole_1");
    CaseyLoads();
    PlayTurn("end=cup");
    CaseyLoads();
    Await<PlayRemoteShotCommand>();
    CaseyHits("feet=5");
    CaseyLoads();
    // Without this wait, the Await below would be satisfied by the command of Casey's first shot,
    // and the absence would begin one shot too early.
    RunUntil([&] { return !Find<PlayRemoteShotCommand>(); });
    CaseyLoads();
    Await<PlayRemoteShotCommand>();
  }
};
}  // namespace

TEST_F(MatchesWhileAway, ShowTheResultOfAMatchThatHasEndedMeanwhile) {
  const auto holesOut = [&] { CaseyHits("end=cup"); };
  const auto givesUp = [&] { casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")"); };
  // The shot comes first, so the result already exists when the client's next request for events
  // meets the expired session.
  const auto expires = [&] {
    holesOut();
    server.Fault("kind=expireSession&operation=GetEvents");
  };
  const auto isLate = [&] { server.Fault("kind=delay&value=500&operation=GetEvents"); };
  // The count is captured when the wait begins, so only a GetEvents call made after the return
  // ends it. Casey then holes out while the delayed check can still be open.
  const auto holesOutDuringTheCheck = [&] {
    RunUntil([&, calls = CallsOf("GetEvents")] { return CallsOf("GetEvents") > calls; });
    holesOut();
  };
  const std::tuple<const char*, std::function<void()>, std::function<void()>> cases[] = {
      {"holes out", holesOut, {}},
      {"gives up", givesUp, {}},
      {"holes out, and the session expires", expires, {}},
      {"holes out during the check", isLate, holesOutDuringTheCheck}};
  for (const auto& [what, meanwhile, afterwards] : cases) {
    SCOPED_TRACE(what);
    PlayUntilCaseysLastPutt();
    BeAway(10, meanwhile);
    if (afterwards) afterwards();
    // Waiting for the wrong endings as well makes a bad case fail at the assertion below, not in a
    // long wait. A resume panel on the way is closed with the back key.
    RunUntil([&] {
      if (Find<ResumeMPGamePanel>()) ApplicationEventManager::PressBackKey();
      return Find<GameModeWinnerPanel>() || Find<ErrorDialogCommand>() || Find<TopHomeMenuPanel>();
    });
    ASSERT_TRUE(Find<GameModeWinnerPanel>());
    AwaitText("Robin");
    // The next case starts a new match and needs the home screen.
    GoOnToHome();
  }
}

TEST_F(MatchesWhileAway, CauseNoErrorsWhileARoundEnds) {
  StartRound({.holes = "hole_1", .gameMode = GameMode::Ranked});
  server.Fault("kind=delay&value=1500&operation=HitBallE");
  server.OrderShot("end=cup");
  Swing();
  // A fatal failure inside a helper returns only from that helper, so the loop has to ask for
  // failures itself.
  while (!HasFailure() && !Find<TopHomeMenuPanel>()) {
    BeAway();
    for (const char* way : {"Button_Continue", "continueButton"}) {
      if (GameObject* button = Seen(way)) UiInput::Click(button);
    }
    // Little play between two absences spreads them over the whole end of the round, including the
    // delayed reply to the shot.
    Pass(0.7);
    ASSERT_FALSE(Find<ErrorDialogCommand>());
  }
}

// One absence is so long that the client needs a new admission, too.
TEST_F(MatchesWhileAway, ReturningOfflineDoesNotInterruptThePlayer) {
  const auto expectNoNotice = [&](double seconds) {
    SCOPED_TRACE(seconds);
    AwaitShotSetup();
    // The optional lets the outage end in the middle of the lambda, through reset(), and not at
    // its closing brace.
    std::optional<LostLine> cut(std::in_place);
    BeAway(seconds);
    Pass(1);
    EXPECT_TRUE(IsMeterReady()) << "the player should be able to swing without a connection";
    Pass(20);
    EXPECT_TRUE(IsMeterReady());
    EXPECT_FALSE(Find<ConnectionLostPanel>() || Find<ErrorDialogCommand>());
    // Counted before the line is restored: if there were 3 calls so far, only the fourth ends the
    // wait below.
    const int checks = CallsOf("GetProfile");
    cut.reset();
    RunUntil([&] { return CallsOf("GetProfile") > checks; });
    Pass(1);
    EXPECT_TRUE(IsMeterReady());
    PlayTurn("end=cup");
  };
  StartRound({.holes = "hole_1", .gameMode = GameMode::Ranked});
  expectNoNotice(20 * 60);
  GoOnToHome();
  StartMatch(GameType::StrokePlay, "hole_1");
  CaseyLoads();
  AwaitShotSetup();
  // Holding the reply keeps the check open long enough to see its text. It must be released before
  // expectNoNotice, which needs a ready meter.
  server.Fault("operation=GetProfile&kind=hold");
  BeAway(1);
  AwaitText("Connecting");  // the match is hidden during the check
  server.Post(server.Http() + "/control/release", "");
  expectNoNotice(5);
}

// The server has deleted the game, but its reply is still on the way.
TEST_F(MatchesWhileAway, CauseNoErrorsWhileLeavingAGame) {
  const auto leave = [&](const std::string& lastCall) {
    SCOPED_TRACE(lastCall);
    AwaitShotSetup();
    server.Fault("kind=delay&value=1500&operation=" + lastCall);
    for (const char* button : {"ButtonMenu", "mainMenuButton", "ButtonConfirm"}) Click(button);
    // The request has arrived but its delayed reply hasn't, which is when the absence should
    // begin. An earlier call of the same operation would end this wait at once, so the two cases
    // name different ones.
    RunUntil([&] { return CallsOf(lastCall) > 0; });
    BeAway();
    RunUntil([&] {
      if (Find<ResumeMPGamePanel>()) ApplicationEventManager::PressBackKey();
      return Find<ErrorDialogCommand>() || Find<TopHomeMenuPanel>();
    });
    EXPECT_FALSE(Find<ErrorDialogCommand>());
  };
  StartRound({.holes = "front_9", .gameMode = GameMode::Ranked});
  leave("DeleteSavedGame");
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  leave("Quit");
}
