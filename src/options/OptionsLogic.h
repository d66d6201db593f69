#pragma once
#include "engine/data/Enumeration.h"

// What the player chose in the options.
namespace OptionsLogic {
ENUM(Unit, Standard, Metric)

bool UsesStandardMeasurement();  // yards and feet
}  // namespace OptionsLogic
