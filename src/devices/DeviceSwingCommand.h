#pragma once
#include "play/aim/SwingSource.h"
#include "state/devices/ShotData.h"

class BaseSwingDevice;
class SwingDeviceSwingPanel;
struct ShotParameters;

// A real swing that a device measures. The player sees what the device expects. If the connection is lost, the command
// reconnects first.
class DeviceSwingCommand : public SwingSource {
 public:
  void SetVisible(bool isVisible) override;
  Routine HidePanel(float duration) override;

 protected:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override;

  virtual void ListenToDevice() = 0;
  virtual Routine Connect() = 0;
  virtual void PrepareShot() = 0;  // before the device is armed
  virtual void ShowExpectedAction() = 0;
  virtual void OnSwingTaken() {}
  virtual void EndBackswing() { NotifyBackswing(false); }  // no shot was made
  virtual void StopAiming() {}

  bool CountsSwings() const;  // whether the device is ready and nothing else is in front
  static ShotParameters& Shot();
  void NotifyBackswing(bool hasBegun);  // other panels make room for the swing

  Weak<BaseSwingDevice> device;  // null once the player has given up
  Ref<SwingDeviceSwingPanel> swingMeterPanel;

 private:
  void OnSwing(const ShotData& shot);
  Routine ShowFailure();
  void AwaitSwing();

  bool swingTaken = false, isSwinging = false;
  Ref<::Run> failure;
};
