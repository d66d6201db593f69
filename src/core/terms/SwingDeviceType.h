#pragma once
#include "engine/data/Enumeration.h"

ENUM(SwingDeviceType, None, SkyTrak, Phigolf, Count)
ENUM_TEXTS(SwingDeviceType, {SwingDeviceType::Phigolf, "PhiZuzu"})  // as the servers call it
