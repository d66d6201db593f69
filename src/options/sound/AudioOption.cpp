/*
 * Binds the music tile and three volume sliders to the options, then listens for changes to the
 * music's volume and switch. Those changes are passed to `MusicCommand`, if it exists.
 */
#include "options/sound/AudioOption.h"

#include "options/selectors/OptionSettings.h"
#include "options/sound/MusicCommand.h"
#include "state/options/OptionsLogic.h"

using OptionsLogic::Options;

void AudioOption::Init() {
  OptionSettings::CreateMusicOption(*musicOption);
  musicVolumeOption->Init(Options().musicVolume);
  soundFXVolumeOption->Init(Options().soundEffectsVolume);
  commentaryVolumeOption->Init(Options().commentaryVolume);
  Options().musicVolume.onChange.Add(this, &AudioOption::OnMusicVolume);
  Options().musicEnabled.onChange.Add(this, &AudioOption::OnMusicEnabled);
}
void AudioOption::OnMusicVolume() {
  MusicCommand* music = MusicCommand::Instance();
  // While music is off the new volume is only stored; `PlayMusic` reads it when music starts
  // again.
  if (music && Options().musicEnabled.Get()) {
    music->SetVolume(Options().musicVolume.Get() * Options().masterVolume.Get());
  }
}
void AudioOption::OnMusicEnabled() {
  // Music turned on at volume 0 would stay silent. The volume is raised first, because
  // `FollowOption` may start playing at once.
  if (Options().musicEnabled.Get() && Options().musicVolume.Get() <= 0) Options().musicVolume.Set(1);
  if (MusicCommand* music = MusicCommand::Instance()) music->FollowOption();
}
