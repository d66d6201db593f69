#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The card before each guided training, which can be begun or skipped.
class FTETitlePanel final : public BasePanel {
 public:
  Part<Button> beginButton{this, "beginButton"};
  Part<Button> skipButton{this, "skipButton"};

  void Init(const std::string& headerText, const std::string& title, const std::string& text);
  void ShowWelcome();  // plays the entrance again
  void ShowSkip() { skipButton->gameObject->SetActive(true); }
  void ShowSwingTrainingBackground() { ShowBackground(true); }
  void ShowPuttTrainingBackground() { ShowBackground(false); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(beginButton, skipButton); }

 private:
  void ShowBackground(bool isSwing);

  Part<GameObject> swingTraining{this, "swingTraining"};
  Part<GameObject> puttTraining{this, "puttTraining"};
  Part<Label> header{this, "header"};
  Part<Label> trainingHeader{this, "trainingHeader"};
  Part<Label> trainingBody{this, "trainingBody"};
  Part<PlayTween> playTween{this, "playTween"};
  static constexpr int welcomeTweenGroup = 2;
};

Ref<FTETitlePanel> CreateFTETitlePanel();
