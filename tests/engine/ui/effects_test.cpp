#include "engine/draw/ParticleSystem.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/UiTest.h"
#include "engine/ui/motion/Animation.h"

using Effects = UiTest;

TEST_F(Effects, ComeFromTemplates) {
  const auto panel = Open(R"(<panel>
    <particles burst="9" time="2" life="0.5 1" speed="10 20" pull="0 -30" repeat="no" color="#F4B938"/>
    <group name="reel">
      <animation name="start" time="2"><track of="cell" value="x" keys="0 10, 2 30"/></animation>
      <animation name="loop" repeat="loop" plays="yes"><track value="scale" keys="0 1, 1 2" smooth="no"/></animation>
      <sound volume="0.5" repeat="yes"/>
      <group name="cell"/>
    </group>
  </panel>)");
  EXPECT_EQ(faults, std::vector<std::string>());
  const auto* particles = panel->FindByName("particles")->Find<ParticleSystem>();
  EXPECT_EQ(particles->Particles().size(), 9);
  EXPECT_EQ(particles->duration + double(particles->lifetime.max), 3);

  GameObject* reel = panel->FindByName("reel");
  EXPECT_EQ(reel->Find<SoundSource>()->Volume(), 0.5f);
  auto* animation = reel->Find<Animation>();
  EXPECT_EQ(animation->FindClip("start")->length, 2);
  for (int i = 0; i < 5; ++i) world.Step(0.1);
  EXPECT_NEAR(reel->transform.LocalScale().x, 1 + animation->Time(), 0.001);
  animation->Play("start");
  EXPECT_EQ(panel->FindByName("cell")->transform.LocalPosition().x, 10);
}

TEST_F(Effects, MistakesInTemplatesAreReported) {
  Open(R"(<panel><animation name="a"><track value="x" keys="1 0, 0 1"/><trick/></animation></panel>)");
  Open(R"(<panel><particles speeed="3"/><sound volume="loud"/></panel>)");
  EXPECT_EQ(faults.size(), 4);
}
