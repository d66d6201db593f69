/*
 * Shows one dialog in several variants. Each Init method chooses the speech, the text of the
 * continue button and whether skipping is possible, and the click listener then covers both
 * buttons.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The coach's last message in a training: try again, or well done.
class TrainingCompletePanel final : public BasePanel {
 public:
  Part<Button> skipButton{this, "skipButton"}, continueButton{this, "continueButton"};

  void InitToTryAgain() { SetTexts("FTEMarbrookEntry.TrainingComplete1", "TRYAGAIN", true); }
  void InitToTapAgain(const std::string& mistake) {  // the ball wasn't hit
    // Goes first, because it also writes the standard speech, which the mistake then replaces.
    InitToTryAgain();
    speechBubble->SetText(mistake);
  }
  void InitToComplete() { SetTexts("FTEMarbrookEntry.TrainingComplete2", "Generic.Finish", false); }
  void InitReturnMenuPage() { SetTexts("FTEMarbrookEntry.ReturnMenuPage", "FTEMarbrookAdvisor.Button", false); }
  Ref<ClickListener> CreateClicklistener() const { return ListenTo(skipButton, continueButton); }

 private:
  void SetTexts(const char* speech, const char* goOn, bool canSkip);

  Part<Label> speechBubble{this, "speechBubble"}, continueButtonLabel{this, "continueButtonLabel"};
};

Ref<TrainingCompletePanel> CreateTrainingCompletePanel();
