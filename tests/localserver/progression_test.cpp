#include <gmock/gmock.h>
#include <regex>

#include "localserver/RawClient.h"
#include "localserver/Stroke.h"

using testing::HasSubstr;
using testing::Not;

namespace {

class LocalServerProgress : public testing::Test {
 protected:
  std::string Game(const std::string& operation, const std::string& parameters = "") {
    return client.Game(kGameServer, operation, parameters).body;
  }
  std::string Events() { return client.Game(kGenericRouter, "GetEvents", "").body; }

  LocalServer server;
  RawClient client{server};
};

TEST_F(LocalServerProgress, GoalsBringStarsAndStarsBringRewards) {
  client.SignIn("Robin", "green18");
  const auto redeem = [&](const char* goal) {
    return Game("RedeemPlayerGoal", std::string(R"("IncludeFte":"1","GoalId":")") + goal + R"(","GoalName":"x")");
  };
  EXPECT_THAT(Game("GetPlayerGoalAchievementNotification", R"("IncludeFte":"1")"),
              HasSubstr("IsGoalsReadyToClaim=\"true\""));
  EXPECT_THAT(Game("RedeemPlayerGoalMilestone", R"("Milestone":"40")"), Not(HasSubstr("ERR=\"0\"")));
  EXPECT_THAT(redeem("g-1"), Not(HasSubstr("ERR=\"0\""))) << "an unfinished goal should not be redeemable";
  EXPECT_THAT(redeem("g-2"), HasSubstr("CurrentProgress=\"41\""));
  EXPECT_THAT(redeem("g-2"), Not(HasSubstr("ERR=\"0\""))) << "a goal should be redeemable only once";
  EXPECT_THAT(Game("RedeemPlayerGoalMilestone", R"("Milestone":"40")"),
              testing::AllOf(HasSubstr("AddCredits"), Not(HasSubstr("JEX_PLUS_MEMBER"))));
  EXPECT_THAT(Events(), HasSubstr("Credits=\"4220\""));
  EXPECT_THAT(Game("GetPlayerGoalMilestones", R"("IncludeFte":"1")"), HasSubstr("NONE=\"40\""));
}

// A reached goal pays its stars when it ends, even if nobody redeems it. The rewards for all stars are paid at the end
// of the week.
TEST_F(LocalServerProgress, UnclaimedRewardsArePaidAtTheEndOfTheWeek) {
  constexpr int kDay = 24 * 3600;
  client.SignIn("Robin", "green18");
  const auto stars = [&] { return Game("GetPlayerGoalMilestones", R"("IncludeFte":"1")"); };
  const std::string letter = "subject=\"Your goals of the week\"";
  EXPECT_THAT(stars(), HasSubstr("CurrentProgress=\"36\""));
  server.LetTimePass(kDay);
  EXPECT_THAT(stars(), testing::AllOf(HasSubstr("CurrentProgress=\"41\""), HasSubstr("NONE=\"20\"")));
  EXPECT_THAT(Game("GetItemInboxContent"), Not(HasSubstr(letter)));

  server.LetTimePass(20 * kDay);  // a week ends three times
  EXPECT_THAT(stars(), testing::AllOf(HasSubstr("CurrentProgress=\"0\""), HasSubstr("NONE=\"0\"")));
  const std::string news = Events();
  EXPECT_THAT(news, testing::AllOf(HasSubstr("Code=\"172\""), HasSubstr("Quantity=\"20\""), HasSubstr("AddCredits"),
                                   Not(HasSubstr("AddCoins"))))
      << "rewards that were already collected should not be paid again";
  const std::string inbox = Game("GetItemInboxContent");
  EXPECT_EQ(inbox.find(letter), inbox.rfind(letter));
  std::smatch id;
  ASSERT_TRUE(std::regex_search(news, id, std::regex("gameEntityId=\"([^\"]+)\"[^>]*><mainComponent[^>]*Your goals")));
  EXPECT_THAT(Game("CollectItemInboxReward", "\"GameEntityId\":\"" + id[1].str() + '"'), HasSubstr("ERR=\"0\""));
  EXPECT_THAT(Events(), HasSubstr("Credits=\"4220\""));
}

TEST_F(LocalServerProgress, OnlyRankedRoundsCountForGoalsAndAchievements) {
  client.SignIn("Alex", "larkclub5");
  const auto redeemBestScore = [&] { return Game("RedeemAchievementRewards", R"("AchievementId":"BEST_SCORE_BOF")"); };
  const auto play = [&](const std::string& mode) {
    const std::string name = R"("Name":"Type=1;CourseId=LARK;NumOfHoles=full_18;MP=1;Mode=)" + mode + '"';
    const std::string game = AttributeOf(client.Game(kGameServer, "GameSetup", name), "GameId");
    for (int hole = 1; hole <= 18; ++hole) {
      Game("TakeGimme", "\"GameId\":\"" + game + R"(","HoleNumber":")" + std::to_string(hole) + '"');
    }
    return Events();
  };
  const std::string practice = play("2");
  EXPECT_THAT(practice, HasSubstr("MessageId=\"level-20\""));
  EXPECT_THAT(practice, Not(HasSubstr("Code=\"18")));
  EXPECT_THAT(redeemBestScore(), Not(HasSubstr("ERR=\"0\""))) << "a best score of 76 should not reach the goal of 72";

  const std::string ranked = play("1");
  for (const char* news : {"DAILY_PLAY_HOLE_COUNT", "DAILY_PLAY_ROUND", "BEST_SCORE_BOF", "DisplayName=\"TourPro\""}) {
    EXPECT_THAT(ranked, HasSubstr(news));
  }
  EXPECT_THAT(ranked, Not(HasSubstr("DAILY_PLAY_STROKE_PLAY_ROUND")))
      << "a goal for another course should not progress";
  EXPECT_THAT(redeemBestScore(), HasSubstr("Level=\"2\""));
}

TEST_F(LocalServerProgress, BadgesShowCurrentAmountsInThePlayersLanguage) {
  client.SignIn("Robin", "green18");
  const auto badges = [&] { return Game("GetPlayerBadges", R"("UserId":"Robin")"); };
  EXPECT_THAT(badges(), testing::AllOf(HasSubstr("Straight in"), HasSubstr(R"(HighestAmount="88")")));
  const std::string game = AttributeOf(
      client.Game(kGameServer, "GameSetup", R"("Name":"Type=1;CourseId=LARK;NumOfHoles=hole_1;Mode=1;MP=1;Hole=1")"),
      "GameId");
  Game("TakeGimme", "\"GameId\":\"" + game + R"(","HoleNumber":"1")");
  Game("setlanguageid", R"("languageid":"4")");
  EXPECT_THAT(badges(), testing::AllOf(HasSubstr("Spiel Birdies"), HasSubstr(R"(HighestAmount="89")"),
                                       Not(HasSubstr("Straight in"))));
}

TEST_F(LocalServerProgress, MarkingAMessageWithoutAnIdChangesNothing) {
  client.SignIn("Robin", "green18");
  const auto profile = [&] {
    const std::string all = Game(
        "GetProfile", R"("UserId":"Robin","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0",)"
                      R"("IncludeInventory":"1")");
    return std::regex_replace(all, std::regex(R"( UtcServerTime="\d+")"), "");
  };
  const std::string before = profile();
  Game("MarkMessageAsRead", R"("MessageType":"1","MessageId":"","DoNotShow":"0")");
  EXPECT_EQ(profile(), before);
}

TEST_F(LocalServerProgress, RewardsReachTheBalance) {
  client.SignIn("Robin", "green18");
  EXPECT_THAT(Game("RedeemLoginCalendarRewards", R"("Code":"Fte7Day")"), HasSubstr("AddCredits"));
  EXPECT_THAT(Events(), HasSubstr("Credits=\"4220\""));
  EXPECT_THAT(Game("Spin"), HasSubstr("CoinSpinCount=\"0\""));
  EXPECT_THAT(Game("Spin"), Not(HasSubstr("ERR=\"0\"")));
  EXPECT_THAT(Events(), HasSubstr("Code=\"145\""));
}

// Gifts follow the calendar day, not 24 hours, so a player finds one every evening.
TEST_F(LocalServerProgress, AGiftASpinAndAScratchCardComeWithEachDay) {
  client.SignIn("Robin", "green18");
  const auto profile = [&] {
    return client.Game(kGameServer, "GetProfile",
                       R"("UserId":"Robin","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")");
  };
  const auto gift = [&] { return Game("RedeemLoginCalendarRewards", R"("Code":"Fte7Day")"); };
  constexpr int kDay = 24 * 3600;
  const auto secondsToMidnight = [&] {
    return kDay - int(std::stoll(AttributeOf(profile(), "UtcServerTime")) / 1000 % kDay);
  };
  profile();
  gift(), Game("Spin"), Game("Scratch");
  server.LetTimePass(secondsToMidnight() - 30);
  EXPECT_THAT(gift(), Not(HasSubstr("CalendarPeriod")));
  EXPECT_THAT(Game("Spin"), Not(HasSubstr("ERR=\"0\"")));
  for (const char* day : {"5", "6"}) {
    server.LetTimePass(secondsToMidnight());
    profile();
    EXPECT_THAT(gift(), HasSubstr(std::string("CalendarPeriod=\"") + day + '"'));
    for (const char* game : {"Spin", "Scratch"}) EXPECT_THAT(Game(game), HasSubstr("ERR=\"0\"")) << game;
    server.LetTimePass(kDay / 2);
  }
}

TEST_F(LocalServerProgress, ShootoutsTakeTheirFeeOnce) {
  client.SignIn("Jordan", "returns8");
  const std::string shootout = R"("ShootoutId":"3d9a7c10-44b2-4c8e-9b1f-6e2d5a7c8101",)";
  const std::string join = shootout + R"("ShootoutSectionId":"orchard")";
  EXPECT_THAT(Game("JoinShootout", join), HasSubstr("Coins=\"124900\""));
  EXPECT_THAT(Game("JoinShootout", join), Not(HasSubstr("ERR=\"0\"")));
  EXPECT_THAT(Game("GetShootout", shootout + R"("ClientType":"1")"), HasSubstr("PendingStart"));

  EXPECT_THAT(Game("RedeemTieredSpenderRewards"), HasSubstr("AddSpins"));
  EXPECT_THAT(Game("RedeemTieredSpenderRewards"), Not(HasSubstr("AddSpins")));
}

TEST_F(LocalServerProgress, AFinishedWinnersCircleIsReplaced) {
  client.SignIn("Alex", "larkclub5");
  const auto end = [&] {
    const std::string reply = Game("GetWinnersCircleEvents"), name = "EndDate=\"";
    return std::stoll(reply.substr(reply.find(name) + name.size()));
  };
  const std::int64_t day = 24 * 3600000, first = end();
  EXPECT_EQ(end(), first);
  pugi::xml_document circles;
  circles.load_string(Game("GetWinnersCircleEvents").c_str());
  const std::string circle = circles.select_node("//WinnersCircleEvents/e").node().attribute("Id").value();
  const std::string name = "Type=12;CourseId=LARK;NumOfHoles=hole_3;Mode=1;MP=1;Hole=3;WinnersCircleId=" + circle;
  const std::string aimed = AttributeOf(client.Game(kGameServer, "GameSetup", "\"Name\":\"" + name + '"'), "GameId");
  ASSERT_FALSE(aimed.empty());

  server.LetTimePass(8 * 24 * 3600);  // it takes three days, of which two were left
  EXPECT_EQ(end(), first + 9 * day);
  EXPECT_THAT(Game("HitBallClientTimeout", "\"GameId\":\"" + aimed + '"'), HasSubstr("ERR=\"1078\""));
  EXPECT_THAT(Game("GetWinnersCircleEvents"), HasSubstr("HasFreeShot=\"True\""));
}

}  // namespace
