#include <gtest/gtest.h>

#include "engine/draw/ParticleSystem.h"
#include "engine/object/World.h"

TEST(ParticleSystem, EmitsForItsDurationAndThenDiesOut) {
  World world;
  const auto system = GameObject::Create("sparks")->AddPrepared<ParticleSystem>([](ParticleSystem& made) {
    made.loops = false;
    made.duration = 1;
    made.burst = 5;
    made.rate = 10;
    made.lifetime = {0.5f, 1.5f};
    made.speed = {50, 100};
    made.pull = {0, -50, 0};
  });
  world.Step();
  EXPECT_EQ(system->Particles().size(), 5);
  system->Simulate(0.45);
  EXPECT_GE(system->Particles().size(), 8);
  for (const auto& particle : system->Particles()) EXPECT_GT(particle.place.y, 0);
  EXPECT_TRUE(system->IsPlaying());
  system->Simulate(0.6);
  EXPECT_FALSE(system->IsPlaying());
  EXPECT_TRUE(system->IsAlive());
  system->Simulate(1.5);
  EXPECT_FALSE(system->IsAlive());

  system->loops = true;
  system->Play();
  system->Simulate(5);
  EXPECT_TRUE(system->IsPlaying());
  system->most = 3;
  system->Clear();
  system->Simulate(1.1);
  EXPECT_EQ(system->Particles().size(), 3);
}
