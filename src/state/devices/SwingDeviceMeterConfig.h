#pragma once
#include "shop/gear/PhysicsConfig.h"

// What is packaged for swings that a device measures: "Config/swingDeviceMeterConfig".
struct SwingDeviceMeterConfig {
  static constexpr const char* XmlName = "swingDeviceMeterConfig";

  BasicCurve powerCurve;  // from how far the club is back to the power of the shot in per cent
  void Fields(XmlFields& f);

  static const SwingDeviceMeterConfig& Instance();
};
