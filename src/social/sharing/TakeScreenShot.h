#pragma once
#include <string>
#include <string_view>

#include "engine/object/Routine.h"

namespace JexUtilities {
// Saves the current screen as a PNG in the player's data folder, and shows an error if that fails. `fileName` has no
// path.
Routine TakeScreenShot(std::string fileName);
}  // namespace JexUtilities
