#pragma once
#include <string>
#include <string_view>

#include "core/terms/GreenSpeed.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// The settings of a game with others, as its screens write them.
namespace EnumConverter {
std::string GreenSpeedToStringWithValue(GreenSpeed speed, bool isShort, bool hasColors);  // "Fast 9.0"
MpGameIdentifier::HoleGroup StringToHoleGroup(std::string_view localized);
std::optional<int> TryGetHoleCount(MpGameIdentifier::HoleGroup group);  // none for any number of holes
}  // namespace EnumConverter
