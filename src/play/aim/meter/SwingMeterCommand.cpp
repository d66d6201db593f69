/*
 * Runs one shot's swing meter and slider from creation to the finished swing. `RunInternal` builds
 * the two panels, subscribes to the session's swing parameters and then waits on
 * `waitingForSwing`, which `OnUpdate` clears when the result animation is announced. Visibility
 * depends on several conditions (suspension, the venue's room, lessons, the input lock, the
 * putting view), which `UpdateSlider` combines for the slider. Practice swings and a return of the
 * window's focus start routines of their own beside the main one.
 */
#include "play/aim/meter/SwingMeterCommand.h"

#include "avatar/model/AvatarGameController.h"
#include "core/strings/StringTable.h"
#include "play/aim/meter/PuttGuide.h"
#include "play/aim/meter/SwingMeterInteractionPanel.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/sound/SoundLogicPlay.h"
#include "play/world/objects/RenderObjectController.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "tutorial/state/FTEMode.h"
#include "ui/PanelLogic.h"
#include "ui/device/DeviceLogic.h"
#include "venue/VelMoraLogic.h"
#include "venue/room/VenueRoom.h"

Routine SwingMeterCommand::RunInternal() {
  shot = GameLogic::ActiveSession().shotParameters;
  swingMeterParameters = GameLogic::ActiveSession().swingMeterParameters;

  swingMeterPanel = Own(CreateSwingMeterPanel());
  swingMeterPanel->onPracticeSwing.Add(this, &SwingMeterCommand::OnPracticeSwing);
  swingMeterPanel->Init();
  swingMeterInteractionPanel = Own(CreateSwingMeterInteractionPanel());
  // The slider passes its presses and drags on to the meter, so the meter has to exist first.
  swingMeterInteractionPanel->Init(swingMeterPanel);
  swingMeterParameters->onUpdate.Add(this, &SwingMeterCommand::OnUpdate);
  if (GameLogic::IsVelMoraGame()) {
    VenueRoom::onRoomNotify->Add(this, &SwingMeterCommand::VelmoraRoomNotification);
  }
  // In a venue game the meter stays hidden until the room reports `Active`, see
  // `VelmoraRoomNotification`.
  if (VelMoraLogic::IsWaitingForGame()) SetVisible(false);
  ExplainMissingButton();

  co_await Until([this] { return !waitingForSwing; });
}

// Explains how to swing without the button, once per round and when the settings have just hidden it. The desktop's
// settings have a tooltip.
void SwingMeterCommand::ExplainMissingButton() const {
  const bool isHidden = OptionsLogic::Options().swingMeterOption.Get() == OptionsLogic::SwingMeterOption::None;
  // The flag lives in the session's parameters, so it outlasts this command. From false to true
  // the message is due; if the next shot finds true again, nothing is shown. The flag is updated
  // even if a condition below suppresses the message.
  const bool wasHidden = std::exchange(swingMeterParameters->hasNoButton, isHidden);
  HUDCommand* hud = *HUDCommand::instance;
  if (hud && isHidden && !wasHidden && DeviceLogic::IsMobileBuild() && !FTEStatusManager::IsFTE()) {
    hud->Message(StringTable::GetString("Hud.PullMeter"));
  }
}

// Ends a running swing, because any press in a menu would count as its tap. `OnResume` notifies the other screens, once
// they are visible again.
void SwingMeterCommand::OnSuspend() {
  if (swingMeterPanel && swingMeterPanel->IsSwinging()) {
    wasSwingCutOff = true;
    swingMeterPanel->Reset();
  }
  // While the venue waits for a game, visibility belongs to the room's notifications. Without this
  // test here and in `OnResume`, closing a menu would show a meter that the room has hidden.
  if (!VelMoraLogic::IsWaitingForGame()) SetVisible(false);
}
void SwingMeterCommand::OnResume() {
  if (!VelMoraLogic::IsWaitingForGame()) SetVisible(true);
  if (swingMeterParameters) ExplainMissingButton();
  // The exchange clears the flag, so one cut-off swing is reported once, however many resumes
  // follow.
  if (std::exchange(wasSwingCutOff, false)) SwingMeterLogic::SwingMeterInactive();
}
void SwingMeterCommand::Destroyed() {
  if (swingMeterParameters) swingMeterParameters->onUpdate.RemoveAll(this);
  VenueRoom::onRoomNotify->RemoveAll(this);
}

// Lessons unlock the meter themselves; tips during a round don't.
bool SwingMeterCommand::IsLesson() const { return !reverseCamCommand && FTEStatusManager::IsFTE(); }
// Locking goes through in every mode. An unlock is dropped in a lesson, except for the unguided
// shot, and then the meter waits for a direct call of `SwingMeterLock`. The slider is updated
// either way, because it depends on the input lock too.
void SwingMeterCommand::SetLockInputInternal(bool isLocked) {
  const bool isUnguided = FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::UnguidedShot;
  if (isLocked || !IsLesson() || isUnguided) SwingMeterLock(isLocked);
  UpdateSlider();
}
void SwingMeterCommand::SwingMeterLock(bool isLocked) {
  if (!swingMeterPanel) return;
  // A request to unlock still locks the meter while the command's input is locked.
  if (isLocked || IsInputLocked()) {
    swingMeterPanel->Lock();
  } else {
    swingMeterPanel->Unlock();
  }
}
void SwingMeterCommand::SetVisible(bool isShown) {
  isVisible = isShown;
  PanelLogic::SetPanelVisibility(swingMeterPanel, isVisible);
  UpdateSlider();
}
void SwingMeterCommand::SwingMeterInteractionVisibility(bool isShown) {
  isSliderInLesson = isShown;
  UpdateSlider();
}
// The only place that shows or hides the slider.
void SwingMeterCommand::UpdateSlider() {
  // Outside lessons `isSliderInLesson` is ignored, so a false left over from a lesson step can't
  // hide the slider.
  const bool isHeldBack = IsLesson() && !isSliderInLesson;
  PanelLogic::SetPanelVisibility(swingMeterInteractionPanel,
                                 isVisible && !isHeldBack && !IsInputLocked() && !GameLogic::IsInAdvancedPuttingView());
}

// The fade is started but not awaited: with a duration of 1 it gets 0.5, while the routine itself
// is over after one frame.
Routine SwingMeterCommand::HidePanel(float duration) {
  PanelLogic::FadeOut(*swingMeterPanel, duration / 2);
  co_await NextFrame();
}

void SwingMeterCommand::PlayPowerGlowEffect(bool onTarget) { swingMeterPanel->PlayPowerBandGlowEffect(onTarget); }

void SwingMeterCommand::OnUpdate(SwingMeterParameters&, int flags) {
  switch (flags) {
    case SwingMeterParameters::SwingResultAnimation: {
      // In the driving lesson a miss doesn't count: the player swings again.
      const bool isMiss =
          shot->accuracyRegion == AccuracyRegion::MissLeft || shot->accuracyRegion == AccuracyRegion::MissRight;
      // Clearing the flag ends `RunInternal`. A `MissLeft` in the driving lesson leaves it set,
      // whereas the same miss in another mode ends the shot like a hit.
      if (!isMiss || FTEStatusManager::CurrentMode() != FTEStatusManager::FTEMode::Driving) waitingForSwing = false;
      break;
    }
    case SwingMeterParameters::PuttViewStart:
    case SwingMeterParameters::PuttViewEnd: UpdateSlider(); break;
    case SwingMeterParameters::PreviewStart: swingMeterPanel->StartPreview(); break;
    // This goes past the lesson rule in `SetLockInputInternal`, but not past the input lock.
    case SwingMeterParameters::ShowPreview: SwingMeterLock(false); break;
    case SwingMeterParameters::PreviewComplete:
      swingMeterInteractionPanel->Reset();
      swingMeterPanel->ResetPreviewMode();
      swingMeterPanel->putts->SetPuttPreviewMarker();
      // A preview power of 0 still shows the marker; a negative one hides it.
      swingMeterPanel->putts->DisplayPreviewMarker(shot->previewPower >= 0);
      SwingMeterLogic::SwingMeterInactive();
      break;
    default: break;
  }
}

void SwingMeterCommand::OnPracticeSwing() { StartRoutine(PlayPracticeSwing()); }
Routine SwingMeterCommand::PlayPracticeSwing() {
  const Ref<RenderObjectController> world(RenderObjectController::Instance());
  const Ref<AvatarGameController> avatar(world ? static_cast<AvatarGameController*>(world->avatarController) : nullptr);
  if (avatar) {
    avatar->PlayDownswing();
    // The sound has to coincide with the contact, so the downswing is awaited in two parts. The
    // references are tested again after the first wait. Without an avatar just the pause below
    // remains, and the meter still gets its `OnPracticeEnd`.
    co_await avatar->WaitForDownSwing(AvatarGameController::BlockMode::Contact);
    if (world) SoundLogic::PlayPracticeSwingAudio(*shot, world->ball);
    if (avatar) co_await avatar->WaitForDownSwing(AvatarGameController::BlockMode::Complete);
  }
  co_await Seconds(0.5);
  swingMeterPanel->OnPracticeEnd();
}

void SwingMeterCommand::VelmoraRoomNotification(VenueRoomNotification notice) {
  using enum VenueRoomNotification;
  if (notice == Pending || notice == GameComplete || notice == WaitingForNextGame) SetVisible(false);
  if (notice == Active) SetVisible(true);
}

void SwingMeterCommand::ApplicationFocused(bool focused) {
  if (focused && waitingForSwing) StartRoutine(AbandonSwing());
}
// Resets a swing that went on while the window wasn't in focus.
Routine SwingMeterCommand::AbandonSwing() {
  co_await EndOfFrame();
  // The shot can finish during the wait above, and a finished swing must not be reset.
  if (!waitingForSwing) co_return;
  if (swingMeterInteractionPanel) swingMeterInteractionPanel->Reset();
  if (swingMeterPanel) {
    // If the meter hasn't started yet, its start-up is completed before the reset. `StartUp` copes
    // with being run twice.
    if (!ErrorTrackingManager::BreadCrumbAssert(swingMeterPanel->isPanelInitialized,
                                                "SwingMeterCommand.OnApplicationPauseHandler",
                                                "isPanelInitialized == false")) {
      co_await swingMeterPanel->StartUp();
    }
    swingMeterPanel->Reset();
  }
  SwingMeterLogic::SwingMeterInactive();
}
