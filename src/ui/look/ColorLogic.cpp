/*
 * Finds the colour for an option id by splitting it at the underscore.
 */
#include "ui/look/ColorLogic.h"

#include "engine/data/Conversion.h"
#include "engine/data/Text.h"

Color ColorLogic::OptionIdToColor(std::string_view id) {
  const auto parts = Split(id, "_");
  std::int32_t number = 0;
  // The range check keeps `number - 1` between 0 and 5, within both arrays.
  if (parts.size() != 2 || !ReadText(parts[1], number) || number < 1 || number > 6) return colors::White;
  if (parts[0] == "skin") return SkinColors[std::size_t(number - 1)];
  if (parts[0] == "hairColor") return HairColors[std::size_t(number - 1)];
  return colors::White;
}
