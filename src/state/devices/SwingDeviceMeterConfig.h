#pragma once
#include "shop/gear/PhysicsConfig.h"

// Packaged settings for swings measured by a device: "Config/swingDeviceMeterConfig".
struct SwingDeviceMeterConfig {
  static constexpr const char* XmlName = "swingDeviceMeterConfig";

  BasicCurve powerCurve;  // from the length of the backswing to the shot's power in per cent
  void Fields(XmlFields& f);

  static const SwingDeviceMeterConfig& Instance();
};
