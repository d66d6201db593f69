#pragma once
#include <string>

// The choices of games against others.
namespace GameModeSettings {
float GetGreenSpeedValue(const std::string& greenSpeed);  // by the speed's name
}
