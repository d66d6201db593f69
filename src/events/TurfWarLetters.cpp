/*
 * Translates turf war states and season kinds to and from single letters by chains of exact
 * comparisons. Letters are case-sensitive, and anything unknown reads as None.
 */
#include "events/TurfWarLetters.h"

namespace EnumConverter {
TurfWarData::TurfWarState StringToTurfWarState(std::string_view letter) {
  using enum TurfWarData::TurfWarState;
  return letter == "A" ? Active : letter == "C" ? CallToArms : letter == "P" ? Pooled : None;
}

std::string TurfWarStateToString(TurfWarData::TurfWarState state) {
  using enum TurfWarData::TurfWarState;
  return state == Active ? "A" : state == CallToArms ? "C" : state == Pooled ? "P" : "";
}

Season::SeasonType StringToSeasonType(std::string_view letter) {
  using enum Season::SeasonType;
  // "C" is the country club here but the call to arms among the states, so the two readers can't
  // be swapped.
  return letter == "C" ? CountryClub : letter == "T" ? TurfWar : None;
}

std::string SeasonTypeToString(Season::SeasonType type) {
  using enum Season::SeasonType;
  return type == CountryClub ? "C" : type == TurfWar ? "T" : "";
}

}  // namespace EnumConverter
