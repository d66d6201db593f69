#include "engine/animation/Animator.h"

#include <gtest/gtest.h>

#include "engine/object/World.h"

namespace {
struct MessageCounter final : Component {
  int count = 0;
  void OnMessage(std::string_view, const std::any&) override { ++count; }
};

// In each clip the left hand goes from one height to another within a second.
struct Animating : testing::Test {
  static AnimationClip Rise(std::string name, float from, float to) {
    AnimationClip clip{.name = std::move(name), .length = 1, .mirrorBy = "Left", .transitionTime = 0.2f};
    clip.tracks["hand_L"].positions = {{0, 1}, {{1, from, 0}, {1, to, 0}}};
    clip.tracks["hand_L"].rotations = {{0}, {Transform::FromEulerAngles({0, 30, 0})}};
    return clip;
  }
  Animating() {
    std::vector clips{Rise("Wait", 0, 0), Rise("Held", 10, 20), Rise("Strike", 100, 200)};
    clips[0].loop = true;
    clips[0].transitions["Go"] = "Held";
    clips[1].speed = 0;
    clips[2].events.emplace(0.3f, "Hit");
    clips[2].transitions["Rest"] = "Wait";
    clips[2].finishes = true;
    clips[2].leadIn = 0.1f;
    animator = rig->Add<Animator>(std::make_shared<std::vector<AnimationClip>>(clips));
  }
  float Height() const { return left->transform.LocalPosition().y; }
  void Pass(int tenths) {
    while (tenths-- > 0) world.Step(0.1001);
  }

  World world;
  Ref<GameObject> rig = GameObject::Create("rig");
  Ref<GameObject> left = GameObject::Create("hand_L", rig), right = GameObject::Create("hand_R", rig);
  Ref<MessageCounter> messages = rig->Add<MessageCounter>();
  Ref<Animator> animator;
};
}  // namespace

TEST_F(Animating, ATriggerWaitsUntilItCanBeUsedAndThenBlends) {
  animator->SetTrigger("Rest");
  animator->SetTrigger("Go");
  Pass(1);
  EXPECT_EQ(animator->Current().clip->name, "Wait");
  EXPECT_EQ(animator->Next()->clip->name, "Held");
  EXPECT_NEAR(Height(), 5, 0.1);
  Pass(3);
  EXPECT_FALSE(animator->IsInTransition());
  EXPECT_EQ(Height(), 10);

  animator->Play("Strike");
  Pass(9);
  EXPECT_FALSE(animator->IsInTransition());  // the clip finishes first
  Pass(2);
  EXPECT_GT(animator->Current().normalizedTime, 1);
  rig->SetActive(false);
  EXPECT_EQ(animator->Current().clip->name, "Wait");
}

TEST_F(Animating, PlayStartsAtOnceAndLeadInEndsByTheNextEvent) {
  animator->Play("Held", 0.5f);
  EXPECT_EQ(Height(), 15);
  animator->Play("Strike", 0.28f);
  EXPECT_NEAR(Height(), 15, 0.001);
  world.Step(0.03);
  EXPECT_NEAR(Height(), 131, 0.01);
  Pass(12);
  EXPECT_EQ(Height(), 200);
  EXPECT_EQ(messages->count, 1);

  animator->Play("Strike", 0.4f);
  Pass(1);
  animator->Stop();
  Pass(3);
  EXPECT_NEAR(Height(), 150, 0.1);
  EXPECT_EQ(messages->count, 1);
}

TEST_F(Animating, MirroringSwapsTheSides) {
  animator->Play("Held");
  animator->SetBool("Left", true);
  EXPECT_EQ(right->transform.LocalPosition(), Vector3(-1, 10, 0));
  EXPECT_NEAR(right->transform.Forward().x, -0.5, 0.001);
  EXPECT_EQ(left->transform.LocalPosition(), Vector3(0));
}
