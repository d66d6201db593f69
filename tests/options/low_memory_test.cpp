/*
 * Raises memory events at chosen times on a hand-set clock and checks whether the warning opens:
 * first without limits, then with a time window and a maximum count, and last with immediate
 * showing.
 */
#include <gtest/gtest.h>

#include "core/app/JexActivityProxyReceiver.h"
#include "engine/device/Application.h"
#include "engine/object/Clock.h"
#include "engine/object/World.h"
#include "engine/ui/touch/UiInput.h"
#include "options/display/LowMemoryConfig.h"
#include "options/display/LowMemoryWarning.h"
#include "ui/PanelFactory.h"

TEST(LowMemory, WarningAppearsWhenTwoEventsFollowClosely) {
  World world;
  Clock::SetByHand(Clock::UtcTicks());
  const double start = Clock::RealTime();
  world.Root()->Add<PanelFactory>();
  world.Root()->Add<JexActivityProxyReceiver>();
  world.Root()->Add<LowMemoryWarning>();
  // Times count from start and only move forward, so calls must come in rising order. A warning
  // that appears is closed again, so that the next call sees only its own.
  const auto isShown = [&](double seconds, const char* level) {
    while (Clock::RealTime() < start + seconds) world.Step(1);
    Application::OnTrimMemory().Raise(level);
    world.Step();
    GameObject* button = world.Root()->FindByName("closeButton");
    if (button) UiInput::Click(button);
    for (int i = 0; i < 3; ++i) world.Step();
    return button != nullptr;
  };
  EXPECT_FALSE(isShown(90, "40") || isShown(91, "40")) << "without limits from the server";

  LowMemoryConfig::Instance() = {.checkTime = 10, .maxShowCount = 2};
  EXPECT_FALSE(isShown(110, "40"));
  EXPECT_FALSE(isShown(113, "20")) << "no warning should appear while the app is hidden";
  // This is 5 seconds after the event at 110, within the checkTime of 10; the event at 130 comes
  // 15 seconds after this one, too late.
  EXPECT_TRUE(isShown(115, "40"));
  EXPECT_FALSE(isShown(130, "40"));
  EXPECT_TRUE(isShown(135, "40"));
  EXPECT_FALSE(isShown(138, "40")) << "twice in a run is enough";
  LowMemoryConfig::Instance() = {.showImmediate = true, .maxShowCount = 3};
  // One event is enough now, and the count of 3 leaves room for another warning.
  EXPECT_TRUE(isShown(200, "40"));
}
