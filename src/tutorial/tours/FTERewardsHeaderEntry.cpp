/*
 * Adds a call to action to the weekly rewards entry. Init and RefreshGoalsHint both lead to
 * ShowGoalsHint, which stores the state in isToCollect, sets the text and colour, and restarts the
 * flipping. While a reward is ready, a routine swaps two texts in turn; otherwise the text stays
 * as it is.
 */
#include "tutorial/tours/FTERewardsHeaderEntry.h"

#include "core/strings/StringTable.h"
#include "menu/header/HeaderCommand.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

void FTERewardsHeaderEntry::Init(bool forGoalsScreen) {
  WeeklyRewardsHeaderEntry::Init(forGoalsScreen);
  if (rewardsLabel) rewardsLabel->SetText(StringTable::GetExpandedString("FTE2023.Goals.BeginnerRewards"));
  HideTimer();
  // The call's label and tween are null on the goals screen, and ShowGoalsHint uses them
  // unchecked.
  if (!forGoalsScreen) ShowGoalsHint();
}

void FTERewardsHeaderEntry::AnimateGoalsHint() {
  PlayTweenHelper::PlayTweenGroup(ctaPlayTween, ctaTweenOut, true);
  HeaderCommand::Create(nullptr)->MainPanelPlayTween()->OnceFinished(this, [this] {
    ctaPlayTween->OnceFinished(this, [this] { StartFlipping(); });  // so that each text is shown equally long
    PlayTweenHelper::PlayTweenGroup(ctaPlayTween, ctaTweenIn, true);
  });
}

void FTERewardsHeaderEntry::RefreshGoalsHint() {
  // isToCollect is the state on display. A report that doesn't change it is ignored, so it doesn't
  // restart the flipping.
  if (gameObject->IsActive() && isToCollect != *BonusLogic::isGoalsReadyToClaim) ShowGoalsHint();
}

void FTERewardsHeaderEntry::ShowGoalsHint() {
  isToCollect = *BonusLogic::isGoalsReadyToClaim;
  SetGoalsHint(isToCollect ? "FTE2023.HeaderCallToAction.Nice!Goalcomplete"
                           : "FTE2023.HeaderCallToAction.CompleteGoalsEarnRewards");
  PlayTweenHelper::PlayTweenGroup(ctaPlayTween, isToCollect ? ctaTweenInColor : ctaTweenOutColor, false);
  StartFlipping();
}

void FTERewardsHeaderEntry::StartFlipping() {
  // The old routine is stopped first, as two of them would both change the label.
  if (flipping) std::exchange(flipping, nullptr)->Stop();
  if (isToCollect && gameObject->IsActiveInTree()) flipping = StartRoutine(FlipLabel());
}

void FTERewardsHeaderEntry::SetGoalsHint(const char* key) { ctaLabel->SetText(StringTable::GetExpandedString(key)); }

Routine FTERewardsHeaderEntry::FlipLabel() {
  for (;;) {
    // ShowGoalsHint has already set the second text, so the loop starts with the other one.
    for (const char* key :
         {"FTE2023.HeaderCallToAction.CollectYourReward", "FTE2023.HeaderCallToAction.Nice!Goalcomplete"}) {
      co_await Seconds(ctaFlipTime);
      PlayTweenHelper::PlayTweenGroup(ctaPlayTween, ctaTweenFlip, true);
      // The text changes 0.15 seconds into the tween, so each one stays for about 10.15 seconds.
      co_await Seconds(ctaHalfFlip);
      SetGoalsHint(key);
    }
  }
}
