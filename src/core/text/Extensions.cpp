/*
 * Holds small, independent helpers that compare floats, form ordinals and read vectors and colours
 * from text. The two readers cope with bad input by falling back to a default value.
 */
#include "core/text/Extensions.h"

#include <cmath>

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/object/Log.h"
#include "ui/PanelLogic.h"

namespace FloatExtension {
// Compares steps, not distance: 0.12341 and 0.12349 share step 1234, while 0.12339 lies in step
// 1233.
static bool IsSameStep(float a, float b) { return std::floor(a * 10000) == std::floor(b * 10000); }

// The precision is the width of a step and must not be 0. With 0.5, 1.1 and 1.4 are equal.
bool AlmostEqual(float a, float b, float precision) {
  const float steps = 1 / precision;
  return std::floor(steps * a) == std::floor(steps * b);
}
bool GreatherThan(float a, float b) { return a > b && !IsSameStep(a, b); }
bool LessThan(float a, float b) { return a < b && !IsSameStep(a, b); }
}  // namespace FloatExtension

std::string IntExtension::ToOrdinal(std::int32_t value) {
  // In French, 1 has an ending of its own: "1er", but "21e".
  const std::string suffix = value == 1 ? "first" : PanelLogic::PlacementSuffix(value);
  return ToText(value) + StringTable::GetExpandedString("Generic.Ordinal." + suffix);
}

bool StringExtension::TryParse(std::string_view text, Vector3& vector) {
  vector = {};
  const auto parts = Split(text, " ");
  bool isRead = true;
  // Reading goes on after a bad part, so later components are still filled. Parts after the third
  // are ignored.
  for (std::size_t i = 0; i < std::min<std::size_t>(parts.size(), 3); ++i) isRead &= ReadText(parts[i], vector[int(i)]);
  return isRead;
}

std::string DateTimeExtension::ValueToString(const std::optional<DateTime>& value, std::string_view format) {
  return value ? ToText(*value, format) : "";
}

Color HexColorHelper::HexToRGB(std::string_view text) {
  std::string_view digits = text;
  if (digits.starts_with('#')) digits.remove_prefix(1);
  // Drops an alpha pair or "0x": "#80FF0000" is read as FF0000.
  if (digits.size() > 6) digits.remove_prefix(2);
  if (const auto color = Color::Parse(digits.substr(0, 6))) return *color;
  Log(LogLevel::Warning, "No colour: " + std::string(text));
  return colors::White;
}
