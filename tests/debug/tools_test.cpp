#include "debug/console/LogPanel.h"
#include "debug/tools/DebugTools.h"
#include "play/RoundTest.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"

namespace {
struct DevelopersTools : RoundTest {};

TEST_F(DevelopersTools, DebugGameStartsWithoutTheMenus) {
  GoHome();
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  DebugTools::Start("StartDebugGame");
  AwaitShotSetup();
  EXPECT_EQ(Game().courseId, "LARK");
  EXPECT_FALSE(Find<LogPanel>()->IsOpen()) << "the console should close when the round begins";
  Photograph("tool-debug-game");
}
}  // namespace
