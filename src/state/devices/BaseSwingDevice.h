#pragma once
#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "state/devices/ShotData.h"

enum class DeviceArmedState { Disarmed, Armed, Unknown };
enum class DeviceSwingMode { Default, Putting, Unknown };
ENUM(DeviceHandedness, Left, Right)

// The device that measures the player's swings in place of the meter on the screen.
class BaseSwingDevice : public Component {
 public:
  Event<void(const std::string& reason)> OnSwingEventFailed;  // the reason may be empty
  Event<void(const ShotData&)> OnSwingEventSuccess;

  virtual bool isDeviceReady() const { return false; }
  virtual void Init() {}
  virtual bool IsValidShot(const ShotData&) const { return false; }
  virtual void Arm() {}  // accepts swings from now on
  virtual void Disarm() {}
  virtual void UpdateDeviceState() {}  // sends the wanted state to the device again
  virtual bool isReadyForShot() const { return false; }

  DeviceHandedness deviceHandedness() const;
  void ClearShot() { currentShot = {}; }
  void SimulateShot(const ShotData& shot) { currentShot = shot; }

 protected:
  ShotData currentShot;  // while it is being measured
};
