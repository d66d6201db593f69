#include <gtest/gtest.h>

#include "engine/object/Waits.h"

namespace {
std::vector<std::string> seen;

struct Recorder : Component {
  void Created() override { seen.push_back("created"); }
  void Enabled() override { seen.push_back("enabled"); }
  void Started() override { seen.push_back("started"); }
  void Update() override { seen.push_back("update"); }
  void LateUpdate() override { seen.push_back("late"); }
  void Disabled() override { seen.push_back("disabled"); }
  void Destroyed() override { seen.push_back("destroyed"); }
  Routine Flow() {
    seen.push_back("first step");
    co_await NextFrame();
    seen.push_back("routine");
    co_await EndOfFrame();
    seen.push_back("end of frame");
  }
};
}  // namespace

TEST(World, RunsAFrameInItsOrder) {
  seen.clear();
  World world;
  const auto object = GameObject::Create("one");
  const auto recorder = object->Add<Recorder>();
  recorder->StartRoutine(recorder->Flow());
  world.Step();
  object->Destroy();
  EXPECT_TRUE(object);
  world.Step();
  EXPECT_FALSE(object);
  EXPECT_FALSE(recorder);
  EXPECT_EQ(seen, (std::vector<std::string>{"created", "enabled", "first step", "started", "update", "routine", "late",
                                            "end of frame", "update", "late", "disabled", "destroyed"}));
  EXPECT_EQ(world.Errors(), 0);
}

TEST(GameObject, TellsItsComponentsWhenItsChildrenChange) {
  struct Counter : Component {
    int changes = 0;
    void ChildrenChanged() override { ++changes; }
  };
  World world;
  const auto one = GameObject::Create("one"), other = GameObject::Create("other");
  const auto inOne = one->Add<Counter>(), inOther = other->Add<Counter>();
  const auto child = GameObject::Create("child", one);
  EXPECT_EQ(inOne->changes, 1);
  child->SetParent(other);
  EXPECT_EQ(inOne->changes, 2);
  EXPECT_EQ(inOther->changes, 1);
}
