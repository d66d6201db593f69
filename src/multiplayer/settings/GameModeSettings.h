#pragma once
#include <string>

// The choices of games against others.
namespace GameModeSettings {
float GetGreenSpeedValue(const std::string& greenSpeed);  // by the speed's name
float GetGreenSpeedRank(const std::string& greenSpeed);   // what it adds to a game's difficulty; 0 if it isn't listed
}  // namespace GameModeSettings
