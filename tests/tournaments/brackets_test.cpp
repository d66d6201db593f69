/*
 * Checks knockout brackets twice: as plain data and as a screen on the local server. The first
 * tests fill a Bracket by hand and ask it at chosen times whether a round is full, started or
 * complete, how its seats look and who the champion is. The later ones let Robin play all four
 * rounds through commands, requests and the board. Those need the clocks of server and client to
 * move together, and each board has to be closed before the next one opens.
 */
#include "core/strings/StringTable.h"
#include "engine/ui/Label.h"
#include "engine/ui/templates/PanelCheck.h"
#include "menu/HomeTest.h"
#include "net/api/multiplayer/TakeGimmeRequest.h"
#include "social/SocialDeepLinks.h"
#include "social/friends/FriendsCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentDeepLinks.h"
#include "tournaments/TournamentResultsCommand.h"
#include "tournaments/TournamentResultsPanel.h"
#include "tournaments/brackets/Bracket.h"
#include "tournaments/brackets/BracketsPanel.h"
#include "tournaments/brackets/Tournaments2021BracketLeaderboardCommand.h"

namespace {
using Match = BracketTournamentRoundScoreData;
using SeatLook = BracketSeat::Look;

// Four rounds of a day each.
struct Brackets : testing::Test {
  // A fixed time at noon, so the results don't depend on the day of the test run.
  const DateTime start{2026, 5, 4, 12};
  Bracket bracket{std::make_shared<TournamentData>(), std::make_shared<BracketTournamentScoresResult>()};

  Brackets() {
    bracket.tournament->currentRound = 1;
    for (int i = 0; i < Bracket::rounds; ++i) {
      Round& round = bracket.tournament->rounds.emplace_back();
      // Each round ends at the moment the next one begins. At(0.5) is thus the middle of round 1,
      // and At(1.5) the middle of round 2.
      round.startDate = At(i);
      round.endDate = At(i + 1);
    }
  }
  DateTime At(double days) const { return start + TimeSpan::FromDays(days); }
  // Rounds count from 1. The scores are created on first use, since a bracket without scores
  // behaves differently from one with an empty set of them. Playing a round again replaces its
  // matches.
  void Play(int round, std::vector<Match> matches) {
    auto& all = bracket.scores->bracketTournamentScores;
    if (!all) all.emplace();
    (*all)[round] = std::move(matches);
  }
  // Just ids above 0 get a name. An id of 0 is an open seat, -1 a seat that nobody took, and a
  // winner of 0 means that none is decided.
  static Match Pair(int first, int second, const char* score1 = "", const char* score2 = "", int winner = 0) {
    Match match;
    match.csUserId1 = first;
    match.csUserId2 = second;
    match.username1 = first > 0 ? "Player" : "";
    match.username2 = second > 0 ? "Player" : "";
    match.score1 = score1;
    match.score2 = score2;
    match.winnerCsUserId = winner;
    return match;
  }
  // The first round has 8 matches. Seven of them have both players, so the last one decides
  // whether the round is full.
  std::vector<Match> EightWith(const Match& last) {
    std::vector<Match> matches(7, Pair(1, 2));
    matches.push_back(last);
    return matches;
  }
  // Builds the seats anew for the middle of round 1. The reference points into the seats member
  // and is valid until the next call. The name has to exist, because the search result is used
  // unchecked.
  const BracketSeat& Seat(const std::string& name) {
    seats = bracket.Seats(At(0.5));
    return *std::ranges::find(seats, name, &BracketSeat::ObjectName);
  }
  std::vector<BracketSeat> seats;
};
}  // namespace

TEST_F(Brackets, TheFirstRoundWaitsUntilEverybodyHasAnOpponent) {
  EXPECT_FALSE(bracket.IsRoundFull(1)) << "the first round should not be full without scores";
  // Just the first round waits for opponents, so a later one counts as full even without scores.
  EXPECT_TRUE(bracket.IsRoundFull(2));
  // An open seat keeps the round waiting, even if the other player already has a score. It stops
  // waiting if both scores are there, the open side has withdrawn or a winner is set. Two seats of
  // -1 are settled, but -1 against 0 is not.
  const std::pair<Match, bool> lasts[] = {{Pair(1, 2), true},           {Pair(1, 0), false},
                                          {Pair(1, 0, "34"), false},    {Pair(1, 0, "34", "36"), true},
                                          {Pair(1, 0, "", "WD"), true}, {Pair(0, 0, "", "", 5), true},
                                          {Pair(-1, -1), true},         {Pair(-1, 0), false}};
  for (const auto& [last, isFull] : lasts) {
    Play(1, EightWith(last));
    EXPECT_EQ(bracket.IsRoundFull(1), isFull) << last.csUserId1 << " " << last.csUserId2 << " " << last.score2;
    // The time of the round is shown only once the round is full.
    EXPECT_EQ(bracket.IsClockRunning(At(0.5)), isFull);
  }
  Play(1, std::vector<Match>(7, Pair(1, 2)));
  EXPECT_FALSE(bracket.IsRoundFull(1)) << "a round with a missing match should not be full";
}

TEST_F(Brackets, ARoundIsCompleteWhenNobodyCanChangeIt) {
  // Day 9 is long after the last round, which ends on day 4, and still nothing is complete.
  EXPECT_FALSE(bracket.IsRoundComplete(1, At(9))) << "no round should be complete without scores";
  bracket.scores->bracketTournamentScores.emplace();
  EXPECT_TRUE(bracket.IsRoundComplete(1, At(0.5))) << "a round without players should be complete";
  EXPECT_FALSE(bracket.IsRoundStarted(1, At(0.5)));

  // One match has both scores and seven have none, so the round has started but can still change
  // until its end.
  Play(1, EightWith(Pair(1, 2, "34", "36", 1)));
  EXPECT_FALSE(bracket.IsRoundComplete(1, At(0.5)));
  EXPECT_TRUE(bracket.IsRoundStarted(1, At(0.5)));
  EXPECT_TRUE(bracket.IsRoundComplete(1, At(1.5))) << "a round should be complete after its end";
  Play(1, std::vector<Match>(8, Pair(1, 2, "WD", "WD", 1)));
  EXPECT_TRUE(bracket.IsRoundComplete(1, At(0.5))) << "a round should be complete when all players have withdrawn";

  bracket.tournament->rounds.clear();
  EXPECT_FALSE(bracket.IsClockRunning(At(0.5)));
  // Without a tournament, the active round falls back to the first.
  bracket.tournament.reset();
  EXPECT_EQ(bracket.ActiveRound(), 1);
}

TEST_F(Brackets, EverySeatHasItsPlaceNameScoreAndLook) {
  StringTable::SetLanguageByCode("en");
  // Matches 0 to 3 sit on the left and 4 to 7 on the right, with two seats each. The seats count
  // from 0 on either side: left_1_3 is the second player of match 1, and right_1_0 the first
  // player of match 4.
  std::vector<Match> first(8, Pair(1, 2));
  first[0] = Pair(11, 12, "34", "36", 11);
  first[1] = Pair(13, 14, "", "WD");
  first[2].username1 = first[2].username2 = "-1";  // anonymous
  first[3] = Pair(-1, 15, "WD");                   // a seat that nobody took
  first[4] = Pair(0, 16);
  Play(1, first);
  struct Case {
    const char *place, *name, *score;
    SeatLook look;
    int userId;
  };
  // Match 4 has an open seat, so the round isn't full, and players without a result look inactive.
  // Player 14 has lost by withdrawing, although no winner is set. An open seat of the first round
  // has the user id 0, but seats of rounds without data have -1.
  const Case cases[] = {{"PlayerButton_left_1_0", "Player", "34", SeatLook::Winner, 11},
                        {"PlayerButton_left_1_1", "Player", "36", SeatLook::Loser, 12},
                        {"PlayerButton_left_1_2", "Player", "", SeatLook::FilledInactive, 13},
                        {"PlayerButton_left_1_3", "Player", "WD", SeatLook::Loser, 14},
                        {"PlayerButton_left_1_4", "Player 1", "", SeatLook::FilledInactive, 1},
                        {"PlayerButton_left_1_5", "Player 2", "", SeatLook::FilledInactive, 2},
                        {"PlayerButton_left_1_6", "Withdrawn 3", "WD", SeatLook::Empty, -1},
                        {"PlayerButton_right_1_0", "", "", SeatLook::Empty, 0},
                        {"PlayerButton_right_1_7", "Player", "", SeatLook::FilledInactive, 2},
                        {"PlayerButton_right_3_1", "", "", SeatLook::Empty, -1},
                        {"PlayerButton_right_4_1", "", "", SeatLook::Empty, -1}};
  for (const Case& one : cases) {
    const BracketSeat& seat = Seat(one.place);
    EXPECT_EQ(seat.name, one.name) << one.place;
    EXPECT_EQ(seat.score, one.score) << one.place;
    EXPECT_EQ(seat.look, one.look) << one.place;
    EXPECT_EQ(seat.userId, one.userId) << one.place;
  }
  // The rounds have 16, 8, 4 and 2 seats.
  EXPECT_EQ(seats.size(), 30u);
  Play(1, std::vector<Match>(8, Pair(1, 2)));
  EXPECT_EQ(Seat("PlayerButton_left_1_0").look, SeatLook::FilledActive)
      << "seats should be active once all players have opponents";

  bracket.tournament->type = TournamentType::SkillChallenge;
  // Scores are in hundredths, and a seat has little space, so larger scores lose decimals: 12345
  // is 123.45 and becomes 123.5, and 1234567 is 12345.67 and becomes 12346.
  for (const auto& [sent, shown] : {std::pair{"875", "8.75"}, {"12345", "123.5"}, {"1234567", "12346"}}) {
    Play(1, EightWith(Pair(1, 2, sent)));
    EXPECT_EQ(Seat("PlayerButton_right_1_6").score, shown);
  }
}

TEST_F(Brackets, OnlyADecidedFinalHasAChampion) {
  EXPECT_EQ(bracket.Champion(), 0);
  // A winner's id alone isn't enough. Both scores have to be there, or the other player must have
  // withdrawn. In the last case, the named winner has withdrawn and has no opponent, so there is
  // no champion.
  const std::pair<Match, int> finals[] = {{Pair(7, 9), 0},
                                          {Pair(7, 9, "33", "35", 7), 7},
                                          {Pair(7, 9, "33", "", 7), 0},
                                          {Pair(7, 9, "WD", "", 9), 9},
                                          {Pair(7, 0, "WD", "", 7), 0}};
  for (const auto& [final, champion] : finals) {
    Play(4, {final});
    EXPECT_EQ(bracket.Champion(), champion);
  }
  Play(4, {Pair(7, 9, "33", "35", 7)});
  // The winner of the final has a look of their own, unlike the winners of earlier rounds. The two
  // finalists sit on opposite sides.
  EXPECT_EQ(Seat("PlayerButton_left_4_0").look, SeatLook::Victory);
  EXPECT_EQ(Seat("PlayerButton_right_4_1").look, SeatLook::Loser);
}

namespace {
// Robin is in a bracket whose first round is on.
struct BracketOfSixteen : ::Home {
  using Command = Tournaments2021BracketLeaderboardCommand;
  static constexpr const char* id = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6302";

  // Waits until the panel is there and returns the running command. The caller has to end it
  // before opening another board.
  Ref<Command> Open() {
    const auto tournament = std::make_shared<BracketTournamentData>();
    tournament->id = id;
    tournament->shortId = 100002;
    const auto command = Command::Create(nullptr, tournament);
    command->Run();
    Await<BracketsPanel>();
    return command;
  }
  // Opens the bracket through the main menu, as after a round.
  Ref<Command> OpenAfterGame() {
    const auto link = std::make_shared<TournamentBracketLeaderboardDeepLink>();
    link->tournamentId = id;
    // Takes the session of the game just played, so a game must have been started before.
    link->gameSession = GameLogic::ActiveGameSession();
    Begin(link);
    Await<BracketsPanel>();
    return Ref<Command>(BaseCommand::FindCommand<Command>(BaseCommand::Root()));
  }
  // Returns the name of Robin's seat, or an empty string.
  std::string OwnSeat(int round) {
    for (const auto* seat : Find<BracketsPanel>()->gameObject->FindAllInChildren<BracketPlayerButton>()) {
      const std::string& name = seat->gameObject->name;
      // The round stands between two underscores, as the 1 in "PlayerButton_left_1_0". The seat
      // number at the end has none after it, so it can't be mistaken for a round. After the final,
      // round 5 matches no seat and the result is empty.
      const bool isOfRound = name.find("_" + std::to_string(round) + "_") != name.npos;
      if (isOfRound && Find<BracketsPanel>()->LookupUserId(name) == PlayerLogic::CurrentPlayer()->csUserId) return name;
    }
    return "";
  }
  // Puts a space after each visible text, so a seat with a name and a score reads "Robin 9 ". The
  // seat has to exist.
  std::string TextsOf(const std::string& seat) {
    std::string texts;
    for (const auto* label : world.Root()->FindByName(seat)->FindAllInChildren<Label>()) {
      if (label->gameObject->IsActiveInTree()) texts += label->Text() + " ";
    }
    return texts;
  }
  // Sends the requests for holes 1 to 9 directly instead of playing shots. They go to the active
  // game, so the player must have teed off.
  void PlayNineHoles() {
    for (int hole = 1; hole <= 9; ++hole) {
      const auto gimme = New<TakeGimmeRequest>();
      gimme->gameId = GameLogic::Game().gameId;
      gimme->holeNumber = hole;
      Send(gimme);
    }
  }
  // Advances the clocks of the server and the client.
  void LetPass(double hours) {
    // The server takes seconds and the client ticks: 12.5 hours are 45000 seconds. If just one
    // clock moved, the two would disagree about which round is on.
    server.LetTimePass(int(hours * 3600));
    Clock::SetByHand(Clock::UtcTicks() + std::int64_t(hours * TimeSpan::PerHour));
  }
};
}  // namespace

TEST_F(BracketOfSixteen, CanBePlayedAndWonThroughAllRounds) {
  for (int round = 1; round <= Bracket::rounds; ++round) {
    SCOPED_TRACE(round);
    const auto command = Open();
    ASSERT_NE(OwnSeat(round), "") << "Robin should have a seat in this round";
    // The seat in the next round must stay empty until this round is over.
    EXPECT_EQ(OwnSeat(round + 1), "");
    Click("ButtonTeeOff");
    // Teeing off ends the command by itself, with a result that tells to start the game.
    RunUntil([&] { return !command->IsRunning(); });
    ASSERT_EQ(command->result, Command::CommandResult::PLAY);
    EXPECT_EQ(GameLogic::Game().tournamentId, id);
    command->Destroy();
    PlayNineHoles();

    // The first round comes back through the main menu, and the others open the board directly, so
    // both ways are covered.
    const auto board = round == 1 ? OpenAfterGame() : Open();
    EXPECT_EQ(TextsOf(OwnSeat(round)), "Robin 9 ");
    EXPECT_TRUE(world.Root()->FindByName("ButtonTeeOff")->IsActiveInTree())
        << "Robin should be able to play the match again";
    Photograph("bracket-round-" + std::to_string(round));
    // Belongs to the open board, so it is used just until the board is destroyed below.
    const GameObject* clock = world.Root()->FindByName("clockOne");
    EXPECT_TRUE(clock->IsActive());
    LetPass(12.5);
    world.Step();
    EXPECT_FALSE(clock->IsActive()) << "the clock should disappear when the round is over";
    if (round < Bracket::rounds) {
      // The board stays open, so it has to fetch the next round by itself once the time is up.
      RunUntil([&] { return OwnSeat(round + 1) != ""; });
      world.Step();
      EXPECT_TRUE(clock->IsActive()) << "the clock should show the time for the next match";
      EXPECT_TRUE(world.Root()->FindByName("ButtonTeeOff")->IsActiveInTree());
      Photograph("bracket-next-" + std::to_string(round));
    }
    board->Destroy();
    RunUntil([&] { return !Find<BracketsPanel>(); });
  }
  const auto over = Open();
  EXPECT_FALSE(world.Root()->FindByName("ButtonTeeOff")->IsActiveInTree());
  Photograph("bracket-over");
  over->Exit();

  // The rounds have already caused such requests, so just an increase shows that the notice has
  // made its own.
  const int lookUps = CallsOf("GetTournamentInfo");
  const auto unseen = TournamentResultsCommand::Create(nullptr);  // closed unseen, as when a game begins
  unseen->Run();
  RunUntil([&] { return CallsOf("GetTournamentInfo") > lookUps; });
  // Destroyed before it was allowed to appear. The result must not count as seen, because the next
  // notice still has to show it.
  unseen->Destroy();
  const auto notice = TournamentResultsCommand::Create(nullptr);
  notice->SetPopupAllowed(true);
  notice->Run();
  Await<TournamentResultsPanel>();
  Click("ButtonShowResults");
  Photograph("bracket-won");
  EXPECT_FALSE(world.Root()->FindByName("playerEntry")->IsActiveInTree()) << "the winner should not get a second row";
  // Nine strokes on nine holes give 27 under par. Four such rounds added up would read -108.
  EXPECT_NE(TextsOf("winnerEntry").find(" -27 "), std::string::npos)
      << "the score should be that of the final alone: " << TextsOf("winnerEntry");
}

TEST_F(BracketOfSixteen, StopsLoadingWhenAnotherScreenOpens) {
  // Holds back the scores until the release below, so the command is caught in the middle of
  // loading.
  server.Fault("operation=GetBracketTournamentScores&kind=hold&times=0");
  const auto link = std::make_shared<TournamentBracketLeaderboardDeepLink>();
  link->tournamentId = id;
  link->gameSession = std::make_shared<GameSession>();
  Begin(link);
  // The panel can't be awaited here, because it needs the scores. The running command is the sign
  // that loading has begun.
  RunUntil([&] { return BaseCommand::FindCommand<Command>(BaseCommand::Root()) != nullptr; });
  for (int i = 0; i < 5; ++i) world.Step(0.1);
  menu->DispatchDeepLink(std::make_shared<FriendsDeepLink>());
  // Lets the scores arrive only after the other screen was asked for, when the bracket no longer
  // has a use for them.
  server.Post(server.Http() + "/control/release", "");
  RunUntil([&] { return BaseCommand::FindCommand<FriendsCommand>(BaseCommand::Root()) != nullptr; });
  // Two seconds in which the late reply could still open the bracket over the friends screen.
  for (int i = 0; i < 20; ++i) {
    world.Step(0.1);
    LetServerAnswer();
  }
  EXPECT_FALSE(Find<BracketsPanel>());
  EXPECT_FALSE(BaseCommand::FindCommand<Command>(BaseCommand::Root()));
}
