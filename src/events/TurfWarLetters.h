#pragma once
#include <string>
#include <string_view>

#include "events/TurfWarData.h"

// The letters by which the servers name the states of a turf war and the kinds of seasons.
namespace EnumConverter {
TurfWarData::TurfWarState StringToTurfWarState(std::string_view letter);
std::string TurfWarStateToString(TurfWarData::TurfWarState state);
Season::SeasonType StringToSeasonType(std::string_view letter);
std::string SeasonTypeToString(Season::SeasonType type);
}  // namespace EnumConverter
