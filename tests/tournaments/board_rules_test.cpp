// Tests the contents of the tournament leaderboards, without a screen.
#include <gmock/gmock.h>

#include "core/strings/StringTable.h"
#include "engine/object/World.h"
#include "net/transport/ClientSession.h"
#include "state/player/Player.h"
#include "tournaments/PagedLeaderboard.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/boards/BoardContent.h"
#include "tournaments/boards/TournamentStanding.h"
#include "tournaments/boards/paged/RoundCall.h"

namespace {
using testing::ElementsAre;
using Rows = std::vector<TournamentLeaderboardData>;

// Tests fill details and rows, then build a board from them through Source(). GoogleTest creates a
// new fixture for each test, so both start empty. The session and the string table are reached
// statically and outlive a test, so the constructor sets them again every time.
struct TournamentBoards : testing::Test {
  World world;
  TournamentData details;
  Rows rows;

  TournamentBoards() {
    StringTable::SetLanguageByCode("en");
    const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
    player->userId = "me";
    player->username = "Robin";
    // Add() hands out ids from 101 upwards, so no generated row counts as the player's own unless
    // a test gives it the id 1.
    player->csUserId = 1;
    details.isCreditPrize = true;
  }
  // The returned reference is valid only until the next Add(), because the vector may move its
  // rows when it grows.
  TournamentLeaderboardData& Add(int position, Tier tier = Tier::Pro, const std::string& score = "70") {
    TournamentLeaderboardData& row = rows.emplace_back();
    row.position = position;
    row.tier = tier;
    row.finalScore = score;
    // The new row is already counted here, so the first one gets the id 101 and the name "p1".
    // Names follow the order of adding, not the position.
    row.csUserId = 100 + int(rows.size());
    row.userId = row.username = "p" + std::to_string(rows.size());
    return row;
  }
  // Called again for every board, so that each one is built from the current details and rows.
  BoardContent::Source Source() { return {details, &details, rows}; }
  void HaveCut(CutlineType type, int value) {
    // The cut belongs to a round, so one has to exist first. A first round that is already there
    // is kept, and repeated calls just replace its cut.
    details.rounds.resize(1);
    details.rounds[0].cutline = Cutline{type, value};
  }
  static std::vector<std::string> Names(const std::vector<Standing>& standings) {
    std::vector<std::string> names;
    for (const Standing& one : standings) names.push_back(one.name);
    return names;
  }
};
}  // namespace

TEST_F(TournamentBoards, ShowTheLeadersAboveTheList) {
  // Two rows share place 1, and place 2 is skipped, as after a tie.
  for (const int position : {1, 1, 3, 4}) Add(position);
  const auto calendar = BoardContent::OfCalendar(Source(), Tier::Default);
  EXPECT_THAT(Names(calendar.leaders), ElementsAre("p1")) << "a player tied with the leader should follow in the list";
  EXPECT_THAT(Names(calendar.standings), ElementsAre("p2", "p3", "p4"));
  // Unlike the calendar board, this one puts everybody who shares first place above the list.
  const auto current = BoardContent::OfCurrent(Source());
  EXPECT_THAT(Names(current.leaders), ElementsAre("p1", "p2"));

  // The ready-go board takes its leader from this field and not from the first row. With p2 as the
  // leader, p1 has to stay in the list, though it was added first.
  details.tournamentLeader = rows[1];
  const auto readyGo = BoardContent::OfReadyGo(Source());
  EXPECT_THAT(Names(readyGo.leaders), ElementsAre("p2"));
  EXPECT_THAT(Names(readyGo.standings), ElementsAre("p1", "p3", "p4"));
}

TEST_F(TournamentBoards, ListOneTierButShowTheOverallLeader) {
  Add(1, Tier::Master);
  Add(2, Tier::Pro);
  Add(3, Tier::Amateur);
  // The tier filters just the list. The leader is p1 from the Master tier, though Amateur is asked
  // for.
  const auto board = BoardContent::OfCalendar(Source(), Tier::Amateur);
  EXPECT_THAT(Names(board.leaders), ElementsAre("p1"));
  EXPECT_THAT(Names(board.standings), ElementsAre("p3"));
}

TEST_F(TournamentBoards, AddThePlayersOwnRowIfNotListed) {
  Add(1);
  // Place 57 is far below the single listed row, so the player can only appear in a row of their
  // own.
  details.playerPosition.emplace().position = 57;
  details.playerPosition->csUserId = 1;
  details.playerPosition->finalScore = "88";
  for (const auto& board : {BoardContent::OfCalendar(Source(), Tier::Default), BoardContent::OfReadyGo(Source()),
                            BoardContent::OfCurrent(Source())}) {
    ASSERT_TRUE(board.own);
    // The position above has no username, so the name has to come from the signed-in player.
    EXPECT_EQ(board.own->name, "Robin");
    EXPECT_EQ(board.own->place, "57");
    EXPECT_TRUE(board.own->isOwn && board.own->id.empty()) << "the own row should not open a profile";
  }
  // Now a listed row has the player's id. A separate row would show the player twice.
  Add(57).csUserId = 1;
  EXPECT_FALSE(BoardContent::OfCalendar(Source(), Tier::Default).own);
}

TEST_F(TournamentBoards, PlaceTheCutLineByTournamentKind) {
  for (int position = 1; position <= 6; ++position) Add(position);
  // Gives the number of list rows above the first cut line, or -1 if the board has no line.
  const auto placeOf = [](const BoardContent& board) { return board.lines.empty() ? -1 : board.lines.front().after; };
  const auto calendar = [&] { return placeOf(BoardContent::OfCalendar(Source(), Tier::Default)); };
  const auto readyGo = [&] { return placeOf(BoardContent::OfReadyGo(Source())); };

  HaveCut(CutlineType::TopPlayers, 3);
  // The leader p1 now stands above the ready-go list, which begins with p2. The top 3 are then p1,
  // p2 and p3, so the line comes after 2 rows of the list.
  details.tournamentLeader = rows[0];
  EXPECT_EQ(calendar(), 3) << "the cut should count the places in the list";
  EXPECT_EQ(readyGo(), -1) << "only a challenge should show a cut here";
  details.type = TournamentType::SkillChallenge;
  EXPECT_EQ(readyGo(), 2) << "the cut should also count the leader above the list";
  // All six players are within this cut: the leader and the five in the list.
  HaveCut(CutlineType::TopPlayers, 6);
  EXPECT_EQ(readyGo(), -1) << "a cut with nobody below should be hidden";

  // For a percentage, the place comes from cutlinePosition and isn't worked out from the rows.
  // Half of six rows would be 3, but the line is expected after 4.
  HaveCut(CutlineType::TopPercent, 50);
  details.cutlinePosition = -1;
  EXPECT_EQ(calendar(), -1) << "a cut at an unknown position should be hidden";
  details.cutlinePosition = 4;
  EXPECT_EQ(calendar(), 4);

  // Strokes don't tell a place. Six rows leave five below the leader, so 5 is the end of the list.
  HaveCut(CutlineType::WithinShotsOfLeader, 5);
  details.cutlinePosition = -1;
  EXPECT_EQ(calendar(), 5) << "a cut by strokes should be at the end of the list";

  // The player is below the listed rows, and may still make the cut.
  HaveCut(CutlineType::TopPlayers, 50);
  // Place 45 is within the top 50 but not among the six rows. A line at the end of the list would
  // wrongly put the player below the cut.
  details.playerPosition.emplace().position = 45;
  details.playerPosition->finalScore = "88";
  EXPECT_EQ(calendar(), -1);
  details.playerPosition.reset();
  details.cutlinePosition = 4;

  // A sequenced tournament has only the cut's position, not its type.
  HaveCut(CutlineType::None, 0);
  // A known position isn't enough in the default mode: without a cut type, no line is shown.
  EXPECT_EQ(calendar(), -1);
  details.tournamentMode = TournamentMode::Sequenced;
  const auto board = BoardContent::OfCalendar(Source(), Tier::Default);
  // The number in the text is the cutlinePosition set above.
  EXPECT_EQ(board.lines.front().text, "( Top 4 and ties go on )");
  details.reason = PlayerTournamentStatusReason::EnteredCompletedTourneyOver;
  EXPECT_EQ(calendar(), -1);
  details.rounds.clear();
  EXPECT_EQ(calendar(), -1) << "there should be no cut without rounds";
}

TEST_F(TournamentBoards, FormatScoresRoundsAndPrizes) {
  // Passes no tournament details, so the text depends on the row's score and the tournament type
  // alone.
  const auto finalScore = [&](const char* score, TournamentType type) {
    TournamentLeaderboardData row;
    row.finalScore = score;
    return TournamentStanding::Of(row, type, nullptr).score;
  };
  EXPECT_EQ(finalScore("71", TournamentType::StrokePlay), "71");
  // Skill challenges send hundredths, so 12345 becomes 123.45.
  EXPECT_EQ(finalScore("12345", TournamentType::SkillChallenge), "123.45");
  // A score that isn't a positive number counts as withdrawn.
  for (const char* none : {"0", "", "-3", "DQ"}) EXPECT_EQ(finalScore(none, TournamentType::StrokePlay), "WD") << none;

  PagedLeaderboardData paged;
  // Positions in paged data count from 0, so 56 is shown as place 57.
  paged.pos = 56;
  paged.totalScore = "140";
  paged.winnings = 1250;
  // The third round has a score of 0, but the current round is 2 of 3, so it is shown as a dash
  // and not as "WD".
  for (const char* score : {"70", "70", "0"}) paged.roundScores.push_back({score});
  details.numberOfRounds = 3;
  details.currentRound = 2;
  details.endDate = DateTime::UtcNow() + TimeSpan::FromDays(1);
  const Standing standing = TournamentStanding::Of(paged, TournamentType::StrokePlay, &details);
  EXPECT_EQ(standing.place, "57");
  EXPECT_EQ(standing.prize, "1,250");
  EXPECT_THAT(standing.columns, ElementsAre("70", "70", "-")) << "a round that hasn't begun should show a dash";
  paged.winnings = 0;
  EXPECT_EQ(TournamentStanding::Of(paged, TournamentType::StrokePlay, &details).prize, "");
  // With a single round, a column would just repeat the total score.
  details.numberOfRounds = 1;
  EXPECT_TRUE(TournamentStanding::Of(paged, TournamentType::StrokePlay, &details).columns.empty());
}

TEST_F(TournamentBoards, StartWithThePlayersTierOrTheHighestTier) {
  const auto tierFor = [&](std::vector<std::string> codes, Tier player) {
    details.tierCodes = std::move(codes);
    return TournamentLogic::TierOfRanking(details, player);
  };
  EXPECT_EQ(tierFor({"Default"}, Tier::Master), Tier::Default);
  EXPECT_EQ(tierFor({"Amateur", "Pro"}, Tier::Amateur), Tier::Amateur);
  EXPECT_EQ(tierFor({"Amateur", "Pro"}, Tier::Master), Tier::Pro)
      << "a player above all tiers should get the highest tier";
  EXPECT_EQ(tierFor({}, Tier::Master), std::nullopt);
}

// ---- The round that can be started from the board
TEST_F(TournamentBoards, OfferOnlyRoundsThatCanBePlayedNow) {
  using Status = PlayerTournamentStatus;
  using Play = TournamentRoundType;
  // Each row is a tournament state with the expected label, button and flag. In the fourth row,
  // the Single first round has been played, so "Round 2" is named without a button, and isToBegin
  // is set. In the third, the first round is Unlimited and is offered again.
  const struct {
    Status status;
    std::vector<Play> rounds;
    int current;
    const char *round, *action;
    bool isToBegin;
  } rows[] = {
      {Status::NeedsToPlay, {Play::Unlimited}, 1, "", "Play", false},
      {Status::Played, {Play::Single}, 1, "", "", false},
      {Status::Played, {Play::Unlimited, Play::Single}, 1, "Round 1", "Play", false},
      {Status::Played, {Play::Single, Play::Single}, 1, "Round 2", "", true},
      {Status::NeedsToPlay, {Play::Single, Play::Single}, 2, "Round 2", "", false},
      {Status::Played, {Play::Unlimited, Play::Single}, 2, "Tournament", "", false},
      {Status::NeedsToPlay, {}, 1, "", "", false},
      {Status::NotEntered, {Play::Single}, 1, "Enter", "Enter", false},
  };
  // The label "Enter" in the last row needs a closing date. The checks after the loop remove it
  // again.
  details.enterCloseDate = DateTime(2026, 5, 4);
  for (const auto& row : rows) {
    details.status = row.status;
    details.currentRound = row.current;
    details.rounds.clear();
    for (const Play play : row.rounds) details.rounds.emplace_back().playType = play;
    const RoundCall call = RoundCall::Of(details);
    // The difference of the pointers is the row's index, which tells in a failure message which
    // case went wrong.
    SCOPED_TRACE(&row - rows);
    EXPECT_EQ(call.round, row.round);
    EXPECT_EQ(call.action, row.action);
    EXPECT_EQ(call.isToBegin, row.isToBegin);
    EXPECT_EQ(call.status, "");
  }
  // The details still hold the last row of the table, a tournament that the player hasn't entered.
  details.enterCloseDate = {};
  EXPECT_EQ(RoundCall::Of(details).round, "") << "only the button should be shown without a closing date";
  details.tournamentMode = TournamentMode::ReadyGo;
  EXPECT_EQ(RoundCall::Of(details).round, "") << "a ready-go tournament should not name its round";
  EXPECT_EQ(RoundCall::Of(details).action, "Enter");
  details.status = Status::Entered;
  details.rounds.emplace_back().playType = Play::Unlimited;
  // The reason overrules the status: an entered tournament gets no button before its start.
  details.reason = PlayerTournamentStatusReason::EnteredNotStarted;
  EXPECT_EQ(RoundCall::Of(details).action, "") << "a round that hasn't begun should not be offered";
  details.status = Status::MissedCut;
  EXPECT_EQ(RoundCall::Of(details).status, "Missed the cut");
  EXPECT_EQ(RoundCall::Of(details).action, "");
}
