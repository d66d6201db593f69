/*
 * Names the supported swing devices, with None for no device.
 */
#pragma once
#include "engine/data/Enumeration.h"

ENUM(SwingDeviceType, None, SkyTrak, Phigolf, Count)
