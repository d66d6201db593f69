#include <gmock/gmock.h>
#include <optional>
#include <pugixml.hpp>

#include "localserver/RawClient.h"
#include "localserver/Stroke.h"

using testing::HasSubstr;
using testing::Not;

namespace {

constexpr const char* kPlatform = "&platformId=google";

struct LocalServerTournaments : testing::Test {
  LocalServer server;
  std::optional<RawClient> client;
  std::string number;  // csUserId of the player who is signed in

  void SignIn(const std::string& name, const std::string& password, const std::string& csUserId) {
    client.emplace(server).SignIn(name, password);
    number = csUserId;
  }
  std::string Game(const std::string& operation, const std::string& parameters = "") {
    return client->Game(kGameServer, operation, parameters).body;
  }
  pugi::xml_document Ask(const std::string& method, const std::string& form) {
    pugi::xml_document reply;
    reply.load_string(client->Router(method, form).body.c_str());
    return reply;
  }
  pugi::xml_document Calendar(const std::string& type) {
    return Ask("GetTournamentCalendar",
               "type=" + type + "&csUserId=" + number + "&numberOfItems=0" + kPlatform + "&swingDeviceType=None");
  }
  // The last of that name that has begun, or the next one.
  std::string IdOf(const std::string& name) {
    pugi::xml_document contests;
    contests.load_string(server.Get(server.Http() + "/control/contests").body.c_str());
    std::map<std::pair<bool, long long>, std::string> found;
    for (const auto contest : contests.first_child().children()) {
      const std::string phase = contest.attribute("phase").value();
      const long long begins = contest.attribute("begins").as_llong();
      const std::string id = contest.attribute("id").value();
      if ((contest.attribute("name").value() != name && id != name) || phase == "over") continue;
      found[{phase == "coming", phase == "coming" ? begins : -begins}] = id;
    }
    return found.empty() ? "" : found.begin()->second;
  }
  pugi::xml_node InfoOf(const std::string& name) {
    info = Ask("GetTournamentInfo", "tournamentId=" + IdOf(name) + "&csUserId=" + number);
    return info.select_node("//TournamentData").node();
  }
  std::string StatusOf(const std::string& name) {
    const auto record = InfoOf(name);
    return record.child_value("Status") + std::string(" ") + record.child_value("Reason");
  }
  std::string Join(const std::string& name, const std::string& code = "") {
    const std::string parameters = "\"TournamentId\":\"" + IdOf(name) + '"';
    return Game("JoinTournament", parameters + (code.empty() ? "" : ",\"TournamentCode\":\"" + code + '"'));
  }
  // The tournament's own course and holes count, not these.
  std::string Begin(const std::string& name) {
    const std::string setup = "Type=1;CourseId=GULL;NumOfHoles=hole_1;Mode=1;MP=1;TournamentId=" + IdOf(name);
    const std::string reply = Game("GameSetup", "\"Name\":\"" + setup + '"');
    pugi::xml_document document;
    document.load_string(reply.c_str());
    game = document.first_child().attribute("GameId").value();
    return reply;
  }
  void EndContest(const std::string& id) {
    std::string next;
    for (int phases = 0; phases < 9 && next.find("over") == next.npos; ++phases) {
      next = server.Post(server.Http() + "/control/contest?name=" + id, "").body;
    }
  }
  void PlayNineHoles() {
    for (int hole = 1; hole <= 9; ++hole) {
      Game("TakeGimme", "\"GameId\":\"" + game + R"(","HoleNumber":")" + std::to_string(hole) + '"');
    }
  }

  pugi::xml_document info;
  std::string game;
};

TEST_F(LocalServerTournaments, HaveACourseConditionsPrizesAndPictures) {
  SignIn("Robin", "green18", "1001");
  const std::string lists[] = {"GetActiveReadyGoTournaments", "GetActiveBracketTournaments"};
  std::vector<pugi::xml_document> replies;
  for (const char* type : {"StrokePlay", "SkillChallenge"}) replies.push_back(Calendar(type));
  for (const std::string& list : lists) replies.push_back(Ask(list, "csUserId=" + number + kPlatform));
  for (const auto& reply : replies) {
    const auto tournaments = reply.select_nodes("//*[ID and Rounds]");
    EXPECT_GE(tournaments.size(), 2U);
    for (const auto& found : tournaments) {
      const auto record = found.node();
      const std::string name = record.child_value("Name");
      EXPECT_FALSE(record.select_nodes("Rounds/Round").empty()) << name;
      for (const auto& round : record.select_nodes("Rounds/Round")) {
        EXPECT_EQ(round.node().child("Course").child_value("CourseType"), std::string(record.child_value("Type")))
            << name;
        for (const char* part : {"Course/ID", "Course/UserFriendlyName", "CourseMode", "HoleLocation", "StartDate"}) {
          EXPECT_FALSE(round.node().select_node(part).node().text().empty()) << name << " has no " << part;
        }
      }
      const bool isEndless = name == "The Gullhaven Record";
      EXPECT_NE(record.select_node("TotalPurse/Purse | Purse").node().text().as_int() > 0, isEndless) << name;
      EXPECT_NE(record.select_nodes(".//EndDate").empty(), !isEndless) << name;
      const std::string folder = server.Http() + "/media/" + record.child_value("FileLocation");
      for (const char* picture : {"SmallPromoUrl", "LargePromoUrl"}) {
        EXPECT_EQ(server.Get(folder + record.child_value(picture)).status, 200) << name << ": " << picture;
      }
    }
  }
  client->token = client->Store("/auth/token", "id=").body;
  const auto promos = client->Store("/promos/Tourney", "ignore=0").body;
  EXPECT_THAT(promos, HasSubstr(IdOf("Harbour Open")));
  const auto harbour = InfoOf("Harbour Open").child("SponsorMessage");
  for (const char* link : {"ImageURL", "URL"}) EXPECT_EQ(server.Get(harbour.child_value(link)).status, 200) << link;
  const auto group = Game("GetTournamentList", R"("FilterType":"2","FilterValue":"harbour","Group":"1")");
  EXPECT_THAT(group,
              testing::AllOf(HasSubstr("Harbour Open"), HasSubstr("Pin Hunters"), Not(HasSubstr("Beat the Clock"))));
}

TEST_F(LocalServerTournaments, CountInTheProfileStatistics) {
  SignIn("Robin", "green18", "1001");
  const auto figures = [&] {
    std::vector<int> values;
    const auto reply = Ask("GetPlayerStats", "csUserId=1001&category=Tournaments&filter=Career");
    for (const auto& figure : reply.select_nodes("//StatsData/Value")) values.push_back(figure.node().text().as_int());
    return values;
  };
  auto expected = figures();  // entered, won and in the top ten
  ASSERT_EQ(expected.size(), 3U);
  const std::string id = IdOf("Harbour Open");
  Join(id);
  ++expected[0];
  EXPECT_EQ(figures(), expected);
  Join(id);
  Begin(id);
  PlayNineHoles();
  EXPECT_EQ(figures(), expected);
  EndContest(id);
  ++expected[1], ++expected[2];
  EXPECT_EQ(figures(), expected);
}

TEST_F(LocalServerTournaments, SayWhoMayEnterAndWhyNot) {
  const auto check = [&](const std::string& name, const std::string& status, bool canJoin) {
    EXPECT_EQ(StatusOf(name), status) << name;
    EXPECT_EQ(Join(name).find("ERR=\"0\"") != std::string::npos, canJoin) << name;
  };
  SignIn("Robin", "green18", "1001");
  check("Masters at Dawn", "NotEligible NotEnteredNoTier", false);
  check("Harbour Open", "NotEntered NotEnteredStarted", true);
  check("Harbour Open", "NeedsToPlay EnteredActiveUnlimitedPlayRoundSingleRoundTourneyNoScorePosted", false);
  check("Members' Medal", "NotEntered NotEnteredStarted", false);
  EXPECT_THAT(Join("Members' Medal", "BEACON"), HasSubstr("ERR=\"0\""));
  EXPECT_THAT(Game("GetHiddenTournament", R"("TournamentCode":"BEACON")"), HasSubstr("TournamentId=\"\""));
  EXPECT_THAT(Game("GetHiddenTournament", R"("TournamentCode":"LANTERN")"), HasSubstr(IdOf("Lighthouse Cup")));
  EXPECT_THAT(server.Log(), testing::AllOf(Not(HasSubstr("BEACON")), Not(HasSubstr("LANTERN"))));
  EXPECT_EQ(StatusOf("Quick Nine"), "NotEntered NotEnteredStarted");

  server.LetTimePass(6 * 3600);  // one place is left
  EXPECT_THAT(Join("Quick Nine"), HasSubstr("ERR=\"0\""));
  server.LetTimePass(2 * 3600);
  EXPECT_EQ(StatusOf("Quick Nine"), "NotEntered NotEnteredStarted")
      << "the next tournament of the series should accept players";

  SignIn("Vera", "verify6", "1273");
  check("Captain's Table", "NotEntered NotEnteredNoDateOfBirth", false);
  SignIn("Vince", "verify6", "1274");
  check("Captain's Table", "NotEntered NotEnteredTooYoung", false);
}

TEST_F(LocalServerTournaments, UseTheirOwnConditionsAndCountTheBestRound) {
  SignIn("Robin", "green18", "1001");
  EXPECT_THAT(Begin("Harbour Open"), HasSubstr("ERR=\"1056\""))
      << "a player who has not entered should not be able to play";
  Join("Harbour Open");
  EXPECT_THAT(
      Begin("Harbour Open"),
      testing::AllOf(HasSubstr("CourseId=\"LARK\""), HasSubstr("GreenSpeed=\"9.5\""), HasSubstr("PinId=\"Medium\""),
                     HasSubstr("TournamentLeaderboardVersion=\"2\""), HasSubstr("HoleNumber=\"9\"")));
  const auto score = [&] {
    return Game("GetTournamentPagedLeaderboard",
                "\"TournamentId\":\"" + IdOf("Harbour Open") + R"(","PageNumber":"0")");
  };
  pugi::xml_document firstHole;
  firstHole.load_string(server.Get(server.Http() + "/media/courses/LARK/hole1/hole.xml").body.c_str());
  server.OrderShot("feet=9");
  Game("HitBallE", Stroke{Place(firstHole, "Tee_2"), Place(firstHole, "Medium")}.Parameters(game));
  PlayNineHoles();
  EXPECT_THAT(score(), HasSubstr("Username=\"Robin\" Country=\"DEU\" TotalScore=\"10\""));
  EXPECT_EQ(StatusOf("Harbour Open"), "NeedsToPlay EnteredActiveUnlimitedPlayRoundScorePosted");
  EXPECT_EQ(InfoOf("Harbour Open").child("PlayerPosition").child_value("FinalScore"), std::string("10"));
  Begin("Harbour Open");
  PlayNineHoles();
  EXPECT_THAT(score(), HasSubstr("Username=\"Robin\" Country=\"DEU\" TotalScore=\"9\""));

  const auto topPlaces = [&] {
    pugi::xml_document reply;
    reply.load_string(Game("GetPlayerAchievementProgress").c_str());
    return reply.select_node("//e[@Id='TOP_TEN']").node().attribute("TotalProgress").as_int();
  };
  const int before = topPlaces();
  EndContest(IdOf("Harbour Open"));
  EXPECT_EQ(topPlaces(), before + 1);
}

TEST_F(LocalServerTournaments, AllowASingleRoundAndPunishTimeouts) {
  SignIn("Robin", "green18", "1001");
  Join("Federation Qualifier");
  EXPECT_EQ(StatusOf("Federation Qualifier"), "NeedsToPlay EnteredActiveSinglePlayRoundSingleRoundTourney");
  Begin("Federation Qualifier");
  EXPECT_EQ(StatusOf("Federation Qualifier"), "NeedsToPlay EnteredActiveSinglePlayRoundSingleRoundTourney");
  EXPECT_THAT(Begin("Federation Qualifier"), HasSubstr("ERR=\"0\""))
      << "a round without a stroke should not use up the only try";
  pugi::xml_document hole;
  hole.load_string(server.Get(server.Http() + "/media/courses/GULL/hole1/hole.xml").body.c_str());
  const std::string only = game;
  Game("HitBallE", Stroke{Place(hole, "Tee_2"), Place(hole, "Medium")}.Parameters(only));
  EXPECT_THAT(Begin("Federation Qualifier"), HasSubstr("ERR=\"1057\""))
      << "a second round should be refused while the first can be resumed";

  Join("Beat the Clock");
  server.Post(server.Http() + "/control/holes?mode=hole_3", "");  // a hole that players can wager on
  EXPECT_THAT(Begin("Beat the Clock"), HasSubstr("ShotClockSeconds=\"30\""));
  EXPECT_EQ(StatusOf("Federation Qualifier"), "NeedsToPlay EnteredActiveSinglePlayRoundSingleRoundTourney");
  RawClient left = *client;
  SignIn("Robin", "green18", "1001");
  Game("ResumeGame");
  const std::string id = "\"GameId\":\"" + game + '"';
  for (const auto& [operation, hole] : {std::pair("HitBallClientTimeout", ""), {"TakeGimme", R"(,"HoleNumber":"1")"}}) {
    EXPECT_EQ(AttributeOf(left.Game(kGameServer, operation, id + hole), "ERR"), "1078")
        << "the old device should be refused after the round was resumed on another device";
  }
  const char* verdicts[] = {R"(PenaltyShot="0" RemainingTries="2")", R"(PenaltyShot="1" RemainingTries="1")",
                            R"(PenaltyShot="0" RemainingTries="0")"};
  for (const char* verdict : verdicts) {
    Game("HitBallClientTimeout", id);
    const std::string events = client->Game(kGenericRouter, "GetEvents", "").body;
    EXPECT_THAT(events, testing::AllOf(HasSubstr("Code=\"166\""), HasSubstr(verdict)));
    EXPECT_EQ(events.find("IsGameComplete=\"true\"") != std::string::npos, verdict == verdicts[2]);
  }
  EXPECT_THAT(Game("HitBallClientTimeout", id), HasSubstr("ERR=\"1078\"")) << "the round is over";
  EXPECT_THAT(Game("AcceptHioChallenge", id + R"(,"Option":"1","HoleNumber":"3")"), HasSubstr("no wager is open"));
  EXPECT_THAT(Game("UsePass", id), HasSubstr("takes no pass any more"));

  SignIn("Robin", "green18", "1001");
  EXPECT_THAT(Game("GetSavedGame"), HasSubstr(only)) << "the interrupted round should still be saved";
  Game("DeleteSavedGame", "\"GameStateId\":\"" + only + R"(","ReturnResult":"0")");
  EXPECT_EQ(StatusOf("Federation Qualifier"), "Forfeited EnteredForfeitedTourneyNotOver");
}

TEST_F(LocalServerTournaments, RankEachTierForItself) {
  SignIn("Robin", "green18", "1001");  // a pro
  const std::string id = IdOf("Two Flights");
  const auto ranked = [&](const std::string& asked) {
    const auto reply = Ask("GetTournamentLeaderboard", "tournamentId=" + id + asked);
    std::vector<std::string> tiers;
    for (const auto& row : reply.select_nodes("//TournamentLeaderboardData")) {
      tiers.emplace_back(row.node().child_value("Tier"));
    }
    return tiers;
  };
  EXPECT_THAT(ranked("&tier=Amateur&numberOfItems=50"),
              testing::AllOf(testing::SizeIs(testing::Gt(2)), testing::Each("Amateur")));
  EXPECT_THAT(ranked("&tier=Pro&numberOfItems=50"),
              testing::AllOf(testing::SizeIs(testing::Gt(2)), testing::Each("Pro")));

  std::vector<std::string> purses;
  for (const auto& purse : InfoOf("Two Flights").select_nodes("Prizes/PrizeWrapper")) {
    purses.push_back(purse.node().child_value("Tier") + std::string(" ") +
                     purse.node().select_node(".//Purse").node().child_value());
  }
  EXPECT_THAT(purses, testing::ElementsAre("Amateur 2500", "Pro 5000"));

  Join("Two Flights");
  Begin("Two Flights");
  PlayNineHoles();
  EXPECT_THAT(ranked("&numberOfItems=50&csUserId=" + number), testing::Each("Pro"))
      << "the leaderboard should default to the tier in which the player has entered";
  EXPECT_STREQ(InfoOf("Two Flights").child_value("PlayerEntryTier"), "Pro");
}

TEST_F(LocalServerTournaments, BracketWinnersAdvanceAndAbsentPlayersForfeit) {
  SignIn("Robin", "green18", "1001");
  const auto endPhase = [&](const std::string& id) { server.Post(server.Http() + "/control/contest?name=" + id, ""); };
  const auto letPass = [&](int hours) { server.LetTimePass(hours * 3600 + 1); };
  // Starts the next bracket, which can still be entered. Players may play before the bracket is full.
  endPhase(IdOf("Larkwater Duels"));
  const std::string id = IdOf("Larkwater Duels");
  const auto ownScore = [&](const char* round) -> std::string {
    const auto scores = Ask("GetBracketTournamentScores", "tournamentId=" + id + "&csUserId=" + number);
    const auto entry = scores.select_node((std::string("//*[Key='") + round + "']").c_str()).node();
    for (const char* seat : {"1", "2"}) {
      const auto match = entry.select_node((std::string(".//*[CsUserId") + seat + "='1001']").c_str()).node();
      if (match) return match.child_value((std::string("Score") + seat).c_str());
    }
    return "none";
  };
  EXPECT_EQ(ownScore("1"), "none");
  EXPECT_THAT(Join(id), HasSubstr("ERR=\"0\""));
  EXPECT_EQ(ownScore("1"), "");
  EXPECT_THAT(Begin(id), HasSubstr("ERR=\"0\""));
  PlayNineHoles();
  EXPECT_EQ(ownScore("1"), "9");
  letPass(12);
  EXPECT_EQ(ownScore("1"), "9") << "the score should be kept when the bracket is full";
  EXPECT_EQ(ownScore("2"), "none");
  letPass(6);
  EXPECT_EQ(ownScore("2"), "") << "Robin should have an empty score in the second round";
  const auto brackets = Ask("GetActiveBracketTournaments", "csUserId=" + number + kPlatform);
  EXPECT_EQ(brackets.select_node("//*[Rounds]/ID").node().text().get(), id)
      << "the tournament that the player has to play next should be listed first";
  EXPECT_THAT(Game("GetItemInboxContent"), HasSubstr("subject=\"Larkwater Duels\""));
  letPass(6);
  EXPECT_EQ(ownScore("2"), "WD");
  EXPECT_EQ(StatusOf(id), "Forfeited EnteredForfeitedTourneyNotOver");
  EXPECT_EQ(ownScore("3"), "none");
}

// Players who have a round to play get one message with its end. The message goes when nothing is left to play.
TEST_F(LocalServerTournaments, RemindPlayersOfOpenRoundsAndDropTheAbsent) {
  SignIn("Robin", "green18", "1001");
  const auto callsTo = [&](const std::string& id) {
    pugi::xml_document inbox;
    inbox.load_string(Game("GetItemInboxContent").c_str());
    std::vector<std::string> ends;
    for (const auto& item : inbox.select_nodes("//ItemInboxContent/e")) {
      pugi::xml_document entity;
      const std::string entry = item.node().attribute("gameEntityId").value();
      entity.load_string(Game("GetOwnedGameEntity", "\"GameEntityId\":\"" + entry + '"').c_str());
      const auto message = entity.select_node("//ItemInboxMessageComponent").node();
      if (message.attribute("LinkPath").value() == "tournament/" + id) {
        ends.emplace_back(message.attribute("ExpirationDate").value());
      }
    }
    return ends;
  };
  const auto endOfRound = [&](const std::string& name, int round) {
    return std::string(
        InfoOf(name).select_node(("Rounds/Round[" + std::to_string(round) + "]/EndDate").c_str()).node().child_value());
  };

  const std::string bracket = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6302";
  EXPECT_THAT(callsTo(bracket), testing::ElementsAre(endOfRound(bracket, 1)))
      << "a reminder should exist for a tournament that was already running at the start";
  Begin(bracket);
  PlayNineHoles();
  EXPECT_THAT(callsTo(bracket), testing::IsEmpty()) << "the reminder should disappear after the round";

  const std::string days = IdOf("Three Days at Gullhaven");
  Join(days);
  Begin(days);
  PlayNineHoles();
  EXPECT_THAT(callsTo(days), testing::IsEmpty());
  server.LetTimePass(42 * 3600 + 60);
  const std::string news = client->Game(kGenericRouter, "GetEvents", "").body;
  EXPECT_THAT(news, testing::AllOf(HasSubstr("subject=\"Three Days at Gullhaven\""), HasSubstr("Code=\"119\"")))
      << "a client that was inactive for long should also get the reminder";
  EXPECT_THAT(callsTo(days), testing::ElementsAre(endOfRound(days, 2)));
  EXPECT_EQ(StatusOf(days), "NeedsToPlay EnteredActiveSinglePlayRoundSingleRoundTourney");
  server.LetTimePass(24 * 3600);
  EXPECT_EQ(StatusOf(days), "Forfeited EnteredForfeitedTourneyNotOver")
      << "an absent player should forfeit even after winning the first day";
  EXPECT_THAT(callsTo(days), testing::IsEmpty());
  EXPECT_THAT(Begin(days), HasSubstr("ERR=\"1056\""));
  EndContest(days);
  const std::string setup = "Type=1;CourseId=GULL;NumOfHoles=hole_1;Mode=1;MP=1;TournamentId=" + days;
  EXPECT_THAT(Game("GameSetup", "\"Name\":\"" + setup + ";Hole=1\""), HasSubstr("ERR=\"1058\""))
      << "no round should start after the end of the tournament";
}

}  // namespace
