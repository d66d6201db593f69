/*
 * Checks the shape of the predicted putt line on paths given as text: its movement towards a new
 * path, its end at the cup and the sideways direction of its ribbon.
 */
#include <gtest/gtest.h>

#include "play/aim/putt/PuttCone.h"
#include "play/aim/putt/PuttLineMorph.h"

namespace {
int StepsToRest(PuttLineMorph& line) {
  // The limit ends the loop if the line never comes to rest.
  int steps = 0;
  while (steps < 1000 && line.Step()) ++steps;
  return steps;
}

TEST(PuttLine, GrowsOutOfTheBallAndGlidesToTheNextPath) {
  PuttLineMorph line;
  line.SetTarget(Trajectory::Read("0,0,0,0|3,0,0,10|4,0,0,20", "", 20), {0, 0, 0});
  line.Step();
  // The first step covers a fifth of the 4 units.
  EXPECT_FLOAT_EQ(line.Points().back().x, 0.8F);
  EXPECT_LE(StepsToRest(line), 6);
  EXPECT_EQ(line.Points().back().x, 4);

  line.SetTarget(Trajectory::Read("0,0,0,0|6,0,0,15|9,0,0,30", "", 30), {0, 0, 0});
  // A new target adds points but doesn't yet move the line: it still ends at 4.
  const std::vector<Vector3> sameShape{{0, 0, 0}, {3, 0, 0}, {3.5F, 0, 0}, {4, 0, 0}, {4, 0, 0}};
  EXPECT_EQ(line.Points(), sameShape);
  EXPECT_LE(StepsToRest(line), 8);
  const std::vector<Vector3> target{{0, 0, 0}, {6, 0, 0}, {9, 0, 0}};
  EXPECT_EQ(line.Points(), target);
}

TEST(PuttLine, EndsWhereTheBallDrops) {
  PuttLineMorph line;
  line.SetTarget(Trajectory::Read("0,0,0,0|3,0,0,10|3,0,-1,20", "10,cupstart", 20), {0, 0, 0});
  StepsToRest(line);
  EXPECT_EQ(line.Points().back(), Vector3(3, 0, 0));
}

TEST(PuttLine, RibbonKeepsItsDirectionWhereTheBallRests) {
  const std::vector<Vector3> path{{0, 0, 0}, {0, 0, 0}, {0, 0, 2}, {0, 0, 2}, {0, 0, 2}};
  for (const Vector3& side : PuttCone::GetTangents(path)) EXPECT_EQ(side, Vector3(1, 0, 0));
}
}  // namespace
