/*
 * Checks that gear and reward packs have the effect they should. Shots are compared through
 * previews, which give an end position without playing a stroke, and packs through the progress of
 * an achievement. The first test uses its own server and client, the second the match helpers of
 * ServerMatchTest.
 */
#include <cmath>
#include <gtest/gtest.h>
#include <pugixml.hpp>

#include "localserver/ServerMatchTest.h"
#include "localserver/Stroke.h"

namespace {

struct LocalServerGear : testing::Test {
  // Sends one pair, or no parameters if the name is empty. An empty value is still sent.
  RawReply Ask(const std::string& operation, const std::string& name = {}, const std::string& value = {}) {
    return client.Game(kGameServer, operation, name.empty() ? "" : '"' + name + "\":\"" + value + '"');
  }
  static double Number(const RawReply& reply, const char* path) {
    pugi::xml_document document;
    document.load_string(reply.body.c_str());
    return pugi::xpath_query(path).evaluate_number(document);
  }
  double Cards() { return Number(Ask("GetGearProgress", "UserId", ""), "sum(//@CardCount)"); }

  LocalServer server;
  RawClient client{server};
};

TEST_F(LocalServerGear, UpgradingAShirtLengthensDriverShots) {
  client.SignIn("Robin", "green18");
  // Further settings are appended to the name as they are, so they have to start with a semicolon.
  const auto begin = [&](const std::string& more) {
    const std::string name = "Type=1;CourseId=LARK;NumOfHoles=hole_1;Mode=1;MP=1;Hole=1";
    return AttributeOf(Ask("GameSetup", "Name", name + more), "GameId");
  };
  std::string game = begin("");
  pugi::xml_document hole;
  hole.load_string(server.Get(server.Http() + "/media/courses/LARK/hole1/hole.xml").body.c_str());
  const Point tee = Place(hole, "Tee_2");
  // Returns the distance over the ground and leaves the height out. The game is captured by
  // reference: after a new one has begun below, the same lambda measures in that one.
  const auto reach = [&](const char* club) {
    const Stroke stroke{.from = tee, .aim = Place(hole, "Medium"), .club = club, .kind = "Preview"};
    const Point end =
        ReadPoint(AttributeOf(client.Game(kGameServer, "ShotPreview", stroke.Parameters(game)), "EndPosition"));
    return std::hypot(end.x - tee.x, end.y - tee.y);
  };
  const double driver = reach("Jex_08_01_Driver10.5"), iron = reach("JEX_08_01_7I");
  ASSERT_EQ(AttributeOf(Ask("UpgradeGear", "GearCode", "VelmoraShirt"), "GearLevel"), "2");
  EXPECT_GT(reach("Jex_08_01_Driver10.5"), driver + 1);
  // The iron serves as the control. It has to come out equal, which shows that the gain belongs to
  // the driver and not to a change in all shots.
  EXPECT_DOUBLE_EQ(reach("JEX_08_01_7I"), iron);

  game = begin(";AB=0");
  EXPECT_LT(reach("Jex_08_01_Driver10.5"), driver - 1) << "a game without apparel bonuses should have shorter drives";
}

// The server only gives a pack for a game that the player has played.
TEST_F(ServerMatchTest, ACoinGameGivesOnePackEvenAfterAnExchange) {
  robin.SignIn("Casey", "first9");
  const auto ask = [&](const char* operation, const std::string& game) {
    return Send(robin, operation, {{"GameId", game}});
  };
  // Counts what the packs have brought so far; a missing achievement reads as 0.
  const auto pieces = [&] {
    pugi::xml_document progress;
    progress.load_string(Send(robin, "GetPlayerAchievementProgress").body.c_str());
    return progress.select_node("//e[@Id='LOOKING_GOOD']").node().attribute("TotalProgress").as_int();
  };
  EXPECT_NE(ErrorOf(ask("GetSponsorPack", "invented")), "0");
  EXPECT_EQ(pieces(), 0);

  Mood("mood=loses");
  Game game = Begin("Type=1;CV2=100;CourseId=LARK;NumOfHoles=random_1;Mode=1;MP=2;ShotTimeout=30", {"Marlow"});
  PlayToEnd(game, [] { return "end=cup"; });
  EXPECT_NE(ErrorOf(ask("RerollSponsorPack", game.id)), "0")
      << "a pack should not be exchangeable before the player has received it";
  // Asking again must not add a second pack, and an exchange has to replace the pieces instead of
  // adding to them, so the count stays at 2 after all three calls.
  for (const char* operation : {"GetSponsorPack", "GetSponsorPack", "RerollSponsorPack"}) {
    EXPECT_EQ(ErrorOf(ask(operation, game.id)), "0") << operation;
    EXPECT_EQ(pieces(), 2) << operation;
  }
}

}  // namespace
