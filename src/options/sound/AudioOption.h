#pragma once
#include "options/selectors/OptionSelector.h"
#include "options/selectors/OptionSelectorSlider.h"

// The music and the volumes. Each change is heard at once.
class AudioOption final : public TemplateParts {
 public:
  void Init();

 private:
  void OnMusicVolume();
  void OnMusicEnabled();

  Part<OptionSelectorBoolean> musicOption{this, "musicOption"};
  Part<OptionSelectorSlider> musicVolumeOption{this, "musicVolumeOption"};
  Part<OptionSelectorSlider> soundFXVolumeOption{this, "soundFXVolumeOption"};
  Part<OptionSelectorSlider> commentaryVolumeOption{this, "commentaryVolumeOption"};
};
