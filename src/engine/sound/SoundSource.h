#pragma once
#include <memory>
#include <vector>

#include "engine/object/Component.h"

class SoundClip;
class Voice;

// Plays sounds for its object, in the client's own time: they begin and end at the same frames with and without a sound
// device. Falls silent when it is switched off.
class SoundSource final : public Component {
 public:
  SoundSource();
  ~SoundSource() override;

  SoundClip* Clip() const;
  void SetClip(const Ref<SoundClip>& to) { clip = to; }  // heard at the next `Play`
  float Volume() const { return volume; }                // 0 to 1, of all that it plays
  void SetVolume(float to);
  void SetLooping(bool on) { looping = on; }
  bool playOnStart = false;
  bool isMusic = false;  // and so none of the effects

  void Play(double delay = 0);                                  // its clip, from the beginning
  void PlayOnce(const Ref<SoundClip>& sound, float scale = 1);  // beside what it plays already
  void Stop();
  bool IsPlaying() const { return !sounding.empty(); }  // a delayed one, too

  // Over so many seconds; at 0 it goes on unheard. Setting the volume ends it.
  void FadeTo(float to, double seconds);

  void Started() override;
  void Update() override;
  void Disabled() override;
  void ApplicationPaused(bool paused) override;

 private:
  struct Sound {
    Ref<SoundClip> clip;
    std::unique_ptr<Voice> voice;  // once it has begun
    double begin = 0;
    float scale = 1;
    bool loops = false, isOwnClip = false;
  };
  float Loudness(const Sound& sound) const;
  void Begin(Sound& sound);
  void Add(Sound sound);
  void StepFade(double now);

  Ref<SoundClip> clip;
  float volume = 1;
  bool looping = false;
  std::vector<Sound> sounding;
  struct Fade {
    float from = 0, to = 0;
    double begin = 0, seconds = 0;
  };
  std::optional<Fade> fade;
};

// Sounds of the interface, which belong to no object.
namespace UiSounds {
void Play(const Ref<SoundClip>& clip, float volume = 1);
}

// How loud the player wants whatever isn't music, 0 to 1.
namespace SoundEffects {
float Volume();
void SetVolume(float to);
}  // namespace SoundEffects
