#include <cmath>
#include <gmock/gmock.h>
#include <numeric>
#include <pugixml.hpp>
#include <sstream>
#include <string>
#include <zlib.h>

#include "engine/data/Format.h"
#include "localserver/ServerPlayTest.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "net/records/GameSetupData.h"
#include "net/records/HitBallData.h"
#include "player/experience/ExperienceRows.h"

using testing::HasSubstr;

namespace {

struct LocalServerPlay : ServerPlayTest {
  LocalServerPlay() { client.SignIn("Robin", "green18"); }

  pugi::xml_document Download(const std::string& path) {
    pugi::xml_document document;
    document.load_string(server.Get(server.Http() + path).body.c_str());
    return document;
  }
};

TEST_F(LocalServerPlay, BirdiesInARowReachTheirGoal) {
  StartGame("front_9");
  const auto hasReachedIt = [&] {
    return client.Game(kGenericRouter, "GetEvents", "").body.find("WEEKLY_GET_BIRDIE_STREAK") != std::string::npos;
  };
  HitTo("end=cup");
  EXPECT_FALSE(hasReachedIt());
  HitTo("end=cup");
  EXPECT_TRUE(hasReachedIt());
}

// Parses the server's replies with the client's own classes.
TEST_F(LocalServerPlay, ClientParsesSetupShotAndResumeReplies) {
  const auto setup = ParseXml<GameSetupData>(StartGame("full_18").body, "response");
  EXPECT_EQ(setup.gameId, game);
  EXPECT_EQ(setup.holeSessions.size(), 18u);
  EXPECT_EQ(setup.holeSessions[17].holeDefUrl, "courses/LARK/hole18/hole.xml");
  EXPECT_TRUE(setup.courseData.hasBack9);
  EXPECT_EQ(setup.courseDef->courseName, "Larkwater");
  EXPECT_EQ(setup.courseData.teeCodes.size(), 18u);
  const std::string& user = setup.courseData.teeCodes[0].userId;
  EXPECT_EQ(setup.GetClubSetByPlayerId(user).clubIds.size(), 12u);
  EXPECT_FALSE(setup.GetBallItemByPlayerId(user).ballId.empty());

  const auto hole = Download("/media/courses/LARK/hole1/hole.xml");
  const auto shot =
      ParseXml<LocalHitBallData>(Hit(Place(hole, "Tee_2"), {400, 500, 0}, "JEX_08_01_7I", "Full", 70).body, "response");
  EXPECT_EQ(shot.resultAction, ShotResultAction::Normal);
  EXPECT_EQ(shot.holeScore, 1);
  EXPECT_EQ(shot.totalScores.at(0).userId, user);

  const auto resumed = ParseXml<ResumeGameData>(client.Game(kGameServer, "ResumeGame", "").body, "response");
  EXPECT_EQ(resumed.GetGameStateByUserId(user).holes.at(0).score, 1);
}

TEST_F(LocalServerPlay, ABetterClubCarriesFartherAndForgivesMore) {
  StartGame("hole_1");
  const auto hole = Download("/media/courses/LARK/hole1/hole.xml");
  const Point tee = Place(hole, "Tee_2"), pin = Place(hole, "Medium");
  const auto endOf = [&](const char* club, const char* region, double power) {
    const Stroke stroke{.from = tee, .aim = pin, .club = club, .power = power, .kind = "Preview", .region = region};
    return ReadPoint(AttributeOf(client.Game(kGameServer, "ShotPreview", stroke.Parameters(game)), "EndPosition"));
  };
  const auto between = [](Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); };
  const auto lengthOf = [&](const char* club) { return between(tee, endOf(club, "Center", 100)); };
  // As a fraction of the shot's length. The shot is short, so that no tree is in its way.
  const auto faultOf = [&](const char* club) {
    const Point straight = endOf(club, "Center", 50);
    return between(straight, endOf(club, "AccurateLeft", 50)) / between(tee, straight);
  };

  const char *starter = "Jex_08_01_Driver10.5", *better = "JEX_12_01_Driver", *best = "JEX_TEMPEST_Driver";
  EXPECT_GT(lengthOf(better), lengthOf(starter) + 40);
  EXPECT_GT(lengthOf(best), lengthOf(better) + 40);
  EXPECT_LT(faultOf(best), 0.9 * faultOf(starter));
}

// An order also works with a club that never reaches so far.
TEST_F(LocalServerPlay, AnOrderedStrokeEndsWhereItWasOrderedTo) {
  const std::pair<const char*, const char*> strokes[] = {
      {"JEX_08_01_7I", "Full"}, {"JEX_08_01_SW", "Flop"}, {"JEX_08_01_LW", "Chip"}, {"JEX_14_01_LW", "Pitch"}};
  for (const auto& [club, swing] : strokes) {
    StartGame("hole_1");
    const auto hole = Download("/media/courses/LARK/hole1/hole.xml");
    const Point pin = Place(hole, "Medium");
    server.OrderShot("feet=30");
    const Point end = ReadPoint(AttributeOf(Hit(Place(hole, "Tee_2"), pin, club, swing, 100), "EndPosition"));
    EXPECT_NEAR(std::hypot(end.x - pin.x, end.y - pin.y), 30, 0.1) << club;
  }
}

// Players choose a club by the percentage that is shown for the lie.
TEST_F(LocalServerPlay, ShotLengthMatchesTheLossShownForTheLie) {
  std::map<int, double> lengths;  // length by the lie's loss in per cent
  for (const double power : {40, 55, 70, 85, 100}) {
    StartGame("hole_1");
    const auto hole = Download("/media/courses/LARK/hole1/hole.xml");
    const Point tee = Place(hole, "Tee_2"), pin = Place(hole, "Medium");
    server.OrderShot("surface=Rough2");
    const RawReply hit = Hit(tee, pin, "JEX_08_01_7I", "Full", power);
    const Stroke next{.from = tee, .aim = pin, .power = 100, .kind = "Preview"};  // over the same ground each time
    const Point end =
        ReadPoint(AttributeOf(client.Game(kGameServer, "ShotPreview", next.Parameters(game)), "EndPosition"));
    lengths[std::atoi(AttributeOf(hit, "FinalSurfaceDepth").c_str())] = std::hypot(end.x - tee.x, end.y - tee.y);
  }
  const auto [least, longest] = *lengths.begin();
  const auto [most, shortest] = *lengths.rbegin();
  ASSERT_GT(most, least + 3);
  EXPECT_LT(shortest / longest, 0.96);
  EXPECT_NEAR(shortest / longest, (100.0 - most) / (100 - least), 0.05)
      << "the shot should lose the percentage that is shown for the lie";
}

TEST_F(LocalServerPlay, AHoleIsPlayedFromTheTeeIntoTheCup) {
  EXPECT_THAT(StartGame("hole_1").body, HasSubstr("HoleXmlPath=\"courses/LARK/hole1/hole.xml\""));
  const auto hole = Download("/media/courses/LARK/hole1/hole.xml");
  const Point pin = Place(hole, "Medium");
  Point ball = Place(hole, "Tee_2");
  EXPECT_THAT(Hit(ball, pin, "JEX_08_01_7I", "Full", 50, "ShotPreview").body, HasSubstr("GamePath="));

  std::string surface = "Tee Box";
  int strokes = 0;
  while (surface != "Cup" && strokes < 25) {
    const double feet = std::hypot(pin.x - ball.x, pin.y - ball.y);
    const bool isPutt = surface == "Green";
    const RawReply reply = isPutt ? Hit(ball, pin, "JEX_08_01_Putter", "Putt", (feet + 1) / 2 * 8 / 9.5)
                                  : Hit(ball, pin, "JEX_08_01_7I", "Full", std::min(100.0, feet / 4.35));
    ASSERT_EQ(AttributeOf(reply, "ERR"), "0") << reply.body;
    strokes += AttributeOf(reply, "ResultAction") == "Normal" ? 1 : 2;
    EXPECT_EQ(AttributeOf(reply, "HoleScore"), std::to_string(strokes));
    surface = AttributeOf(reply, "ResultAction") == "Normal" ? AttributeOf(reply, "Surface")
                                                             : AttributeOf(reply, "NewSurface");
    ball = ReadPoint(AttributeOf(reply, "EndPosition"));
  }
  EXPECT_EQ(surface, "Cup");
  EXPECT_THAT(Stats(), HasSubstr("TotalScore=\"" + std::to_string(strokes) + "\""));
}

TEST_F(LocalServerPlay, SupportsMulligansAndGimmes) {
  StartGame("hole_1");
  const auto hole = Download("/media/courses/LARK/hole1/hole.xml");
  const Point tee = Place(hole, "Tee_2"), pin = Place(hole, "Medium");
  EXPECT_EQ(AttributeOf(Hit(tee, pin, "JEX_08_01_7I", "Full", 80), "HoleScore"), "1");
  EXPECT_EQ(Hit(tee, pin, "JEX_08_01_7I", "Full", 80).status, 400)
      << "a stroke from the ball's old position should be refused";
  EXPECT_EQ(AttributeOf(Hit(tee, pin, "JEX_08_01_7I", "Full", 70, "HitBallE", true), "HoleScore"), "1");

  const auto takeGimme = [&](const std::string& hole) {
    return client.Game(kGameServer, "TakeGimme", "\"GameId\":\"" + game + R"(","HoleNumber":")" + hole + '"');
  };
  Stroke ahead{tee, pin};
  ahead.hole = "2";  // another hole than the server's
  EXPECT_EQ(AttributeOf(client.Game(kGameServer, "HitBallE", ahead.Parameters(game)), "ERR"), "3022");
  EXPECT_EQ(AttributeOf(takeGimme("2"), "ERR"), "3022");
  const RawReply gimme = takeGimme("1");
  EXPECT_EQ(AttributeOf(gimme, "IsGameComplete"), "true");
  EXPECT_THAT(gimme.body, HasSubstr("HoleScore=\"2\""));
}

TEST_F(LocalServerPlay, AChallengeScoresOneShotPerHoleByDistance) {
  StartGame("front_9", "Type=2;CourseId=LARK_SC_01");
  const auto hole = Download("/media/courses/LARK_SC_01/hole1/hole.xml");
  const RawReply shot = Hit(Place(hole, "Tee_2"), Place(hole, "Medium"), "JEX_08_01_7I", "Full", 100);
  EXPECT_EQ(AttributeOf(shot, "IsHoleComplete"), "true");
  EXPECT_EQ(std::stoi(AttributeOf(shot, "HoleScore")),
            std::stoi(AttributeOf(shot, "Distance")) + std::stoi(AttributeOf(shot, "Penalty")));
}

// Reads the statistics of the profile through the router, as the client does.
TEST_F(LocalServerPlay, FinishedRoundsChangeTheAverageAndTheHistory) {
  const auto ask = [&](const char* method, const char* form) {
    pugi::xml_document answer;
    answer.load_string(client.Router(method, form).body.c_str());
    return answer;
  };
  const auto average = [&] {
    const auto scoring = ask("GetPlayerStats", "csUserId=1001&category=Scoring&filter=Career");
    const double shown = scoring.select_node("//StatsData[Name='SP_ScoreAvg']/Value").node().text().as_double();
    const std::string card = client.Game(kGameServer, "GetMiniProfile", R"("UserId":"Robin")").body;
    EXPECT_THAT(card, HasSubstr("AverageScore=\"" + ToText(shown)));
    return shown;
  };
  const double before = average();
  StartGame("hole_1");
  HitTo("end=cup");
  EXPECT_LT(average(), before);
  EXPECT_GT(average(), before - 2) << "a single hole should change the average only a little";
  const auto single = ask("GetScoreHistory", "csUserId=1001&numberOfItems=1");
  EXPECT_STREQ(single.select_node("//CourseMode").node().child_value(), "Hole");

  StartGame("hole_1", "Type=2;CourseId=LARK_SC_01");
  HitTo("feet=12");
  const auto last = ask("GetScoreHistory", "csUserId=1001&numberOfItems=1");
  EXPECT_NEAR(last.select_node("//Score").node().text().as_double(), 12, 0.1);
}

TEST_F(LocalServerPlay, AnOpenGameIsSavedAndTakenUpAgain) {
  StartGame("front_9");
  const std::string profile =
      R"("UserId":"Robin","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")";
  EXPECT_EQ(AttributeOf(client.Game(kGameServer, "GetProfile", profile), "HasSavedGame"), "true");
  EXPECT_THAT(client.Game(kGameServer, "GetSavedGame", "").body, HasSubstr("<Game Id=\"" + game + "\""));
  EXPECT_THAT(client.Game(kGameServer, "ResumeGame", "").body, HasSubstr("SurfaceId=\"Tee Box\""));
  EXPECT_EQ(client.Game(kGameServer, "DeleteSavedGame", R"("GameStateId":"","ReturnResult":"1")").status, 200);
  client.Game(kGameServer, "DeleteSavedGame", "\"GameStateId\":\"" + game + "\",\"ReturnResult\":\"0\"");
  EXPECT_EQ(AttributeOf(client.Game(kGameServer, "GetSavedGame", ""), "ERR"), "1078");
}

// A player whose swing device isn't at hand may start other rounds, and leave those unfinished, too.
TEST_F(LocalServerPlay, UnfinishedRoundsReturnAfterNewerRoundsEnd) {
  std::vector<std::string> left;
  for (int round = 0; round < 3; ++round) {
    StartGame("front_9");
    HitTo("feet=20");
    left.push_back(game);
  }
  StartGame("hole_1");
  HitTo("end=cup");
  EXPECT_THAT(Stats(), HasSubstr("TotalScore=\"1\"")) << "statistics should be available after the end of the game";
  while (!left.empty()) {
    const std::string profile = R"("UserId":"Robin","FlashVersion":"x","IncludeMultiPlayerResults":"0",)"
                                R"("SwingDeviceType":"0","CancelOpenGames":"1")";
    EXPECT_EQ(AttributeOf(client.Game(kGameServer, "GetProfile", profile), "HasSavedGame"), "true");
    EXPECT_THAT(client.Game(kGameServer, "GetSavedGame", "").body, HasSubstr(left.back()));
    client.Game(kGameServer, "DeleteSavedGame", "\"GameStateId\":\"" + left.back() + R"(","ReturnResult":"0")");
    left.pop_back();
  }
  EXPECT_EQ(AttributeOf(client.Game(kGameServer, "GetSavedGame", ""), "ERR"), "1078");
}

TEST_F(LocalServerPlay, SurfaceDecidesThePenaltyAndTheNextPosition) {
  struct Case {
    const char *order, *action, *strokes, *isLost;
    bool isMoved;
  };
  for (const Case& c :
       {Case{"surface=Fairway", "Normal", "1", "false", false}, Case{"surface=Water", "Drop", "2", "true", true},
        Case{"surface=Path", "Normal", "1", "false", true}, Case{"end=off", "Rehit", "2", "true", true}}) {
    SCOPED_TRACE(c.order);
    StartGame("hole_1");
    const RawReply shot = HitTo(c.order);
    EXPECT_EQ(AttributeOf(shot, "ResultAction"), c.action);
    EXPECT_EQ(AttributeOf(shot, "HoleScore"), c.strokes);
    EXPECT_EQ(AttributeOf(shot, "IsBallLost"), c.isLost);
    EXPECT_EQ(!AttributeOf(shot, "NewSurface").empty(), c.isMoved);
    EXPECT_EQ(AttributeOf(shot, "NewSurface") == "Tee Box", c.action == std::string("Rehit"));
    EXPECT_THAT(AttributeOf(shot, "NewSurface"), testing::Not(testing::AnyOf("Water", "Path")));
  }
}

TEST_F(LocalServerPlay, AHoleEndsAfterTwelveStrokes) {
  StartGame("front_9");
  for (int shot = 1; shot <= 6; ++shot)
    EXPECT_EQ(AttributeOf(HitTo("end=off"), "IsHoleForfeit"), shot == 6 ? "true" : "false");
  EXPECT_EQ(AttributeOf(HitTo("feet=30", true), "TotalScore"), "13") << "a mulligan doesn't reach into the hole before";
}

TEST_F(LocalServerPlay, StatisticsAndExperienceMatchTheStrokes) {
  StartGame("front_9");
  for (const char* order : {"surface=Fairway", "feet=10"}) HitTo(order);
  const RawReply holed = HitTo("end=cup");
  const auto stats = ParseXml<GetStatsInGameResponse>(Stats(), "response").stats.at(0);
  EXPECT_EQ(stats.birdies, 1);
  EXPECT_EQ(stats.onePutts, 1);
  EXPECT_FLOAT_EQ(stats.drivingAccuracy, 1);
  EXPECT_FLOAT_EQ(stats.greenInRegulation, 1);
  EXPECT_NEAR(stats.longestPuttMade, 10, 0.1);
  EXPECT_NEAR(stats.avgDistanceToPin, 10, 0.1);
  EXPECT_EQ(TotalExperience(stats), std::stoi(AttributeOf(holed, "Experience")) - 5200);
}

TEST_F(LocalServerPlay, AHoleInOneWagerIsAcceptedOnceAndPaysOut) {
  const auto setup = ParseXml<GameSetupData>(StartGame("front_9").body, "response");
  const int shortHole = setup.hioChallengeData.hioHoles.at(0).holeNumber;
  const auto wager = [&] {
    return AttributeOf(client.Game(kGameServer, "AcceptHioChallenge",
                                   Format(R"("GameId":"{0}","Option":"3","HoleNumber":"{1}")", {game, shortHole})),
                       "ERR");
  };
  for (int hole = 1; hole < shortHole; ++hole) {
    EXPECT_NE(wager(), "0");
    HitTo("end=cup");
  }
  EXPECT_EQ(wager(), "0");
  EXPECT_NE(wager(), "0");
  EXPECT_THAT(HitTo("end=cup").body, HasSubstr("Payout=\"2500\" Type=\"2\""));
}

TEST_F(LocalServerPlay, TapInsDropFromEverySideAtEveryGreenSpeed) {
  const auto hole = Download("/media/courses/LARK/hole1/hole.xml");
  const Point pin = Place(hole, "Medium");
  game = AttributeOf(
      client.Game(kGameServer, "GameSetup", R"("Name":"Type=11;CourseId=LARK;NumOfHoles=hole_1;Mode=2;MP=1;Hole=1")"),
      "GameId");
  for (const std::string speed : {"UltraSlow", "Standard", "UltraFast"}) {
    client.Game(kGameServer, "SetGreenSpeed",
                R"("CourseSetup_String_GreenSpeed":")" + speed + R"(","GameId":")" + game + "\"");
    for (double turn = 0; turn < 6.3; turn += 1.05) {
      const RawReply tap = Hit({pin.x + 0.5 * std::sin(turn), pin.y + 0.5 * std::cos(turn), pin.z}, pin,
                               "JEX_08_01_Putter", "Putt", 0.4);
      EXPECT_EQ(AttributeOf(tap, "Surface"), "Cup") << speed << " " << turn;
      EXPECT_EQ(AttributeOf(tap, "IsHoleComplete"), "false") << "practice goes on";
    }
  }
}

std::string Inflate(const std::string& packed, std::size_t from, std::size_t size) {
  std::string bytes(size, '\0');
  uLongf filled = size;
  uncompress(reinterpret_cast<Bytef*>(bytes.data()), &filled, reinterpret_cast<const Bytef*>(packed.data()) + from,
             packed.size() - from);
  bytes.resize(filled);
  return bytes;
}

unsigned ByteAt(const std::string& bytes, std::size_t index) { return static_cast<unsigned char>(bytes[index]); }

TEST_F(LocalServerPlay, TerrainCamerasAndDepthsAgreeOnTheTee) {
  const auto document = Download("/media/courses/LARK/hole1/hole.xml");
  const auto hole = document.child("hole");
  const Point tee = Place(document, "Tee_1");

  const auto layer = hole.find_child_by_attribute("layer", "id", "terrain");
  const std::string terrain = server.Get(server.Http() + "/media/" + layer.attribute("clientUrl").value()).body;
  const unsigned width = ByteAt(terrain, 0) + 256 * ByteAt(terrain, 1),
                 height = ByteAt(terrain, 2) + 256 * ByteAt(terrain, 3);
  const std::string ground = Inflate(terrain, 4, width * height);
  ASSERT_EQ(ground.size(), width * height);
  unsigned code = 0;
  for (int x = 0; x <= static_cast<int>(tee.x); ++x)
    code = (code + ByteAt(ground, static_cast<unsigned>(tee.y) * width + x)) & 255;
  EXPECT_NEAR((code - 1) * layer.attribute("heightInFeet").as_double() / 254, tee.z, 0.01);

  // The camera data and the depth picture must agree on where the tee is.
  const auto coverage = hole.find_child_by_attribute("coverage", "id", "tee-Tee_1"),
             camera = coverage.child("cameraPos");
  const auto figure = [&](const char* name) { return camera.attribute(name).as_double(); };
  const double heading = figure("zRot") + M_PI / 2, pitch = figure("yRot");
  const double dx = tee.x - figure("xPos"), dy = figure("yPos") - tee.y, dz = tee.z - figure("zPos");
  const double ahead = dx * std::sin(heading) + dy * std::cos(heading),
               aside = dx * std::cos(heading) - dy * std::sin(heading);
  const double depth = ahead * std::cos(pitch) - dz * std::sin(pitch),
               above = ahead * std::sin(pitch) + dz * std::cos(pitch);
  const auto column = static_cast<unsigned>(figure("centerProjX") + aside / depth * figure("distance"));
  const auto row = static_cast<unsigned>(figure("centerProjY") - above / depth * figure("distance"));

  const auto better = Download("/media/hd/2560_60/courses/LARK/hole1/hole.xml");
  EXPECT_EQ(better.child("hole").child("coverage").attribute("imageWidth").as_int(), 2560);

  const RawReply picture = server.Get(server.Http() + "/media/" + coverage.attribute("url").value());
  EXPECT_EQ(picture.headers.at("content-type"), "image/jpeg");
  const unsigned pixels = coverage.attribute("imageWidth").as_uint() * coverage.attribute("imageHeight").as_uint();
  const std::string depths =
      Inflate(server.Get(server.Http() + "/media/" + coverage.attribute("maskUrl").value()).body, 0, 8 + 4 * pixels);
  ASSERT_EQ(depths.size(), 8 + 4 * pixels);
  const std::size_t pixel = 8 + 4 * (row * coverage.attribute("imageWidth").as_uint() + column);
  const double shown =
      (ByteAt(depths, pixel + 1) * 65536 + ByteAt(depths, pixel + 2) * 256 + ByteAt(depths, pixel + 3)) / 1024.0;
  EXPECT_NEAR(shown, depth, 0.5);
}

}  // namespace
