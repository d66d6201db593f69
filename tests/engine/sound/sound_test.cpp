#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include "engine/device/MemoryInUse.h"
#include "engine/object/World.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"

namespace {
// A plain WAV of silence, 8000 samples a second.
std::string Wave(double seconds) {
  const auto number = [](std::uint32_t value, int bytes) {
    std::string text;
    for (int i = 0; i < bytes; ++i) text += char(value >> 8 * i);
    return text;
  };
  const auto count = std::uint32_t(seconds * 8000);
  return "RIFF" + number(36 + count, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) + number(1, 2) + number(8000, 4) +
         number(8000, 4) + number(1, 2) + number(8, 2) + "data" + number(count, 4) + std::string(count, char(128));
}
Ref<SoundClip> Clip(double seconds) {
  const std::string file = Wave(seconds);
  return SoundClip::Decode(std::as_bytes(std::span(file)));
}

struct Sound : testing::Test {
  World world;
  Ref<GameObject> object = GameObject::Create("speaker");
  Ref<SoundSource> source = object->Add<SoundSource>();
  // Lets the time pass, and returns whether the source still plays.
  bool After(double seconds) {
    for (double step; seconds > 0.0001; seconds -= step) world.Step(step = std::min(seconds, 0.1));
    return source->IsPlaying();
  }
};
}  // namespace

TEST_F(Sound, LastsAsLongAsItsClip) {
  const Ref<SoundClip> clip = Clip(0.5);
  ASSERT_TRUE(clip);
  EXPECT_NEAR(clip->Length(), 0.5, 0.01);
  EXPECT_GT(MemoryInUse(MemoryFor::Sounds), 4000u);
  source->SetClip(clip);
  source->Play();
  EXPECT_TRUE(After(0.45));
  EXPECT_FALSE(After(0.1));
  source->Play(1);
  EXPECT_TRUE(After(1.4));
  EXPECT_FALSE(After(0.15));
  source->SetLooping(true);
  source->Play();
  source->PlayOnce(Clip(0.2));
  EXPECT_TRUE(After(5));
  source->Stop();
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(Sound, FadesAndFallsSilentWithItsObject) {
  source->SetClip(Clip(5));
  source->Play();
  source->FadeTo(0, 1);
  EXPECT_TRUE(After(0.5));
  EXPECT_NEAR(source->Volume(), 0.5f, 0.01f);
  EXPECT_TRUE(After(0.6)) << "a faded sound should keep playing, so that it can be turned up";
  EXPECT_EQ(source->Volume(), 0);
  object->SetActive(false);
  EXPECT_FALSE(source->IsPlaying());
  source->Play();  // has no effect on an inactive object
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(Sound, EffectsFollowThePlayersVolumeAndMusicDoesNot) {
  const auto loudness = [&] {
    world.Step(0.01);
    return Mix_Volume(0, -1);
  };
  source->SetClip(Clip(5));
  source->SetVolume(0.5F);
  source->Play();
  EXPECT_EQ(loudness(), MIX_MAX_VOLUME / 2);
  SoundEffects::SetVolume(0);
  EXPECT_EQ(loudness(), 0);
  source->isMusic = true;
  EXPECT_EQ(loudness(), MIX_MAX_VOLUME / 2);
}

TEST_F(Sound, RestartingFadesOutThePreviousPlayback) {
  source->SetClip(Clip(5));
  source->SetLooping(true);
  source->Play();
  source->Play();
  EXPECT_EQ(Mix_FadingChannel(0), MIX_FADING_OUT);
  EXPECT_EQ(Mix_FadingChannel(1), MIX_NO_FADING);
  EXPECT_TRUE(Mix_Playing(1));
  source->SetVolume(0);
  world.Step(0.01);
  source->Stop();
  EXPECT_FALSE(Mix_Playing(1)) << "a silent sound should stop without fading";
}

TEST_F(Sound, BrokenOrMissingFilesPlayNothing) {
  EXPECT_FALSE(SoundClip::Decode(std::as_bytes(std::span(std::string_view("RIFF but not really")))));
  EXPECT_FALSE(SoundClip::Load("Sound/there is no such sound"));
  source->SetClip(nullptr);
  source->Play();
  source->PlayOnce(nullptr);
  EXPECT_FALSE(source->IsPlaying());
}
