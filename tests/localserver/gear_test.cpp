#include <cmath>
#include <gtest/gtest.h>
#include <pugixml.hpp>

#include "localserver/RawClient.h"
#include "localserver/Stroke.h"

namespace {

struct LocalServerGear : testing::Test {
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

TEST_F(LocalServerGear, AnUpgradedShirtCarriesTheDriverFurther) {
  client.SignIn("Robin", "green18");
  const std::string game =
      AttributeOf(Ask("GameSetup", "Name", "Type=1;CourseId=LARK;NumOfHoles=hole_1;Mode=1;MP=1;Hole=1"), "GameId");
  pugi::xml_document hole;
  hole.load_string(server.Get(server.Http() + "/media/courses/LARK/hole1/hole.xml").body.c_str());
  const Point tee = Place(hole, "Tee_2");
  const auto reach = [&](const char* club) {
    const Stroke stroke{.from = tee, .aim = Place(hole, "Medium"), .club = club, .kind = "Preview"};
    const Point end =
        ReadPoint(AttributeOf(client.Game(kGameServer, "ShotPreview", stroke.Parameters(game)), "EndPosition"));
    return std::hypot(end.x - tee.x, end.y - tee.y);
  };
  const double driver = reach("Jex_08_01_Driver10.5"), iron = reach("JEX_08_01_7I");
  ASSERT_EQ(AttributeOf(Ask("UpgradeGear", "GearCode", "VelmoraShirt"), "GearLevel"), "2");
  EXPECT_GT(reach("Jex_08_01_Driver10.5"), driver + 1);
  EXPECT_DOUBLE_EQ(reach("JEX_08_01_7I"), iron);
}

TEST_F(LocalServerGear, AGameBringsOnePackAlsoWhenThatIsExchanged) {
  client.SignIn("Robin", "green18");
  const double cards = Cards();
  const RawReply first = Ask("GetSponsorPack", "GameId", "1");
  const double won = Number(first, "sum(//@Quantity)");
  ASSERT_GT(won, 0);
  Ask("GetSponsorPack", "GameId", "1");
  EXPECT_EQ(Cards(), cards + won);
  EXPECT_EQ(AttributeOf(Ask("RerollSponsorPack", "GameId", "1"), "ERR"), "0");
  EXPECT_EQ(Cards(), cards + won);
  EXPECT_NE(AttributeOf(Ask("RerollSponsorPack", "GameId", "2"), "ERR"), "0");
}

}  // namespace
