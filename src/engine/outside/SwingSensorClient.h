#pragma once
#include <optional>
#include <string>

#include "engine/data/Enumeration.h"
#include "engine/outside/OutsideClient.h"

// A sensor on a club that measures the swing. Calls return at once, and replies come through `onNews`. The stand-in
// finds no sensor.
class SwingSensorClient : public OutsideClient<SwingSensorClient> {
 public:
  NESTED_ENUM(News, PermissionFailure, Scanning, DeviceFound, DeviceNotFound, Connecting, Connected, DeviceInfo,
              ConnectionVerified, Auth, FirmwareAvailable, FirmwareUpdating, FirmwareCompleted, FirmwareFailed,
              Disconnected, Sleep, WakeUp, Charging, Battery, Ready, ReadyRelease, ButtonClicked, ButtonRotation,
              ArcSize, ShotCancel, Shot, ShotFailed)
  struct Detail {
    std::string device;  // the model, with `Connected`
    float number = 0;    // per cent of an update or of the battery, an angle, or how far the club is back
  };
  Event<void(News, const Detail&)> onNews;

  // Measured values, valid after the news `Shot`
  struct ShotResult {
    float linearImpactSpeed = 0, angularSpeed = 0, faceAngle = 0, attackAngle = 0, swingPath = 0, swingTempo = 0,
          headArc = 0;
  };
  struct BallResult {
    float speedMPH = 0, backSpinRPM = 0, sideSpinRPM = 0, verticalLaunchAngle = 0, horizontalLaunchAngle = 0;
  };
  virtual ShotResult GetShotResultData() const { return {}; }
  virtual BallResult GetBallResultData() const { return {}; }

  virtual void StartPlugin() {}
  virtual void ConnectDevice() { onNews.Raise(News::DeviceNotFound, {}); }
  virtual void DisconnectDevice() {}
  virtual void TurnOffDevice() {}
  virtual void StartPlay(const std::string& /*club*/, bool /*isLeftHanded*/, bool /*isRealClub*/) {}
  virtual void StopPlay() {}
  virtual void GetBatteryLevel() {}
  virtual void GetDeviceState() {}  // the sensor reports its state again

  // The account that the sensor's own app passed when it started the game. Untrusted: any program can pass one.
  virtual std::optional<std::string> GetUserId() const { return {}; }
};
