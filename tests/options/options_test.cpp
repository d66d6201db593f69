/*
 * Checks what the options table stores and reports, without a server: defaults, values stored in
 * another form than they are read, events to the game, swing devices, passes and the screen size.
 * An option is set through Options() and checked through Settings, the player or a helper, or the
 * other way round. The change events tested here reach their listeners only between
 * SubscribeToOptionEvents and UnsubscribeFromOptionEvents.
 */
#include <gtest/gtest.h>

#include "core/config/EnvironmentConfig.h"
#include "engine/object/World.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/Screen.h"
#include "engine/ui/touch/UiInput.h"
#include "net/transport/ClientSession.h"
#include "options/display/ScreenResolutionLogic.h"
#include "options/display/ScreenResolutionPreviewCommand.h"
#include "options/display/ScreenResolutionPreviewPanel.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "ui/PanelFactory.h"

namespace {
using namespace OptionsLogic;

struct OptionsTest : testing::Test {
  World world;
  // Errors that the World collected fail the test here, after its body has run; DisplayOptions
  // below inherits this check.
  ~OptionsTest() override { EXPECT_EQ(world.Errors(), 0); }
};
}  // namespace

TEST_F(OptionsTest, KeepWhatTheSettingsMean) {
  OptionsTable& options = Options();
  for (const char* volume : {"MASTER_VOLUME", "VOLUME", "COMVOLUME", "SFX_VOLUME"}) {
    EXPECT_EQ(Settings::Float(volume), 1) << volume;
  }
  EXPECT_TRUE(options.holeInOneChallengesEnabled.Get());
  options.holeInOneChallengesEnabled.Set(false);
  // The stored number is inverted: switching the challenges off writes 1.
  EXPECT_EQ(Settings::Int("SHOW_HIO_CHALLENGES"), 1);

  // A new player plays right-handed, on the course and with a swing device.
  EXPECT_FALSE(GetAvatartHandednessLeft());
  // For the device options true means right-handed. After SetAvatarHandedness(true), which is
  // left, phigolfLeftHanded is therefore false.
  EXPECT_TRUE(options.skyTrakLeftHanded.Get());
  SetAvatarHandedness(true);
  EXPECT_FALSE(options.phigolfLeftHanded.Get());

  // A stored 1 means metric, and an unknown number such as 7 falls back to standard.
  Settings::SetInt("UNITMEASUREMENT", 1);
  EXPECT_FALSE(UsesStandardMeasurement());
  Settings::SetInt("UNITMEASUREMENT", 7);  // no such unit
  EXPECT_TRUE(UsesStandardMeasurement());
}

TEST_F(OptionsTest, GoBackToTheirDefaults) {
  OptionsTable& options = Options();
  SubscribeToOptionEvents();
  options.masterVolume.Set(0.5F);
  options.soundEffectsVolume.Set(0.5F);
  // The two volumes are multiplied: 0.5 * 0.5 = 0.25.
  EXPECT_FLOAT_EQ(UiSounds::Volume(), 0.25F);
  options.chatInGameEnabled.Set(false);
  options.swingMeterOption.Set(SwingMeterOption::Left);
  SetOptionsToDefault();
  EXPECT_EQ(options.soundEffectsVolume.Get(), 1);
  EXPECT_EQ(UiSounds::Volume(), 1);
  EXPECT_TRUE(IsSwingMeterPositionRight());
  EXPECT_FALSE(options.chatInGameEnabled.Get()) << "is none of those that are restored";
}

TEST_F(OptionsTest, TellTheGameWhileAScreenIsOpen) {
  std::vector<std::string> news;
  OnChatOptionChange->Add(world.Root(), [&] { news.push_back("chat"); });
  OnSwingMeterChange->Add(world.Root(), [&](SwingMeterOption to) { news.push_back(NameOf(to)); });
  OnAvatarHandednessChange->Add(world.Root(), [&](bool left) { news.push_back(left ? "left hand" : "right hand"); });
  // Makes the same three changes each time and empties the list as it returns it, so a call
  // reports only its own events.
  const auto change = [&] {
    Options().chatEnabled.Toggle();
    Options().swingMeterOption.Set(SwingMeterOption::Left);
    Options().phigolfLeftHanded.Set(true);
    return std::exchange(news, {});
  };
  using News = std::vector<std::string>;
  EXPECT_EQ(change(), News{});
  SubscribeToOptionEvents();
  // The first call already set the swing meter to Left, so setting it again raises the event even
  // though the value is equal. True for phigolfLeftHanded is reported as the right hand.
  EXPECT_EQ(change(), (News{"chat", "Left", "right hand"}));
  UnsubscribeFromOptionEvents();
  EXPECT_EQ(change(), News{});
}

TEST_F(OptionsTest, StartWithOneSwingDeviceAtMost) {
  using SwingDeviceLogic::StartupSwingDevice;
  OptionsTable& options = Options();
  options.phigolfOptIn.Set(true);
  options.skyTrakOptIn.Set(true);
  // With both opted in, skyTrakOptIn wins, and finding the startup device also switches the other
  // one off.
  EXPECT_EQ(StartupSwingDevice(), SwingDeviceType::SkyTrak);
  EXPECT_FALSE(options.phigolfOptIn.Get());
  options.skyTrakOptIn.Set(false);
  EXPECT_EQ(StartupSwingDevice(), SwingDeviceType::None);
  Settings::SetText("SwingDevice", "PhiZuzu");
  // PhiZuzu is accepted as another spelling, and by the next check the stored text has become
  // Phigolf.
  EXPECT_TRUE(options.phigolfOptIn.Get());
  EXPECT_EQ(Settings::Text("SwingDevice"), "Phigolf");
  Settings::SetText("SwingDevice", "Broom");
  EXPECT_EQ(StartupSwingDevice(), SwingDeviceType::None);
}

TEST_F(OptionsTest, UsePassesAsThePlayerAllows) {
  EXPECT_EQ(PassOption(), AutoActivateOption::None) << "without a player";
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  // The pass option is read from and written to the player itself: 1 here gives UseOnly, and
  // PurchaseUse sets autoAllowCCPassFund.
  player->autoActivateCCPass = 1;
  EXPECT_EQ(PassOption(), AutoActivateOption::UseOnly);
  Options().ccPassOption.Set(AutoActivateOption::PurchaseUse);
  EXPECT_EQ(player->autoAllowCCPassFund, 1);
  // The sponsor option is separate and stays at None when the pass option changes.
  EXPECT_EQ(SponsorActivateOption(), AutoActivateOption::None);
  SetPassOption(AutoActivateOption::None);
  EXPECT_EQ(player->autoActivateCCPass, 0);
}

namespace {
struct DisplayOptions : OptionsTest {
  using Result = ScreenResolutionPreviewCommand::CommandResult;
  DisplayOptions() {
    EnvironmentConfig::Init("Live");
    BaseCommand::Init();
    world.Root()->Add<PanelFactory>();
  }
};
}  // namespace

TEST_F(DisplayOptions, KnowTheSizeOfNow) {
  using namespace ScreenResolutionLogic;
  // The result is not checked for null, so the list needs entries up to index 3.
  const auto sizeAt = [](int index) { return *GetResolutionByIndex(index); };
  Screen::SetSize(sizeAt(1).width, sizeAt(1).height);
  Settings::SetInt("screen.customScreenWidth", sizeAt(3).width);
  Settings::SetInt("screen.customScreenHeight", sizeAt(3).height);
  EXPECT_EQ(Options().screenResolution.Get(), 1) << "the first that is either the kept size or that of now";
  Screen::SetSize(333, 222);
  EXPECT_EQ(GetResolutionIndexFromScreenSize(), 3);
  EXPECT_EQ(GetResolutionByIndex(NumberOfResolutions()), nullptr);

  Screen::SetSize(1024, 768);
  SaveResolution(1280, 800, false);
  EXPECT_TRUE(ShouldPromptForResolution()) << "kept a size that the screen doesn't have";
  SaveResolution(1280, 800, false);
  EXPECT_FALSE(ShouldPromptForResolution()) << "asks once only";
}

TEST_F(DisplayOptions, ChangeBackUnlessThePlayerSeesThem) {
  const auto answer = [&](const char* button) {
    const auto preview = ScreenResolutionPreviewCommand::Create(nullptr);
    preview->Run();
    // 14.9 seconds pass with the preview still open; the 20 steps after the click reach 16.9, by
    // when it has ended even without an answer.
    for (int i = 0; i < 149; ++i) world.Step(0.1);
    EXPECT_TRUE(preview->IsRunning());
    UiInput::Click(world.Root()->FindByName(button));
    for (int i = 0; i < 20; ++i) world.Step(0.1);
    EXPECT_EQ(preview->GetState(), BaseCommand::State::Exited);
    EXPECT_EQ(world.Root()->FindInChildren<ScreenResolutionPreviewPanel>(), nullptr);
    return preview->result;
  };
  EXPECT_EQ(answer("keepButton"), Result::Keep);
  EXPECT_EQ(answer("revertButton"), Result::Revert);
  EXPECT_EQ(answer("nothing"), Result::Revert);
}
