/*
 * Fills the invitation banner and plays its tweens, group 8 to open and group 9 to close; both
 * factories create the same class under different panel names.
 */
#include "multiplayer/match/MPBannerNotificationPanel.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/sound/SoundSource.h"
#include "social/invitations/Invitation.h"
#include "ui/device/DeviceLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateMPBannerNotificationPanel, MPBannerNotificationPanel, "MPBannerNotificationPanel", FixedSize)
PANEL(CreatePRoomBannerNotificationPanel, MPBannerNotificationPanel, "PRoomBannerNotificationPanel", FixedSize)

void MPBannerNotificationPanel::Init(const Invitation& invitation) {
  inviteNameLabel->SetText(invitation.username);
  // The picture is looked up by user id, so without player data none is requested.
  if (invitation.playerData) {
    ImageLoader::Load(this, MediaProvider::GetProfileImageUrl(invitation.playerData->userId), profileTexture);
  }
  PlayTweenHelper::PlayTweenGroup(playTween, 8, true);
  if (!DeviceLogic::IsDesktopBuild() || !notificationSound) return;
  notificationSound->Play();
}
Routine MPBannerNotificationPanel::ClosePanel() {
  // Awaiting this keeps the caller from releasing the panel before the tween has finished.
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, 9, PlayTween::Direction::Forward, true);
}
