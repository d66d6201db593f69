/*
 * Adapts the general device swing to the launch monitor, mainly by switching the frame rate. The
 * trigger event lowers it to 10, and a taken swing, a failed one, a new connection or the end of
 * the command brings it back to 60.
 */
#include "devices/SkyTrakSwingCommand.h"

#include "devices/SkyTrakConnectCommand.h"
#include "devices/SwingDeviceSwingPanel.h"
#include "engine/object/Clock.h"
#include "state/devices/SkyTrakSwingDevice.h"
#include "state/devices/SwingDeviceLogic.h"

static constexpr int fullFrameRate = 60, frameRateWhileMeasuring = 10;

void SkyTrakSwingCommand::ListenToDevice() {
  // The device must be a SkyTrak one by now, since the listeners are added straight to the cast
  // result.
  auto* monitor = dynamic_cast<SkyTrakSwingDevice*>(static_cast<BaseSwingDevice*>(device));
  monitor->OnTriggerEvent.Add(this, [this] {
    Clock::SetTargetFrameRate(frameRateWhileMeasuring);
    swingMeterPanel->SwingTaken();
    NotifyBackswing(true);
  });
  monitor->OnSwingEventFailed.Add(this, [](const std::string&) { Clock::SetTargetFrameRate(fullFrameRate); });
  monitor->OnStartingDisconnect.Add(this, [this] { swingMeterPanel->ClearMessage(); });
}
// The frame rate outlives this command, so ending in the middle of a measurement must restore it.
void SkyTrakSwingCommand::Destroyed() { Clock::SetTargetFrameRate(fullFrameRate); }
void SkyTrakSwingCommand::OnSwingTaken() { Clock::SetTargetFrameRate(fullFrameRate); }

Routine SkyTrakSwingCommand::Connect() {
  Clock::SetTargetFrameRate(fullFrameRate);  // measuring has stopped
  co_await Call(SkyTrakConnectCommand::Create(this));
}
void SkyTrakSwingCommand::PrepareShot() {
  const bool isPutt = SwingDeviceLogic::ShouldDefaultToPuttChip();
  static_cast<SkyTrakSwingDevice&>(*device).SetSwingMode(isPutt ? DeviceSwingMode::Putting : DeviceSwingMode::Default,
                                                         false);
}
void SkyTrakSwingCommand::ShowExpectedAction() { swingMeterPanel->WaitingForSwing(true); }
