#pragma once
#include "devices/DeviceSwingCommand.h"

class PhigolfSwingDevice;

// A swing measured by a sensor on the club. The sensor's button and dial turn the aim.
class PhigolfSwingCommand final : public DeviceSwingCommand {
 public:
  static Ref<PhigolfSwingCommand> Create(BaseCommand* parent) { return CreateAs<PhigolfSwingCommand>(parent); }

 private:
  void ListenToDevice() override;
  Routine Connect() override;
  void PrepareShot() override { SetClub(); }
  void ShowExpectedAction() override;
  void EndBackswing() override { SetPower(0); }
  void StopAiming() override { aiming = false; }

  PhigolfSwingDevice* Sensor() const;
  void SetClub();
  void ToggleAiming();
  void RotateAim(float degrees);
  void SetPower(float power);
  void OnBackSwingArc(float arc);

  bool aiming = false;
};
