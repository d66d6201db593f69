/*
 * Flies the strokes that the game would propose on the sample courses and checks where the balls
 * end. DriveOf and StrokeFrom look up the club's reach, derive the usual aim from it and turn a
 * full swing into a strike; Fly then gives the flight, and RuleOn turns it into the next lie where
 * a test needs one. The outcome depends on the hole plans and the club data together, so a change
 * to either can fail these tests.
 */
#include <gmock/gmock.h>

#include "Paths.h"
#include "course/Courses.h"
#include "play/Ruling.h"
#include "play/Swing.h"
#include "play/shot/setup/ShotDefaults.h"

namespace localserver {

namespace {

constexpr int kFeetInYard = 3;

// Where the game proposes to aim.
Vec2 UsualAim(const Hole& hole, const Tee& tee, Vec2 pin, Vec2 from, double reach) {
  // The aim follows a line from this tee to this pin. The first and last points of the hole's line
  // are replaced by them and just the inner bends are kept, so a line of three points contributes
  // its middle one. Writing i + 1 < size instead of i < size - 1 avoids an unsigned underflow on
  // an empty line.
  std::vector<Vector2> midline{{tee.position.x, tee.position.y}};
  for (std::size_t i = 1; i + 1 < hole.line.size(); ++i) midline.emplace_back(hole.line[i].x, hole.line[i].y);
  midline.emplace_back(pin.x, pin.y);
  const Vector2 aim = GameLogic::AimAlong(midline, {from.x, from.y}, static_cast<float>(reach));
  return {aim.x, aim.y};
}

// The club data are in yards and the courses in feet, so a maxFull of 250 becomes 750. An unknown
// club gives 0, since pugixml returns empty nodes and attributes instead of failing.
double ReachOf(const std::filesystem::path& data, const std::string& club) {
  pugi::xml_document clubs;
  clubs.load_file((data / "media/clubs.xml").c_str());
  const auto distances = clubs.select_node(("//clubDef[@id='" + club + "']/clubDistances").c_str()).node();
  return distances.attribute("maxFull").as_double() * kFeetInYard;
}

Strike StrokeFrom(const std::filesystem::path& data, const std::string& club, const Hole& hole, const Tee& tee,
                  const Lie& lie, const std::string& region = "Center") {
  const double reach = ReachOf(data, club);
  // Catches a misspelt club id, whose reach of 0 would otherwise lead to a meaningless aim.
  EXPECT_GT(reach, 500) << club;
  const Vec2 aim = UsualAim(hole, tee, hole.pins.front().position, OnMap(lie.ball), reach);
  const Swing swing{
      .from = lie.ball, .aim = OnGround(hole, aim), .clubId = club, .region = region, .kind = "Full", .power = 1};
  return StrikeOf(swing, "", {}, lie, data);
}
Strike DriveOf(const std::filesystem::path& data, const std::string& driver, const Hole& hole, const Tee& tee,
               const std::string& region = "Center") {
  // The ball starts from the place of the tee, and the rest of the lie keeps its defaults.
  return StrokeFrom(data, driver, hole, tee, {hole.PlaceOf(tee)}, region);
}

// One driver of each length, from a new player's to the longest.
constexpr std::array kDrivers = {"Jex_08_01_Driver10.5",   "JEX_BREEZE_Driver",      "JEX_SOVEREIGN_Driver",
                                 "JEX_12_01_Driver",       "JEX_SOVEREIGN_Driver_2", "JEX_RIDGE_Driver_SLATE",
                                 "JEX_SOVEREIGN_Driver_3", "JEX_AURORA_Driver",      "JEX_TEMPEST_Driver"};

// Players who keep the proposed aim and tap in time must avoid sand and water in calm air, and mostly sand in wind.
TEST(Drives, TheUsualAimLeadsToNeitherSandNorWater) {
  constexpr int kSides = 12;
  constexpr std::array kSpeeds = {4, 8, 12, 16};
  const auto data = sourceFolder / "sample";
  Courses courses{data / "server/courses", {.width = 300}};
  const auto checkCalm = [&](const Hole& hole, const Tee& tee, const std::string& driver) {
    // The empty last argument leaves the conditions at their defaults, so there is no wind.
    const Surface end = Fly(hole, DriveOf(data, driver, hole, tee), {}).surface;
    EXPECT_THAT(end, testing::AllOf(testing::Ne(Surface::Sand), testing::Ne(Surface::Water))) << driver;
  };
  const auto checkWinds = [&](const Hole& hole, const Tee& tee, const std::string& driver) {
    // The strike doesn't depend on the wind, so it is computed once and flown in all 48 winds.
    const Strike strike = DriveOf(data, driver, hole, tee);
    const auto endsInSand = [&](Vec2 wind) { return Fly(hole, strike, {wind}).surface == Surface::Sand; };
    int caught = 0;
    for (int side = 0; side < kSides; ++side) {
      // The sides are 30 degrees apart, and each direction is tried at all four speeds.
      for (const int speed : kSpeeds) caught += endsInSand(DirectionOf(2 * M_PI * side / kSides) * speed);
    }
    // A fifth of the 48 winds is 9.6, so nine flights may end in sand and ten are too many.
    // Dividing by 5.0 keeps the fraction. Balls in water are not counted here.
    EXPECT_LT(caught, kSides * kSpeeds.size() / 5.0) << driver;
  };
  for (const std::string course : {"LARK", "GULL"}) {
    for (const auto plan : courses.FindPlan(course).children("hole")) {
      const Hole& hole = *courses.FindHole(course, plan.attribute("number").as_int());
      if (hole.par == 3) continue;
      for (const Tee& tee : hole.tees) {
        SCOPED_TRACE(course + " " + std::to_string(hole.number) + ", " + tee.name);
        for (const char* driver : kDrivers) checkCalm(hole, tee, driver);
        // Each driver in this list costs 48 flights per tee instead of one, so just the shortest,
        // one in between and the longest are tried in wind.
        for (const char* driver : {kDrivers.front(), "JEX_RIDGE_Driver_SLATE", kDrivers.back()}) {
          checkWinds(hole, tee, driver);
        }
      }
    }
  }
}

// After a missed drive, the game proposes a wood or a hybrid, depending on the lie.
TEST(Drives, TheUsualStrokeAfterAMissLeadsToNoWater) {
  constexpr std::array kWoods = {"JEX_08_01_3W", "JEX_BREEZE_Wood", "JEX_GALE_Wood", "JEX_RIDGE_Wood"};
  constexpr std::array kHybrids = {"JEX_08_01_4H", "JEX_BREEZE_Hybrid", "JEX_12_01_4H", "JEX_AURORA_Hybrid"};
  const auto data = sourceFolder / "sample";
  Courses courses{data / "server/courses", {.width = 300}};
  const auto check = [&](const Hole& hole, const Tee& tee, const std::string& driver, const std::string& region) {
    const Flight drive = Fly(hole, DriveOf(data, driver, hole, tee, region), {});
    // The second stroke starts where the ruling puts the ball, which after a penalty is not where
    // the drive ended.
    const Lie lie = RuleOn(hole, drive, {hole.PlaceOf(tee)}, hole.pins.front().position).next;
    // Any lie off the fairway gets the hybrids. Both arrays must have the same length, because the
    // two branches of the condition need one common type.
    for (const char* club : lie.surface == Surface::Fairway ? kWoods : kHybrids) {
      EXPECT_NE(Fly(hole, StrokeFrom(data, club, hole, tee, lie), {}).surface, Surface::Water)
          << driver << ' ' << region << ", then " << club;
    }
  };
  for (const std::string course : {"LARK", "GULL"}) {
    for (const auto plan : courses.FindPlan(course).children("hole")) {
      const Hole& hole = *courses.FindHole(course, plan.attribute("number").as_int());
      if (hole.par != 5) continue;
      for (const Tee& tee : hole.tees) {
        SCOPED_TRACE(course + " " + std::to_string(hole.number) + ", " + tee.name);
        for (const char* driver : kDrivers) {
          for (const char* region : {"MissLeft", "MissRight"}) check(hole, tee, driver, region);
        }
      }
    }
  }
}

// From deep in the gorse beside a lake, each proposed stroke would end in the lake again.
TEST(Drives, DropAfterWaterIsPlayable) {
  const auto data = sourceFolder / "sample";
  Courses courses{data / "server/courses", {.width = 300}};
  int dropped = 0;
  for (const int number : {7, 18}) {
    const Hole& hole = *courses.FindHole("LARK", number);
    for (const Tee& tee : hole.tees) {
      for (const char* driver : kDrivers) {
        const Flight flight = Fly(hole, DriveOf(data, driver, hole, tee, "MissLeft"), {});
        // Drives that stay out of the water say nothing about drops and are skipped.
        if (flight.surface != Surface::Water) continue;
        EXPECT_LE(RuleOn(hole, flight, {hole.PlaceOf(tee)}, hole.pins[0].position).next.depth, 5) << driver;
        ++dropped;
      }
    }
  }
  // Without this count the test would pass even if no missed drive reached the water, for example
  // after a change to the lakes or the flight.
  EXPECT_GT(dropped, 10);
}

}  // namespace

}  // namespace localserver
