/*
 * Slides an invitation notice in and out, using the object's active state to tell whether it is
 * already on screen. The count comes from InvitationManager at each invitation, and closing one
 * dismisses the notice only when that count reaches zero.
 */
#include "play/hud/InvitationNotice.h"

#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "social/invitations/InvitationManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/tweens/PlayTweenHelper.h"

static constexpr int slideIn = 10, slideOut = 11;  // tween groups

void InvitationNotice::OnInvitation(const std::string& username, const std::string& pictureUrl) {
  if (SwingDeviceManager::IsDeviceMode()) return;
  mpInviteAmountLabel->SetText(ToText(InvitationManager::CountFromPlayers()));
  mpInviteNameLabel->SetText(username);
  // A notice already on screen gets the new name and count, but keeps its picture and doesn't
  // slide in again.
  if (gameObject->IsActive()) return;

  if (!pictureUrl.empty()) ImageLoader::Load(this, pictureUrl, mpProfileTexture);
  gameObject->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(PartOf<PlayTween>(gameObject), slideIn, true);
}

void InvitationNotice::OnCloseInvitationNotification() {
  const bool isShown = !SwingDeviceManager::IsDeviceMode() && gameObject->IsActive();
  if (isShown && InvitationManager::CountFromPlayers() == 0) Dismiss();
}

void InvitationNotice::Dismiss() {
  PlayTween* slide = PartOf<PlayTween>(gameObject);
  // Deactivation waits for the end of the slide, since hiding the object at once would cut the
  // animation off.
  slide->OnceFinished(this, [this] { gameObject->SetActive(false); });
  PlayTweenHelper::PlayTweenGroup(slide, slideOut, true);
}
