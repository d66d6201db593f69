#pragma once
#include <filesystem>
#include <optional>

#include "http/Http.h"
#include "play/Flight.h"
#include "play/Swing.h"

namespace localserver {

// The flight that `/control/shot` has asked for: `end=cup`, `feet=12` from the pin, `surface=Water`, `target=White`, or
// `end=off` the map. None when the hole has no such place.
std::optional<Flight> FlyAsOrdered(const std::filesystem::path& data, const Fields& order, const Hole& hole,
                                   const Strike& strike, Vec2 pin);

// The flight that a developer's client forces with the region of its swing: into the cup, to the aim, against the
// flagstick. None for an honest swing.
std::optional<Flight> FlyAsForced(const Swing& swing, const Hole& hole, const Strike& strike, Vec2 pin);

}  // namespace localserver
