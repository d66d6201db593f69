/*
 * Checks the multiplayer HUD against a match whose state is written by hand. Sit fills the seats,
 * the tests change the session's fields directly, and the panels pick the changes up over time or
 * on Refresh. Guest(0) is shown in the row "Player 2", Guest(1) in "Player 3" and so on, while
 * "Player 1" is Robin. Tests that make another player active leave session 0 active at their end.
 */
#include "core/text/SteadyTime.h"
#include "core/util/RectExtension.h"
#include "events/coins/MPCoinGameHUDPanel.h"
#include "multiplayer/hud/GameModeHUDPanel.h"
#include "multiplayer/scorecard/CompanyTest.h"
#include "play/shot/ShotResult.h"
#include "play/shot/flight/ShotDisplayPanel.h"
#include "play/shot/messages/ShotMessageCommand.h"
#include "play/shot/messages/ShotMessagePanel.h"
#include "state/game/GameSession.h"

using MultiplayerHud = CompanyTest;

TEST_F(MultiplayerHud, RowsShowTimerAndScoresAndHideForfeitedPlayers) {
  // A fatal failure inside Sit would only return from Sit. The macro ends the test as well, before
  // it touches seats that were never filled.
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey", "Juno_Vale", "Marlow"}));
  Robin().player->ownsCourseNotebook = true;
  Guest(0).holeSessions[0].score = 2;
  Guest(1).isLoadingNextShot = true;
  Guest(2).usedCountryClubPass = true;
  const auto panel = CreateGameModeHUDPanel();
  panel->Init();
  EXPECT_TRUE(Read("Player 2").find("Casey") != std::string::npos);
  EXPECT_TRUE(Seen("NotebookButton"));

  Game().activeShotTimeoutExpirationUtc = SteadyNow() + TimeSpan::FromSeconds(25);
  panel->MultiplayerClockActive(true);
  Pass(1);
  // Juno_Vale is loading already, but the label must not appear at once. It is expected only after
  // the longer wait below.
  EXPECT_FALSE(Seen("awaitedLabel"));
  EXPECT_EQ(Seen("Player 1")->FindByName("timer")->Find<Label>()->Text(), ":24");
  // Only the row of the active player shows the time; the others keep an empty label.
  EXPECT_EQ(Seen("Player 2")->FindByName("timer")->Find<Label>()->Text(), "");
  Look("hud-four");
  panel->Refresh();
  Pass(20);
  EXPECT_EQ(TextOf("awaitedLabel"), "Waiting for Juno_Vale…");
  Look("hud-awaited");
  Guest(1).isLoadingNextShot = false;
  // About 21 of the 25 seconds have gone by. A timer stopped by the refresh would not have counted
  // down this far.
  EXPECT_EQ(Seen("Player 1")->FindByName("timer")->Find<Label>()->Text(), ":03")
      << "a refresh should not stop the timer";
  // Now about 30 seconds have passed since the deadline was set to 25, so the timer has to stay at
  // zero and not run below it.
  Pass(9);
  EXPECT_EQ(Seen("Player 1")->FindByName("timer")->Find<Label>()->Text(), ":00");

  Guest(0).isForfeited = true;
  panel->MultiplayerClockActive(false);
  Pass(0.5);
  EXPECT_FALSE(Seen("Player 2"));
  // The remaining rows keep their names: hiding "Player 2" doesn't move the others up.
  EXPECT_TRUE(Seen("Player 3"));
  Game().gameType = GameType::Skins;
  // In a skins game the score column shows the skins won, so 3 must appear in place of strokes.
  Guest(2).totalSkinsWon = 3;
  panel->Refresh();
  EXPECT_EQ(Seen("Player 4")->FindByName("score")->Find<Label>()->Text(), "3");
  Look("hud-three");
  for (const bool isLoading : {true, false}) {
    Guest(2).isLoadingNextShot = isLoading;
    Pass(0.1);
    // The search is limited to the row of Player 4, as every row has an object called "score".
    EXPECT_EQ(Seen("score", Seen("Player 4")) == nullptr, isLoading)
        << "the score should be hidden exactly while the player is loading";
  }
  panel->Destroy();
}

TEST_F(MultiplayerHud, WaitingLabelNamesOnlyPlayersStillInTheGame) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey", "Juno_Vale", "Marlow"}));
  const auto panel = CreateGameModeHUDPanel();
  panel->Init();
  Guest(1).isLoadingNextShot = Guest(1).isForfeited = true;  // removed for loading too long
  Pass(5);
  EXPECT_FALSE(Seen("awaitedLabel"));

  // Casey becomes the active player, and the label now depends on the shot clock instead of on
  // loading.
  Game().activePlayerGameSession = Game().playerGameSessions[1];
  Game().activeShotTimeoutExpirationUtc = SteadyNow() + TimeSpan::FromSeconds(3);
  panel->MultiplayerClockActive(true);
  // The clock runs out after 3 seconds, so this is 2 seconds past the deadline. Three more make it
  // 5, and then the label must name Casey.
  Pass(5);
  EXPECT_FALSE(Seen("awaitedLabel")) << "the waiting label should not appear right after the shot clock expires";
  Pass(3);
  EXPECT_EQ(TextOf("awaitedLabel"), "Waiting for Casey…");
  Look("hud-overdue");
  // Without a deadline nobody is overdue, even though Casey is still the active player.
  Game().activeShotTimeoutExpirationUtc.reset();
  Pass(0.1);
  EXPECT_FALSE(Seen("awaitedLabel"));
  Game().activePlayerGameSession = Game().playerGameSessions[0];
  panel->Destroy();
}

TEST_F(MultiplayerHud, LostBallFoundMessageAppearsOnlyForItsPlayer) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey"}));
  const auto shot = std::make_shared<ShotResult>();
  shot->shotParameters = GameLogic::ActiveShot().Clone();
  shot->finalSurfaceId = "Water";
  // Both flags are set: the ball was lost first and then found again.
  shot->isBallLost = shot->isBallLostButFound = true;
  // The opponent comes first, so that the loop ends with session 0 active.
  for (const std::size_t player : {1, 0}) {
    Game().activePlayerGameSession = Game().playerGameSessions[player];
    Game().ActivePlayerHoleSession().shotResults = {shot};
    const auto news = ShotMessageCommand::Create(nullptr);
    news->Run();
    // Some message is shown to either player. Waiting for it first makes the missing "found" panel
    // meaningful for the opponent.
    Await<ShotMessagePanel>();
    EXPECT_EQ(Find<LostBallFoundMessagePanel>() != nullptr, player == 0);
    news->Destroy();
    // Lets the destroyed message go before the next round looks for a panel.
    world.Step();
  }
  Game().ActivePlayerHoleSession().shotResults.clear();
}

TEST_F(MultiplayerHud, CoinGameBadgeDoesNotCoverTheGreenSpeed) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey"}));
  const auto panel = CreateMPCoinGameHUDPanel();
  panel->Init();
  GameObject* const badge = panel->gameObject->FindByName("buffLocator");
  badge->SetActive(true);
  Game().activePlayerGameSession = Game().playerGameSessions[1];
  // The green speed is shown for a shot from the green, and placeOf needs it on view.
  GameLogic::ActiveShot().startSurfaceId = "Green";
  Hud().Refresh();
  panel->Refresh();
  Look("hud-coin-badge");
  // Both rectangles are measured relative to the same panel, so they can be compared directly.
  const auto placeOf = [&](const char* name) { return Widget::BoundsOf(Seen(name), panel->gameObject); };
  EXPECT_FALSE(RectExtension::Intersects(placeOf("buffLocator"), placeOf("greenSpeedParent")));
  Game().activePlayerGameSession = Game().playerGameSessions[0];
  panel->Destroy();
}

TEST_F(MultiplayerHud, LastShotStatsStayHiddenDuringTheOpponentsTurn) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey"}));
  ShotDisplayPanel& figures = *Hud().shotPanel;
  GameObject* const frame = figures.gameObject->FindByName("dragObject");
  const auto isSeen = [&] {
    Pass(0.5);
    return frame->IsActive();
  };
  figures.UpdateLumivarDisplay(200, 10, 100, 0, 30);
  figures.BeginShotSetup();
  figures.FadeIn();
  EXPECT_TRUE(isSeen());
  frame->Find<Widget>()->MoveFromPlace({400, -150});
  EXPECT_FALSE(isSeen()) << "the shot display should hide where it would cover the golfer";
  figures.FadeOut();  // a rival's turn
  // At this place the frame was visible in the first check, so only the fade-out can be what hides
  // it now.
  frame->Find<Widget>()->MoveFromPlace({0, 0});
  EXPECT_FALSE(isSeen());
}
