// Tests the server's part of the guided trainings.
#include <cmath>
#include <gtest/gtest.h>

#include "localserver/RawClient.h"
#include "localserver/Stroke.h"

namespace {
struct TrainingGround : testing::Test {
  LocalServer server;
  RawClient client{server};
  std::string game;
  pugi::xml_document hole;

  void Begin(const std::string& course, const std::string& number) {
    client.SignIn("Casey", "first9");
    const RawReply reply = client.Game(kGameServer, "GameSetup",
                                       "\"Name\":\"Type=5;CourseId=" + course + ";NumOfHoles=hole_" + number +
                                           ";Mode=2;MP=1;Hole=0\",\"CourseSetup_String_Tee\":\"BlackTee\","
                                           "\"CourseSetup_String_PinConfig\":\"Easy\","
                                           "\"CourseSetup_String_GreenSpeed\":\"Standard\","
                                           "\"CourseSetup_String_WindSpeed\":\"Slow\","
                                           "\"CourseSetup_String_UseRealisticTerrain\":\"False\"");
    ASSERT_EQ(reply.status, 200) << reply.body;
    game = AttributeOf(reply, "GameId");
    pugi::xml_document setup;
    setup.load_string(reply.body.c_str());
    EXPECT_LE(setup.select_node("//HoleData/e").node().attribute("WindSpeed").as_int(), 6)
        << "the training should have slow wind";
    hole.load_string(
        server.Get(server.Http() + "/media/courses/" + course + "/hole" + number + "/hole.xml").body.c_str());
  }
  RawReply Hit(const std::string& club, const std::string& swing, double power) {
    const Stroke stroke{
        .from = Place(hole, "BlackTee"), .aim = Place(hole, "Easy"), .club = club, .swing = swing, .power = power};
    return client.Game(kGameServer, "HitBallE", stroke.Parameters(game));
  }
  double FeetToPin(const RawReply& hit) {
    const Point end = ReadPoint(AttributeOf(hit, "EndPosition")), pin = Place(hole, "Easy");
    return std::hypot(end.x - pin.x, end.y - pin.y);
  }
};

TEST_F(TrainingGround, EveryGoodSwingFromTheTeeStopsNearThePin) {
  ASSERT_NO_FATAL_FAILURE(Begin("PH8_11_DR_01", "1"));
  for (int shot = 0; shot < 14; ++shot) {
    const RawReply hit = Hit("JEX_08_01_9I", "Full", 90 + shot % 3 * 5);
    ASSERT_EQ(hit.status, 200) << hit.body;
    EXPECT_LT(FeetToPin(hit), 30) << "shot " << shot;
  }
  EXPECT_LT(FeetToPin(Hit("JEX_08_01_9I", "Full", 60)), 200);
  EXPECT_GT(FeetToPin(Hit("JEX_08_01_9I", "Full", 60)), 30) << "a weak swing should not stop near the pin";
  const std::string self =
      R"("UserId":"Casey","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")";
  EXPECT_EQ(AttributeOf(client.Game(kGameServer, "GetProfile", self), "HasSavedGame"), "false");
}

TEST_F(TrainingGround, APuttOfTenFeetIsHoled) {
  ASSERT_NO_FATAL_FAILURE(Begin("BP_14_DR_01", "2"));
  const Point tee = Place(hole, "BlackTee"), pin = Place(hole, "Easy");
  EXPECT_NEAR(std::hypot(tee.x - pin.x, tee.y - pin.y), 9, 1);
  for (const double feet : {9.5, 10.0, 11.0, 12.0}) {  // the sample's putts roll two feet for each point of power
    const RawReply putt = Hit("JEX_08_01_Putter", "Putt", feet / 2);
    ASSERT_EQ(putt.status, 200) << putt.body;
    EXPECT_NE(AttributeOf(putt, "GameEvents").find("cupstop"), std::string::npos) << feet << ": " << putt.body;
  }
}
}  // namespace
