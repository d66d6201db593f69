#pragma once
#include <string>
#include <string_view>

#include "engine/object/Routine.h"

namespace JexUtilities {
// The screen as it is drawn, into the player's data folder: a bare file name. Says so when it can't be written.
Routine TakeScreenShot(std::string fileName);
}  // namespace JexUtilities
