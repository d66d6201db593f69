#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class SoundSource;
class TweenAlpha;

class DarkenScreenPanel final : public BasePanel {
 public:
  void Init(bool showCloseButton) { buttonClose->gameObject->SetActive(showCloseButton); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(buttonClose); }

 private:
  Part<Button> buttonClose{this, "buttonClose"};
};

// A dark layer that fades in and out, with a button that switches full screen.
class DarkOverlayPanel final : public BasePanel {
 public:
  Routine FadeIn();
  Routine FadeOut();

 private:
  void Started() override;

  Part<Button> fullScreenButton{this, "fullScreenButton"};
  Part<PlayTween> playTween{this, "playTween"};
  static constexpr int fadeInTweenGroup = 10, fadeOutTweenGroup = -10;
};

// Draws the player's attention back to the screen with repeated sounds, flashes and vibrations, and then destroys
// itself.
class ScreenGlowPanel final : public BasePanel {
 public:
  Value<int> numOfPlays{this, "numOfPlays", 0};
  Value<int> numOfFlashes{this, "numOfFlashes", 0};  // shows one flash more than this
  Value<int> numOfVibrations{this, "numOfVibrations", 0};

  bool IsComplete() const { return numOfPlays <= 0 && numOfFlashes <= 0 && numOfVibrations <= 0; }
  void Stop() { StopRoutines(); }
  void CheckForCompletion();

 private:
  void Started() override;
  Routine Play();
  Routine Flash();
  Routine Vibrate();

  Part<SoundSource> soundSource{this, "soundSource", Optional};
  Part<TweenAlpha> tween{this, "tween", Optional};
  Value<float> playDelay{this, "playDelay", 0.75F};
  Value<float> flashDelay{this, "flashDelay", 0.75F};
  Value<float> vibrationDelay{this, "vibrationDelay", 0.25F};
};

Ref<DarkenScreenPanel> CreateDarkenScreenPanel();
Ref<DarkOverlayPanel> CreateDarkOverlayPanel();
Ref<ScreenGlowPanel> CreateScreenGlowPanel();
