#include "tutorial/training/coach/FTECaddieTipPanel.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/sound/SoundSource.h"
#include "play/shot/ShotResult.h"
#include "play/texts/UnitHelper.h"
#include "tutorial/training/coach/MarbrookLogic.h"
#include "ui/look/ColorLogic.h"

PANEL(CreateFTECaddieTipPanel, FTECaddieTipPanel, "FTECaddieTipPanel", BaseWidth)

using StringTable::GetExpandedString;

void FTECaddieTipPanel::SetTexts(const std::string& headerText, const std::string& tip,
                                 const std::string& continueText) {
  header->SetText(headerText);
  marbrookMessage->SetText(tip);
  continueButtonText->SetText(continueText);
  mainMenuButtonText->SetText(GetExpandedString("FTE2023.PuttingTraining.Title"));  // the next training
}

void FTECaddieTipPanel::Init(const ShotResult& shot, const std::string& tip) {
  SetTexts(GetExpandedString("FTECaddieTipPanel.tryToGetCloser"), tip, StringTable::GetString("TRYAGAIN"));
  SetDistanceToHole(shot);
}

void FTECaddieTipPanel::InitForCloseEnoughShot(const ShotResult& shot, const std::string& lie) {
  SetTexts(lie, GetExpandedString("FTEMarbrookEntry.ReadyToPutt"), ZuzuStrings::continueTxt());
  skipButton->gameObject->SetActive(false);
  SetDistanceToHole(shot);
  levelUpSound->Play();
}

void FTECaddieTipPanel::InitForNoShot() {
  SetTexts("", GetExpandedString("error.text.errorTryAgain"), StringTable::GetString("TRYAGAIN"));
  skipButton->gameObject->SetActive(false);
  shotDistanceBackground->gameObject->SetActive(false);
}

void FTECaddieTipPanel::SetDistanceToHole(const ShotResult& shot) {
  distToHole->SetText(UnitHelper::GetDistanceAndUnitsFromFeet(shot.distanceToPin, true));
  const bool isClose = shot.distanceToPin <= MarbrookLogic::closeEnoughToPutt;
  shotDistanceBackground->SetColor(isClose ? ColorLogic::GreenTransparent : ColorLogic::RedTransparent);
}
