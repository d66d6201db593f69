#include <gtest/gtest.h>

#include "core/events/ApplicationEventManager.h"
#include "engine/object/World.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/touch/PointerEvents.h"
#include "ui/ClickListener.h"

namespace {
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

TEST_F(ClickListenerTest, QueuesClicksInOrderAndWaitingRemovesNone) {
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

TEST_F(ClickListenerTest, ReportsTheSelectedTabButNotTheReplacedTab) {
  const auto makeTab = [](const char* name) {
    const Ref<Toggle> tab = GameObject::Create(name)->Add<Toggle>();
    tab->group = 1;
    tab->canBeNone = true;
    return tab;
  };
  const auto first = makeTab("First"), second = makeTab("Second");
  const auto clicks = ListenTo(first, second);
  first->Click();
  EXPECT_EQ(clicks->Pop()->name, "First");
  second->Click();
  second->Click();  // switches the tab off
  for (const char* name : {"Second", "Second"}) EXPECT_EQ(clicks->Pop()->name, name);
  EXPECT_TRUE(clicks->IsEmpty());

  first->Click();
  second->Click();  // before the first click is read
  EXPECT_EQ(clicks->Pop()->name, "Second");
  EXPECT_TRUE(clicks->IsEmpty());
}

TEST_F(ClickListenerTest, StopsHandlingKeysWhenItsScreenIsDestroyed) {
  {
    const auto button = MakeButton("Only");
    auto clicks = ListenTo(button);
    clicks->EnableDeviceKeys();
    button->gameObject->Destroy();
  }
  world.Step();
  EXPECT_FALSE(PressBack());
  const auto other = New<ClickListener>();
  other->AttachKey("Space");
  ApplicationEventManager::processKeys->Offer(true, "Tab");
  EXPECT_EQ(other->Pop()->name, "Tab");
}
