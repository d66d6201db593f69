#pragma once
#include "devices/DeviceSwingCommand.h"

class SkyTrakSwingDevice;

// The swing that a launch monitor measures beside the ball. The client draws little meanwhile, so that the monitor has
// the handset to itself.
class SkyTrakSwingCommand final : public DeviceSwingCommand {
 public:
  static Ref<SkyTrakSwingCommand> Create(BaseCommand* parent) { return CreateAs<SkyTrakSwingCommand>(parent); }

 private:
  void ListenToDevice() override;
  void Destroyed() override;
  Routine Connect() override;
  void PrepareShot() override;
  void ShowWhatIsExpected() override;
  void OnSwingTaken() override;
};
