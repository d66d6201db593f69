#pragma once
#include <random>
#include <string>

// Debug windows of developers' clients. They have no game objects, so `Fingers` can't find their buttons.
namespace DevelopersWindows {
// Presses a random visible button. Returns its name, or "" if there is none.
std::string PressAny(std::mt19937& chance);
}  // namespace DevelopersWindows
