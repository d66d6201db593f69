/*
 * Plays one looping track at a time on a single source. `wanted` remembers the track for the
 * screen, `loaded` the clip on the source, and `fadeTo` the track that follows a fade-out.
 * `PlayMusic` fades in from silence; the fade-out routine ends in `EndMusic` and then plays the
 * track in `fadeTo`, if there is one.
 */
#include "options/sound/MusicCommand.h"

#include "core/app/JexSceneManager.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"
#include "state/options/OptionsLogic.h"

static constexpr double fadeTime = 4;  // seconds, each way

static float ChosenVolume() {
  const auto& options = OptionsLogic::Options();
  return options.musicVolume.Get() * options.masterVolume.Get();
}

MusicCommand* MusicCommand::Create() {
  if (!*instance) *instance = TypedBaseCommand::Create(nullptr);
  return *instance;
}
void MusicCommand::Created() {
  audioSource = gameObject->Add<SoundSource>();
  audioSource->SetLooping(true);
  audioSource->isMusic = true;
}
void MusicCommand::Started() { StartRoutine(Begin()); }
Routine MusicCommand::Begin() {
  do {
    co_await NextFrame();  // show the title before loading its music
  } while (JexSceneManager::IsLevelLoading());
  // Something else may have started music while the level was loading; that music is kept.
  if (!IsPlaying()) PlayMusic(MusicMode::UI);
}

void MusicCommand::SetMusicMode(MusicMode mode) {
  // A track that is already loaded keeps its clip, which avoids loading it again.
  if (mode == MusicMode::None || mode == loaded) return;
  audioSource->SetClip(SoundClip::Load(mode == MusicMode::UI ? "Sound/tournamentLoop" : "Sound/DrivingRangeMusicLoop"));
  loaded = mode;
}
void MusicCommand::PlayMusic(MusicMode mode) {
  if (fadeTo != MusicMode::None) return;
  // Noted before the option is checked, so that `FollowOption` can start this track when music is
  // turned on later.
  wanted = mode;
  SetMusicMode(mode);
  if (!OptionsLogic::Options().musicEnabled.Get()) return;
  // Silent or fading out, the music starts again from volume 0. Otherwise it plays on and only its
  // volume is set.
  if (!IsPlaying() || IsProcessingFadeOut()) {
    // Also cancels a running fade-out, which would otherwise stop the new music when its time is
    // up.
    EndMusic();
    audioSource->SetVolume(0);
    audioSource->FadeTo(ChosenVolume(), fadeTime);
  } else {
    audioSource->SetVolume(ChosenVolume());
  }
  audioSource->Play();
}

void MusicCommand::StopMusic() {
  wanted = MusicMode::None;
  StartFadeOut();
}
void MusicCommand::StopAndFadeMusic(MusicMode next) {
  wanted = fadeTo = next;
  StartFadeOut();
}
void MusicCommand::StartFadeOut() {
  if (fadeOut) fadeOut->Stop();
  fadeOut = StartRoutine(FadeOut());
}
Routine MusicCommand::FadeOut() {
  audioSource->FadeTo(0, fadeTime);
  co_await Seconds(fadeTime);
  // Copied first, because `EndMusic` clears `fadeTo`.
  const MusicMode next = fadeTo;
  EndMusic();
  if (next != MusicMode::None) PlayMusic(next);
}
void MusicCommand::EndMusic() {
  if (fadeOut) fadeOut->Stop();
  fadeTo = MusicMode::None;  // `PlayMusic` does nothing while this is set
  audioSource->Stop();
}

// `EndMusic` leaves `wanted` alone, so turning music off and on again brings back the screen's
// track.
void MusicCommand::FollowOption() {
  if (!OptionsLogic::Options().musicEnabled.Get()) {
    EndMusic();
  } else if (wanted != MusicMode::None) {
    PlayMusic(wanted);
  }
}

void MusicCommand::SetVolume(float volume) { audioSource->SetVolume(volume); }
bool MusicCommand::IsPlaying() const { return audioSource->IsPlaying(); }
