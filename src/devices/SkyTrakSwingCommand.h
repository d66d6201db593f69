#pragma once
#include "devices/DeviceSwingCommand.h"

class SkyTrakSwingDevice;

// A swing measured by a launch monitor beside the ball. A low frame rate leaves the processor to the measurement.
class SkyTrakSwingCommand final : public DeviceSwingCommand {
 public:
  static Ref<SkyTrakSwingCommand> Create(BaseCommand* parent) { return CreateAs<SkyTrakSwingCommand>(parent); }

 private:
  void ListenToDevice() override;
  void Destroyed() override;
  Routine Connect() override;
  void PrepareShot() override;
  void ShowExpectedAction() override;
  void OnSwingTaken() override;
};
