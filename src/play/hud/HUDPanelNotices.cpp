#include <algorithm>

#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "play/hud/HUDPanel.h"
#include "social/invitations/InvitationManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "ui/tweens/PlayTweenHelper.h"

// What comes and goes in the HUD: messages, the white banner with its countdowns, and invitations.

void HUDPanel::PlayNotice(int group, bool fromItsStart) {
  PlayTweenHelper::PlayTweenGroup(notices, group, fromItsStart);
}

void HUDPanel::Message(const std::string& text) {
  message->SetText(text);
  messageTween->PlayForward();
  messageTween->ResetToBeginning();
}

bool HUDPanel::ShouldHideWhiteBanner() const {
  if (GameLogic::IsPlayedWithOthers() || GameLogic::IsInSetOfTheWeekGame()) return false;
  const PlayerGameSession& session = GameLogic::ActiveSession();
  if (session.usedCountryClubPass || session.usedSuperPass) return false;
  return !jexNationFlag->IsActive() && !timerParent->IsActive() && !shotTimerParent->IsActive();
}

// ---- Countdowns

void HUDPanel::BeginShotTimer() {
  shotTimerParent->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(notices, HUDTweens::hideBanner, PlayTween::Direction::Reverse, false);
  isShotClockRunning = true;
}

void HUDPanel::BeginCCEventTimer() {
  ccEventTimerParent->SetActive(true);
  shotTimerParent->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(notices, HUDTweens::hideBanner, PlayTween::Direction::Reverse, false);
  PlayNotice(HUDTweens::eventCountdownIn, false);
  ccEventEndDate = GameLogic::Game().ccBattleEventEndDate;
}

void HUDPanel::Update() {
  if (ccEventEndDate) return UpdateEventCountdown();
  if (!isShotClockRunning) return;
  if (const auto& expiration = GameLogic::Game().activeShotTimeoutExpirationUtc) {
    const double seconds = std::max((*expiration - DateTime::UtcNow()).TotalSeconds(), 0.0);
    shotTimerSeconds->SetText(":" + ToText(seconds, "00"));
  }
}

void HUDPanel::UpdateEventCountdown() {
  const TimeSpan left = *ccEventEndDate - DateTime::UtcNow();
  if (left > TimeSpan()) {
    shotTimerSeconds->SetText(StringTable::GetFormattedString(
        "timer", ToText(left.Hours()), ToText(left.Minutes(), "D2"), ToText(left.Seconds(), "D2")));
    return;
  }
  ccEventEndDate.reset();
  ccEventOverParent->SetActive(true);
  ccEventTimerParent->SetActive(false);
  shotTimerParent->SetActive(false);
}

// ---- Invitations. Who plays with a swing device isn't told of them.

void HUDPanel::OnInvitation(const std::string& username, const std::string& pictureUrl) {
  if (SwingDeviceManager::IsDeviceMode()) return;
  const int count = InvitationManager::CountFromPlayers();
  mpInviteAmountLabel->SetText(ToText(count));
  if (count == 0 || invitationNotice->IsActive()) return;

  mpInviteNameLabel->SetText(username);
  if (!pictureUrl.empty()) ImageLoader::Load(this, pictureUrl, mpProfileTexture);
  invitationNotice->SetActive(true);
  PlayNotice(HUDTweens::invitationIn, true);
}

void HUDPanel::OnCloseInvitationNotification() {
  if (SwingDeviceManager::IsDeviceMode() || !invitationNotice->IsActive()) return;
  if (const int count = InvitationManager::CountFromPlayers(); count > 0) {
    mpInviteAmountLabel->SetText(ToText(count));
    return;
  }
  notices->OnceFinished(this, [this] { invitationNotice->SetActive(false); });
  PlayNotice(HUDTweens::invitationOut, true);
}
