#pragma once
#include <memory>
#include <vector>

#include "engine/object/Component.h"

class SoundClip;
class Voice;

// Plays sounds for its object. Their timing follows the client's clock, so they begin and end in the same frames
// without a sound device. Disabling the source stops them.
class SoundSource final : public Component {
 public:
  SoundSource();
  ~SoundSource() override;

  SoundClip* Clip() const;
  void SetClip(const Ref<SoundClip>& to) { clip = to; }  // heard at the next `Play`
  float Volume() const { return volume; }                // 0 to 1, for all its sounds
  void SetVolume(float to);
  void SetLooping(bool on) { looping = on; }
  bool playOnStart = false;
  bool isMusic = false;  // ignores the volume of sound effects

  void Play(double delay = 0);                                  // its clip, from the beginning
  void PlayOnce(const Ref<SoundClip>& sound, float scale = 1);  // in addition to the current sounds
  void Stop();
  bool IsPlaying() const { return !sounding.empty(); }  // also true while a delayed sound waits

  // Changes the volume gradually. At 0 the sounds continue silently. `SetVolume` ends the fade.
  void FadeTo(float to, double seconds);

  void Started() override;
  void Update() override;
  void Disabled() override;
  void ApplicationPaused(bool paused) override;

 private:
  struct Sound {
    Ref<SoundClip> clip;
    std::unique_ptr<Voice> voice;  // null until the sound begins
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

// The player's volume setting for all sounds except music, 0 to 1.
namespace SoundEffects {
float Volume();
void SetVolume(float to);
}  // namespace SoundEffects
