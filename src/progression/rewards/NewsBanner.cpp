#include "progression/rewards/NewsBanner.h"

#include "core/config/MobileConfigRepository.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

const NewsPlace* NewsPlace::Seen() {
  const NewsPlace* place = *latest;
  return place && place->gameObject->IsActiveInTree() ? place : nullptr;
}

// The screens below it come and go.
void NewsBanner::Update() {
  Vector2 aside(0, 0);
  if (const auto* free = NewsPlace::Seen()) {
    const Rect room = Widget::BoundsOf(free->gameObject, place->gameObject->Parent());
    aside = room.Center() - place->Place();
  }
  place->MoveFromPlace(aside);
}

Routine NewsBanner::ShowForAWhile() {
  Update();
  PlayTweenHelper::PlayTweenGroup(playTween, showTweenGroup, true);
  const auto clicks = ListenTo(closeButton);
  const auto& times = MobileConfigRepository::Vars().multiplayer.invitedPlay;
  const Seconds timeOut(times.inviteBannerTimeout > 0 ? times.inviteBannerTimeout : times.inviteResponseTimeout);
  co_await Until([&] { return !clicks->IsEmpty() || !timeOut.KeepWaiting(); });
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, hideTweenGroup);
}
