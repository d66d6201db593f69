#pragma once
#include "play/aim/SwingSource.h"
#include "state/devices/ShotData.h"

class BaseSwingDevice;
class SwingDeviceSwingPanel;
struct ShotParameters;

// A real swing, which a device measures. The player is told what the device expects; when it has lost the player's
// device, the connection comes back first.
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
  virtual void ShowWhatIsExpected() = 0;
  virtual void OnSwingTaken() {}
  virtual void EndBackswing() { TellOfBackswing(false); }  // It came to nothing.
  virtual void StopAiming() {}

  bool CountsSwings() const;  // Nothing else is in front, and the device is there.
  static ShotParameters& Shot();
  void TellOfBackswing(bool hasBegun);  // The rest of the screen makes room for it.

  Weak<BaseSwingDevice> device;  // goes when the player gives up
  Ref<SwingDeviceSwingPanel> swingMeterPanel;

 private:
  void OnSwing(const ShotData& shot);
  Routine ShowFailure();
  void AwaitSwing();

  bool swingTaken = false, isSwinging = false;
  Ref<::Run> failure;
};
