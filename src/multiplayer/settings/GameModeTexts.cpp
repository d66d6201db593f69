/*
 * Turns the settings of a custom game into display texts and back, or into a number of holes.
 * Green speeds are looked up by name in GameModeSettings, and hole groups are recognised by
 * comparing a shown text with the string table.
 */
#include "multiplayer/settings/GameModeTexts.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "multiplayer/settings/GameModeSettings.h"

using StringTable::GetExpandedString;
using HoleGroup = MpGameIdentifier::HoleGroup;

namespace EnumConverter {
std::string GreenSpeedToStringWithValue(GreenSpeed speed, bool isShort, bool hasColors) {
  // The format shows one decimal of a value already rounded to hundredths; with colors, the
  // bracketed codes tint name and number separately.
  const double value = std::round(GameModeSettings::GetGreenSpeedValue(NameOf(speed)) * 100.0) / 100;
  return Format(hasColors ? "[152231]{0} [308DC2]{1:F1}" : "{0} {1:F1}",
                {GreenSpeedToString(speed, isShort, true), value});
}

// Expands each key and compares the results, so the text must come from the string table in its
// current language. Groups without a key here, such as Any or Hole9, end in the Front9 fallback.
HoleGroup StringToHoleGroup(std::string_view localized) {
  static constexpr std::pair<const char*, HoleGroup> keys[] = {
      {"Course.Front9", HoleGroup::Front9},   {"Course.Back9", HoleGroup::Back9},
      {"Course.Full18", HoleGroup::Full18},   {"Course.Random1", HoleGroup::Random1},
      {"Course.Random3", HoleGroup::Random3}, {"Course. Random5", HoleGroup::Random5},  // the key really has a blank
      {"Course.Random7", HoleGroup::Random7},
  };
  for (const auto& [key, group] : keys) {
    if (GetExpandedString(key) == localized) return group;
  }
  DebugUtils::LogError("HOLE GROUP COULD NOT BE FOUND. RETURNING FRONT9 AS DEFAULT");
  return HoleGroup::Front9;
}

// Several groups share a count: Front9, Back9, Any9 and Hole9 all give 9. A group without a case
// here reaches the throw.
std::optional<int> TryGetHoleCount(HoleGroup group) {
  switch (group) {
    case HoleGroup::Any: return std::nullopt;
    case HoleGroup::Front1:
    case HoleGroup::Random1:
    case HoleGroup::Hole1: return 1;
    case HoleGroup::Random3:
    case HoleGroup::Hole3: return 3;
    case HoleGroup::Random5: return 5;
    case HoleGroup::Random7: return 7;
    case HoleGroup::Front9:
    case HoleGroup::Back9:
    case HoleGroup::Any9:
    case HoleGroup::Hole9: return 9;
    case HoleGroup::Full18: return 18;
  }
  throw std::out_of_range("holeGroup");
}

}  // namespace EnumConverter
