#include "debug/panels/DebugPanel.h"
#include "debug/panels/SwingMeterDebug.h"
#include "engine/input/PressKey.h"
#include "play/RoundTest.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/shot/ShotParameters.h"

namespace {
struct ForcedShots : RoundTest {
  void PressM() { PressKey(KeyCode::M); }
};

TEST_F(ForcedShots, UseTheGivenPowerAndEndInTheCup) {
  StartRound();
  PressM();
  ASSERT_NE(Find<DebugPanel>(), nullptr);
  Type("powerInput", "1x");
  Click("ButtonSetPower");
  EXPECT_EQ(Shot().powerOverride, -1);
  Type("powerInput", "50");
  Click("ButtonSetPower");
  Click("CheckBoxForceCup");
  EXPECT_EQ(*SwingMeterLogic::mode, SwingMeterLogic::DebugMode::Cup);
  Swing(0.9F);
  EXPECT_EQ(Shot().power, 50);
  Await<ScoreCardCommand>();
  EXPECT_EQ(*SwingMeterLogic::mode, SwingMeterLogic::DebugMode::None);  // the next swing is the player's own
}
}  // namespace
