/*
 * Translates sensor events into changes of the shared shot: the dial moves the aim, the backswing
 * arc sets the power, and each change is announced with a flag for its kind. Button, dial and
 * ready events count only while the base class accepts swings. Club changes take the opposite way,
 * from the shot to the sensor.
 */
#include "devices/PhigolfSwingCommand.h"

#include "core/logging/DebugUtils.h"
#include "devices/PhigolfConnectCommand.h"
#include "devices/SwingDeviceSwingPanel.h"
#include "play/shot/ShotParameters.h"
#include "play/world/course/HoleData.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/devices/PhigolfSwingDevice.h"
#include "state/devices/SwingDeviceMeterConfig.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

PhigolfSwingDevice* PhigolfSwingCommand::Sensor() const {
  // Null if the device is gone or is of another kind.
  return dynamic_cast<PhigolfSwingDevice*>(static_cast<BaseSwingDevice*>(device));
}

void PhigolfSwingCommand::ListenToDevice() {
  PhigolfSwingDevice* sensor = Sensor();
  sensor->OnReadyForShot.Add(this, [this] {
    if (!CountsSwings()) return;
    DebugUtils::Log("Waiting for swing");
    swingMeterPanel->WaitingForSwing();
  });
  sensor->OnShotCancelled.Add(this, [this] {
    device->UpdateDeviceState();
    ShowExpectedAction();
    // Zero power also reports the end of the backswing.
    SetPower(0);
  });
  sensor->OnButtonClicked.Add(this, [this] {
    if (CountsSwings()) ToggleAiming();
  });
  sensor->OnButtonRotated.Add(this, [this](float angle) {
    // A quarter of the dial's turn, for finer control: 20 degrees on the dial move the aim by 5.
    if (CountsSwings()) RotateAim(angle * 0.25F);
  });
  sensor->OnBackSwingArc.Add(this, &PhigolfSwingCommand::OnBackSwingArc);
  sensor->OnStateChanged.Add(this, [this] {
    using enum PhigolfSwingDevice::State;
    const auto state = Sensor()->currentState();
    if (state == SLEEPING || state == LOST_CONNECTION || state == CHARGING) swingMeterPanel->ClearMessage();
  });
  Shot().onUpdate.Add(this, [this](const ShotParameters&, int flags) {
    // Aim and power changes raise the same event, so without this test each of them would send the
    // club again.
    if (flags & ShotParameters::EventFlags::ClubId) SetClub();
  });
}
Routine PhigolfSwingCommand::Connect() { co_await Call(PhigolfConnectCommand::Create(this)); }

void PhigolfSwingCommand::ShowExpectedAction() {
  if (device->isReadyForShot()) {
    swingMeterPanel->WaitingForSwing();
  } else {
    swingMeterPanel->WaitingToAddress();
  }
}
void PhigolfSwingCommand::SetClub() {
  const auto club = EquipmentDefRepository::Find<ClubDef>(Shot().clubId);
  if (Sensor() && club) Sensor()->SetClub(club->clubSelectorDisplay.buttonLabel);
}

// ---- The aim

void PhigolfSwingCommand::ToggleAiming() {
  aiming = !aiming;
  if (aiming) return swingMeterPanel->Aiming();
  swingMeterPanel->WaitingToAddress();
  // Aiming is over, so the device's state is brought up to date again.
  device->UpdateDeviceState();
}

// Rotates the aim around the ball.
void PhigolfSwingCommand::RotateAim(float degrees) {
  ShotParameters& shot = Shot();
  // The offsets are copied first, because the new y also needs the old x. An offset of (10, 0)
  // turned by 90 degrees becomes (0, 10).
  const float angle = glm::radians(degrees), x = shot.aimPos.x - shot.startPos.x, y = shot.aimPos.y - shot.startPos.y;
  shot.aimPos.x = shot.startPos.x + x * std::cos(angle) - y * std::sin(angle);
  shot.aimPos.y = shot.startPos.y + x * std::sin(angle) + y * std::cos(angle);
  // The horizontal distance stays the same, but the ground may be higher or lower at the new
  // point.
  shot.aimPos.z = GameLogic::Game().activeHoleData->terrain->GetElevation(shot.aimPos.x, shot.aimPos.y);
  shot.NotifyChanges(ShotParameters::EventFlags::AimPos);
}

// ---- The power, which the avatar's swing follows

void PhigolfSwingCommand::OnBackSwingArc(float arc) {
  const auto power = float(SwingDeviceMeterConfig::Instance().powerCurve.Evaluate(arc));
  // A curve value of zero or less keeps the last power; resetting is left to SetPower(0).
  if (power > 0) SetPower(power);
}
void PhigolfSwingCommand::SetPower(float power) {
  ShotParameters& shot = Shot();
  shot.power = std::clamp(power, 0.0F, 100.0F);
  shot.NotifyChanges(ShotParameters::EventFlags::Power);
  // A power of 1 or less counts as no backswing, so tiny movements don't make other panels give
  // way.
  NotifyBackswing(shot.power > 1);
}
