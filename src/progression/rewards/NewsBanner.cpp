/*
 * Plays the show tweens, waits for a click or the timeout, and returns when the hide tweens are
 * over, so that the caller can then remove the panel.
 */
#include "progression/rewards/NewsBanner.h"

#include "core/config/MobileConfigRepository.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

Routine NewsBanner::ShowForAWhile() {
  PlayTweenHelper::PlayTweenGroup(playTween, showTweenGroup, true);
  const auto clicks = ListenTo(closeButton);
  const auto& times = MobileConfigRepository::Vars().multiplayer.invitedPlay;
  // A banner timeout of 0 or less falls back to the response timeout.
  const Seconds timeOut(times.inviteBannerTimeout > 0 ? times.inviteBannerTimeout : times.inviteResponseTimeout);
  co_await Until([&] { return !clicks->IsEmpty() || !timeOut.KeepWaiting(); });
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, hideTweenGroup);
}
