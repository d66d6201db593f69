/*
 * Reads the sample media server's configuration and spot-checks a value from several sections,
 * then tests the small range syntax of swing types on its own.
 */
#include "app/start/AppConfig.h"

#include <fstream>
#include <gmock/gmock.h>

#include "Paths.h"
#include "engine/draw/Color.h"

TEST(AppConfig, ReadsTheMediaServersFile) {
  std::ifstream file(sourceFolder / "sample/media/app.xml");
  const auto config = ParseXml<AppConfig>({std::istreambuf_iterator<char>(file), {}});
  // Stops the test here if a list is empty, because calling front() on it below would be
  // undefined.
  ASSERT_FALSE(config.surfaceDefs.empty() || config.swingTypeDefs.empty() || config.clubConditionDefs.empty());
  const SurfaceDef& tee = config.surfaceDefs.front();
  EXPECT_EQ(tee.surfaceGameParams.surfaceClass, "Tee");
  EXPECT_THAT(tee.surfaceGameParams.swingTypes, testing::Contains(SwingType::Flop));
  EXPECT_EQ(config.clubConditionDefs.front().conditions.front().clubType, "LW");
  EXPECT_EQ(config.ballColorTransforms.front().BgColor(), colors::White);
  EXPECT_TRUE(config.swingTypeDefs.front().ContainsClubClass("Driver"));
  EXPECT_EQ(config.gamePlayVars.GimmeTier(Tier::Hack)->distance, 4);
  // A tier without an entry gives null instead of the nearest one.
  EXPECT_EQ(config.gamePlayVars.GimmeTier(Tier::Legend), nullptr);
  EXPECT_EQ(config.gamePlayVars.GetSuspenseShotType("Putt")->definitions.size(), 2U);
}

TEST(AppConfig, SwingsReachFurtherOnSomeSurfaces) {
  const auto read = [](const std::string& ranges) {
    return ParseXml<SwingTypeDef>("<swingType feet='75' surfaceRangeList='" + ranges + "'/>");
  };
  // Commas join surfaces that share a range and colons separate the groups. Sand therefore gets
  // 30, Green falls to the default of 60, and without any list the feet value of 75 applies.
  const SwingTypeDef swing = read("Rough,Sand=30:Default=60");
  EXPECT_EQ(swing.GetSurfaceRangeForSurface("Sand"), 30);
  EXPECT_EQ(swing.GetSurfaceRangeForSurface("Green"), 60);
  EXPECT_EQ(read("").GetSurfaceRangeForSurface("Green"), 75);
  // A surface without a range, a range that is no number and a surface named twice are all
  // refused.
  for (const char* bad : {"Rough", "Rough=far", "Rough=1:Rough=2"}) EXPECT_ANY_THROW(read(bad)) << bad;
}
