#include "core/strings/StringTable.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "net/events/EventCode.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/ShotClock.h"
#include "play/shot/offers/HoleInOneCommand.h"
#include "play/shot/offers/MulliganCommand.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "services/ErrorTrackingManager.h"
#include "social/chat/MPChatCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/player/Player.h"
#include "tournaments/TournamentHitBallTimeoutEvent.h"

// Whatever the player is busy with locks what would get in its way, and each has its own list.

void PlayShotCommand::FollowMinimap() {
  minimapCommand->onMapNotify.Add(this, [this](MinimapCommand::Notification notice) {
    const bool isLoading = notice != MinimapCommand::Notification::MiniMapLoadComplete;
    SetLockInputMany(isLoading, {hudCommand, setupShotCommand, hioCommand, mulliganCommand});
    if (setupShotCommand) setupShotCommand->UpdateSwingPanel();
  });
}

void PlayShotCommand::OnAimer(bool isPressed) {
  SetLockInputMany(isPressed, {hudCommand, minimapCommand, hioCommand, mulliganCommand, chatCommand});
}

void PlayShotCommand::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  if (flags & (SwingMeterParameters::Active | SwingMeterParameters::Inactive)) {
    const bool isSwinging = flags & SwingMeterParameters::Active;
    SetLockInputMany(isSwinging, {hudCommand, minimapCommand, hioCommand, mulliganCommand});
    if (GameLogic::IsMultiplayer() && GameLogic::IsLocalPlayerActive()) SetLockInputMany(isSwinging, {chatCommand});
  }
  if (flags & SwingMeterParameters::PreviewStart) hudCommand->DisplayPreviewPuttMessage();
  if (flags & SwingMeterParameters::PreviewComplete) hudCommand->ClearPreviewPuttMessage();
}

void PlayShotCommand::FollowWager() {
  hioCommand->onNotify.Add(this, [this](HoleInOneCommand::Notification notice) {
    const bool isChoosing = notice == HoleInOneCommand::Notification::Active;
    SetLockInputMany(isChoosing, {hudCommand, minimapCommand, setupShotCommand, mulliganCommand});
  });
}

void PlayShotCommand::FollowMulligan() {
  mulliganCommand->onNotify.Add(this, [this](MulliganCommand::Notification notice) {
    const bool isAsking = notice == MulliganCommand::Notification::Activated;
    SetLockInputMany(isAsking, {hudCommand, minimapCommand, setupShotCommand, hioCommand});
    if (notice == MulliganCommand::Notification::Accepted) TakeMulligan();
  });
}

ApplicationEventManager::DeviceKeyEvent PlayShotCommand::OnDeviceBack() {
  if (hioCommand && hioCommand->ConfirmationActive()) return ApplicationEventManager::DeviceKeyEvent::Unhandled;
  if (setupShotCommand && setupShotCommand->HasActiveSubCommands()) {
    setupShotCommand->OnDeviceBack();
  } else if (hudCommand) {
    hudCommand->OnDeviceBack();
  }
  return ApplicationEventManager::DeviceKeyEvent::Handled;
}

// The clock of a tournament

void PlayShotCommand::StartShotClock() {
  GameLogic::StartTournamentShotTimer();
  shotTimer = StartRoutine(HandleShotTimer());
  hudCommand->MultiplayerClockActive(true);
}

void PlayShotCommand::StopShotClock() {
  if (!shotTimer) return;
  if (GameLogic::HasGameSession()) GameLogic::StopShotTimer();
  std::exchange(shotTimer, nullptr)->Stop();
  if (hudCommand) hudCommand->MultiplayerClockActive(false);
}

Routine PlayShotCommand::HandleShotTimer() {
  co_await ShotClock::WaitUntilRunOut();
  while (IsSuspended()) co_await NextFrame();
  SuspendMany({setupShotCommand});
  co_await ShotClock::ReportTimeout();
}

void PlayShotCommand::OnRavorerEventReceived(const BaseEvent& event) {
  const auto* hitBallTimeout = event.As<TournamentHitBallTimeoutEvent>();
  if (!hitBallTimeout && !event.Is(EventCode::ShotLoadTimeout)) return;
  if (hitBallTimeout && !GameLogic::TryGetMultiplayerByUserId(hitBallTimeout->userId)) return;  // about nobody here
  ErrorTrackingManager::LeaveEventBreadcrumb("PlayShotCommand.OnRavorerEventReceived", event);
  StartRoutine(hitBallTimeout ? HandleHitBallTimeout(std::make_shared<TournamentHitBallTimeoutEvent>(*hitBallTimeout))
                              : HandleShotLoadTimeout());
}

Routine PlayShotCommand::HandleHitBallTimeout(std::shared_ptr<const TournamentHitBallTimeoutEvent> event) {
  StopShotClock();
  co_await Call(ShowPopupMessagesCommand::Create(this, GameLogic::GetHitBallTimeoutMessages(*event)));
  GameLogic::HandleTourmanetHitBallTimeout(*event);
  ResumeMany({setupShotCommand});
  if (GameLogic::CheckHitBallTimeoutDisqualification(*event)) result = Result::Disqualified;
  Exit();
}

Routine PlayShotCommand::HandleShotLoadTimeout() {
  co_await Call(ShowPopupMessagesCommand::Create(this, StringTable::GetString("webrequest.shotloadtimedout")));
  Exit();
}
