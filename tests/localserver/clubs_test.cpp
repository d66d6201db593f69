/*
 * Plays a club member's week against a local server and checks what the club features answer. The
 * fixture gives each test its own server and client; its helpers send one operation, and either
 * search the reply as text or parse it to read single figures. Scores are earned by playing nine
 * gimmes with BeginRound and PlayRound, so a test signs in first, reads a figure, plays, and
 * compares. Time is moved on the server's side, which lets a test end a week or make a player
 * absent without waiting.
 */
#include <gmock/gmock.h>
#include <pugixml.hpp>

#include "localserver/RawClient.h"

using testing::HasSubstr;
using testing::Not;

namespace {

class LocalServerClubs : public testing::Test {
 protected:
  // The parameters are bare "Key":"value" pairs without braces around them. Only the body is kept,
  // so a refusal shows up as an ERR other than "0" or as missing text.
  std::string Game(const std::string& operation, const std::string& parameters = "") {
    return client.Game(kGameServer, operation, parameters).body;
  }
  std::string Events() { return client.Game(kGenericRouter, "GetEvents", "").body; }
  std::string Profile(const std::string& player) {
    return Game("GetProfile", R"("UserId":")" + player +
                                  R"(","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")");
  }
  // Takes the first Credits attribute anywhere in the profile. pugixml turns a missing attribute
  // into 0, so a failed request reads as an empty balance.
  int Credits() {
    pugi::xml_document profile;
    profile.load_string(Profile("Alex").c_str());
    return profile.select_node("//@Credits").attribute().as_int();
  }
  // Signs in again after the jump, so that the following calls belong to a session begun at the
  // new time.
  void PassDays(int days) {
    server.LetTimePass(days * 24 * 3600);
    client.SignIn("Alex", "larkclub5");
  }

  // The whole setup travels in one Name value, split by semicolons. The returned GameId is needed
  // for each gimme and pass of that round.
  std::string BeginRound(const std::string& course = "LARK") {
    const std::string name = R"("Name":"Type=1;CourseId=)" + course + R"(;NumOfHoles=front_9;MP=1;Mode=1")";
    return AttributeOf(client.Game(kGameServer, "GameSetup", name), "GameId");
  }
  // Every gimme is an ace, since no stroke has been played.
  std::string PlayRound(const std::string& game) {
    // Holes count from 1, and the nine of them match the front_9 that BeginRound asks for.
    for (int hole = 1; hole <= 9; ++hole) {
      Game("TakeGimme", "\"GameId\":\"" + game + R"(","HoleNumber":")" + std::to_string(hole) + '"');
    }
    // Events are handed out once, so a test that wants to see them has to use this return value
    // instead of calling Events again.
    return Events();
  }

  pugi::xml_document Board(const std::string& operation, const std::string& parameters = "") {
    pugi::xml_document document;
    document.load_string(Game(operation, parameters).c_str());
    return document;
  }
  // Week 0 is the running week and -1 the one before. The type "1" ranks the members within the
  // player's club, "0" ranks clubs against each other. Pages count from 1.
  pugi::xml_document Experience(int week, bool isOfMembers, int page = 1) {
    return Board("GetCCXPLeaderboard", R"("CountryClubLeaderboardWeekOffset":")" + std::to_string(week) +
                                           R"(","CountryClubLeaderboardType":")" + (isOfMembers ? "1" : "0") +
                                           R"(","PageNumber":")" + std::to_string(page) + '"');
  }
  // Takes the same week and type as Experience, but the week goes under another key and there are
  // no pages.
  pugi::xml_document Goals(int week, bool isOfMembers) {
    return Board("GetCCGoalLeaderboard", R"("CountryClubGoalWeekIndex":")" + std::to_string(week) +
                                             R"(","CountryClubLeaderboardType":")" + (isOfMembers ? "1" : "0") + '"');
  }
  // The own entry is a node apart from the listed rows, so it can be read even if its row is on
  // another page. A missing figure reads as 0.
  static int Own(const pugi::xml_document& board, const char* figure) {
    return board.select_node("//MyCountryClubLeaderboardData").node().attribute(figure).as_int();
  }

  // Must be declared before the client, which is constructed from it.
  LocalServer server;
  RawClient client{server};
};

TEST_F(LocalServerClubs, WeeklyGoalsCountPayAndReset) {
  client.SignIn("Alex", "larkclub5");
  const auto before = Experience(0, true);
  EXPECT_EQ(Own(before, "Score"), 683);
  const std::string news = PlayRound(BeginRound());
  EXPECT_THAT(news, HasSubstr(R"(GoalId="DAILY_PLAY_ROUND")"));
  EXPECT_THAT(news, HasSubstr(R"(GoalId="WEEKLY_SCORE_BIRDIES_ON_COURSE")"));
  EXPECT_THAT(news, HasSubstr(R"(Code="188")")) << "35 + 25 stars should reach the milestone of 50";
  // The two goals add up to 35 + 25 = 60, while the claimed milestone stays at the threshold that
  // was passed, 50.
  EXPECT_THAT(Game("GetCCGoalMilestones"), HasSubstr(R"(CurrentProgress="60" ClaimedMilestone="50")"));
  // Nine holes have to bring more than 20 points each, so the score must exceed 683 + 180 = 863.
  EXPECT_GT(Own(Experience(0, true), "Score"), 683 + 9 * 20);
  // Each of the nine aces counts once: 12 + 9 = 21. The same 21 is looked for again after the week
  // has ended.
  EXPECT_EQ(Own(Goals(0, true), "Score"), 12 + 9) << "the score should keep growing after the goal is reached";
  EXPECT_THAT(Game("GetCCLeaderboardOverview"), HasSubstr(R"(IsGoalComplete="true")"));

  EXPECT_THAT(Game("GiftCCGoalLeaderboardCredits", R"("Credits":"500","CountryClubLeaderboardDataType":"0")"),
              HasSubstr("ERR=\"0\""));
  const auto board = Goals(0, true);
  EXPECT_EQ(std::string(board.select_node("//Leaderboard/e[1]").node().attribute("Name").value()), "Alex");
  EXPECT_EQ(board.select_node("//Leaderboard/e[1]/Rewards/e").node().attribute("Quantity").as_int(), 530);

  // While the week is still running, the results are those of the week before, hence the
  // comparison with offset -1.
  EXPECT_THAT(Game("GetCCLeaderboardResults"),
              HasSubstr("CCXPLeaderboardRank=\"" + std::to_string(Own(Experience(-1, true), "Rank")) + '"'));
  // Five days cross the end of the week. What was week 0 can now be found at offset -1, and the
  // new week 0 starts with no score and no progress.
  PassDays(5);
  const std::string results = Game("GetCCLeaderboardResults");
  EXPECT_THAT(results, HasSubstr(R"(IsLeaderboardRewardNew="true")"));
  EXPECT_THAT(results, HasSubstr("CCGoalLeaderboardRank"));
  EXPECT_THAT(results, HasSubstr(R"(Type="AddCredits")"));
  EXPECT_EQ(Own(Goals(-1, true), "Score"), 21);
  EXPECT_EQ(Own(Goals(0, true), "Score"), 0);
  EXPECT_THAT(Game("GetCCGoals"), HasSubstr(R"(GoalType="WEEKLY_ONE_PUTTS_ON_COURSE" Progress="0")"));
  EXPECT_THAT(Game("GetCCGoalMilestones"), HasSubstr(R"(CurrentProgress="0" ClaimedMilestone="0")"));

  // Each notice is repeated until the client reports it as shown.
  const auto seen = [&](const char* tells, const char* forget, const char* figure, const std::string& more) {
    const std::string reply = Game(tells), begin = std::string(figure) + "=\"";
    const auto at = reply.find(begin) + begin.size();
    const std::string time = reply.substr(at, reply.find('"', at) - at);
    // Catches an empty or zero time here, before it is reported back as viewed.
    EXPECT_GT(time.size(), 10U) << reply;
    Game(forget, more + '"' + figure + R"(":")" + time + '"');
    EXPECT_THAT(Game(tells), Not(HasSubstr(begin)));
  };
  seen("GetCCLatestMilestone", "SetCCMilestoneViewed", "UtcClaimDate",
       R"("CountryClubMilestoneId":"4c7a1e52-9d3b-4f80-8e16-2b5c9a0d1f50",)");
  seen("GetCCLeaderboardResults", "SetCCLeaderboardResultsViewed", "CCLeaderboardWeekStart", "");
}

TEST_F(LocalServerClubs, LeaderboardClubsHaveProfilesAndMembers) {
  client.SignIn("Alex", "larkclub5");
  const auto first = Experience(0, false);
  EXPECT_EQ(first.select_node("//CountryClubLeaderboardData").node().attribute("PageCount").as_int(), 3);
  EXPECT_EQ(first.select_nodes("//Leaderboard/e").size(), 100U);
  const int rank = Own(first, "Rank");
  EXPECT_GT(rank, 100) << "clubs with many more members should be ranked higher";
  // Turns a rank that counts from 1 into a page and a row of 100 entries. Rank 237 gives page 236
  // / 100 + 1 = 3 and row 36; rank 200 is still on page 2, in row 99.
  const auto ownPage = Experience(0, false, (rank - 1) / 100 + 1);
  const auto own = ownPage.select_nodes("//Leaderboard/e")[std::size_t(rank - 1) % 100];
  EXPECT_EQ(own.node().attribute("CsId").as_int(), 301);

  const std::string best = first.select_node("//Leaderboard/e[1]").node().attribute("CsId").value();
  EXPECT_THAT(Game("GetCountryClubInfo", R"("csClubId":")" + best + '"'), HasSubstr("CountryClubLevel=\"10\""));
  const auto members = Board("GetCountryClubMembers", R"("csClubId":")" + best + '"');
  ASSERT_GT(members.select_nodes("//CountryClubMembers/e").size(), 2U);
  const std::string member = members.select_node("//CountryClubMembers/e").node().attribute("Username").value();
  EXPECT_THAT(Profile(member), HasSubstr("CsCountryClubId=\"" + best));
  // A week that has not begun is refused.
  EXPECT_THAT(Experience(1, false).document_element().attribute("ERR").value(), Not(std::string("0")));
}

TEST_F(LocalServerClubs, GainTwiceAsMuchWithAPass) {
  client.SignIn("Alex", "larkclub5");
  // Two figures are followed side by side: Alex's score on the leaderboard and the experience of
  // the whole club.
  const auto score = [&] { return Own(Experience(0, true), "Score"); };
  const auto grown = [&] {
    const auto club = Board("GetCountryClubInfo", R"("csClubId":"301")");
    return club.select_node("//@CountryClubExperience").attribute().as_int();
  };
  const int atFirst = score(), grownAtFirst = grown();
  PlayRound(BeginRound());
  const int gained = score() - atFirst;
  const std::string game = BeginRound(), use = "\"GameId\":\"" + game + '"';
  EXPECT_THAT(Game("UsePass", use), HasSubstr("ERR=\"0\""));
  EXPECT_THAT(Game("UsePass", use), Not(HasSubstr("ERR=\"0\""))) << "a game should accept only one pass";
  EXPECT_THAT(Game("UseSuperPass", use), Not(HasSubstr("ERR=\"0\"")));
  PlayRound(game);
  // With 200 points for the plain round, the round with a pass has to add 400, and the club has to
  // grow by 600 in total.
  EXPECT_EQ(score() - atFirst - gained, 2 * gained);
  EXPECT_EQ(grown() - grownAtFirst, 3 * gained) << "the club should grow by the experience on the leaderboard";
  EXPECT_THAT(Game("UseSuperPass", "\"GameId\":\"" + BeginRound() + '"'), HasSubstr("ERR=\"0\""));
  EXPECT_THAT(Profile("Alex"), HasSubstr("PassCount=\"2\""));
}

TEST_F(LocalServerClubs, JoinRequestsReachADirectorWhoWasAway) {
  client.SignIn("Alex", "larkclub5");
  // Ten minutes without a call from Alex, so that the request arrives while he is away.
  server.LetTimePass(600);
  RawClient casey(server);
  casey.SignIn("Casey", "first9");
  // Requests to the store side carry a token, which can be fetched once the player has signed in.
  casey.token = casey.Store("/auth/token", "id=").body;
  EXPECT_EQ(casey.Store("/countryclub/301/join", "countryClubId=301").body, "Requested");
  EXPECT_THAT(Events(), testing::AllOf(HasSubstr("Code=\"124\""), HasSubstr("Username=\"Casey\"")));
}

TEST_F(LocalServerClubs, LevelUpNoticeStaysUntilMarkedAsRead) {
  client.SignIn("Alex", "larkclub5");
  EXPECT_THAT(Profile("Alex"), Not(HasSubstr("club-301-level-8")));
  // Passes shorten the way to the next level, and the limit of 12 rounds ends the loop if the
  // notice never comes.
  for (int i = 0; i < 12 && Profile("Alex").find("club-301-level-8") == std::string::npos; ++i) {
    const std::string game = BeginRound();
    Game("UsePass", "\"GameId\":\"" + game + '"');
    PlayRound(game);
  }
  EXPECT_THAT(Profile("Alex"), HasSubstr("club-301-level-8"));
  EXPECT_THAT(Game("GetCountryClubInfo", R"("csClubId":"301")"),
              testing::AllOf(HasSubstr("CountryClubLevel=\"8\""), HasSubstr("CountryClubMemberLimit=\"76\"")));
  Game("MarkMessageAsRead", R"("MessageType":"6","MessageId":"club-301-level-8","DoNotShow":"1")");
  EXPECT_THAT(Profile("Alex"), Not(HasSubstr("club-301-level-8")));
}

TEST_F(LocalServerClubs, GiftsAreChargedForActiveMembersOnly) {
  client.SignIn("Alex", "larkclub5");
  client.token = client.Store("/auth/token", "id=").body;
  EXPECT_THAT(client.Store("/countryclub/301/members/active", "ignore=").body, HasSubstr(">2<"));
  PlayRound(BeginRound());
  // Alex's own round makes him active, which raises the count from 2 to 3.
  EXPECT_THAT(client.Store("/countryclub/301/members/active", "ignore=").body, HasSubstr(">3<"));
  const int before = Credits();
  client.Store("/zazuraz/item/JEX_TICKET_OPTION_SET/gift/countryclub", "groupKey=25+passes");
  // Alex does not pay for himself, so 2 of the 3 active members count: 37 * 2 * 25 = 1850, of
  // which 92 percent are 1702. Dividing last keeps the integer result exact.
  EXPECT_EQ(Credits(), before - 37 * 2 * 25 * 92 / 100);
}

}  // namespace
