/*
 * Loops the bracket animation by playing three tween groups in a fixed order, each to its end, for
 * as long as the routine runs.
 */
#include "tutorial/tours/FTEBracketTournamentsPanel.h"

#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateBracketTournamentsPanel, FTEBracketTournamentsPanel, "FTEBracketTournamentsPanel", FixedSize)

Routine FTEBracketTournamentsPanel::Play() {
  for (;;) {
    for (const int group : {tweenOnGroup, tweenLeftGroup, tweenRightGroup}) {
      co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, group, PlayTween::Direction::Forward, true);
      co_await NextFrame();
    }
  }
}
