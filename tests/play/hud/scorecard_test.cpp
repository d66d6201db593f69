/*
 * Checks the scorecard during a round, at its end and in the summary that follows. Some tests play
 * real shots and wait for the end of the game; others write scores straight into the hole sessions
 * and then open a card or a panel on them. Most expectations compare the text of a whole row, so
 * they depend on the order of its columns: hole, distance, par, score, fairways, greens, putts. In
 * the row of a single hole, fairway and green are marks and add no text.
 */
#include <gmock/gmock.h>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "engine/data/Format.h"
#include "engine/device/Device.h"
#include "engine/device/OutsideServices.h"
#include "engine/ui/templates/Template.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/ClientSession.h"
#include "play/hud/HudTest.h"
#include "play/hud/end/EndOfGameCommand.h"
#include "play/hud/end/EndOfGameSummaryPanel.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/hud/scorecard/ScorecardBasePanel.h"
#include "play/hud/scorecard/ScorecardScoreEntry.h"
#include "play/hud/scorecard/ScorecardTimers.h"
#include "play/hud/scorecard/StrokePlayScorecardEntry.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "social/invitations/InvitePanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

using testing::EndsWith;
using testing::HasSubstr;
using testing::StartsWith;

namespace {
struct Scorecards : HudTest {
  // The index counts from 0, so ParOf(10) is the par of hole 11.
  static int ParOf(int index) { return Game().holeSessions[std::size_t(index)]->holeDef->holeData.par; }

  // Marks the first holes as played, with these scores over par and two putts each.
  void Pretend(const std::vector<int>& overPar) {
    for (std::size_t hole = 0; hole < overPar.size(); ++hole) {
      Game().holeSessions[hole]->isComplete = true;
      PlayerHoleSession& played = GameLogic::ActiveSession().holeSessions[hole];
      played.score = ParOf(int(hole)) + overPar[hole];
      played.puttCount = 2;
      // Par or better counts as both fairway and green hit, so the expected totals of both equal
      // the number of entries that are zero or less.
      played.hitFairway = played.greenInRegulation = overPar[hole] <= 0;
    }
  }
  // With readyToContinue false the card has no continue button until ReadyToContinue() is called
  // on it. The command is returned so that a test can do this or destroy the card.
  Ref<ScoreCardCommand> OpenCard(bool readyToContinue) {
    const auto card = ScoreCardCommand::CreateInGame(nullptr, ScorecardSection::Score, readyToContinue);
    card->Run();
    Pass(0.5);
    return card;
  }
  void PlayChallenge(const std::string& tournamentId) {
    StartRound({.courseId = "LARK_SC_01",
                .holes = "random_3",
                .gameType = GameType::SkillChallenge,
                .gameMode = GameMode::Ranked,
                .tournamentId = tournamentId});
    // If the round failed to start there may be no game to read, so the loop then runs zero times.
    const std::size_t holes = HasFailure() ? 0 : Game().holeSessions.size();
    for (std::size_t hole = 0; hole < holes; ++hole) {
      // From the second hole on, the card of the hole before is still open and has to be closed
      // before the next shot.
      if (hole > 0) CloseCard();
      // The second hole ends in the sand to bring a distance penalty into the totals; the others
      // stop 10.5 feet from the pin.
      PlayShot(hole == 1 ? "surface=Sand" : "feet=10.5");
    }
    AwaitLastCard();
  }
  void AwaitLastCard() {
    Click("Button_Continue");  // closes the experience summary
    // Waits for the command and the panel together, because the command may be running before its
    // card is there.
    RunUntil([&] { return Find<EndOfGameCommand>() && Find<ScorecardBasePanel>(); });
    Pass(0.5);
  }
};
}  // namespace

TEST_F(Scorecards, TenHolesOfEighteenHaveBothNinesAndTotals) {
  StartRound({.holes = "full_18"});
  ASSERT_FALSE(HasFailure());
  const auto blank = OpenCard(true);
  EXPECT_EQ(Seen("entryTable")->Children().size(), 18U);
  EXPECT_FALSE(Seen("Hole 19 TOTAL"));
  // Both cards use the same object names, so the blank one has to go before the next is searched.
  blank->Destroy();

  // The first nine add up to one over par, and the tenth hole is one over as well. Six entries,
  // for holes 1, 2, 3, 5, 6 and 8, are zero or less, which gives 6 fairways and 6 greens. Nine
  // holes with two putts each make 18, and the tenth brings the total to 20.
  Pretend({0, -1, -1, 1, 0, -1, 2, -2, 3, 1});
  // Hole 11 has been begun but is not complete. Its two strokes, two putts and fairway must stay
  // out of the totals, which is why the second nine ends in "0 0 2".
  PlayerHoleSession& goingOn = GameLogic::ActiveSession().holeSessions[10];
  goingOn.score = goingOn.puttCount = 2;
  goingOn.hitFairway = true;
  // Moves the tee of hole 11, so that its distance shows whether the card measures from the tee in
  // use.
  for (auto& tee : Game().teeCodes) {
    if (tee.holeNumber == 11) tee.code = "Tee_3";
  }
  const auto card = OpenCard(false);
  // Hole 8 is two under par, hole 9 three over, which has no symbol of its own, and hole 4 one
  // over, so its green was missed.
  EXPECT_TRUE(Seen("Hole 8")->FindByName("eagle")->IsActive());
  EXPECT_TRUE(Seen("Hole 9")->FindByName("plain")->IsActive());
  EXPECT_FALSE(Seen("Hole 4")->FindByName("greenCheckmark")->IsActive());
  const HoleSession& eleventh = *Game().holeSessions[10];
  EXPECT_EQ(Read("Hole 11"),
            Format("11 {0} {1}", {CourseLogic::GetScorecardDistance(eleventh, "Tee_3", eleventh.pinId), ParOf(10)}));
  int front = 0, back = 0;
  // The condition picks the variable itself, so the par is added to front for indexes 0 to 8 and
  // to back for 9 to 17.
  for (int hole = 0; hole < 18; ++hole) (hole < 9 ? front : back) += ParOf(hole);
  EXPECT_THAT(Read("Hole 9 SUBTOTAL"),
              testing::AllOf(StartsWith("OUT"), EndsWith(Format("{0} {1} 6 6 18", {front, front + 1}))));
  EXPECT_THAT(Read("Hole 18 SUBTOTAL"),
              testing::AllOf(StartsWith("IN"), EndsWith(Format("{0} {1} 0 0 2", {back, ParOf(9) + 1}))));
  EXPECT_THAT(Read("Hole 19 TOTAL"), EndsWith(Format("{0} {1} 6 6 20", {front + back, front + ParOf(9) + 2})));
  auto* list = Seen("scoreScroll")->Find<ScrollView>();
  // Nothing has scrolled the list yet: the card opens at the nine being played, not at the top.
  EXPECT_TRUE(list->IsInView(Seen("Hole 18 SUBTOTAL")));
  Look("card-loading");

  EXPECT_FALSE(Seen("continueButton"));
  card->ReadyToContinue();
  EXPECT_EQ(Read("continueButton"), "CLOSE");
  list->ResetPosition();
  Look("card");
  Click("continueButton");
  EXPECT_FALSE(card->IsRunning());
}

TEST_F(Scorecards, StatisticsAreFetchedOnceAndMatchWhatWasPlayed) {
  StartRound();
  PlayShot("feet=20");
  // Two strokes on a par 4 make the eagle expected below, and the single putt from 20 feet is also
  // the longest.
  PlayShot("end=cup");
  Fail("GetStatsInGame");
  Click("statsToggle");
  CloseDialog();
  EXPECT_THAT(Read("Hole 1"), EndsWith(" 4 2 1")) << "the scores stay";
  Click("statsToggle");
  EXPECT_THAT(Read("statsLocator"), StartsWith("Score 2 Eagles or better 1 Birdies 0"));
  Look("card-statistics");
  Click("puttingToggle");
  EXPECT_THAT(Read("statsLocator"), testing::AllOf(StartsWith("Putts 1 "), HasSubstr("Longest putt 20.")));
  Click("approachToggle");
  EXPECT_THAT(Read("statsLocator"), HasSubstr("Greens in regulation 100.00 %"));
  Click("swingMeterToggle");
  EXPECT_EQ(TextOf("score"), "2");
  Look("card-swings");
  Click("scorecardToggle");
  EXPECT_THAT(Read("Hole 1"), EndsWith(" 4 2 1"));
  // One call failed and one succeeded. Changing between the statistics, the swings and the scores
  // asks for nothing more.
  EXPECT_EQ(CallsOf("GetStatsInGame"), 2);
}

TEST_F(Scorecards, ARoundEndsWithItsCardOrWithAMessage) {
  StartRound({.holes = "hole_1"});
  PlayShot("end=cup");
  AwaitLastCard();
  EXPECT_EQ(Read("continueButton"), "Continue");
  Click("statsToggle");
  EXPECT_THAT(Read("statsLocator"), StartsWith("Score 1 "));
  // The statistics are already fetched while the round ends, as the second round below shows by
  // failing at that point. The toggle therefore needs no call of its own.
  EXPECT_EQ(CallsOf("GetStatsInGame"), 1);

  const auto invitation = std::make_shared<Invitation>();
  // The invitation is put into the session and announced by hand, as no other player takes part in
  // this test.
  ClientSession::Instance().invitations.push_back(invitation);
  invitation->username = invitation->actorSessionId = "Juno";
  invitation->playerData.emplace();  // needed for the banner
  invitation->timeStamp = SteadyNow();
  InvitationManager::onInviteEvents->Raise(invitation);
  Pass(1);
  Look("card-invitation");
  Click("ButtonOpenInvite");
  Await<InvitePanel>();
  Pass(1);
  PressBack();
  RunUntil([&] { return !Find<InvitePanel>(); });

  StartRound({.holes = "hole_1"});
  Fail("GetStatsInGame");
  PlayShot("end=cup");
  CloseDialog();
  // Two dialogs come one after the other: first the error of the request, then the message that
  // the round is saved.
  RunUntil([&] {
    const auto* dialog = Find<ErrorDialogPanel>();
    return dialog && Read(*dialog->gameObject).find("Your round is saved") != std::string::npos;
  });
  CloseDialog();
  // Also stops when a card appears, so that an unwanted card fails the next check instead of
  // running out the wait.
  RunUntil([&] { return !Find<EndOfGameCommand>() || Find<ScorecardBasePanel>(); });
  EXPECT_FALSE(Find<ScorecardBasePanel>());
  GoHome();
}

TEST_F(Scorecards, AChallengeEndsWithItsCardAndASummary) {
  PlayChallenge("5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6103");
  ASSERT_FALSE(HasFailure());
  // A ball on the green has the word GREEN where the second hole, played into the sand, shows a
  // penalty with a plus sign.
  EXPECT_THAT(Read("1"), testing::MatchesRegex("1 10[.][0-9]{2} GREEN 10[.][0-9]{2}"));
  EXPECT_THAT(Read("2"), HasSubstr(" +"));
  // A label that holds no number becomes -1, which the checks for a positive penalty and for
  // matching sums can't mistake for a result.
  const auto figure = [&](const char* label) { return FromText<float>(TextOf(label)).value_or(-1); };
  const float total = figure("totalDistance");
  EXPECT_GT(figure("totalPenalty"), 0);
  // The three labels are rounded separately, so the sum may be off by a hundredth, and the rest of
  // the tolerance covers float error.
  EXPECT_NEAR(figure("totalScore") + figure("totalPenalty"), total, 0.011);
  Look("card-challenge");
  Fail("GetTournamentLeaderboard");
  Click("continueButton");

  // The player's own result is shown even though the leaderboard failed to load, and it can be
  // read while the error dialog is open.
  EXPECT_NEAR(figure("yourScoreLabel"), total, 0.011);
  CloseDialog();
  Look("summary");
  EXPECT_EQ(TextOf("potentialLabel"), "Best round");
  Click("Button_Up");
  EXPECT_EQ(TextOf("potentialLabel"), StringTable::GetString("SP_ScoreAvg"));
  Click("Button_Down");
  EXPECT_EQ(TextOf("potentialLabel"), "Best round");
  Click("Button_Leaderboard");
  AwaitText("Okoro");
  PressBack();

  Click("Button_Scorecard");
  Click("shareButton");
  RunUntil([&] { return OutsideServices::Calls().back().service == "share"; });
  EXPECT_THAT(Device::Clipboard(), StartsWith("I played " + TextOf("totalDistance") + " on "));
  Click("continueButton");
  // A copy of the id, because Game() refers to another session once the next round has begun. A
  // changed id is what tells the two rounds apart.
  const std::string firstGame = Game().gameId;
  Click("Button_Continue");
  RunUntil([&] { return Game().gameId != firstGame && IsMeterReady(); });
}

TEST_F(Scorecards, TheSummaryOfASingleRoundOffersNoSecond) {
  StartRound();
  ASSERT_FALSE(HasFailure());
  // The round was started without a tournament. Setting these two fields is enough for the
  // summary, which is created here without playing to the end.
  Game().tournamentId = "cup";
  Game().tournamentRoundType = TournamentRoundType::Single;
  const auto summary = CreateEndOfGameSummaryPanel();
  summary->Init({});
  EXPECT_EQ(TextOf("potentialLabel"), "Your best on every hole");
  EXPECT_EQ(TextOf("yourScoreLabel"), "");
  EXPECT_TRUE(Seen("Button_Main_Menu"));
  EXPECT_FALSE(Seen("Button_Continue"));
  summary->LeaderboardStateCheck({});
  EXPECT_FALSE(Seen("Button_Leaderboard"));
}

TEST_F(Scorecards, TheCardOfTwoPlayersCountsDownOnce) {
  StartRound();
  ASSERT_FALSE(HasFailure());
  Hud().onNotify.Raise(HUDCommand::Notification::Activated);
  const auto opponent = std::make_shared<PlayerGameSession>(std::make_shared<Player>());
  opponent->player->userId = opponent->player->username = "Juno";
  opponent->strokePlayStats.currentScore = 7;
  // The card has a place per hole for each player, so the opponent needs as many hole sessions as
  // the game has holes.
  opponent->holeSessions.resize(Game().holeSessions.size());
  Game().AddPlayerGameSession(opponent);

  const auto panel = CreateScorecardBasePanel();
  int ends = 0;
  panel->timers->onTimerComplete.Add(world.Root(), [&ends] { ++ends; });
  panel->InitMultiplayer({.selectedSection = ScorecardSection::Stats}, false);
  // The player's own score comes first; it is 0 because nothing has been played, and 7 is the
  // opponent's.
  EXPECT_THAT(Read("statsLocator"), StartsWith("Score 0 7 "));
  Look("card-two-players");
  // Runs one second past the timeout, so a timer that reported its end again in later frames would
  // be counted more than once.
  Pass(MobileConfigRepository::Vars().multiplayer.dialogTimeout + 1);
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(TextOf("timerLabel"), "0:00");

  Game().isComplete = true;
  // On a completed game the end of the first timer leads to a second countdown. After 1.5 seconds
  // it has 04:58 left of about five minutes.
  panel->timers->EndTimer();
  Pass(1.5);
  EXPECT_EQ(TextOf("gameCompleteTimerLabel"), "04:58");
  Game().RemovePlayerGameSession(opponent);
}

TEST_F(Scorecards, AColumnOfTheGridHoldsItsBoxesInOrder) {
  GoHome();
  const auto column =
      Instantiate<ScorecardStrokePlaySummaryEntry>("Scorecard/GridColumn", CreateScorecardBasePanel()->gameObject);
  PlayerHoleSession played;
  played.greenInRegulation = true;
  played.puttCount = 3;
  column->Init("7", "4", "11");
  column->AddTeeDistance(402);
  column->AddScoreBox("3", {.currentPar = 4, .currentHoleSession = &played});
  column->SetTo(ScorecardScoreEntry::Display::Handicap);
  // The handicap 11 has taken the place of the par 4. Then follow the distance, three strokes and
  // three putts.
  EXPECT_EQ(Read(*column->gameObject), "7 11 402 3 3");

  // A reference to the grid's own list, so the last check sees it after clearing. The order is
  // distance, score, fairway, green, putts.
  const auto& boxes = column->gameObject->FindByName("scoreGrid")->Children();
  ASSERT_EQ(boxes.size(), 5U);
  EXPECT_TRUE(boxes[1]->FindByName("birdie")->IsActive());
  EXPECT_EQ(boxes[2]->FindInChildren<Sprite>()->Alpha(), 0);
  EXPECT_EQ(boxes[3]->FindInChildren<Sprite>()->Alpha(), 1);
  // Three would be a birdie on this par 4 if the putts were treated like a score.
  EXPECT_FALSE(boxes[4]->FindByName("birdie")->IsActive()) << "putts have no symbol";
  column->Clear();
  // Destroyed objects may stay in the list until the frame is over.
  world.Step();
  EXPECT_TRUE(boxes.empty());
}
