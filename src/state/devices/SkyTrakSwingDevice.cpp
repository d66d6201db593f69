/*
 * Turns the launch monitor's callbacks into game events and the game's wishes into queued
 * commands. Init must run first: it adds the listeners and starts the polling of the client. What
 * the game wants is kept apart from what was last sent, so that UpdateDeviceState can send all of
 * it again when a connection comes up. A trigger opens currentShot, and the measurement that
 * follows completes, publishes and clears it.
 */
#include "state/devices/SkyTrakSwingDevice.h"

#include "engine/object/GameObject.h"
#include "engine/object/Waits.h"
#include "services/ErrorTrackingManager.h"
#include "state/devices/ShotLog.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/options/OptionsLogic.h"

// A measured speed of 10 metres per second becomes 22.3694 mph.
static constexpr float metersPerSecondToMPH = 2.23694F;

Ref<SkyTrakSwingDevice> SkyTrakSwingDevice::Create(GameObject* parent) {
  return GameObject::Create("", parent)->Add<SkyTrakSwingDevice>();
}

void SkyTrakSwingDevice::Init() {
  // The listeners are added before the routine starts, so they are in place when Perform is first
  // called.
  ListenToMonitor();
  StartRoutine(ProcessMessages());
}

void SkyTrakSwingDevice::ListenToMonitor() {
  auto& monitor = LaunchMonitorClient::Instance();
  monitor.onUnitsFound.Add(this, [this](const auto& names) { OnDiscover.Raise(names); });
  monitor.onDiscoverFailed.Add(this, [this](auto error) { OnDiscoverFailed.Raise(NameOf(error)); });
  monitor.onConnected.Add(this, &SkyTrakSwingDevice::HandleConnected);
  monitor.onConnectFailed.Add(this, [this](auto) { HandleConnectFail(); });
  monitor.onDisconnectionStarted.Add(this, [this] {
    isLeaving = true;
    OnStartingDisconnect.Raise();
  });
  monitor.onDisconnected.Add(this, &SkyTrakSwingDevice::HandleDisconnect);
  monitor.onTrigger.Add(this, &SkyTrakSwingDevice::HandleTriggered);
  monitor.onShot.Add(this, &SkyTrakSwingDevice::HandleSwingUpdate);
}
// Runs as long as the routine lives. The wait of 0.05 seconds limits it to about 20 calls a
// second.
Routine SkyTrakSwingDevice::ProcessMessages() {
  for (;;) {
    LaunchMonitorClient::Instance().Perform();
    co_await RealSeconds(0.05);
  }
}

// ---- Commands to the monitor

void SkyTrakSwingDevice::Arm() {
  // The wish is stored even if the monitor isn't ready, because UpdateDeviceState reads it later.
  desiredArmedState = DeviceArmedState::Armed;
  SendCommand(DeviceCommand::Arm);
}
void SkyTrakSwingDevice::Disarm() {
  desiredArmedState = DeviceArmedState::Disarmed;
  SendCommand(DeviceCommand::Disarm);
}
void SkyTrakSwingDevice::SetHandedness(bool isLefty) {
  SendCommand(isLefty ? DeviceCommand::LeftHand : DeviceCommand::RightHand);
}
void SkyTrakSwingDevice::SetSwingMode(DeviceSwingMode swingMode, bool preserveArm) {
  desiredSwingMode = swingMode;
  SendCommand(swingMode == DeviceSwingMode::Putting ? DeviceCommand::Putting : DeviceCommand::NormalSwing);
  // Arms again after the change of mode, but only if the game still wants the device armed.
  if (preserveArm && desiredArmedState == DeviceArmedState::Armed) Arm();
}
// Brings the monitor in line with the stored wishes. Without a ready monitor it leaves only the
// breadcrumbs and queues nothing.
void SkyTrakSwingDevice::UpdateDeviceState() {
  const auto yesNo = [](bool value) { return value ? "True" : "False"; };
  ErrorTrackingManager::LeaveBreadcrumb(std::string("SkyTrak ready: ") + yesNo(isDeviceReady()));
  ErrorTrackingManager::LeaveBreadcrumb(std::string("SkyTrak connected: ") +
                                        yesNo(LaunchMonitorClient::Instance().IsConnected()));
  if (!isDeviceReady()) return;
  SetHandedness(deviceHandedness() == DeviceHandedness::Left);
  // Passes false because the lines below arm or disarm anyway; with true, an armed device would
  // get Arm twice.
  SetSwingMode(desiredSwingMode, false);
  if (desiredArmedState == DeviceArmedState::Armed) {
    Arm();
  } else {
    Disarm();
  }
}

void SkyTrakSwingDevice::SendCommand(DeviceCommand command) {
  commandQueue.push_back(command);
  // One routine at a time empties the queue. A command added while it runs is picked up by that
  // same routine, which keeps the order of the calls.
  if (!commands || commands->HasEnded()) commands = StartRoutine(RunCommands());
}
// The device states change when a command is sent, not when it is queued. UpdateDeviceState, for
// example, queues handedness, mode and arming: they go out over three frames, and
// OnArmedDeviceUpdate follows once, a frame after the last.
Routine SkyTrakSwingDevice::RunCommands() {
  for (; !commandQueue.empty(); commandQueue.pop_front()) {
    const DeviceCommand command = commandQueue.front();
    LaunchMonitorClient::Instance().Send(command);
    switch (command) {
      case DeviceCommand::Arm: deviceArmedState = DeviceArmedState::Armed; break;
      case DeviceCommand::Disarm: deviceArmedState = DeviceArmedState::Disarmed; break;
      case DeviceCommand::Putting: deviceSwingMode = DeviceSwingMode::Putting; break;
      case DeviceCommand::NormalSwing: deviceSwingMode = DeviceSwingMode::Default; break;
      case DeviceCommand::LeftHand:
      case DeviceCommand::RightHand: break;
    }
    // The command is removed only after this wait, so the queue isn't empty while the routine is
    // still pausing for its last command.
    co_await NextFrame();
  }
  OnArmedDeviceUpdate.Raise();
}

// ---- The connection

bool SkyTrakSwingDevice::Discover() {
  auto& monitor = LaunchMonitorClient::Instance();
  // A search that is already running counts as success, and no second one is started.
  return monitor.IsDiscovering() || monitor.Discover();
}
bool SkyTrakSwingDevice::Connect(const std::string& name) {
  // Remembers whether an attempt was started, which HandleConnectFail needs to tell a failed
  // attempt from a lost connection.
  return isConnecting = LaunchMonitorClient::Instance().BoxConnect(name);
}

void SkyTrakSwingDevice::HandleConnected() {
  isConnecting = false;
  UpdateDeviceState();
  // Removing first keeps a single listener even if the monitor connects again without a
  // disconnection in between.
  OptionsLogic::OnAvatarHandednessChange->RemoveAll(this);
  OptionsLogic::OnAvatarHandednessChange->Add(this, &SkyTrakSwingDevice::SetHandedness);
  OnConnect.Raise();
}
void SkyTrakSwingDevice::HandleConnectFail() {
  // A failure with no attempt pending is handled as a disconnection, and OnConnectFailed isn't
  // raised.
  if (!isConnecting) return HandleDisconnect();
  isConnecting = false;  // reset first, since a listener may reconnect at once
  OnConnectFailed.Raise();
}
void SkyTrakSwingDevice::HandleDisconnect() {
  isLeaving = false;
  // Only the device's side is reset. The desired mode and arming stay, so the next connection
  // restores them.
  deviceSwingMode = DeviceSwingMode::Unknown;
  deviceArmedState = DeviceArmedState::Disarmed;
  OptionsLogic::OnAvatarHandednessChange->RemoveAll(this);
}

// ---- A swing

void SkyTrakSwingDevice::HandleTriggered() {
  // A trigger uses up the arming: isArmed stays false until Arm is sent again.
  deviceArmedState = DeviceArmedState::Disarmed;
  OnTriggerEvent.Raise();
  currentShot.startTime = float(Clock::RealTime());
  currentShot.frameRate = Clock::TargetFrameRate();
}

// A total speed confidence of 0 means that nothing usable was measured, and the swing counts as
// failed. Otherwise the speed is converted to mph and the sign of the backspin is reversed for
// ShotData.
void SkyTrakSwingDevice::HandleSwingUpdate(const LaunchMonitorClient::Shot& measured) {
  if (measured.totalSpeedConfidence == 0) return HandleSwingEventFailed();
  currentShot.speedTime = float(Clock::RealTime()) - currentShot.startTime;
  currentShot.totalSpeedMPH = measured.totalSpeed * metersPerSecondToMPH;
  currentShot.vertAngle = measured.launchAngle;
  currentShot.horzAngle = measured.horizontalAngle;
  currentShot.speedConfidence = measured.totalSpeedConfidence;
  currentShot.totalTime = float(Clock::RealTime()) - currentShot.startTime;
  currentShot.spinTime = currentShot.totalTime - currentShot.speedTime;
  currentShot.backSpin = -measured.backSpin;
  currentShot.sideSpin = measured.sideSpin;
  currentShot.spinConfidence = measured.measurementConfidence;
  // The copy gives the listeners and the log the same figures, even if a listener changes
  // currentShot.
  const ShotData shot = currentShot;
  OnSwingEventSuccess.Raise(shot);
  LogShot("SkyTrakSwing", "SkyTrak", shot);
  ClearShot();
}
void SkyTrakSwingDevice::HandleSwingEventFailed() {
  // isPutting is now false until a mode is sent again; desiredSwingMode keeps the game's choice.
  deviceSwingMode = DeviceSwingMode::Unknown;
  OnSwingEventFailed.Raise("");
  ClearShot();
}
