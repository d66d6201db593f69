/*
 * Swaps the lock for the dot or back, and plays the focus tween only when the focus changes,
 * forwards or backwards.
 */
#include "events/coins/RoomDotEntry.h"

#include "ui/tweens/PlayTweenHelper.h"

void RoomDotEntry::Init(bool locked) {
  isLocked = locked;
  ShowKind();
}

void RoomDotEntry::Focus(bool enabled) {
  if (focused == enabled) return;
  focused = enabled;
  ShowKind();
  PlayTweenHelper::PlayTweenGroup(focusTween, enabled ? 1 : 2, true);
}

void RoomDotEntry::ShowKind() {
  lockSprite->SetActive(isLocked);
  dotSprite->SetActive(!isLocked);
}
