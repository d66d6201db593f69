#include "engine/sound/SoundSource.h"

#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/World.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/Voice.h"

SoundSource::SoundSource() = default;
SoundSource::~SoundSource() = default;

SoundClip* SoundSource::Clip() const { return clip; }

void SoundSource::Started() {
  if (playOnStart) Play();
}

void SoundSource::SetVolume(float to) {
  fade.reset();
  volume = std::clamp(to, 0.0f, 1.0f);
}

void SoundSource::Play(double delay) {
  std::erase_if(sounding, [](const Sound& sound) { return sound.isOwnClip; });
  if (clip) Add({clip, nullptr, Clock::UnscaledTime() + std::max(delay, 0.0), 1, looping, true});
}
void SoundSource::PlayOnce(const Ref<SoundClip>& sound, float scale) {
  if (sound) Add({sound, nullptr, Clock::UnscaledTime(), scale});
}
void SoundSource::Add(Sound sound) {
  if (!IsActiveAndEnabled()) return;
  if (sound.begin <= Clock::UnscaledTime()) Begin(sound);
  sounding.push_back(std::move(sound));
}
float SoundSource::Loudness(const Sound& sound) const {
  return volume * sound.scale * (isMusic ? 1 : SoundEffects::Volume());
}
void SoundSource::Begin(Sound& sound) {
  sound.voice = std::make_unique<Voice>(*sound.clip, sound.loops, Loudness(sound));
}

void SoundSource::Stop() {
  sounding.clear();
  fade.reset();
}
void SoundSource::Disabled() { Stop(); }

void SoundSource::FadeTo(float to, double seconds) {
  fade = Fade{volume, std::clamp(to, 0.0f, 1.0f), Clock::UnscaledTime(), seconds};
}

void SoundSource::Update() {
  const double now = Clock::UnscaledTime();
  for (Sound& sound : sounding) {
    if (!sound.voice && sound.begin <= now) Begin(sound);
  }
  std::erase_if(sounding,
                [now](const Sound& sound) { return !sound.loops && now >= sound.begin + sound.clip->Length(); });
  if (fade) StepFade(now);
  for (const Sound& sound : sounding) {
    if (sound.voice) sound.voice->SetVolume(Loudness(sound));
  }
}

void SoundSource::StepFade(double now) {
  const Fade running = *fade;
  const double share = running.seconds > 0 ? std::min((now - running.begin) / running.seconds, 1.0) : 1;
  SetVolume(running.from + (running.to - running.from) * float(share));
  if (share < 1) fade = running;
}

void SoundSource::ApplicationPaused(bool paused) {
  for (Sound& sound : sounding) {
    if (sound.voice) sound.voice->SetPaused(paused);
  }
}

void UiSounds::Play(const Ref<SoundClip>& clip, float volume) {
  static ProcessWide<Weak<SoundSource>> source;
  if (!*source) *source = GameObject::Create("Interface sounds", World::Now().Root())->Add<SoundSource>();
  (*source)->PlayOnce(clip, volume);
}

static ProcessWide<float> effectsVolume{1};
float SoundEffects::Volume() { return *effectsVolume; }
void SoundEffects::SetVolume(float to) { *effectsVolume = std::clamp(to, 0.0f, 1.0f); }
