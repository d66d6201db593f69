/*
 * Checks what scorecards show in the various kinds of multiplayer games. GameModeScores is tested
 * alone with a table of cases; the other tests fill the game session by hand through CompanyTest,
 * open a card and read its texts row by row. Most of the numbers in the expected texts follow from
 * the scores passed to Play. Whatever a test changes in the session beyond the guests and the game
 * type, it has to undo itself where it would disturb later tests.
 */
#include <gmock/gmock.h>

#include "core/config/MobileConfigRepository.h"
#include "engine/input/PressKey.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/game/TeamGameSession.h"
#include "multiplayer/scorecard/CompanyTest.h"
#include "multiplayer/scorecard/GameModeScores.h"
#include "multiplayer/scorecard/MPScorecardEntry.h"
#include "multiplayer/scorecard/ScorecardPanel.h"
#include "net/transport/ClientSession.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/hud/scorecard/ScorecardBasePanel.h"
#include "play/hud/scorecard/ScorecardGridEntries.h"
#include "play/world/HoleSession.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"

using testing::ElementsAre;
using testing::EndsWith;
using testing::HasSubstr;
using testing::StartsWith;

namespace {
struct MultiplayerCards : CompanyTest {
  Ref<ScoreCardCommand> Open(ScorecardSection section = ScorecardSection::Score) {
    const auto card = ScoreCardCommand::CreateInGame(nullptr, section, true);
    card->Run();
    // Either panel will do, because the kind of game decides which one the card opens.
    RunUntil([&] { return Find<ScorecardPanel>() || Find<ScorecardBasePanel>(); });
    Pass(0.5);
    return card;
  }
};

// The member pointer selects which number is filled in, so one helper serves both strokes and
// skins. All holes count as complete.
std::vector<PlayerHoleSession> Holes(const std::vector<int>& scores, std::int32_t PlayerHoleSession::* field) {
  std::vector<PlayerHoleSession> holes(scores.size());
  for (std::size_t i = 0; i < scores.size(); ++i) {
    holes[i].isComplete = true;
    holes[i].*field = scores[i];
  }
  return holes;
}
}  // namespace

TEST(GameModeScores, HolesSubtotalsAndResultsFollowTheGameType) {
  struct Case {
    GameType type;
    std::vector<int> first, second;
    bool isSecondOut;
    std::string firstBoxes, secondBoxes, out, in, results;
  };
  const std::vector<int> fours(18, 4);
  // Match play counts holes: 4 against 5 is 1 UP, 3 against 5 makes it 2 UP, and 5 against 4
  // brings it back to 1 UP. In skins, -1 marks a hole that nobody won, and the results are the 70
  // and 80 passed in below. "In" is a running total, so eighteen fours give 36 out and 72 in, not
  // 36 twice. A player who is out gets dashes everywhere, even for holes already played.
  const std::vector<Case> cases{
      {GameType::StrokePlay, {4, 3}, {5, 5}, false, "4 3 ", "5 5 ", "7 10", "7 10", "7 10"},
      {GameType::StrokePlay, {4, 3}, {5, 5}, true, "4 3 ", "- - ", "7 -", "7 -", "7 -"},
      {GameType::MatchPlay,
       {4, 3, 5},
       {5, 5, 4},
       false,
       "1 UP 2 UP 1 UP ",
       "1 DN 2 DN 1 DN ",
       "1 UP 1 DN",
       "1 UP 1 DN",
       "1 UP 1 DN"},
      {GameType::AlternateShot, {4, 4}, {4, 3}, false, "AS 1 DN ", "AS 1 UP ", "1 DN 1 UP", "1 DN 1 UP", "1 DN 1 UP"},
      {GameType::Skins, {0, 2, 0}, {0, 0, 1}, false, "-1 2 0 ", "-1 0 1 ", "2 1", "2 1", "70 80"},
      {GameType::StrokePlay, fours, fours, false, "4 4 4 4 4 4 4 4 4 4 4 4 4 4 4 4 4 4 ",
       "4 4 4 4 4 4 4 4 4 4 4 4 4 4 4 4 4 4 ", "36 36", "72 72", "72 72"},
  };
  for (const Case& c : cases) {
    const auto field = c.type == GameType::Skins ? &PlayerHoleSession::skinsWon : &PlayerHoleSession::score;
    // Both vectors need to live as long as `scores`, which is given their addresses.
    const auto first = Holes(c.first, field), second = Holes(c.second, field);
    GameModeScores scores(c.type, {{&first, 70, false}, {&second, 80, c.isSecondOut}});
    std::string boxes[2];
    for (std::size_t hole = 0; hole < first.size(); ++hole) {
      // Leads build on the holes before, so the holes are taken in order, and before the subtotals
      // are read. The space after each text explains the one at the end of the expected boxes.
      const auto texts = scores.TakeHole(hole);
      for (int side = 0; side < 2; ++side) boxes[side] += texts[std::size_t(side)] + " ";
    }
    const auto join = [](const GameModeScores::Texts& texts) { return texts.at(0) + " " + texts.at(1); };
    EXPECT_EQ(boxes[0], c.firstBoxes) << NameOf(c.type);
    EXPECT_EQ(boxes[1], c.secondBoxes) << NameOf(c.type);
    EXPECT_EQ(join(scores.Out()), c.out) << NameOf(c.type);
    EXPECT_EQ(join(scores.In()), c.in) << NameOf(c.type);
    EXPECT_EQ(join(scores.Results()), c.results) << NameOf(c.type);
  }
}

TEST_F(MultiplayerCards, FourPlayersShareACardAndEachHasASummary) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey", "Juno_Vale", "Marlow"}));
  // Casey and Juno_Vale both reach 13 (5+4+4 and 3+4+6), the two equal numbers in the results.
  // Robin has 12 here and gets 2 more from the unfinished hole.
  Play(Robin(), {4, 3, 5});
  Play(Guest(0), {5, 4, 4});
  Play(Guest(1), {3, 4, 6});
  Robin().holeSessions[3].score = 2;  // so far
  Robin().totalScore += 2;
  // A forfeit turns the whole column into dashes, though this player has no scores at all.
  Guest(2).isForfeited = true;
  const auto card = Open();
  EXPECT_THAT(Read("Hole 1"), testing::MatchesRegex("1 [0-9] [0-9]+ 4 5 3 -"));
  EXPECT_THAT(Read("Hole 4"), testing::MatchesRegex("4 [0-9] [0-9]+")) << "an unfinished hole should show no scores";
  EXPECT_THAT(Read("Results"), EndsWith(" 13 13 -"));
  Look("cards-stroke-play");
  Photograph("cards-flat", 1600, 720);  // The course's logo gives way.
  // On a very wide screen the button must not slip below the edge, where y is 0.
  EXPECT_GT(UiCamera::FindForLayer(Seen("closeButton")->layer)
                ->WorldToScreen(Seen("closeButton")->Find<Widget>()->WorldCorners()[0])
                .y,
            0);

  auto* const panel = Find<ScorecardPanel>();
  const auto& rows = Seen("leftInfoLocator")->FindAllInChildren<ScorecardPlayerInfoEntry>();
  ASSERT_EQ(rows.size(), 4U);
  // The rows are looked up anew at each call. The same button opens the summary and, pressed
  // again, leads back to the scorecard.
  const auto expand = [&] {
    for (auto* row : panel->gameObject->FindAllInChildren<ScorecardPlayerInfoEntry>()) {
      GameObject* const button = row->expandButton->gameObject;
      if (row->userId == "Juno_Vale") return PointerEvents::Of(button)->onClick.Raise(button);
    }
  };
  expand();
  Pass(0.5);
  EXPECT_EQ(panel->CurrentTab(), ScorecardPanel::Summary);
  EXPECT_THAT(Read("summaryLocator"), HasSubstr("Juno_Vale"));
  Look("cards-summary");
  expand();
  Pass(0.5);
  EXPECT_EQ(panel->CurrentTab(), ScorecardPanel::Scorecard);

  Click("statsToggle");
  EXPECT_THAT(Read("statsGrid"), StartsWith("Birdies "));
  Look("cards-statistics");
  Click("puttingToggle");
  EXPECT_THAT(Read("statsGrid"), StartsWith("Longest putt"));
  Click("meterStatsToggle");
  Look("cards-swings");
  // The key has to close the card from any tab, here from the statistics.
  PressKey(KeyCode::Return);
  EXPECT_FALSE(card->IsRunning());
}

TEST_F(MultiplayerCards, SubtotalsFollowTheVisibleNine) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey"}));
  // A copy, because a vector can't insert a range of its own elements. The second nine points to
  // the same hole sessions as the first, so completing hole 10 also completes hole 1.
  const auto front = Game().holeSessions;
  Game().holeSessions.insert(Game().holeSessions.end(), front.begin(), front.end());
  // The players need 18 holes before Play writes to the first twelve.
  for (PlayerGameSession* player : {&Robin(), &Guest()}) player->holeSessions.resize(18);
  // Twelve holes make 48 and 60, of which the front nine are 36 and 45. These are the pairs
  // expected below.
  Play(Robin(), std::vector<int>(12, 4));
  Play(Guest(), std::vector<int>(12, 5));
  // The card opens at the current hole, so the back nine is visible first and the subtotal starts
  // with "In".
  Game().currentHoleIndex = 12;
  const auto card = Open();
  const auto subtotal = [&] { return Read("rightResultsLocator"); };
  EXPECT_THAT(subtotal(), testing::MatchesRegex("In [0-9]+ [0-9,]+ 48 60 Results .*"));
  auto* strip = Seen("scoresScrollView")->Find<ScrollView>();
  strip->ResetPosition();
  Pass(0.5);
  EXPECT_THAT(subtotal(), testing::MatchesRegex("Out [0-9]+ [0-9,]+ 36 45 Results .*"));

  for (auto* control : Find<ScorecardPanel>()->gameObject->FindAllInChildren<ScorecardComponent>()) {
    if (control->GetArchetype() == ScorecardComponent::ComponentName::handicapRadioButton) {
      UiInput::Click(control->gameObject);
    }
  }
  Pass(0.5);
  // With the handicap column chosen, one number fewer stands before the scores than in the pattern
  // above.
  EXPECT_THAT(subtotal(), testing::MatchesRegex("Out [0-9,]+ 36 45 Results .*")) << "a sum has no handicap";
  strip->SetDragAmount(1, 1);
  Pass(0.5);
  EXPECT_THAT(subtotal(), testing::MatchesRegex("In [0-9,]+ 48 60 Results .*"));
  card->Destroy();
  Game().currentHoleIndex = 0;
}

TEST_F(MultiplayerCards, EndOfGameCardOffersAGiftAndClosesOnTimeout) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey"}));
  Robin().player->tier = Tier::TourPro;
  Play(Robin(), {4, 3, 5});
  Play(Guest(), {5, 4, 6});
  Game().isComplete = true;
  const auto card = ScoreCardCommand::CreateEndOfGame(nullptr, ScoreCardCommand::ScoreCardType::GameModeStrokePlay,
                                                      {{"Casey", "JEX_BALL_STARLING"}});
  card->Run();
  RunUntil([&] { return Seen("giftButton"); });
  EXPECT_TRUE(Seen("giftButton"));
  // Five minutes are enough for the card's timeout. At the end of a game, closing also sends one
  // SetProperty call, unlike the card opened during play.
  Clock::Advance(5 * 60);
  RunUntil([&] { return CallsOf("SetProperty") > 0; });
  EXPECT_FALSE(card->IsRunning());
  EXPECT_EQ(CallsOf("SetProperty"), 1);
}

TEST_F(MultiplayerCards, TheCardClosesByItselfSoThatPlayGoesOn) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey"}));
  Game().gameType = GameType::Skins;
  // Play sets strokes only, so the skins are entered separately. Nobody wins one on the first
  // hole, which therefore has to show the mark for a skipped skin.
  Robin().holeSessions[1].skinsWon = 2;
  Play(Robin(), {4, 3, 5});
  Play(Guest(), {4, 4, 5});
  const auto card = Open();
  EXPECT_FALSE(Seen("summaryToggle")) << "only stroke play should have a summary tab";
  EXPECT_TRUE(Seen("Hole 1")->FindByName("skinSkipped")->IsActive());
  Look("cards-skins");
  Pass(MobileConfigRepository::Vars().multiplayer.dialogTimeout + 1);
  EXPECT_FALSE(card->IsRunning());
  EXPECT_EQ(CallsOf("SetProperty"), 0) << "the chat goes on";
}

TEST_F(MultiplayerCards, MatchPlayLeadsAreNotCutOff) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey"}, "full_18"));
  Game().gameType = GameType::MatchPlay;
  // Robin wins each hole by one stroke, so the lead grows to 10 after ten holes. Two digits make
  // the longest text that could be cut off here.
  Play(Robin(), std::vector(10, 3));
  Play(Guest(), std::vector(10, 4));
  const auto card = Open();
  EXPECT_THAT(Read("Hole 2"), testing::AllOf(HasSubstr("2 UP"), HasSubstr("2 DN")));
  EXPECT_THAT(Read("Hole 10"), testing::AllOf(HasSubstr("10 UP"), HasSubstr("10 DN")));
  Look("cards-match");
  ExpectNoTextIsCut();
  Seen("scoresScrollView")->Find<ScrollView>()->SetDragAmount(1, 0);
  Pass(0.5);
  Look("cards-match-last-holes");
  card->Destroy();
}

TEST_F(MultiplayerCards, PartnersShareARow) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey", "Juno_Vale", "Marlow"}, "random_3"));
  Game().gameType = GameType::AlternateShot;
  // A new object, not the same pointer again, or the flag below would also turn the first hole
  // into an extra one. It is added before the teams, whose lists take their length from the game.
  Game().holeSessions.push_back(std::make_shared<HoleSession>(*Game().holeSessions.front()));
  Game().holeSessions.back()->isExtraHole = true;  // The teams are tied.
  const auto team = [&](const char* id, const std::vector<std::string>& players, const std::vector<int>& scores) {
    const auto session = std::make_shared<TeamGameSession>();
    session->teamId = id;
    session->teammateUserIds = players;
    session->holeSessions.resize(Game().holeSessions.size());
    for (std::size_t hole = 0; hole < scores.size(); ++hole) {
      Game().holeSessions[hole]->isComplete = session->holeSessions[hole].isComplete = true;
      session->holeSessions[hole].score = scores[hole];
    }
    Game().AddTeamGameSession(session);
  };
  team("Green", {Robin().player->userId, "Casey"}, {4, 4, 5});
  team("Gold", {"Juno_Vale", "Marlow"}, {5, 5, 4});
  const auto card = Open();
  EXPECT_THAT(Read("Hole 1"), testing::MatchesRegex("[0-9] 1 [0-9]+ - 1 UP 1 [0-9]+ - 1 DN"));
  // Partners take turns: on hole 1 the first of each pair has the number and the second a dash, on
  // hole 2 it is the other way round.
  EXPECT_THAT(Read("Hole 2"), testing::MatchesRegex("[0-9] 2 - [0-9]+ 2 UP 2 - [0-9]+ 2 DN")) << "the partner tees off";
  EXPECT_THAT(Read("Results"), EndsWith("1 UP Team Green 1 DN Team Gold"));
  EXPECT_EQ(TextOf("holeInfo"), "3 random holes") << "the extra hole shouldn't count";
  Look("cards-teams");
  card->Destroy();
  // TearDown only removes the guests, so the teams have to go here.
  Game().teamGameSessions.clear();
}

// A player who was away has missed the message, so the card has to tell the reason.
TEST_F(MultiplayerCards, CoinGameCardShowsForfeitOrDisqualification) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey"}));
  // An entry fee is what makes this a coin game.
  Game().coinsEntryFee = "100";
  Play(Robin(), {4, 3});
  Play(Guest(), {5, 4});
  Game().isComplete = true;
  for (const bool isByTime : {true, false}) {
    // Robin counts as forfeited in both rounds of the loop, so only isDQ can make the difference
    // between the two texts.
    Robin().isForfeited = true;
    Robin().isDQ = isByTime;
    const auto card =
        ScoreCardCommand::CreateEndOfGame(nullptr, ScoreCardCommand::ScoreCardType::MultiplayerStrokePlay);
    card->Run();
    RunUntil([&] { return Seen("Totals"); });
    EXPECT_THAT(Read("Totals"), EndsWith(isByTime ? "Wins by disqualification" : "Wins by forfeit"));
    Look(isByTime ? "cards-coins-disqualified" : "cards-coins-forfeited");
    card->Destroy();
    // Gives the destroyed card time to disappear, so that the next search for "Totals" doesn't
    // find the old one.
    Pass(0.2);
  }

  // A player who was left alone in a shootout plays on for the total.
  Game().isComplete = Robin().isForfeited = Robin().isDQ = false;
  Guest().isForfeited = true;
  const auto card = Open();
  // Robin's 4 and 3 add up to 7. The row has to end in a number and not in a reason, as Casey's
  // forfeit doesn't end the game here.
  EXPECT_THAT(Read("Totals"), testing::MatchesRegex("Totals [0-9]+ [0-9,]+ 7 [0-9,]+"));
  Look("cards-coins-alone");
  card->Destroy();
  Game().coinsEntryFee.clear();
}

TEST_F(MultiplayerCards, CoinGameCardShowsTheTiebreak) {
  ASSERT_NO_FATAL_FAILURE(Sit({"Casey"}));
  Game().coinsEntryFee = "100";
  // Both rounds add up to 36, so the tiebreak has to decide.
  Play(Robin(), {4, 3, 5, 4, 4, 4, 3, 4, 5});
  Play(Guest(), {4, 4, 4, 4, 4, 4, 3, 4, 5});
  // A copy of its own, so that the tiebreak flag doesn't touch the first hole.
  const auto tieBreak = std::make_shared<HoleSession>(*Game().holeSessions.front());
  tieBreak->isTieBreakHole = tieBreak->isComplete = true;
  Game().holeSessions.push_back(tieBreak);
  // The penalty is added to the distance: 1250 + 100 = 1350, shown as 13.5 with a "+1" for the
  // penalty. Casey's 700 is shown as 7 and wins, being closer.
  Robin().holeSessions.push_back(
      {.isComplete = true, .score = 1, .distanceToPin = 1250, .penalty = 100, .finalSurfaceId = "Green"});
  Guest().holeSessions.push_back({.isComplete = true, .score = 1, .distanceToPin = 700, .finalSurfaceId = "Rough2"});
  Game().isComplete = true;
  Game().currentHoleIndex = 9;
  // The result that the card shows is filled in by hand, with Casey as the winner.
  auto& session = ClientSession::Instance();
  session.gameEndResultObtained = true;
  session.multiplayerGameResults->headToHeadResult = {.coinsWon = 2'500'000};
  session.multiplayerGameResults->headToHeadResult.winnersArray = {{.userId = "Casey"}};
  session.multiplayerGameResults->gameEndResult.results = {{.userId = "Casey"}};

  const auto card = ScoreCardCommand::CreateEndOfGame(nullptr, ScoreCardCommand::ScoreCardType::MultiplayerStrokePlay);
  card->Run();
  RunUntil([&] { return Seen("TiebreakHole"); });
  // Only the last regular hole carries the tie, so hole 8 must not mention it.
  EXPECT_THAT(Read("9"), EndsWith(" 5 Tie"));
  EXPECT_THAT(Read("8"), testing::Not(HasSubstr("Tie")));
  EXPECT_THAT(Read("TiebreakHole"),
              testing::AllOf(HasSubstr("13.5"), HasSubstr("+1"), HasSubstr(" 7 "), EndsWith("Win")));
  EXPECT_THAT(Read("remotePlayer"), HasSubstr("2.5 million"));
  Look("cards-coins");
  Click("continueButton");
  EXPECT_FALSE(card->IsRunning());
  // The guests vanish in TearDown, but Robin and the game stay, so the tiebreak hole is removed
  // from both of these.
  Game().currentHoleIndex = 0;
  Game().holeSessions.pop_back();
  Robin().holeSessions.pop_back();
  Game().coinsEntryFee.clear();
}
