#pragma once
#include <optional>

#include "http/Http.h"
#include "play/Flight.h"

// The flight that `/control/shot` has asked for: `end=cup`, `feet=12` from the pin, `surface=Water`, or `end=off` the
// map. None when the hole has no such place.
std::optional<Flight> FlyAsOrdered(const Fields& order, const Hole& hole, const Strike& strike, Vec2 pin);
