#pragma once
#include "core/terms/SwingDeviceType.h"
#include "engine/object/Component.h"

// Restarts the client with a simulated swing device, or without one: "phigolf on", "skytrak off".
class DeviceSimulator final : public Component {
 public:
  static void SimulateDevice(SwingDeviceType device);

 private:
  void Created() override;
};
