#include <gtest/gtest.h>

#include "tutorial/training/coach/CaddieRules.h"
#include "tutorial/training/coach/CaddyTipDef.h"

using enum AccuracyRegion;

// The player stands 300 feet below the pin on the map, wherever the hole lies.
TEST(CaddieTips, SuitTheShot) {
  struct Case {
    Vector2 end, aim;  // from the pin; y runs down the map
    AccuracyRegion region;
    float power, accuracy;
    int tip;
    const char* why;
  };
  const Case cases[] = {
      {{0, 29.9F}, {0, 0}, MissLeft, 50, 0, 13, "close enough, whatever the tap"},
      {{0, 30}, {0, 0}, Center, 94, 0, 4, "exactly thirty feet is too far"},
      {{-90, 0}, {0, 0}, MissLeft, 100, 1, 6, "tapped early"},
      {{0, -90}, {0, 0}, MissRight, 100, 1, 9, "tapped late"},
      {{60, 0}, {60, 0}, Center, 90, 0, 11, "hit well, but not at the pin"},
      {{-60, 5}, {-60, 0}, SweetLeft, 90, 0.1F, 5, "aimed to the left"},
      {{60, 5}, {60, 0}, SweetLeft, 90, 0.1F, 8, "aimed to the right"},
      {{-60, 5}, {0, 0}, AccurateRight, 90, 0.1F, 9, "the tap counts before the aim"},
      {{0, 70}, {0, 0}, Center, 100, 0, 12, "too short at full power"},
      {{0, 70}, {0, 0}, Center, 99, 0, 4, "too short below full power"},
      {{0, -70}, {0, 0}, Center, 90, 0, 3, "too long"},
  };
  const CaddyTipDef tips = CaddyTipDef::Load();
  for (const Vector2 pin : {Vector2(0, 0), Vector2(900, 250), Vector2(100, 2000)}) {
    for (const Case& c : cases) {
      SCOPED_TRACE(c.why);
      ShotInputs shot;
      shot.startPos = {pin + Vector2(0, 300), 0};
      shot.aimPos = {pin + c.aim, 0};
      shot.accuracyRegion = c.region;
      shot.accuracy = c.accuracy;
      shot.power = c.power;
      const auto choose = [&](bool coin) {
        return CaddieRules::ChooseTip(shot, {pin + c.end, 0}, {pin, 0}, [coin] { return coin; });
      };
      EXPECT_EQ(choose(false), c.tip);
      EXPECT_EQ(choose(true), c.tip == 6 || c.tip == 9 ? c.tip + 1 : c.tip);
      EXPECT_FALSE(tips.LabelForTip(choose(true)).empty());
    }
  }
  EXPECT_EQ(tips.LabelForTip(99), "");
}
