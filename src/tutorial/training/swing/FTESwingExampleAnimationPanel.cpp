/*
 * Plays the example swing at the position of a given object. Phones and tablets have their own
 * section and tween group: both sections are moved, but only the one that suits the device is
 * shown.
 */
#include "tutorial/training/swing/FTESwingExampleAnimationPanel.h"

#include "core/util/MathHelper.h"
#include "tutorial/training/Markers.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateFTESwingExampleAnimationPanel, FTESwingExampleAnimationPanel, "FTESwingExampleAnimationPanel", BaseWidth)

void FTESwingExampleAnimationPanel::Init(const GameObject* where) {
  const bool isPhone = MathHelper::DoWeNeedBiggerPanels();
  phoneSection->gameObject->SetActive(isPhone);
  tabletSection->gameObject->SetActive(!isPhone);
  for (Widget* section : {&*phoneSection, &*tabletSection}) Markers::MoveTo(*section, where->transform.Position());
  PlayTweenHelper::PlayTweenGroup(playTween, isPhone ? phoneTweenGroup : tabletTweenGroup, false);
}
