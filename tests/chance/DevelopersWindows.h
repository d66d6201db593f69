#pragma once
#include <random>
#include <string>

// The windows that only a client of developers has. They aren't made of objects, so no finger finds them.
namespace DevelopersWindows {
// Does what one of the buttons on show would, and answers which; nothing when none is on show.
std::string PressAny(std::mt19937& chance);
}  // namespace DevelopersWindows
