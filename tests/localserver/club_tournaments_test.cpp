#include <algorithm>
#include <gmock/gmock.h>
#include <pugixml.hpp>

#include "localserver/RawClient.h"

using testing::HasSubstr;

namespace {

// Keeps the order in which the fields were first set, as the server requires.
struct Form : std::vector<std::pair<std::string, std::string>> {
  using vector::vector;
  std::string& operator[](const std::string& name) {
    const auto known = std::ranges::find(*this, name, &value_type::first);
    return known == end() ? emplace_back(name, "").second : known->second;
  }
};

struct LocalServerClubTournaments : testing::Test {
  LocalServer server;
  pugi::xml_document board;
  RawClient alex{server}, jordan{server};  // a director of the club, and a player who is invited to it

  LocalServerClubTournaments() {
    alex.SignIn("Alex", "larkclub5");
    alex.token = alex.Store("/auth/token", "id=").body;
  }
  void LetJordanJoin() {
    jordan.SignIn("Jordan", "returns8");
    jordan.Game(kGameServer, "AcceptCountryClubInvitation",
                R"("InvitationCode":"2b9e4c71-08a4-4d2e-b7f0-1c5d6e7f8a01","IsAccepted":"1")");
  }

  static std::string Text(const Form& form) {
    std::string text;
    for (const auto& [name, value] : form) text += (text.empty() ? "" : "&") + name + '=' + value;
    return text;
  }
  static Form Cup() {
    return {{"gameType", "StrokePlay"}, {"isBracket", "0"},       {"numberOfRounds", "1"},    {"entryFee", "10"},
            {"purse", "500"},           {"name", "Spring Cup"},   {"payoutRule", "TopThree"}, {"prize", ""},
            {"tierCodes", ""},          {"startAtMidnight", "0"}, {"useApparelBonus", "0"}};
  }
  static void AddRound(Form& form, int number, const std::string& course, const Form& changes = {}) {
    Form round = {{"CourseCode", course}, {"CourseMode", "Front"}, {"PlayType", "Single"},
                  {"Duration", "1440"},   {"customClubs", "0"},    {"TeeCode", "Default"},
                  {"WindSpeed", "Slow"},  {"GreenSpeed", "9.5"},   {"CutlineType", "None"},
                  {"CutlineValue", ""},   {"PinCode", "Hard"},     {"AdvancedConditions", "1"}};
    for (const auto& [name, value] : changes) round[name] = value;
    for (const auto& [name, value] : round) form["r" + std::to_string(number) + '_' + name] = value;
  }
  // Returns the server's error, or an empty string on success.
  std::string Create(const Form& form) {
    const auto reply = alex.Store("/tournament/countryclub/create", Text(form));
    return reply.status == 200 ? "" : reply.headers.contains("warning") ? reply.headers.at("warning") : "?";
  }
  pugi::xml_document Ask(RawClient& who, const std::string& path, const std::string& form) {
    pugi::xml_document reply;
    reply.load_string(who.Store(path, form).body.c_str());
    return reply;
  }
  std::string ClubFact(const char* name) {
    return Ask(alex, "/tournament/countryclub/clubsettings", "includeAssets=0&csClubId=301")
        .first_child()
        .child_value(name);
  }
  static int Credits(RawClient& who, const std::string& name, const char* count = "Credits") {
    const std::string rest = R"(","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")";
    return std::stoi(AttributeOf(who.Game(kGameServer, "GetProfile", R"("UserId":")" + name + rest), count));
  }
  std::string CreateCourse(const std::string& holes) {
    return Ask(alex, "/countryclub/courses/virtual/create", "name=Best of both&holes=" + holes)
        .first_child()
        .child_value("Code");
  }
  std::string IdOf(const std::string& name) {
    pugi::xml_document contests;
    contests.load_string(server.Get(server.Http() + "/control/contests").body.c_str());
    return contests.first_child().find_child_by_attribute("name", name.c_str()).attribute("id").value();
  }
  std::string EndPhase(const std::string& name) {
    return server.Post(server.Http() + "/control/contest?name=" + name, "").body;
  }
  pugi::xml_document Begin(RawClient& who, const std::string& tournament) {
    pugi::xml_document game;
    game.load_string(who.Game(kGameServer, "GameSetup",
                              R"("Name":"Type=1;CourseId=GULL;NumOfHoles=front_9;Mode=1;MP=1;TournamentId=)" +
                                  IdOf(tournament) + R"(;Hole=1")")
                         .body.c_str());
    return game;
  }
  void PlayNineHoles(RawClient& who, const pugi::xml_document& game) {
    for (int hole = 1; hole <= 9; ++hole) {
      who.Game(kGameServer, "TakeGimme",
               "\"GameId\":\"" + std::string(game.first_child().attribute("GameId").value()) + R"(","HoleNumber":")" +
                   std::to_string(hole) + '"');
    }
  }
  pugi::xpath_node_set Ranks(RawClient& who) {
    const std::string page = "\"TournamentId\":\"" + IdOf("Spring Cup") + R"(","PageNumber":"0")";
    board.load_string(who.Game(kGameServer, "GetTournamentPagedLeaderboard", page).body.c_str());
    return board.select_nodes("//Leaderboard/Leaderboard/e");
  }
  static int SumOfWinnings(const pugi::xpath_node_set& ranks) {
    int sum = 0;
    for (const auto& rank : ranks) sum += rank.node().attribute("Winnings").as_int();
    return sum;
  }
  static void CollectPrize(RawClient& who) {
    pugi::xml_document inbox;
    inbox.load_string(who.Game(kGameServer, "GetItemInboxContent", "").body.c_str());
    const auto prize = inbox.select_node("//e[@subject='Spring Cup']").node();
    who.Game(kGameServer, "CollectItemInboxReward",
             R"("GameEntityId":")" + std::string(prize.attribute("gameEntityId").value()) + '"');
  }
  std::string Join(RawClient& who, const std::string& tournament) {
    return AttributeOf(who.Game(kGameServer, "JoinTournament", "\"TournamentId\":\"" + IdOf(tournament) + '"'), "ERR");
  }
};

constexpr const char* kNineHoles = "LARK-2,GULL-1,LARK-3,GULL-4,LARK-18,GULL-2,LARK-9,GULL-9,LARK-5";

}  // namespace

TEST_F(LocalServerClubTournaments, RefuseATournamentThatTheFormDoesNotOffer) {
  const struct {
    Form changes;
    std::string error;
  } rows[] = {{{{"purse", "99999999"}}, "CountryClub_SettingInvalid"},
              {{{"purse", "-500"}}, "CountryClub_SettingInvalid"},
              {{{"purse", "900000"}}, "CountryClub_InsufficientCredits"},
              {{{"payoutRule", "Everybody"}}, "CountryClub_SettingInvalid"},
              {{{"r1_CourseCode", "../accounts"}}, "CCTourney_CourseTypeInvalid"},
              {{{"r1_CourseCode", "LARK_SC_01"}}, "CCTourney_CourseTypeInvalid"},
              {{{"r1_CourseCode", "GULL"}, {"r1_CourseMode", "Back"}}, "CCTourney_CourseTypeInvalid"},
              {{{"r1_GreenSpeed", "13"}}, "CountryClub_SettingInvalid"},  // for clubs of the eighth level
              {{{"r1_Duration", "0"}}, "CountryClub_SettingInvalid"},
              {{{"numberOfRounds", "5"}}, "CountryClub_SettingInvalid"}};
  const int before = Credits(alex, "Alex");
  for (const auto& row : rows) {
    Form form = Cup();
    AddRound(form, 1, "LARK");
    for (const auto& [name, value] : row.changes) form[name] = value;
    EXPECT_THAT(Create(form), HasSubstr(row.error)) << Text(row.changes);
  }
  EXPECT_EQ(Credits(alex, "Alex"), before);
  EXPECT_EQ(IdOf("Spring Cup"), "");
}

TEST_F(LocalServerClubTournaments, HoldAsManyTournamentsAsTheirLevelAllows) {
  Form form = Cup();
  AddRound(form, 1, "LARK");
  form["entryFee"] = form["purse"] = "";
  const int free = std::stoi(ClubFact("MaxFreeTourneys")) - std::stoi(ClubFact("FreeTourneys"));
  ASSERT_GT(free, 0);
  for (int i = 0; i < free; ++i) EXPECT_EQ(Create(form), "");
  EXPECT_EQ(ClubFact("FreeTourneys"), ClubFact("MaxFreeTourneys"));
  EXPECT_THAT(Create(form), HasSubstr("CCTourney_MaxFreeTourneys"));
  form["entryFee"] = "5";
  EXPECT_EQ(Create(form), "") << "tournaments with an entry fee should not count towards the limit";
}

// Two rounds with a cut on a course that combines holes of two others. The purse and all entry fees go to the winners.
TEST_F(LocalServerClubTournaments, TournamentOnACustomCoursePaysOut) {
  LetJordanJoin();
  EXPECT_THAT(CreateCourse("LARK-1,LARK-1,LARK-2,LARK-3,LARK-4,LARK-5,LARK-6,LARK-7,LARK-8"), "");
  EXPECT_THAT(CreateCourse("LARK-1,GULL-1"), "");
  const std::string course = CreateCourse(kNineHoles);
  ASSERT_FALSE(course.empty());
  const auto own = Ask(alex, "/tournament/countryclub/courses", "gameType=StrokePlay&includeVirtual=1");
  EXPECT_EQ(own.select_node("//CCCourse[Name='Best of both']//Label").node().text().get(), std::string("Easy pins"));

  const int before = Credits(alex, "Alex"), builders = std::stoi(ClubFact("CourseBuilderCurrency"));
  Form form = Cup();
  form["numberOfRounds"] = "2";
  AddRound(form, 1, course, {{"CutlineType", "TopPlayersAndTies"}, {"CutlineValue", "1"}, {"PlayType", "Unlimited"}});
  AddRound(form, 2, course);
  ASSERT_EQ(Create(form), "");
  EXPECT_EQ(Credits(alex, "Alex"), before - 500);
  EXPECT_EQ(std::stoi(ClubFact("CourseBuilderCurrency")), builders - 1);
  const std::string update = "/countryclub/courses/virtual/" + course + "/update";
  EXPECT_EQ(alex.Store(update, "name=Other&holes=" + std::string(kNineHoles)).status, 400)
      << "a course should not be changeable while a tournament uses it";

  RawClient robin(server);
  robin.SignIn("Robin", "green18");
  EXPECT_NE(Join(robin, "Spring Cup"), "0") << "only members should be able to join";
  const int had = Credits(jordan, "Jordan"), wonBefore = Credits(jordan, "Jordan", "CareerEarnings");
  EXPECT_EQ(Join(jordan, "Spring Cup"), "0");
  EXPECT_EQ(Credits(jordan, "Jordan"), had - 10);
  EXPECT_EQ(Join(alex, "Spring Cup"), "0");
  const auto game = Begin(jordan, "Spring Cup");
  std::string courses;
  for (const auto& hole : game.select_nodes("//e[@HoleNumber][@CourseId]")) {
    courses += hole.node().attribute("CourseId").value()[0];
  }
  EXPECT_EQ(courses, "LGLGLGLGL");
  EXPECT_EQ(game.first_child().attribute("TeeMarkers").value(), std::string("Round"))
      << "a club without its own tee markers should get the round markers";
  PlayNineHoles(jordan, game);

  EndPhase("Spring%20Cup");
  EXPECT_EQ(Begin(alex, "Spring Cup").first_child().attribute("ERR").value(), std::string("1056")) << "missed the cut";
  PlayNineHoles(jordan, Begin(jordan, "Spring Cup"));
  EndPhase("Spring%20Cup");

  const auto ranks = Ranks(jordan);
  EXPECT_EQ(ranks.begin()->node().attribute("Username").value(), std::string("Jordan"));
  EXPECT_GE(SumOfWinnings(ranks), 500 + 2 * 10) << "the winners should get the purse and all entry fees";
  EXPECT_EQ(SumOfWinnings(ranks) % 10, 0) << "no credit should be lost by rounding";
  const int held = Credits(jordan, "Jordan");
  CollectPrize(jordan);
  const int won = ranks.begin()->node().attribute("Winnings").as_int();
  EXPECT_EQ(Credits(jordan, "Jordan"), held + won);
  EXPECT_EQ(Credits(jordan, "Jordan", "CareerEarnings"), wonBefore + won);
  EXPECT_EQ(alex.Store(update, "name=Other&holes=" + std::string(kNineHoles)).status, 200)
      << "the course should be changeable after the tournament";
}

TEST_F(LocalServerClubTournaments, ACutByPercentCountsThoseWhoHavePlayed) {
  LetJordanJoin();
  Form form = Cup();
  form["numberOfRounds"] = "2";
  AddRound(form, 1, "LARK", {{"CutlineType", "TopPercentAndTies"}, {"CutlineValue", "70"}});
  AddRound(form, 2, "LARK");
  ASSERT_EQ(Create(form), "");
  for (RawClient* who : {&alex, &jordan}) EXPECT_EQ(Join(*who, "Spring Cup"), "0");
  for (const auto& [name, cut] : {std::pair("Alex", "1"), {"Jordan", "2"}}) {
    const std::string result = "/control/result?name=Spring%20Cup&score=0&card=36&player=";
    ASSERT_EQ(server.Post(server.Http() + result + name, "").status, 200);
    EXPECT_THAT(alex.Router("GetTournamentInfo", "tournamentId=" + IdOf("Spring Cup") + "&csUserId=1007").body,
                HasSubstr("<CutlinePosition>" + std::string(cut)));
  }
}

// Sixteen members in pairs, until one is left.
TEST_F(LocalServerClubTournaments, BracketsOfSixteenPlayersPayOut) {
  ASSERT_GE(std::stoi(ClubFact("CurrentMemberCount")), 16);
  Form form = Cup();
  form["isBracket"] = "1";
  form["numberOfRounds"] = "4";
  form["payoutRule"] = "BracketTopFour";
  form.insert(std::ranges::find(form, "prize", &Form::value_type::first), {"globalDuration", "1440"});
  for (int number = 1; number <= 4; ++number) {
    AddRound(form, number, "GULL");
    for (const char* field : {"PlayType", "Duration"}) {
      std::erase_if(form, [&](const auto& entry) { return entry.first == "r" + std::to_string(number) + '_' + field; });
    }
  }
  ASSERT_EQ(Create(form), "");
  EXPECT_EQ(Join(alex, "Spring Cup"), "0");
  const std::string id = "\"TournamentId\":\"" + IdOf("Spring Cup") + '"';
  EXPECT_THAT(alex.Game(kGameServer, "GetTournamentDetailsExt", id).body, HasSubstr(R"(TournamentType="10")"));
  server.LetTimePass(5 * 24 * 3600);
  EXPECT_EQ(SumOfWinnings(Ranks(alex)), 500 + 10 * 16);
}

TEST_F(LocalServerClubTournaments, GiveThePurseBackIfNobodyPlays) {
  const int before = Credits(alex, "Alex");
  Form form = Cup();
  form["tierCodes"] = "TourChampion";  // no player's tier
  AddRound(form, 1, "GULL");
  ASSERT_EQ(Create(form), "");
  EXPECT_EQ(Credits(alex, "Alex"), before - 500);
  EndPhase("Spring%20Cup");
  CollectPrize(alex);
  EXPECT_EQ(Credits(alex, "Alex"), before);
}
