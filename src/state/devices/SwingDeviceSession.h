#pragma once
#include "core/terms/SwingDeviceType.h"
#include "engine/data/Guid.h"

// The server's session of the connected swing device.
struct SwingDeviceSession {
  Guid id;
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
};
