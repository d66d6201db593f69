#include <gtest/gtest.h>

#include "engine/files/Settings.h"
#include "engine/object/World.h"
#include "engine/sound/SoundSource.h"
#include "net/transport/ClientSession.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"

namespace {
using namespace OptionsLogic;

struct OptionsTest : testing::Test {
  World world;
  ~OptionsTest() override { EXPECT_EQ(world.Errors(), 0); }
};
}  // namespace

TEST_F(OptionsTest, SavedSettingsKeepTheirMeaning) {
  OptionsTable& options = Options();
  for (const char* volume : {"MASTER_VOLUME", "VOLUME", "COMVOLUME", "SFX_VOLUME"}) {
    EXPECT_EQ(Settings::Float(volume), 1) << volume;
  }
  EXPECT_TRUE(options.holeInOneChallengesEnabled.Get());
  options.holeInOneChallengesEnabled.Set(false);
  EXPECT_EQ(Settings::Int("SHOW_HIO_CHALLENGES"), 1);

  // New players are right-handed. Despite its name, skyTrakLeftHanded is then true.
  EXPECT_FALSE(GetAvatartHandednessLeft());
  EXPECT_TRUE(options.skyTrakLeftHanded.Get());
  SetAvatarHandedness(true);
  EXPECT_FALSE(options.phigolfLeftHanded.Get());

  Settings::SetInt("UNITMEASUREMENT", 1);
  EXPECT_FALSE(UsesStandardMeasurement());
  Settings::SetInt("UNITMEASUREMENT", 7);  // no such unit
  EXPECT_TRUE(UsesStandardMeasurement());
}

TEST_F(OptionsTest, GoBackToTheirDefaults) {
  OptionsTable& options = Options();
  SubscribeToOptionEvents();
  options.soundEffectsVolume.Set(0.5F);
  options.masterVolume.Set(0.5F);
  EXPECT_FLOAT_EQ(SoundEffects::Volume(), 0.25F);
  options.chatInGameEnabled.Set(false);
  options.swingMeterOption.Set(SwingMeterOption::Left);
  SetOptionsToDefault();
  EXPECT_EQ(options.soundEffectsVolume.Get(), 1);
  EXPECT_EQ(SoundEffects::Volume(), 1);
  EXPECT_TRUE(IsSwingMeterPositionRight());
  EXPECT_FALSE(options.chatInGameEnabled.Get()) << "resetting should not change the chat option";
}

TEST_F(OptionsTest, ChangesRaiseEventsOnlyWhileSubscribed) {
  std::vector<std::string> news;
  OnChatOptionChange->Add(world.Root(), [&] { news.push_back("chat"); });
  OnSwingMeterChange->Add(world.Root(), [&](SwingMeterOption to) { news.push_back(NameOf(to)); });
  OnAvatarHandednessChange->Add(world.Root(), [&](bool left) { news.push_back(left ? "left hand" : "right hand"); });
  const auto change = [&] {
    Options().chatEnabled.Toggle();
    Options().swingMeterOption.Set(SwingMeterOption::Left);
    Options().phigolfLeftHanded.Set(true);
    return std::exchange(news, {});
  };
  using News = std::vector<std::string>;
  EXPECT_EQ(change(), News{});
  SubscribeToOptionEvents();
  EXPECT_EQ(change(), (News{"chat", "Left", "right hand"}));
  UnsubscribeFromOptionEvents();
  EXPECT_EQ(change(), News{});
}

TEST_F(OptionsTest, StartWithOneSwingDeviceAtMost) {
  using SwingDeviceLogic::StartupSwingDevice;
  OptionsTable& options = Options();
  options.phigolfOptIn.Set(true);
  options.skyTrakOptIn.Set(true);
  EXPECT_EQ(StartupSwingDevice(), SwingDeviceType::SkyTrak);
  EXPECT_FALSE(options.phigolfOptIn.Get());
  options.skyTrakOptIn.Set(false);
  EXPECT_EQ(StartupSwingDevice(), SwingDeviceType::None);
  Settings::SetText("SwingDevice", "PhiZuzu");
  EXPECT_TRUE(options.phigolfOptIn.Get());
  EXPECT_EQ(Settings::Text("SwingDevice"), "Phigolf");
  Settings::SetText("SwingDevice", "Broom");
  EXPECT_EQ(StartupSwingDevice(), SwingDeviceType::None);
}

TEST_F(OptionsTest, PassOptionsFollowThePlayersPermissions) {
  EXPECT_EQ(PassOption(), AutoActivateOption::None) << "passes should not be used without a player";
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  player->autoActivateCCPass = 1;
  EXPECT_EQ(PassOption(), AutoActivateOption::UseOnly);
  Options().ccPassOption.Set(AutoActivateOption::PurchaseUse);
  EXPECT_EQ(player->autoAllowCCPassFund, 1);
  EXPECT_EQ(SponsorActivateOption(), AutoActivateOption::None);
  SetPassOption(AutoActivateOption::None);
  EXPECT_EQ(player->autoActivateCCPass, 0);
}
