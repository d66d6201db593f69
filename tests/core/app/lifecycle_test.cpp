#include "core/app/ApplicationLogic.h"
#include "core/app/JexActivityProxyReceiver.h"
#include "core/app/QuitApplicationCommand.h"
#include "core/app/RestartApplicationCommand.h"
#include "core/commands/CommandHook.h"
#include "core/config/EnvironmentConfig.h"
#include "debug/DeviceSimulator.h"
#include "engine/device/Application.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/session/GlobalFlagsManager.h"
#include "ui/ScreenTest.h"

namespace {
struct Lifecycle : ScreenTest {};

struct Listener final : Component {
  std::vector<std::string> told;
  void OnMessage(std::string_view message, const std::any& argument) override {
    told.push_back(std::string(message) + " " + std::any_cast<std::string>(argument));
  }
};
}  // namespace

TEST_F(Lifecycle, OnlyTheConfirmButtonQuits) {
  using Result = QuitApplicationCommand::CommandResult;
  for (const auto& [button, result] :
       {std::pair("ButtonConfirm", Result::Quit), {"ButtonCancel", Result::Back}, {"back", Result::Back}}) {
    const auto question = QuitApplicationCommand::Create(nullptr);
    question->Run();
    Step();
    if (button == std::string("back")) {
      PressBack();
    } else {
      Click(button);
    }
    EXPECT_FALSE(question->Wait().KeepWaiting()) << button;
    EXPECT_EQ(question->result, result) << button;
    question->Destroy();
    Step(10);
  }
}

TEST_F(Lifecycle, TheServerSwitchesSharedFlags) {
  EnvironmentConfig::Init("Live");
  RequestHandler::Init();
  GlobalFlagsManager::Subscribe();
  const auto tell = [](const char* name, const char* value) {
    SharedFlagUpdateEvent event;
    event.flagName = name;
    event.newValue = value;
    RavorerRequestHandler::Instance().onEventReceived.Raise(event);
  };
  EXPECT_FALSE(GlobalFlagsManager::Flags().isCCLeaderboardsEnabled)
      << "flags should be off before the server has answered";
  SharedFlags flags;
  flags.isFteGoalsEnabled = true;
  GlobalFlagsManager::Init(flags);
  tell("IsCCLeaderboardsEnabled", "True");
  tell("IsFteGoalsEnabled", "true");  // only "True" switches a flag on
  tell("IsSomethingElse", "True");
  EXPECT_TRUE(GlobalFlagsManager::Flags().isCCLeaderboardsEnabled);
  EXPECT_FALSE(GlobalFlagsManager::Flags().isFteGoalsEnabled);
}

TEST_F(Lifecycle, HiddenWindowFreesMemoryWithoutAWarning) {
  const auto object = GameObject::Create("Services");
  object->Add<JexActivityProxyReceiver>();
  const auto listener = object->Add<Listener>();
  for (const char* level : {"20", "15"}) Application::OnTrimMemory().Raise(level);
  EXPECT_EQ(listener->told,
            (std::vector<std::string>{"ReceivedLowMemoryWarning PurgeOnly", "ReceivedLowMemoryWarning "}));
}

TEST_F(Lifecycle, TheFirstStartIsRemembered) {
  EXPECT_TRUE(ApplicationLogic::FirstInstall());
  EXPECT_EQ(ApplicationLogic::GetInstallTime(), std::nullopt);
  Clock::SetByHand(DateTime(2026, 5, 1).Ticks());
  ApplicationLogic::MarkInstalled();
  Clock::SetByHand(DateTime(2026, 6, 1).Ticks());
  ApplicationLogic::MarkInstalled();
  EXPECT_EQ(ApplicationLogic::GetInstallTime(), DateTime(2026, 5, 1));
}

TEST_F(Lifecycle, DevelopersSimulateDevices) {
  GameObject::Create("Simulator")->Add<DeviceSimulator>();
  CommandHook::Dispatch("phigolf on");
  EXPECT_EQ(SwingDeviceLogic::StartupSwingDevice(), SwingDeviceType::Phigolf);
  EXPECT_TRUE(BaseCommand::FindCommand<RestartApplicationCommand>(BaseCommand::Root()));
  CommandHook::Dispatch("phigolf sleep");  // goes to the sensor, and changes no setting
  EXPECT_EQ(SwingDeviceLogic::StartupSwingDevice(), SwingDeviceType::Phigolf);
  CommandHook::Dispatch("phigolf off");
  EXPECT_EQ(SwingDeviceLogic::StartupSwingDevice(), SwingDeviceType::None);
}
