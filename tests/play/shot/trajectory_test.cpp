#include <gmock/gmock.h>

#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "play/shot/ShotResult.h"
#include "play/shot/flight/ShotFigures.h"

namespace {
using EventType = Trajectory::FrameEvent::Type;
constexpr const char* arch = "0,0,0,0|30,0,40,10|60,0,0,20";
}  // namespace

TEST(Trajectories, InterpolateBetweenKeyFramesAndHandleTimesBeyondThem) {
  const Trajectory path = Trajectory::Read(arch, "", 10);
  EXPECT_EQ(path.NumFrames(), 20);
  EXPECT_EQ(path.Duration(), 2);
  EXPECT_EQ(path.GetPositionAtTime(0.25F), Vector3(7.5, 0, 10));
  EXPECT_EQ(path.GetPositionAtTime(-1), Vector3(0));
  EXPECT_EQ(path.GetPositionAtTime(5), Vector3(60, 0, 0));
  EXPECT_EQ(path.GetVelocityAtFrame(10), Vector3(30, 0, -40));
  EXPECT_EQ(path.GetVelocityAtFrame(20), Vector3(0));
  EXPECT_EQ(path.GetVelocityAtFrame(-1), Vector3(0));
  EXPECT_EQ(path.GetApexTime(), 1);
  EXPECT_EQ(path.GetApexFrame(10), 0);

  EXPECT_EQ(path.FindDistanceAtTime(1), 30);
  EXPECT_EQ(path.FindDistanceAtTime(2.00001F), 60);
  EXPECT_EQ(path.FindDistanceAtTime(2.5F), -1);
  EXPECT_EQ(path.FindTimeAtDistance(45), 1.5F);
  EXPECT_EQ(path.FindTimeAtDistance(60), 2);
  EXPECT_EQ(path.FindTimeAtDistance(61), -1);
  EXPECT_FLOAT_EQ(path.FindClosestTimeXY(37.5F, 9), 1.25F);
  EXPECT_EQ(path.FindClosestFrameXY(37.5F, 9), 12);
}

TEST(Trajectories, FindWhereTheBallLeavesARegionOfTheScene) {
  const Trajectory path = Trajectory::Read("0,0,0,0|0,10,0,10|0,20,0,20|0,30,0,30|0,40,0,40", "", 10);
  const auto before = [](float feet) { return [feet](const Vector3& place) { return -place.z < feet; }; };
  EXPECT_EQ(path.FindPredicateTime(before(25), true, 0, 4, 0.05F), 2);
  EXPECT_EQ(path.FindPredicateTime(before(5), false, 0, 4, 0.05F), 1);
  EXPECT_EQ(path.FindPredicateTime(before(99), true, 0, 4, 0), -1);
  EXPECT_EQ(path.FindPredicateTime(before(-1), true, 0, 4, 0.05F), -1);
}

TEST(Trajectories, MalformedPathsAreEmpty) {
  for (const char* path : {"", "1,2,3", "1,2,3,0|", "1,2,x,0", "1,2,3,0.5", "NaN,2,3,0", "1e30,2,3,0",
                           "0,0,0,5|1,1,1,4", "0,0,0,-1", "0,0,0,0|1,1,1,2000000000"}) {
    EXPECT_TRUE(Trajectory::Read(path, "", 100).IsEmpty()) << path;
  }
  EXPECT_EQ(Trajectory::Read("10.5,-3,0.25,12,more", "", 100).FinalPosition(), Vector3(10.5, -3, 0.25));
  EXPECT_FLOAT_EQ(Trajectory::Read(arch, "", 0).Duration(), 0.2F);
}

TEST(Trajectories, SkipMalformedAndUnknownEvents) {
  World world;
  std::vector<std::string> warnings;
  OnLogLine().Add(world.Root(), [&](const LogLine& line) { warnings.push_back(line.text); });
  const Trajectory path =
      Trajectory::Read(arch, "3,collision,7|4,collision|x,bounce,Green|5,splash||12,bounce,Rough|20,Complete", 10);
  ASSERT_EQ(path.frameEvents.size(), 2);
  EXPECT_EQ(path.FindFrameEvent(0, EventType::Collision)->responseId, 7);
  EXPECT_EQ(path.FindFrameEvent(-1, EventType::Bounce)->surfaceId, "Rough");
  EXPECT_EQ(path.GetBounceFrame(0), 12) << "a tree collision should not count as a bounce";
  EXPECT_EQ(path.GetBounceFrame(1), -1);
  EXPECT_EQ(path.GetBounceFrame(-2), -1);
  EXPECT_THAT(warnings, testing::ElementsAre(testing::HasSubstr("Unknown frame event type: splash")));
}

TEST(Trajectories, ProvideCarryRollApexPowerAndSpin) {
  ShotParameters swing;
  swing.power = 87.9F;
  swing.SetSpinY(-0.75F);
  const auto figuresOf = [&](const char* events) {
    ShotResult shot;
    shot.shotParameters = swing.Clone();
    shot.trajectory = Trajectory::Read("0,0,0,0|300,0,92,10|600,0,0,20|645,0,0,30", events, 10);
    ShotFigures figures(shot);
    for (const float time : {0.5F, 1.0F, 2.0F, 2.5F, 3.0F}) {
      figures.Follow(time, shot.trajectory.GetPositionAtTime(time), time > 2);
    }
    return std::vector{figures.carry, figures.roll, figures.apex, figures.power, figures.spin};
  };
  for (const char* events : {"20,bounce,Fairway", "8,collision,1|20,bounce,Fairway"}) {
    EXPECT_THAT(figuresOf(events), testing::ElementsAre(200, 15, 30, 87, -50));
  }
}
