#pragma once
#include "engine/data/Enumeration.h"

// The devices on which a feature is switched on.
ENUM(DeviceSpec, NoDevices, LowMemoryDevices, HighMemoryDevices, AllDevices)
