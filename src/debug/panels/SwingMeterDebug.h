#pragma once
#include <string_view>

#include "engine/data/Enumeration.h"
#include "engine/object/ProcessWide.h"
#include "play/aim/meter/SwingMeterRules.h"

// Lets developers force the outcome of the next swings, whatever the meter has measured.
namespace SwingMeterLogic {
ENUM(DebugMode, None, Cup, Aim, HitPin, Perfect, Coord)
extern ProcessWide<DebugMode> mode;

bool IsDebugShot();  // an outcome or a power is forced
void ForceOutcome(SwingMeterRules::Tap& tap);

// Reads world coordinates: "12.5 0 -80". An invalid number changes nothing.
void SetDebugCoords(std::string_view text, bool moveAim);
}  // namespace SwingMeterLogic
