#pragma once
#include "engine/sound/SoundSource.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class SwingMeterPanel;

// Marks the meter's centre after a perfect swing, with a sound. Destroys itself.
class PerfectSwingPanel final : public BasePanel {
 public:
  void Init(SwingMeterPanel* swingMeterPanel);

 private:
  Routine Play();

  Part<GameObject> circle{this, "circle"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<SoundSource> perfectSwingSound{this, "perfectSwingSound"};
  Value<float> timeInBetweenOnAndOffTween{this, "timeInBetweenOnAndOffTween", 1.5F};
};

Ref<PerfectSwingPanel> CreatePerfectSwingPanel();
