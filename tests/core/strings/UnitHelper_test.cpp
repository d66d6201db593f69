/*
 * Pins the numbers and units shown for distances, heights, speeds and the distance texts of the
 * catalogue. Two pieces of shared state steer the results: the UNITMEASUREMENT setting, and the
 * shot of the active game, which turns yards into feet for putts. Expected unit names are read
 * from the English string table, so a change of wording there does not break the checks.
 */
#include "play/texts/UnitHelper.h"

#include <gtest/gtest.h>

#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "engine/object/World.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotParameters.h"
#include "play/world/SurfaceDef.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"

using namespace UnitHelper;

namespace {
struct Units : testing::Test {
  World world;
  static void UseMetric(bool on) { Settings::SetInt("UNITMEASUREMENT", on); }
  static std::string Unit(const char* name) { return StringTable::GetString(std::string("unit.") + name); }
  Units() { StringTable::SetLanguageByCode("en"); }
};
}  // namespace

TEST_F(Units, DependOnDistanceAndMeasurementSetting) {
  struct Case {
    bool metric;
    float feet;
    bool forceFeet;
    const char *number, *unit;
  };
  // Yards are feet divided by three, and the unit is plural above one: 300 ft gives 100.00 YDS, 2
  // ft gives 0.67 YD. In metric, 2 ft is 0.6096 m and shows as 60.96 CM, yet zero and -30 ft stay
  // in metres. Forcing feet has no effect in metric.
  const Case cases[] = {
      {false, 300, false, "100.00", "YDS"}, {false, 3, false, "1.00", "YD"},    {false, 2, false, "0.67", "YD"},
      {false, 30, true, "30.00", "FT"},     {true, 10, false, "3.05", "METER"}, {true, 2, false, "60.96", "CM"},
      {true, 0, false, "0.00", "METER"},    {true, 30, true, "9.14", "METER"},  {true, -30, false, "-9.14", "METER"},
  };
  for (const Case& c : cases) {
    UseMetric(c.metric);
    EXPECT_EQ(GetDistanceAndUnitsFromFeet(c.feet, c.forceFeet), c.number + (" " + Unit(c.unit)));
  }
  UseMetric(false);
  // Halves round upwards, not away from zero: 4.5 ft is 1.5 yd and gives 2, while -1.5 yd gives
  // -1.
  EXPECT_EQ(GetRoundedDistanceFromFeet(4.5F), "2");
  EXPECT_EQ(GetRoundedDistanceFromFeet(-4.5F), "-1");
  UseMetric(true);
  EXPECT_EQ(GetRoundedSpeedFromMPH(100), 161);
}

TEST_F(Units, AreFeetForPutts) {
  UseMetric(false);
  SurfaceDef fringe;
  fringe.id = "collar";
  fringe.surfaceGameParams.surfaceClass = "Fringe";
  // The shot below holds just the id collar, which says nothing of the class Fringe, so the
  // repository is filled with the link between them.
  SurfaceDefRepository::Replace({fringe});
  const auto game = ClientSession::Instance().activeGameSession = std::make_shared<GameSession>();
  const auto player = game->activePlayerGameSession = std::make_shared<PlayerGameSession>();
  const auto shot = player->shotParameters = std::make_shared<ShotParameters>();
  shot->swingType = SwingType::Putt;
  // No start surface is set yet, so the swing type alone does not bring feet: 30 ft is 10 yd.
  EXPECT_EQ(GetRoundedDistanceFromFeet(30), "10") << "the distance from the tee should be in yards";
  shot->startSurfaceId = "collar";
  EXPECT_EQ(GetRoundedDistanceAndUnitsFromFeet(30), "30 " + Unit("FT"));
  EXPECT_EQ(GetDistanceAvg("240"), "240 " + Unit("YDS")) << "a driver's distance should be in yards, even on the green";
  EXPECT_EQ(GetDistanceAvg("240-260"), "240-260 " + Unit("YDS"));
  game->isComplete = true;
  EXPECT_EQ(GetRoundedDistanceFromFeet(30), "10") << "after the game, distances should be in yards again";
  game->isComplete = false;
  // On the same surface another swing gives yards again. Feet need the putt, the surface and an
  // unfinished game together.
  shot->swingType = SwingType::Chip;
  EXPECT_EQ(GetRoundedDistanceFromFeet(30), "10");
}

TEST_F(Units, ShowElevations) {
  UseMetric(false);
  // Heights on putts are in inches, feet times twelve: 1.25 ft is 15 and 0.05 ft is 0.6. The small
  // ones keep a decimal, but zero does not.
  const std::pair<float, const char*> putts[] = {{1.25F, "15"}, {0.5F, "6.0"}, {0.05F, "0.6"}, {0, "0"}};
  for (const auto& [feet, text] : putts) EXPECT_EQ(GetElevationInPuttFromFeet(feet), text);
  // Both arguments choose the unit: a height of 1.5 ft is 18 inches at 150, but at 250 it is
  // rounded to 2 feet. At 150, a height of 3 ft is already shown in feet.
  EXPECT_EQ(GetElevationInSwingFromFeet(150, 1.5F), "18");
  EXPECT_EQ(GetElevationInSwingUnitFromFeet(150, 1.5F), Unit("IN"));
  EXPECT_EQ(GetElevationInSwingFromFeet(250, 1.5F), "2");
  EXPECT_EQ(GetElevationInSwingFromFeet(150, 3), "3");
  EXPECT_EQ(GetElevationInSwingUnitFromFeet(150, 3), Unit("FT"));
}

TEST_F(Units, ReadTheCataloguesDistances) {
  // Text that is not a number keeps its wording and gets the plural unit, -5 gets the singular,
  // and an empty text gets no unit.
  const std::pair<const char*, std::string> standard[] = {{"240-260", "240-260 " + Unit("YDS")},
                                                          {"250", "250 " + Unit("YDS")},
                                                          {"N/A", "N/A " + Unit("YDS")},
                                                          {"-5", "-5 " + Unit("YD")},
                                                          {"", ""}};
  for (const auto& [text, shown] : standard) EXPECT_EQ(GetDistanceAvg(text), shown);
  UseMetric(true);
  // The ends of a range are converted one by one: 240 yd is 219.5 m and 260 yd is 237.7 m, each
  // then rounded.
  EXPECT_EQ(GetDistanceAvg("240-260"), "219-238 " + Unit("METER"));
}
