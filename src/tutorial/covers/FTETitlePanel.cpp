#include "tutorial/covers/FTETitlePanel.h"

#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateFTETitlePanel, FTETitlePanel, "FTETitlePanel", FixedSize)

void FTETitlePanel::Init(const std::string& headerText, const std::string& title, const std::string& text) {
  header->SetText(headerText);
  trainingHeader->SetText(title);
  trainingBody->SetText(text);
  ShowSkip();
  ShowWelcome();
}
void FTETitlePanel::ShowWelcome() { PlayTweenHelper::PlayTweenGroup(playTween, welcomeTweenGroup, false); }
void FTETitlePanel::ShowBackground(bool isSwing) {
  swingTraining->SetActive(isSwing);
  puttTraining->SetActive(!isSwing);
}
