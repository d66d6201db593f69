#pragma once
#include <string>
#include <string_view>

#include "core/terms/GreenSpeed.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// Converts the settings of a custom game to and from display texts.
namespace EnumConverter {
std::string GreenSpeedToStringWithValue(GreenSpeed speed, bool isShort, bool hasColors);  // "Fast 9.0"
MpGameIdentifier::HoleGroup StringToHoleGroup(std::string_view localized);
std::optional<int> TryGetHoleCount(MpGameIdentifier::HoleGroup group);  // nullopt for HoleGroup::Any
}  // namespace EnumConverter
