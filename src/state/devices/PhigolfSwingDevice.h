#pragma once
#include "core/commands/CommandHook.h"
#include "engine/outside/SwingSensorClient.h"
#include "state/devices/BaseSwingDevice.h"

// A swing sensor attached to a club. The player can also aim with its button and its dial.
class PhigolfSwingDevice final : public BaseSwingDevice {
 public:
  NESTED_ENUM(State, UNINITIALIZED, INITIALIZED, PERMISSION_FAILURE, INIT_CONNECT, SEARCHING, CONNECTING, CONNECTED,
              FIRMWARE_AVAILABLE, FIRMWARE_UPDATING, FIRMWARE_COMPLETED, FIRMWARE_FAILED, SLEEPING, NOT_FOUND,
              LOST_CONNECTION, CHARGING, READY_FOR_COMMANDS)

  static Ref<PhigolfSwingDevice> Create(GameObject* parent);

  Event<void()> OnButtonClicked, OnReadyForShot, OnShotCancelled, OnStateChanged;
  Event<void(float degrees)> OnButtonRotated;
  Event<void(float arc)> OnBackSwingArc;
  Event<void(float level)> OnBatteryUpdate;

  State currentState() const { return state; }
  const std::string& deviceModel() const { return model; }
  int firmwarePercent() const { return percentOfUpdate; }
  float batteryLevel() const { return battery; }

  bool isDeviceReady() const override { return state == State::READY_FOR_COMMANDS; }
  bool isReadyForShot() const override { return isAddressed; }
  void Init() override;
  bool IsValidShot(const ShotData& shot) const override { return shot.totalSpeedMPH >= 0; }
  void SetClub(const std::string& label);  // as the game writes it: "7i"
  void Arm() override;
  void Disarm() override;
  void UpdateDeviceState() override;

  void Connect();
  void GetBatteryLevel();
  Routine SimulateConnection();

 private:
  using News = SwingSensorClient::News;

  void Destroyed() override;
  void ApplicationPaused(bool isPaused) override;
  void SetState(State next);
  void OnNews(News news, const SwingSensorClient::Detail& detail);
  void BecomeReady();
  void CompleteShot();
  void FailShot();
  void OnCommand(const CommandHook::Words& words);
  bool useRealClub() const;

  State state = State::UNINITIALIZED;
  DeviceArmedState armedState = DeviceArmedState::Disarmed;  // that the game wants
  std::string model, club;                                   // "PHIGOLF2"; the sensor's code of the club
  int percentOfUpdate = 0;
  float battery = 0;
  bool isAddressed = false;  // The player stands at the ball.
};
