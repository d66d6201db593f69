/*
 * Checks that an event raised on the manager's own object reaches a single target that wants it,
 * and that a press ties later events to its receiver. The receivers append what they hear to the
 * shared list told, which is cleared before each of the two stages, so its entries show who got
 * which event and in what order.
 */
#include <gtest/gtest.h>

#include "core/events/FallthroughEventManager.h"
#include "engine/object/World.h"
#include "engine/ui/touch/PointerEvents.h"

namespace {
std::vector<std::string> told;

struct Receiver : Component {
  void OnMessage(std::string_view message, const std::any& argument) override {
    // The pointer form of any_cast gives null for another payload type instead of throwing, so
    // drags and clicks are logged without a suffix.
    const auto* pressed = std::any_cast<bool>(&argument);
    told.push_back(gameObject->name + " " + std::string(message) + (pressed ? *pressed ? " down" : " up" : ""));
  }
};
}  // namespace

TEST(FallthroughEvents, GoToTheFirstThatWantsThem) {
  told.clear();
  World world;
  const auto manager = GameObject::Create("manager", world.Root())->Add<FallthroughEventManager>();
  PointerEvents* events = PointerEvents::Of(manager->gameObject);
  const auto add = [&](const char* name, int priority, bool wants) {
    const auto object = GameObject::Create(name);
    object->Add<Receiver>();
    manager->AddTarget(object, [wants](std::string_view, const std::any&) { return wants; }, priority);
    return object;
  };
  add("refuses", 0, false);
  const auto first = add("first", 1, true), second = add("second", 1, true);
  manager->AddTarget(first, [](std::string_view, const std::any&) { return true; }, 1);  // again: keeps its place

  events->onPress.Raise(manager->gameObject, true);
  events->onDrag.Raise(manager->gameObject, {1, 1});
  events->onPress.Raise(manager->gameObject, false);
  // The press has ended, so this drag reaches nobody: four events leave three entries.
  events->onDrag.Raise(manager->gameObject, {1, 1});
  EXPECT_EQ(told, (std::vector<std::string>{"first OnPress down", "first OnDrag", "first OnPress up"}));

  told.clear();
  events->onPress.Raise(manager->gameObject, true);
  // Removing the target that holds the press must not hand its release to second; the click
  // afterwards is a new choice and does go there.
  manager->RemoveTarget(first);
  events->onPress.Raise(manager->gameObject, false);
  events->onClick.Raise(manager->gameObject);
  EXPECT_EQ(told, (std::vector<std::string>{"first OnPress down", "second OnClick"}));
}
