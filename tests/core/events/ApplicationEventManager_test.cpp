/*
 * Feeds keys, wheel turns and addresses into the manager and records which subscribers hear of
 * them. Two objects subscribe in a known order, because the newer one comes first and may keep an
 * event from the older. Injected input takes effect when the world is stepped, while addresses
 * reach the subscribers at once. Several cases also switch the keys off to see what still gets
 * through.
 */
#include "core/events/ApplicationEventManager.h"

#include <gtest/gtest.h>

#include "core/commands/CommandHook.h"
#include "core/events/KeysOff.h"
#include "engine/device/Application.h"
#include "engine/input/PressKey.h"
#include "engine/object/World.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/touch/UiFocus.h"
#include "menu/links/DeepLinkReceiver.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "options/OptionsDeepLink.h"

namespace {
using Manager = ApplicationEventManager;

struct ApplicationEvents : testing::Test {
  World world;
  Ref<GameObject> older = GameObject::Create("older"), newer = GameObject::Create("newer");
  std::vector<std::string> told;

  ApplicationEvents() {
    GameObject::Create("Events")->Add<Manager>();
    GameObject::Create("Links")->Add<DeepLinkReceiver>();
  }
};
}  // namespace

TEST_F(ApplicationEvents, TheBackKeyStopsAtTheNewestThatHandlesIt) {
  auto answer = Manager::DeviceKeyEvent::Handled;
  Manager::onDeviceBack->Add(older, [&] { return told.push_back("older"), Manager::DeviceKeyEvent::Handled; });
  // Captures the answer by reference, so the test can change the newer subscriber's reply later
  // on.
  Manager::onDeviceBack->Add(newer, [&] { return told.push_back("newer"), answer; });

  Input::InjectKey(KeyCode::Escape, true);
  world.Step();
  EXPECT_TRUE(told.empty()) << "the back key should act when it is released";
  Input::InjectKey(KeyCode::Escape, false);
  world.Step();
  PressKey(KeyCode::Escape);
  // The release above and the quick press after it form a double press, hence the single entry.
  EXPECT_EQ(told.size(), 1U) << "a double press should count once";
  answer = Manager::DeviceKeyEvent::Unhandled;
  // Lets 0.4 seconds pass, so that the next press is not taken for the second half of a double
  // one.
  for (int frame = 0; frame < 2; ++frame) world.Step(0.2);
  PressKey(KeyCode::Escape);
  // From here on the back key is ignored, so the last press adds nothing to the three expected
  // entries.
  const KeysOff onlyFingers;
  PressKey(KeyCode::Escape);
  EXPECT_EQ(told, (std::vector<std::string>{"newer", "newer", "older"}));
}

TEST_F(ApplicationEvents, EachSubscriberGetsKeysUntilItHandlesOne) {
  UiRoot::Create("Root", UiRoot::Scaling::FixedWidth, 1334, 1);
  // Returning false for Tab marks it as used by the focus, which keeps it from the subscribers
  // below.
  UiFocus::OnKey().Add(older, [](KeyCode key) { return key != KeyCode::Tab; });
  Manager::processKeys->Add(older, [&](const std::string& key) { return told.push_back("older " + key), false; });
  // True means handled and ends this subscriber's turn, so it misses F. The older one answers
  // false and gets both keys, including the Space that was already handled.
  Manager::processKeys->Add(newer, [&](const std::string& key) { return told.push_back("newer " + key), true; });
  Input::InjectKey(KeyCode::Space, true);
  Input::InjectKey(KeyCode::F, true);
  Input::InjectKey(KeyCode::Mouse0, true);
  Input::InjectKey(KeyCode::Tab, true);  // moves the focus instead
  world.Step();
  const std::vector<std::string> all{"newer Space", "older Space", "older F"};
  EXPECT_EQ(told, all);
  {
    // Switching off only this group is enough to stop V as well.
    const KeysOff whileTheViewChanges(KeysOff::Which::Round);
    PressKey(KeyCode::V);
  }
  EXPECT_EQ(told, all);
}

TEST_F(ApplicationEvents, OnlyTheNewestSubscriberGetsTheWheel) {
  Manager::onScrollWheel->Add(older, [&](Manager::ScrollWheelDirection) { told.push_back("older"); });
  Manager::onScrollWheel->Add(newer, [&](Manager::ScrollWheelDirection to) {
    told.push_back(to == Manager::ScrollWheelDirection::Up ? "up" : "down");
  });
  // Does not affect the wheel, which still reports below.
  const KeysOff onlyFingers;
  // Three turns give two calls: 0.25 is still too little, 0.26 counts as up and the negative one
  // as down.
  for (const float notches : {0.25F, 0.26F, -1.0F}) {
    Input::InjectWheel(notches);
    world.Step();
  }
  EXPECT_EQ(told, (std::vector<std::string>{"up", "down"}));
}

TEST_F(ApplicationEvents, AddressesOpenDeepLinks) {
  RavorerRequestHandler::Init();
  Manager::onDeepLink->Add(newer, [&](const DeepLinkPtr& link) {
    // The cast also copes with a null link, which an address that leads nowhere may bring;
    // subscribers are told of it all the same.
    told.push_back(std::dynamic_pointer_cast<OptionsDeepLink>(link) ? "options" : "elsewhere");
  });
  Application::OnDeepLink().Raise("zuzu://Options");
  Application::OnDeepLink().Raise("zuzu://nowhere");
  CommandHook::Dispatch("deeplink Options");
  EXPECT_EQ(told, (std::vector<std::string>{"options", "elsewhere", "options"}));

  // The addresses above went straight to a subscriber, so none of them is left waiting.
  EXPECT_EQ(DeepLinkReceiver::TakeWaitingDeepLink(), nullptr);
  Application::SetLaunchAddress("zuzu://Options");
  EXPECT_TRUE(DeepLinkReceiver::TakeWaitingDeepLink());
  EXPECT_EQ(DeepLinkReceiver::TakeWaitingDeepLink(), nullptr) << "the launch address should be used only once";
}
