#include "engine/device/Device.h"

#include "core/commands/CommandHook.h"
#include "engine/device/Display.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/ui/DebugPass.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/Widget.h"
#include "ui/ScreenTest.h"
#include "ui/UIRootAdjustment.h"
#include "ui/UIRootSwitch.h"
#include "ui/device/DeviceLayout.h"
#include "ui/device/DeviceLogic.h"
#include "ui/look/OverlayPanels.h"

namespace {
struct DeviceLayoutTest : ScreenTest {
  static void Use(const char* xml) {
    *DeviceConfig::instance = std::make_shared<const DeviceConfig>(ParseXml<DeviceConfig>(xml));
  }
};
}  // namespace

TEST_F(DeviceLayoutTest, TheFirstDefinitionThatNamesTheHandsetCounts) {
  EXPECT_EQ(DeviceLogic::CurrentDeviceName(), "");
  Use(R"(<DeviceConfig><deviceDefs>
           <deviceDef name="A"><deviceModels><deviceModel>ab-12</deviceModel></deviceModels></deviceDef>
           <deviceDef name="B"><deviceModels><deviceModel>AB-1</deviceModel></deviceModels></deviceDef>
         </deviceDefs><defaultDeviceDef name="Other"/></DeviceConfig>)");
  for (const auto& [model, name] : {std::pair("Maker AB-123", "A"), {"Maker AB-19", "B"}, {"Other 7", "Other"}}) {
    Device::SetModel(model);
    EXPECT_EQ(DeviceLogic::CurrentDeviceName(), name);
  }
}

TEST_F(DeviceLayoutTest, WideScreensMovePanelsToTheWideRoot) {
  const auto isWide = [](int width, int height) {
    Screen::SetSize(width, height);
    return DeviceLogic::ForceWideUIRoot();
  };
  EXPECT_FALSE(isWide(2436, 1125));  // no configuration yet
  Use("<DeviceConfig forceWideRootEnabled='true' forceWideRootMinAspectRatio='2' forceWideRootMinScreenWidth='2000'/>");
  EXPECT_TRUE(isWide(2436, 1125));
  EXPECT_TRUE(isWide(2000, 900));
  EXPECT_FALSE(isWide(2000, 1000));
  EXPECT_FALSE(isWide(1920, 900));
  EXPECT_FALSE(isWide(1125, 2436));
  Use("<DeviceConfig><defaultDeviceDef forceWideUIRoot='true'/></DeviceConfig>");
  EXPECT_TRUE(isWide(800, 600));
}

TEST_F(DeviceLayoutTest, TheFixedSizeRootIs1024Wide) {
  for (const auto& [width, height, units] : {std::tuple(2048, 1025, 512), {2436, 1125, 473}}) {
    Screen::SetSize(width, height);
    Step(1);
    EXPECT_EQ(factory->GetFixedSizeRoot()->manualHeight, units);
  }
  Screen::SetSize(2048, 1000);
  EXPECT_EQ(UIRootAdjustment::RelativeDeviceSize(50), 25);
  EXPECT_EQ(UIRootAdjustment::ConvertPanelLocationToRelativeDeviceSize(100), 50);
}

TEST_F(DeviceLayoutTest, EdgesAvoidTheNotchInBothOrientations) {
  Use(R"(<DeviceConfig><defaultDeviceDef safeareaOrientation="Relative">
           <margins left="9" top="20"/><safearea left="44" top="30"/></defaultDeviceDef></DeviceConfig>)");
  Display::SetCurrentOrientation(Display::Orientation::LandscapeLeft);
  const auto edge = GameObject::Create("Edge", factory->GetFixedSizeRoot()->gameObject);
  const auto widget = edge->Add<Widget>();
  for (const Side side : {Side::Left, Side::Right, Side::Top}) widget->SetAnchor(side, {});
  edge->AddPrepared<DeviceScreenAlignment>([](DeviceScreenAlignment& alignment) {
    alignment.useMargin.top = true;
    alignment.useSafeArea.left = true;
    alignment.useSafeArea.right = true;
    alignment.useSafeArea.top = true;
  });
  const auto offset = [&](Side side) { return widget->FindAnchor(side)->absolute; };
  Step();
  EXPECT_EQ(offset(Side::Left), 44);
  EXPECT_EQ(offset(Side::Right), 0);
  EXPECT_EQ(offset(Side::Top), -30);
  Display::SetCurrentOrientation(Display::Orientation::LandscapeRight);
  Step(8);
  EXPECT_EQ(offset(Side::Left), 0);
  EXPECT_EQ(offset(Side::Right), -44);
}

TEST_F(DeviceLayoutTest, ScreensKeepOutOfTheNotch) {
  const auto leftOf = [&](const char* name) {
    const auto panel = OpenPanel("FormSheetPanel", PanelRoot::BaseWidth);
    Step();
    const float edge =
        Widget::BoundsOf(panel->FindByName(name), factory->GetFixedSizeBaseWidthRoot()->gameObject).min.x;
    panel->Destroy();
    return edge;
  };
  const float back = leftOf("ButtonBack"), field = leftOf("field");
  Use(R"(<DeviceConfig><defaultDeviceDef><safearea left="44"/></defaultDeviceDef></DeviceConfig>)");
  EXPECT_EQ(leftOf("ButtonBack"), back + 44);
  EXPECT_EQ(leftOf("field"), field + 44);
}

TEST_F(DeviceLayoutTest, RootSwitchSimulatesALongPhone) {
  const auto roots = GameObject::Create("Switch")->Add<UIRootSwitch>();
  const auto state = [&] {
    return std::tuple(factory->GetFixedSizeRoot()->scaling, factory->GetFixedSizeBaseWidthRoot()->scaling,
                      factory->FixedSizeCamera()->viewport.min.x, roots->IsIphoneX());
  };
  const auto normal = state();
  roots->SwitchRoots();
  using enum UiRoot::Scaling;
  EXPECT_EQ(state(), std::tuple(FixedWidth, FixedHeight, 0.025F, true));
  roots->SwitchRoots();
  EXPECT_EQ(state(), normal);
}

TEST_F(DeviceLayoutTest, DebugButtonSimulatesALongPhone) {
  if (!DebugPass::isBuilt) GTEST_SKIP();
  Graphics graphics{{"", 1334, 750, true}};
  const auto roots = GameObject::Create("Switch")->Add<UIRootSwitch>();
  const auto frame = [&] {
    graphics.BeginFrame();
    Step(1);
    graphics.EndFrame();
  };
  for (int i = 0; i < 3; ++i) frame();  // the button first measures its size
  for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
    Input::InjectTouch(1, phase, {75, 675});
    frame();
  }
  frame();
  EXPECT_TRUE(roots->IsIphoneX());
}

TEST_F(DeviceLayoutTest, DebugCommandsHidePanelsAndShowThemAgain) {
  const auto one = CreateDarkenScreenPanel(), other = CreateDarkenScreenPanel();
  one->gameObject->name = "One";
  const auto visible = [](const Ref<DarkenScreenPanel>& panel) {
    return panel->gameObject->Find<UiPanel>()->Alpha() > 0;
  };
  other->Hide(true);  // by the game itself
  for (const auto& [command, isShown] : {std::pair("ui hide Two", true),
                                         {"ui hide One", false},
                                         {"ui hide", false},
                                         {"ui show all", true},
                                         {"UI hide all", false},
                                         {"ui show One", false},
                                         {"ui show all", true}}) {
    CommandHook::Dispatch(command);
    Step(1);
    EXPECT_EQ(visible(one), isShown) << command;
    EXPECT_FALSE(visible(other)) << command;
  }
}
