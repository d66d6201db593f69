/*
 * Checks the choice of screen size: first which size counts as selected and when the player is
 * asked about it, then the preview, which ends with Revert unless the player keeps the new size.
 * The preview runs on simulated time, moved on by World steps, so its time limit passes without
 * real waiting.
 */
#include <gtest/gtest.h>

#include "core/config/EnvironmentConfig.h"
#include "engine/files/Settings.h"
#include "engine/object/World.h"
#include "engine/ui/Screen.h"
#include "engine/ui/touch/UiInput.h"
#include "options/display/ScreenResolutionLogic.h"
#include "options/display/ScreenResolutionPreviewCommand.h"
#include "options/display/ScreenResolutionPreviewPanel.h"
#include "state/options/OptionsLogic.h"
#include "ui/PanelFactory.h"

namespace {
struct DisplayOptions : testing::Test {
  World world;

  using Result = ScreenResolutionPreviewCommand::CommandResult;
  DisplayOptions() {
    EnvironmentConfig::Init("Live");
    BaseCommand::Init();
    world.Root()->Add<PanelFactory>();
  }
  // Runs after the test body, so an error recorded in the World fails a test whose own checks
  // passed.
  ~DisplayOptions() override { EXPECT_EQ(world.Errors(), 0); }
};
}  // namespace

TEST_F(DisplayOptions, SelectTheCurrentScreenSize) {
  using namespace ScreenResolutionLogic;
  // Dereferences without a check, so the list must hold at least four sizes for index 3; an index
  // past the end gives null, as checked below.
  const auto sizeAt = [](int index) { return *GetResolutionByIndex(index); };
  Settings::SetInt("screen.customScreenWidth", sizeAt(1).width);
  Settings::SetInt("screen.customScreenHeight", sizeAt(1).height);
  Screen::SetSize(sizeAt(3).width, sizeAt(3).height);
  EXPECT_EQ(OptionsLogic::Options().screenResolution.Get(), 3)
      << "the current size should be selected, not the saved size";
  Screen::SetSize(333, 222);  // the player has resized the window
  EXPECT_EQ(sizeAt(OptionsLogic::Options().screenResolution.Get()).width, 333);
  EXPECT_FALSE(GetResolutionByIndex(NumberOfResolutions()));

  Screen::SetSize(1024, 768);
  SaveResolution(1280, 800, false);
  EXPECT_TRUE(ShouldPromptForResolution()) << "the player should be asked if the saved size isn't available";
  SaveResolution(1280, 800, false);
  EXPECT_FALSE(ShouldPromptForResolution()) << "the player should be asked only once";
}

TEST_F(DisplayOptions, RevertUnlessThePlayerConfirms) {
  const auto answer = [&](const char* button) {
    const auto preview = ScreenResolutionPreviewCommand::Create(nullptr);
    preview->Run();
    // 149 steps of 0.1 are 14.9 seconds, and the preview must still be waiting then.
    for (int i = 0; i < 149; ++i) world.Step(0.1);
    EXPECT_TRUE(preview->IsRunning());
    UiInput::Click(world.Root()->FindByName(button));
    // Another 2 seconds bring the total to 16.9. That is enough for the case "nothing", where no
    // button is meant to be pressed and the preview ends by running out of time.
    for (int i = 0; i < 20; ++i) world.Step(0.1);
    EXPECT_EQ(preview->GetState(), BaseCommand::State::Exited);
    EXPECT_EQ(world.Root()->FindInChildren<ScreenResolutionPreviewPanel>(), nullptr);
    return preview->result;
  };
  EXPECT_EQ(answer("keepButton"), Result::Keep);
  EXPECT_EQ(answer("revertButton"), Result::Revert);
  EXPECT_EQ(answer("nothing"), Result::Revert);
}
