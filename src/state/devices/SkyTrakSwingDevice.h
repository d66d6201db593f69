/*
 * Declares the device that stands between the game and the launch monitor client. Callers state
 * what they want through the public methods and learn the outcome from the events, since commands
 * go out later than the calls that queue them. The queries combine the client's live state with
 * what this class last sent.
 */
#pragma once
#include <deque>

#include "engine/outside/LaunchMonitorClient.h"
#include "state/devices/BaseSwingDevice.h"

// A launch monitor beside the ball. Commands are queued and sent one per frame.
class SkyTrakSwingDevice final : public BaseSwingDevice {
 public:
  using DeviceCommand = LaunchMonitorClient::Command;

  static Ref<SkyTrakSwingDevice> Create(GameObject* parent);

  Event<void()> OnTriggerEvent;       // A swing has begun.
  Event<void()> OnArmedDeviceUpdate;  // All commands have gone out.
  Event<void()> OnConnect, OnConnectFailed, OnStartingDisconnect;
  Event<void(const std::vector<std::string>& names)> OnDiscover;
  Event<void(const std::string& reason)> OnDiscoverFailed;

  bool isDeviceReady() const override { return LaunchMonitorClient::Instance().IsReady(); }
  bool isReadyForShot() const override { return true; }
  bool isDisconnecting() const { return isLeaving; }
  // Needs both: the last arming sent may be out of date once the monitor is no longer ready.
  bool isArmed() const { return isDeviceReady() && deviceArmedState == DeviceArmedState::Armed; }
  bool isPutting() const { return deviceSwingMode == DeviceSwingMode::Putting; }
  // A speed of exactly 0 is no swing here, while the Phigolf device accepts it.
  bool IsValidShot(const ShotData& shot) const override { return shot.totalSpeedMPH != 0; }

  void Init() override;
  void Arm() override;
  void Disarm() override;
  void SetHandedness(bool isLefty);
  void SetSwingMode(DeviceSwingMode swingMode, bool preserveArm);
  void UpdateDeviceState() override;

  bool Discover();
  bool Connect(const std::string& name);

 private:
  void SendCommand(DeviceCommand command);
  Routine RunCommands();
  Routine ProcessMessages();
  void ListenToMonitor();

  void HandleConnected();
  void HandleConnectFail();
  void HandleDisconnect();
  void HandleTriggered();
  void HandleSwingUpdate(const LaunchMonitorClient::Shot& measured);
  void HandleSwingEventFailed();

  std::deque<DeviceCommand> commandQueue;
  // The routine that empties the queue; null before the first command.
  Ref<::Run> commands;
  // The first of each pair follows what was sent or reported, the second what the game last asked
  // for. Only the first is reset by a disconnection.
  DeviceArmedState deviceArmedState = DeviceArmedState::Disarmed, desiredArmedState = DeviceArmedState::Disarmed;
  DeviceSwingMode deviceSwingMode = DeviceSwingMode::Default, desiredSwingMode = DeviceSwingMode::Default;
  // isLeaving holds from the start of a disconnection until HandleDisconnect; isConnecting holds
  // while an attempt of Connect is pending.
  bool isLeaving = false, isConnecting = false;
};
