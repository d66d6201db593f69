#pragma once
#include "core/terms/SwingDeviceType.h"
#include "engine/object/Component.h"

// Starts the client anew with a swing device that needn't be there, or with none: "phigolf on", "skytrak off".
class DeviceSimulator final : public Component {
 public:
  static void SimulateDevice(SwingDeviceType device);

 private:
  void Created() override;
};
