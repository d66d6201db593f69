#include "engine/ui/motion/Animation.h"

#include <gtest/gtest.h>

#include "engine/object/World.h"

namespace {
struct Listener : Component {
  std::vector<std::string> heard;
  void OnMessage(std::string_view message, const std::any&) override { heard.emplace_back(message); }
};
}  // namespace

TEST(Animation, PlaysItsClipsByName) {
  World world;
  const auto object = GameObject::Create("reel");
  const auto child = GameObject::Create("cell", object);
  const auto listener = object->Add<Listener>();
  const auto animation = object->Add<Animation>();
  const auto start = New<TemplateClip>(), loop = New<TemplateClip>();
  start->name = "start";
  start->tracks = {{"cell", TemplateClip::Value::X, {{{0, 10}, {1, 30}}, false}}};
  start->calls = {{1, "AnimationCompleted"}};
  loop->name = "loop";
  loop->length = 0.5;
  loop->repeat = TemplateClip::Repeat::Loop;
  loop->tracks = {{"", TemplateClip::Value::TurnZ, {{{0, 0}, {0.5f, 180}}, false}}};
  loop->calls = {{0.25, "half"}};
  animation->clips = {start, loop};

  EXPECT_FALSE(animation->Play("none"));
  EXPECT_TRUE(animation->Play("start"));
  EXPECT_EQ(child->transform.LocalPosition().x, 10);
  world.Step(0.25);
  EXPECT_NEAR(child->transform.LocalPosition().x, 15, 0.01);
  for (int i = 0; i < 4; ++i) world.Step(0.25);
  EXPECT_EQ(child->transform.LocalPosition().x, 30);
  EXPECT_FALSE(animation->IsPlaying());
  EXPECT_EQ(listener->heard, std::vector<std::string>{"AnimationCompleted"});

  animation->Play("loop");
  for (int i = 0; i < 9; ++i) world.Step(0.125);
  EXPECT_NEAR(object->transform.LocalEulerAngles().z, 45, 0.01);
  EXPECT_EQ(std::ranges::count(listener->heard, "half"), 2);
  EXPECT_TRUE(animation->IsPlaying());
}

TEST(Curve, InterpolatesBetweenKeys) {
  const Curve straight{{{1, 10}, {2, 20}, {4, 0}}, false}, smooth{{{0, 0}, {1, 1}}};
  for (const auto& [at, value] : std::map<float, float>{{0, 10}, {1, 10}, {1.5f, 15}, {2, 20}, {3, 10}, {9, 0}}) {
    EXPECT_FLOAT_EQ(straight.At(at), value) << at;
  }
  EXPECT_LT(smooth.At(0.1f), 0.05f);
  EXPECT_FLOAT_EQ(smooth.At(0.5f), 0.5f);
  EXPECT_EQ(Curve().At(1), 0);
}
