#include <gtest/gtest.h>

#include "core/events/ApplicationEventManager.h"
#include "engine/object/World.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/PointerEvents.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/PanelVeil.h"

namespace {
using DeviceKeyEvent = ApplicationEventManager::DeviceKeyEvent;

struct Fixture : testing::Test {
  World world;
  Ref<ApplicationEventManager> events = GameObject::Create("Events")->Add<ApplicationEventManager>();

  static Ref<Button> MakeButton(const char* name) { return GameObject::Create(name)->Add<Button>(); }
  static void Click(const Ref<Button>& button) {
    PointerEvents::Of(button->gameObject)->onClick.Raise(button->gameObject);
  }
  static bool PressBack() { return ApplicationEventManager::PressBackKey(); }
};
using ClickListenerTest = Fixture;
}  // namespace

TEST_F(ClickListenerTest, QueuesClicksInOrderAndAWaitTakesNone) {
  const auto yes = MakeButton("Yes"), no = MakeButton("No");
  const auto clicks = ListenTo(yes, no, Ref<Button>(), yes);
  EXPECT_TRUE(clicks->KeepWaiting());
  Click(no);
  Click(yes);
  EXPECT_FALSE(clicks->KeepWaiting());
  EXPECT_EQ(clicks->Pop()->name, "No");
  EXPECT_EQ(clicks->Pop()->name, "Yes");
  EXPECT_TRUE(clicks->IsEmpty());
}

TEST_F(ClickListenerTest, GivesOneBackPressToTheListenerThatArmedLast) {
  const auto first = New<ClickListener>(true), second = New<ClickListener>(true);
  EXPECT_TRUE(PressBack());
  EXPECT_TRUE(first->IsEmpty());
  EXPECT_EQ(second->Pop()->name, "AndroidBackButton");
  EXPECT_TRUE(PressBack());
  EXPECT_FALSE(first->IsEmpty());
  EXPECT_FALSE(PressBack());
}

TEST_F(ClickListenerTest, GivesTheBackKeyToTheScreenInFront) {
  const auto listenAt = [](int depth) {
    const auto screen = GameObject::Create("Screen");
    screen->Add<UiPanel>()->SetDepth(depth);
    const auto clicks = ListenTo(GameObject::Create("Close", screen)->Add<Button>());
    clicks->EnableDeviceKeys();
    return clicks;
  };
  const auto news = listenAt(2), screenBelow = listenAt(1);
  EXPECT_TRUE(PressBack());
  EXPECT_FALSE(news->IsEmpty());
  EXPECT_TRUE(screenBelow->IsEmpty());
  EXPECT_TRUE(PressBack());
  EXPECT_FALSE(screenBelow->IsEmpty());
}

TEST_F(ClickListenerTest, LeavesTheBackKeyAloneWhileItsScreenIsSuspended) {
  const auto panel = GameObject::Create("Screen")->Add<BasePanel>();
  const auto button = GameObject::Create("Close", panel->gameObject)->Add<Button>();
  const auto clicks = ListenTo(button);
  clicks->EnableDeviceKeys();
  PanelVeil::Set(panel, PanelVeil::Suspension, true);
  EXPECT_FALSE(PressBack());
  PanelVeil::Set(panel, PanelVeil::Suspension, false);
  EXPECT_TRUE(PressBack());
}

TEST_F(ClickListenerTest, GoesWithItsScreenAndSwallowsNothingAfterwards) {
  {
    const auto button = MakeButton("Only");
    auto clicks = ListenTo(button);
    clicks->EnableDeviceKeys();
    clicks->DisableKeyEvents();
    button->gameObject->Destroy();
  }
  world.Step();
  EXPECT_FALSE(PressBack());
  const auto other = New<ClickListener>();
  other->AttachKey("Space");
  ApplicationEventManager::processKeys->Offer(true, "Tab");
  EXPECT_EQ(other->Pop()->name, "Tab");
}
