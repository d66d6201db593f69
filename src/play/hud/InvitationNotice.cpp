#include "play/hud/InvitationNotice.h"

#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "social/invitations/InvitationManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/tweens/PlayTweenHelper.h"

static constexpr int slideIn = 10, slideOut = 11;  // the groups of its tweens

void InvitationNotice::OnInvitation(const std::string& username, const std::string& pictureUrl) {
  if (SwingDeviceManager::IsDeviceMode()) return;
  const int count = InvitationManager::CountFromPlayers();
  mpInviteAmountLabel->SetText(ToText(count));
  if (count == 0 || gameObject->IsActive()) return;

  mpInviteNameLabel->SetText(username);
  if (!pictureUrl.empty()) ImageLoader::Load(this, pictureUrl, mpProfileTexture);
  gameObject->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(PartOf<PlayTween>(gameObject), slideIn, true);
}

void InvitationNotice::OnCloseInvitationNotification() {
  if (SwingDeviceManager::IsDeviceMode() || !gameObject->IsActive()) return;
  if (const int count = InvitationManager::CountFromPlayers(); count > 0) {
    mpInviteAmountLabel->SetText(ToText(count));
    return;
  }
  Dismiss();
}

void InvitationNotice::Dismiss() {
  PlayTween* slide = PartOf<PlayTween>(gameObject);
  slide->OnceFinished(this, [this] { gameObject->SetActive(false); });
  PlayTweenHelper::PlayTweenGroup(slide, slideOut, true);
}
