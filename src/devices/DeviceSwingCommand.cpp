/*
 * Waits for a swing measured by a device and stores it in the active shot. RunInternal subscribes
 * to the device's events, connects it if it isn't ready, arms it and then checks once per frame
 * until OnSwing sets swingTaken. A failed swing shows a message for two seconds before waiting
 * resumes. Locking the input or suspending the command disarms the device; unlocking and resuming
 * arm it again.
 */
#include "devices/DeviceSwingCommand.h"

#include "devices/SwingDeviceSwingPanel.h"
#include "engine/object/Waits.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "state/devices/BaseSwingDevice.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/PanelLogic.h"

ShotParameters& DeviceSwingCommand::Shot() { return GameLogic::ActiveShot(); }

Routine DeviceSwingCommand::RunInternal() {
  swingMeterPanel = Own(CreateSwingDeviceSwingPanel());
  swingMeterPanel->ClearMessage();
  device = SwingDeviceManager::Device();
  if (!device) co_return;
  device->OnSwingEventSuccess.Add(this, &DeviceSwingCommand::OnSwing);
  device->OnSwingEventFailed.Add(this, [this](const std::string&) {
    // Failures reported after a valid swing must not bring the message back.
    if (swingTaken) return;
    // A further failure restarts the two seconds, so an earlier routine can't end the newer
    // message too soon.
    if (failure) failure->Stop();
    failure = StartRoutine(ShowFailure());
  });
  ListenToDevice();
  if (!SwingDeviceManager::isDeviceReady()) co_await Connect();
  // Checked again, since the device can be gone after the wait in Connect.
  if (!device) co_return;

  Shot().accuracyRegion = AccuracyRegion::Center;
  PrepareShot();
  device->Arm();
  ShowExpectedAction();
  while (!swingTaken) {
    if (!SwingDeviceManager::isDeviceReady()) {
      co_await Connect();
      if (!device) co_return;  // The player has given up, so the client restarts.
      // The new connection needs the prompt and the device state renewed, and a backswing begun
      // before the loss is ended.
      AwaitSwing();
    }
    co_await NextFrame();
  }
  device->Disarm();
  StopAiming();
}

void DeviceSwingCommand::OnSwing(const ShotData& shot) {
  Shot().skyTrakShotData = shot;
  swingMeterPanel->DoneCalculating();
  // Ends the loop in RunInternal at its next check, and makes later failure events return at once.
  swingTaken = true;
  // A failure message still waiting would otherwise go on after the valid swing.
  if (failure) failure->Stop();
  OnSwingTaken();
}
Routine DeviceSwingCommand::ShowFailure() {
  swingMeterPanel->SwingFailed();
  co_await Seconds(2);
  if (swingTaken || !device) co_return;  // a valid swing has been measured since
  AwaitSwing();
}
void DeviceSwingCommand::AwaitSwing() {
  // The prompt is shown only while a swing would count. The device state is updated and the
  // backswing ended even when input is locked.
  if (CountsSwings()) ShowExpectedAction();
  device->UpdateDeviceState();
  EndBackswing();
}
void DeviceSwingCommand::NotifyBackswing(bool hasBegun) {
  // Remembered so that OnResume can tell whether a backswing was under way.
  isSwinging = hasBegun;
  GameLogic::ActiveSession().swingMeterParameters->NotifyChanges(hasBegun ? SwingMeterParameters::Active
                                                                          : SwingMeterParameters::Inactive);
}

// ---- Suspending and locking

bool DeviceSwingCommand::CountsSwings() const {
  return IsRunning() && !IsInputLocked() && SwingDeviceManager::isDeviceReady();
}
void DeviceSwingCommand::SetLockInputInternal(bool isLocked) {
  // The lock can change before RunInternal has created the panel or found a device, and there is
  // nothing to switch then.
  if (!device || !swingMeterPanel) return;
  if (isLocked) {
    device->Disarm();
    StopAiming();
    swingMeterPanel->ClearMessage();
  } else {
    device->Arm();
    if (CountsSwings()) ShowExpectedAction();
  }
}
void DeviceSwingCommand::OnSuspend() {
  SuspendChildCommands();  // a search for the device
  if (device) device->Disarm();
  StopAiming();
  SetVisible(false);
  if (swingMeterPanel) swingMeterPanel->DoneCalculating();
}
void DeviceSwingCommand::OnResume() {
  ResumeChildCommands();
  if (!device || !swingMeterPanel) return;
  device->Arm();
  SetVisible(true);
  if (CountsSwings()) ShowExpectedAction();
  // A backswing cut off by suspending is ended here, unless the swing has already been taken.
  if (isSwinging && !swingTaken) EndBackswing();
}
void DeviceSwingCommand::SetVisible(bool isVisible) {
  if (swingMeterPanel) swingMeterPanel->gameObject->SetActive(isVisible);
}
Routine DeviceSwingCommand::HidePanel(float duration) {
  // The fade gets half of the given duration, and the routine finishes after one frame without
  // waiting for it.
  PanelLogic::FadeOut(*swingMeterPanel, duration / 2);
  co_await NextFrame();
}
