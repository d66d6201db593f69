/*
 * Restarts the client, or expires its session, in the middle of a saved match and checks that the
 * match resumes, can be forfeited or is won. The fixture brings a coin game or a match with Casey
 * to the point of interest, and Tell moves the server's clock or releases held replies, so no test
 * has to sit through real waiting times. The last test needs no saved match: it fills a
 * SavedMultiplayerGame by hand and reads the texts of the panel.
 */
#include "core/strings/StringTable.h"
#include "engine/device/Application.h"
#include "events/EventDeepLinks.h"
#include "events/coins/MPCoinGameHUDPanel.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/end/MPWinnerPanel.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/match/panels/GameModeReconnectionPanel.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "multiplayer/saved/ResumeMPGamePanel.h"
#include "multiplayer/saved/ResumeMpGameCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "state/game/GameSession.h"

namespace {
struct SavedMatches : LiveMatchTest {
  // The parameters travel in the path and the body stays empty: Tell("clock?seconds=11") posts to
  // /control/clock?seconds=11.
  void Tell(const std::string& what) const { server.Post(server.Http() + "/control/" + what, ""); }

  // Plays in the coin room that has a sponsor, against a bot.
  void PlayForCoins() {
    GoHome();
    const auto link = std::make_shared<CoinRoomDeepLink>();
    link->roomIndex = 1;
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
    Await<MPVersusPanel>();
    // Sent only once the search is on screen. Moving the server's clock replaces a real wait of 11
    // seconds before the match begins.
    Tell("clock?seconds=11");
    Await<PlayMpGameCommand>();
    Pass(2);
  }
  // Robin's client waits for Casey, who doesn't come back.
  void ReturnToMatchWithCasey() {
    StartMatch(GameType::StrokePlay, "front_9");
    KillClientAndStartAgain();
    Await<GameModeReconnectionPanel>();
    Pass(2);
  }
};
}  // namespace

TEST_F(SavedMatches, GoOnAfterTheClientWasKilled) {
  PlayForCoins();
  Await<MPCoinGameHUDPanel>();
  Pass(2);
  Photograph("coin-game-hud");
  // A fee of four digits is set in the client alone, to see a large amount in the dialog: the
  // awaited 5,000 is twice 2500.
  Game().coinsEntryFee = "2500";
  Click("ButtonMenu");
  Pass(0.4);
  Click("mainMenuButton");
  AwaitText("5,000");
  Pass(0.5);
  Photograph("coin-game-forfeit");
  Click("ButtonCancel");
  Game().coinsEntryFee = "500";
  // A copy, because the restart replaces the game session. The same id afterwards proves that the
  // old game went on and no new one was opened.
  const std::string gameId = Game().gameId;
  server.Fault("operation=GetRiskPools&kind=errorCode&value=7&times=0");
  KillClientAndStartAgain();
  Await<MPVersusPanel>();
  RunUntil([&] { return Seen("coinSponsorImage"); });  // shown even if the coin rooms can't be loaded
  EXPECT_FALSE(Find<ErrorDialogCommand>());
  Photograph("resume-coin-game");
  Await<PlayMpGameCommand>();
  EXPECT_EQ(Game().gameId, gameId);
  EXPECT_EQ(Game().coinsEntryFee, "500");
  EXPECT_EQ(Game().MultiplayerCount(), 2);
}

TEST_F(SavedMatches, ResumeAfterSwitchingAppsDuringStartup) {
  PlayForCoins();
  server.Fault("operation=GetPlayerConsent&kind=hold");
  // The client has asked for consent before, so only a call beyond this count belongs to the
  // restarted one.
  const int before = CallsOf("GetPlayerConsent");
  KillClientAndStartAgain();
  RunUntil([&] { return CallsOf("GetPlayerConsent") > before; });
  // Leaves and returns while the startup is stuck at the held reply.
  for (const bool isPaused : {true, false}) Application::SetPaused(isPaused);
  RunUntil([&] { return CallsOf("GetSavedMpGame") > 0; });
  Pass(1);
  EXPECT_FALSE(Find<ErrorDialogCommand>()) << "no error should appear while the client is still starting";
  Tell("release");
  Await<PlayMpGameCommand>();
}

// Signing in again interrupts the match on the server.
TEST_F(SavedMatches, ResumeOnceMoreIfTheSessionExpiresBeforeTheMatchGoesOn) {
  StartAlternateShot("front_9");
  RunUntil([&] { return IsMeterReady(); });
  KillClientAndStartAgain();
  Await<ResumeMpGameCommand>();
  RunUntil([&] { return !Find<ResumeMpGameCommand>(); });
  // The fault has to fall between the end of the resume command and the start of play. If play had
  // already begun, the test would be checking another situation, so it stops here.
  ASSERT_FALSE(Find<PlayMpGameCommand>());
  server.Fault("kind=expireSession");
  RunUntil([&] { return IsMeterReady(); });
}

TEST_F(SavedMatches, CanBeForfeitedWhileWaitingForOpponents) {
  ReturnToMatchWithCasey();
  Photograph("resume-waiting");
  Click("ButtonCancel");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Pass(0.5);
  Photograph("resume-forfeit");
  Click("ButtonConfirm");
  Await<ResumeMPGamePanel>();
  Pass(0.5);
  Photograph("resume-forfeited");
  EXPECT_EQ(TextOf("disconnectLabel"), "You forfeited this game.");
  PressBack();
  Await<TopHomeMenuPanel>();
}

TEST_F(SavedMatches, AreWonWhenTheOpponentDoesNotReturn) {
  ReturnToMatchWithCasey();
  // The question whether to forfeit stays open while the time runs out, so that the victory also
  // has to take it away.
  Click("ButtonCancel");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Tell("clock?seconds=121");
  Await<MPWinnerPanel>();
  Pass(1);
  Photograph("resume-won");
  EXPECT_EQ(TextOf("winnerLabel"), "Winner");
  EXPECT_FALSE(Seen("ButtonConfirm")) << "there is nothing left to give up";
  GoOnToHome();
}

// One table for all the ways in which a game can have ended.
TEST_F(SavedMatches, ShowWhyTheGameEnded) {
  GoHome();
  SavedMultiplayerGame game;
  const std::string& own = ClientSession::Instance().userId;
  game.totalScores = {{.userId = own, .username = "Robin", .totalScore = 4},
                      {.userId = "x", .username = "Marlow", .totalScore = 6}};
  game.numOfHoles = "random_3";
  game.creditsWon = 20;
  // The purse is odd on purpose: half of 301 is 150.5, and the expected text says 150.
  game.purse = 301;
  using enum GameResultReason;
  const std::tuple<GameType, GameResultReason, std::string, std::string> cases[] = {
      {GameType::StrokePlay, Forfeit, own, "MARLOW has forfeited. You win 20 credits!"},
      {GameType::StrokePlay, Forfeit, "x", "You forfeited this game."},
      {GameType::MatchPlay, Forfeit, own, "This game is over."},
      {GameType::StrokePlay, ShotLoadTimeouts, "x", "You were away for too long. The other player wins 150 credits."},
      {GameType::StrokePlay, DisconnectTimeout, "x", "You were away for too long. The other player wins."},
      {GameType::StrokePlay, DisconnectTimeout, "", "You were away for too long. You are out of this game."},
      {GameType::StrokePlay, HitBallTimeouts, "x", "Too many shots ran out of time. The game is over. Marlow wins."},
  };
  // The winner's id decides the point of view. With the same forfeit, the own id gives "MARLOW has
  // forfeited" and "x" gives "You forfeited this game." An empty id stands for no winner, and its
  // text names none.
  for (const auto& [type, reason, winner, text] : cases) {
    game.type = type;
    game.resultReason = reason;
    game.winnerUserId = winner;
    game.winnerUsername = winner == "x" ? "Marlow" : "Robin";
    const auto panel = CreateResumeMPGamePanel();
    panel->Init(game);
    const auto labels = panel->gameObject->FindAllInChildren<Label>();
    // Compares whole labels, so a text with something added or missing doesn't count.
    const auto reads = [&](const std::string& wanted) {
      return std::ranges::any_of(labels, [&](const Label* label) { return label->Text() == wanted; });
    };
    EXPECT_TRUE(reads(text)) << text;
    // The scores 4 and 6 differ by 2, hence "2 UP" and "2 DN". Only the match play row may show
    // both.
    EXPECT_EQ(reads("2 DN") && reads("2 UP"), type == GameType::MatchPlay);
    panel->Destroy();
  }

  // Without a purse, players who had a stake read that it is lost. This is the longest of all texts.
  game.type = GameType::Skins;
  game.resultReason = ShotLoadTimeouts;
  game.purse = 0;
  game.stake = 150;
  // English comes last, so that it is the language left behind for later tests.
  for (const char* language : {"de", "fr", "es", "en"}) {
    StringTable::SetLanguageByCode(language);
    const auto panel = CreateResumeMPGamePanel();
    panel->Init(game);
    Pass(0.5);
    Photograph(std::string("resume-away-") + language);
    ExpectNoTextIsCut();
    // Checked in both directions: in the other languages the English sentence would mean that a
    // translation is missing.
    EXPECT_EQ(Reads("Your stake is lost."), std::string_view(language) == "en");
    panel->Destroy();
    Pass(0.2);
  }
}
