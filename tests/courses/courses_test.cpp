/*
 * Measures the sample courses as they load, checking the ground, trees, water and cameras of their
 * holes and the files that clients request. Many tests hand a check to ForEveryHole, which takes
 * hole numbers from a course's plan and looks up the finished hole; the rest pick single holes.
 * Survey gives one figure per kind of ground, below zero inside it and above zero outside, so a
 * limit such as -8 or 3 asks for a margin and not just for a side. Points come from regular steps
 * or from dice with a fixed seed, so a failure can be repeated.
 */
#include "course/Courses.h"

#include <gmock/gmock.h>
#include <set>

#include "Paths.h"
#include "course/Noise.h"
#include "course/SmallMap.h"

namespace localserver {

namespace {

class SampleCourses : public testing::Test {
 protected:
  // Counts the holes it has checked, because a missing plan or a misspelt course would run no
  // check at all and the test would pass without having looked at anything. The trace adds the
  // course and hole number to failures inside the check, whose own messages name just a pin or a
  // view.
  template <typename Check>
  void ForEveryHole(const Check& check, const std::vector<std::string>& names, int least) {
    int count = 0;
    for (const std::string& course : names) {
      for (const auto plan : courses.FindPlan(course).children("hole")) {
        SCOPED_TRACE(course + " " + plan.attribute("number").value());
        check(*courses.FindHole(course, plan.attribute("number").as_int()));
        ++count;
      }
    }
    EXPECT_GE(count, least);
  }
  // The 36 is a lower limit, so adding holes to the sample needs no change here, while losing too
  // many of them fails.
  template <typename Check>
  void ForEveryHole(const Check& check) {
    ForEveryHole(check, courses.Names(), 36);
  }

  // Calling value() on an empty result throws, so a path for which no file can be made ends the
  // test. An empty document instead would satisfy expectations that something is absent.
  pugi::xml_document Read(const std::string& path) {
    pugi::xml_document document;
    document.load_string(courses.MakeFile(path).value().c_str());
    return document;
  }

  Courses courses{sourceFolder / "sample/server/courses", {.width = 300}};
};

// Follows the straight line from the eye in steps of a fiftieth of its length, so every 10 feet if
// the target is 500 feet away. The target is raised a foot, as a line to the ground itself would
// touch the ground around it. Just the land's height counts here; trees are checked separately by
// the caller.
bool IsInSight(const Land& land, Vec3 eye, Vec2 point) {
  const Vec3 target = AtHeight(point, land.Height(point) + 1);
  for (double share = 0.02; share < 1; share += 0.02) {
    const Vec3 at = Mix(eye, target, share);
    if (at.z < land.Height(OnMap(at))) return false;
  }
  return true;
}

TEST_F(SampleCourses, PinsAreInsideTheGreenOnGentleSlopes) {
  ForEveryHole([](const Hole& hole) {
    for (const Pin& pin : hole.pins) {
      // Anything below 0 is already on the green; -8 also keeps the pin well away from the edge.
      EXPECT_LT(hole.land.Survey(pin.position).green, -8) << pin.id;
      // The rises over one foot in x and in y form the gradient, and its length is the steepest
      // slope at the pin. Rises of 0.03 and 0.04 give 0.05 and pass; 0.04 and 0.04 give about
      // 0.057 and fail, although neither exceeds the limit alone.
      const auto rise = [&](Vec2 way) { return hole.land.Height(pin.position + way) - hole.land.Height(pin.position); };
      EXPECT_LT(Length(Vec2{rise({1, 0}), rise({0, 1})}), 0.055) << pin.id;
    }
  });
}

// On a steeper slope a putt that just misses would roll far past the pin each time. Challenges have no putts.
TEST_F(SampleCourses, GreensAreNearlyFlatAroundThePins) {
  const auto check = [](const Hole& hole) {
    constexpr double kFeet = 3;  // to each side
    for (const Pin& pin : hole.pins) {
      const auto height = [&](Vec2 way) { return hole.land.Height(pin.position + way * kFeet); };
      // Compares the heights on opposite sides of the pin, so the result is the mean slope over
      // six feet. Differences of 0.12 and 0.16 feet have length 0.2, and 0.2 / 6 is about 0.033,
      // which passes.
      const Vec2 slope{height({1, 0}) - height({-1, 0}), height({0, 1}) - height({0, -1})};
      EXPECT_LT(Length(slope) / (2 * kFeet), 0.038) << pin.id;
    }
  };
  ForEveryHole(check, {"LARK", "GULL"}, 27);
}

TEST_F(SampleCourses, FromEveryTeeThePlayerSeesWhereToHit) {
  ForEveryHole([](const Hole& hole) {
    for (const View& view : ViewsOf(hole)) {
      if (!view.tee) continue;
      EXPECT_EQ(SurfaceOf(hole.land.Survey(view.tee->position)), Surface::Tee) << view.id;
      // The player should see a point 560 feet ahead of the tee, or the end of the line on shorter
      // holes: with a tee at 20 and a length of 450, the smaller of 580 and 450 is taken.
      const double along = std::min(Project(hole.line, view.tee->position).along + 560, hole.length);
      EXPECT_TRUE(IsInSight(hole.land, view.position, PointAlong(hole.line, along))) << view.id;
      for (const Tree& tree : hole.trees) {
        // Measures trees against the line from this tee to the target, not against the hole's own
        // line, which may bend. A tree is in the way if its centre lies less than its radius aside
        // and within the first 400 feet; trees behind the tee have a negative distance along and
        // don't count.
        const LinePoint place = Project({view.tee->position, PointAlong(hole.line, along)}, tree.position);
        EXPECT_FALSE(place.along > 0 && place.along < 400 && std::abs(place.aside) < tree.radius) << view.id;
      }
    }
  });
}

// A misplaced hazard could flood a fairway or a green's surroundings.
TEST_F(SampleCourses, NoWaterIsTooWideToCarry) {
  ForEveryHole([](const Hole& hole) {
    double wet = 0;
    for (double along = 0; along < hole.length; along += 10) {
      // Each wet sample stands for the 10 feet up to the next one. The sum runs over the whole
      // hole, so two ponds of 70 feet make 140 and fail on a par 4 just as one wide lake would.
      wet += hole.land.Survey(PointAlong(hole.line, along)).water < 0 ? 10 : 0;
    }
    EXPECT_LT(wet, hole.par == 3 ? 330 : 120);
  });
}

// Cart paths must not lead through water.
TEST_F(SampleCourses, CartPathsStayAwayFromWater) {
  ForEveryHole([](const Hole& hole) {
    // Starts before the line and ends beyond it, and reaches 300 feet to both sides, so that paths
    // around the tees and behind the green are covered too.
    for (double along = -60; along < hole.length + 110; along += 5) {
      for (double aside = -300; aside <= 300; aside += 4) {
        const Spot spot = hole.land.Survey(PointAlong(hole.line, along, aside));
        // Water must be more than 3 away, so a path along the very edge of a pond fails as well.
        if (spot.path < 0) EXPECT_GT(spot.water, 3) << along << ',' << aside;
      }
    }
  });
}

TEST_F(SampleCourses, EverySurfaceOccursAndIsDefined) {
  std::set<Surface> met;
  // A surface has to occur on at least one of these two holes. Changing either plan can therefore
  // fail the test even if the surface still exists elsewhere.
  for (const auto& hole : {courses.FindHole("LARK", 3), courses.FindHole("GULL", 3)}) {
    for (double y = 0; y < hole->size.y; y += 4) {
      for (double x = 0; x < hole->size.x; x += 4) {
        met.insert(hole->SurfaceAt({x, y}));
        // An assertion, not an expectation: it ends the test at the first bad height instead of
        // reporting thousands of points.
        ASSERT_THAT(hole->Height({x, y}), testing::AllOf(testing::Gt(0), testing::Lt(kHighest)));
      }
    }
  }
  pugi::xml_document definitions;
  definitions.load_file((sourceFolder / "sample/media/app.xml").c_str());
  // Walks the enumeration by number, which relies on values without gaps from 0 and on OutOfBounds
  // being the last. A surface added after it would go unchecked.
  for (int i = 0; i <= static_cast<int>(Surface::OutOfBounds); ++i) {
    const std::string id = SurfaceId(static_cast<Surface>(i));
    EXPECT_TRUE(met.contains(static_cast<Surface>(i))) << id;
    EXPECT_TRUE(definitions.select_node(("//surfaceDef[@id='" + id + "']").c_str())) << id;
  }
}

TEST_F(SampleCourses, WhereverABallLiesACameraIsNear) {
  struct Zone {
    double from, to, farthest;  // feet from the pin; feet from the camera to nine lies of ten
  };
  for (const auto& hole : {courses.FindHole("LARK", 1), courses.FindHole("LARK", 13), courses.FindHole("GULL", 4)}) {
    const auto views = ViewsOf(*hole);
    Dice dice(1);
    for (const Zone zone : {Zone{1, 30, 33}, {30, 120, 50}, {120, 800, 75}}) {
      std::vector<double> distances;
      while (distances.size() < 100) {
        // The pins take turns by the number of accepted lies. A lie that is rejected below adds no
        // distance, so the next roll is for the same pin and each pin gets its share of the 100.
        const Pin& pin = hole->pins[distances.size() % hole->pins.size()];
        const Vec2 lie = pin.position + DirectionOf(dice.Roll(0, 2 * M_PI)) * dice.Roll(zone.from, zone.to);
        const Spot spot = hole->land.Survey(lie);
        if (spot.bounds > 0 || spot.water < 0) continue;
        // Asks for one view, so the distance measured below is that of the view ranked first,
        // which need not be the nearest.
        const auto found = ViewsForLie(views, pin, AtHeight(lie, hole->land.Height(lie)), 1);
        ASSERT_FALSE(found.empty()) << lie.x << ',' << lie.y;
        distances.push_back(Length(OnMap(found[0]->position) - lie));
      }
      std::ranges::sort(distances);
      // Of 100 sorted distances, index 89 is the ninetieth, so at least ninety lies have their
      // camera within the limit and ten may be farther off.
      EXPECT_LT(distances[89], zone.farthest) << "hole " << hole->number << ", from " << zone.from;
      // Puts a middle distance into the test report, under keys such as "median-13-30". The key
      // has no course name, so the holes chosen above need different numbers, or a later value
      // would replace an earlier one.
      RecordProperty("median-" + std::to_string(hole->number) + "-" + std::to_string(static_cast<int>(zone.from)),
                     static_cast<int>(distances[50]));
    }
  }
}

TEST_F(SampleCourses, FairwayLandingsHaveACameraLookingBack) {
  const auto hole = courses.FindHole("LARK", 2);
  const auto views = ViewsOf(*hole);
  const Format format;
  Dice dice(2);
  for (int i = 0; i < 100; ++i) {
    const double along = dice.Roll(400, hole->length - 120), aside = dice.Roll(-60, 60);
    // The ball is taken to come to rest 50 feet farther along the hole than it bounced, equally
    // far aside.
    const Vec2 bounce = PointAlong(hole->line, along, aside), rest = PointAlong(hole->line, along + 50, aside);
    const auto shows = [&](const View& view, Vec2 point) {
      const ImagePoint at = Projection(view, format).ToImage(AtHeight(point, hole->land.Height(point)));
      // The depth is checked first because a point behind the camera can also be projected to a
      // position within the picture.
      return at.depth > 0 && at.x > 0 && at.x < format.width && at.y > 0 && at.y < format.height;
    };
    const auto looksBack = [&](const View& view) {
      // Views with tags or a pin are left out. The product of the two directions is the cosine of
      // the angle between them, so below -0.71 the camera faces against the ball's path, within
      // about 45 degrees of straight back.
      return view.tags.empty() && view.pinId.empty() && Length(OnMap(view.position) - bounce) < 225 &&
             Dot(DirectionOf(view.heading), Unit(rest - bounce)) < -0.71 && shows(view, bounce) && shows(view, rest);
    };
    EXPECT_TRUE(std::ranges::any_of(views, looksBack)) << along << ',' << aside;
  }
}

TEST_F(SampleCourses, EveryViewHasAnIdOfItsOwn) {
  ForEveryHole([](const Hole& hole) {
    std::set<std::string> ids;
    // Inserting reports false if the id is already in the set, which reveals a duplicate within
    // the hole.
    for (const View& view : ViewsOf(hole)) EXPECT_TRUE(ids.insert(view.id).second) << view.id;
  });
}

// Clients place markers by the include file, but the map is painted by a camera above it. Both must agree.
TEST_F(SampleCourses, MarkersMatchTheRotatedMap) {
  const auto hole = courses.FindHole("LARK", 13);
  const auto include = Read("/tablet/courses/LARK/hole13/include.xml");
  const auto figure = [&](const char* name) {
    return include.select_node("//mapAsset").node().attribute(name).as_double();
  };
  const double turn = -Radians(figure("objRot")), scale = figure("feetPerPixel");
  // On a map that is hardly turned, a wrong sign or order of the rotation would go unnoticed, so
  // this hole's map must be turned by at least about 3 degrees.
  ASSERT_GT(std::abs(turn), 0.05);

  const SmallMap map = SmallMap::OfFairway(*hole);
  // From 100,000 feet straight above, the view is almost free of perspective. The last figure of
  // the format makes a foot on the ground span 1 / scale pixels at that distance, as in the
  // include file.
  const Projection above({.position = AtHeight(map.centre, 1e5), .heading = map.heading, .pitch = M_PI / 2},
                         {SmallMap::kWidth, SmallMap::kHeight, 1e5 / scale / SmallMap::kWidth});
  for (const Vec2 point : {hole->tees[0].position, hole->pins[0].position}) {
    // Repeats a client's steps: feet become pixels, the offset is added and y is flipped, and then
    // the result is turned about the origin. Turning before shifting would give other positions.
    const Vec2 moved{point.x / scale + figure("objXPos"), -point.y / scale - figure("objYPos")};
    const ImagePoint painted = above.ToImage(AtHeight(point, 0));
    EXPECT_NEAR(moved.x * std::cos(turn) - moved.y * std::sin(turn), painted.x, 0.1);
    EXPECT_NEAR(moved.x * std::sin(turn) + moved.y * std::cos(turn), -painted.y, 0.1);
    // Both points must also stay 8 pixels clear of the map's upper and lower edges.
    EXPECT_THAT(painted.y, testing::AllOf(testing::Gt(8), testing::Lt(SmallMap::kHeight - 8)));
  }
}

TEST_F(SampleCourses, HoleFilesReferToExistingViewsAndSounds) {
  const auto hole = Read("/media/hd/2560_60/courses/LARK/hole2/hole.xml");
  const auto views = Read(std::string("/media/") + hole.select_node("//coverageDefXml/@url").attribute().value());
  EXPECT_EQ(views.select_node("//@imageWidth").attribute().as_int(), 2560)
      << "the list of views should be for the same picture width as the hole";
  const auto named = hole.select_nodes("//tee/@coverageId | //tee/@zoomCoverageId");
  // The exact counts here and below keep the loops after them from passing on an empty list.
  EXPECT_EQ(named.size(), 6u);
  for (const auto& id : named) EXPECT_TRUE(views.first_child().find_child_by_attribute("id", id.attribute().value()));
  pugi::xml_document sounds;
  sounds.load_file((sourceFolder / "sample/tablet/Sound.xml").c_str());
  // The hole file names sounds by id, and they must be found in the ball's sound skin; the same id
  // in another skin would not do.
  const pugi::xml_node ofBall = sounds.select_node("//soundSkin[@id='Ball']").node();
  const auto struck = hole.select_nodes("//collision/*/@audio");
  EXPECT_EQ(struck.size(), 1u);
  for (const auto& id : struck) EXPECT_TRUE(ofBall.find_child_by_attribute("id", id.attribute().value()));

  // None of these may yield a file: an unknown name, a picture with another extension, a hole
  // number 19 and a hole file outside a hole's folder.
  for (const char* file : {"hole2/nothing.jpg", "hole2/tee-Tee_1.gif", "hole19/hole.xml", "hole.xml"}) {
    EXPECT_FALSE(courses.MakeFile(std::string("/media/courses/LARK/") + file)) << file;
  }
  EXPECT_FALSE(Read("/media/courses/LARK/course.xml").select_node("//hole"));
  EXPECT_TRUE(Read("/media/courses/LARK_SC_01/hole9/hole.xml").select_node("//suspense"));
  EXPECT_EQ(Read("/media/courses/RANGE/hole1/hole.xml").select_nodes("//target").size(), 5u);
}

}  // namespace

}  // namespace localserver
