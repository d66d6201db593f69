#pragma once
#include <string_view>

#include "engine/data/Enumeration.h"
#include "engine/object/ProcessWide.h"
#include "play/aim/meter/SwingMeterRules.h"

// What developers add to the swing meter: the next swings end as they say, whatever the meter has measured.
namespace SwingMeterLogic {
ENUM(DebugMode, None, Cup, Aim, HitPin, Perfect, Coord)
extern ProcessWide<DebugMode> mode;

bool IsDebugShot();  // an end or a power is forced
void ForceOutcome(SwingMeterRules::Tap& tap);

// "12.5 0 -80": a place in the world. What is no number changes nothing.
void SetDebugCoords(std::string_view text, bool moveAim);
}  // namespace SwingMeterLogic
