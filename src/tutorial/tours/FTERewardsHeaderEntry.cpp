#include "tutorial/tours/FTERewardsHeaderEntry.h"

#include "core/strings/StringTable.h"
#include "menu/header/HeaderCommand.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

void FTERewardsHeaderEntry::Init(bool forGoalsScreen) {
  WeeklyRewardsHeaderEntry::Init(forGoalsScreen);
  if (rewardsLabel) rewardsLabel->SetText(StringTable::GetExpandedString("FTE2023.Goals.BeginnerRewards"));
  HideTimer();
  if (forGoalsScreen || !ctaLabel || !ctaPlayTween) return;

  const bool isToCollect = *BonusLogic::isGoalsReadyToClaim;
  SetCall(isToCollect ? "FTE2023.HeaderCallToAction.Nice!Goalcomplete"
                      : "FTE2023.HeaderCallToAction.CompleteGoalsEarnRewards");
  PlayTweenHelper::PlayTweenGroup(ctaPlayTween, ctaTweenOut, true);
  PlayTweenHelper::PlayTweenGroup(ctaPlayTween, isToCollect ? ctaTweenInColor : ctaTweenOutColor, false);
  HeaderCommand::Create(nullptr)->MainPanelPlayTween()->OnceFinished(
      this, [this] { PlayTweenHelper::PlayTweenGroup(ctaPlayTween, ctaTweenIn, true); });
  if (flipping) std::exchange(flipping, nullptr)->Stop();
  if (isToCollect) flipping = StartRoutine(FlipLabel());
}

void FTERewardsHeaderEntry::SetCall(const char* key) { ctaLabel->SetText(StringTable::GetExpandedString(key)); }

Routine FTERewardsHeaderEntry::FlipLabel() {
  for (;;) {
    for (const char* key :
         {"FTE2023.HeaderCallToAction.CollectYourReward", "FTE2023.HeaderCallToAction.Nice!Goalcomplete"}) {
      co_await Seconds(ctaFlipTime);
      PlayTweenHelper::PlayTweenGroup(ctaPlayTween, ctaTweenFlip, true);
      co_await Seconds(ctaHalfFlip);
      SetCall(key);
    }
  }
}
