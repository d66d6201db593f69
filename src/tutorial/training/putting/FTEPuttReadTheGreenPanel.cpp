#include "tutorial/training/putting/FTEPuttReadTheGreenPanel.h"

#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateFTEPuttReadTheGreenPanel, FTEPuttReadTheGreenPanel, "FTEPuttReadTheGreenPanel", BaseWidth)

void FTEPuttReadTheGreenPanel::HideAllSections() {
  for (const auto& section : fteSections) section->SetActive(false);
}
void FTEPuttReadTheGreenPanel::Init(int step) {
  HideAllSections();
  fteSections.at(std::size_t(step))->SetActive(true);
}
void FTEPuttReadTheGreenPanel::PuttAim() {
  Init(2);
  PlayTweenHelper::PlayTweenGroup(playTween, puttPathTweenGroup, false);
}
Routine FTEPuttReadTheGreenPanel::Aimed() {
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, pathRotationTweenGroup);
  PlayTweenHelper::PlayTweenGroup(playTween, puttPathTweenGroup, true);
}
