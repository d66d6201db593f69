#pragma once
#include <algorithm>
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "engine/data/DateTime.h"
#include "engine/draw/Color.h"
#include "engine/object/Transform.h"

// Compares floats rounded down to four decimals.
namespace FloatExtension {
bool AlmostEqual(float a, float b, float precision = 0.0001f);
bool GreatherThan(float a, float b);
bool LessThan(float a, float b);
}  // namespace FloatExtension

namespace IntExtension {
std::string ToOrdinal(std::int32_t value);  // 1st, 2nd, 3rd, 4th, in the player's language
}

namespace StringExtension {
// Reads one to three numbers: "1 2.5 -3". An invalid number becomes 0 and makes the result false.
bool TryParse(std::string_view text, Vector3& vector);
}  // namespace StringExtension

namespace DateTimeExtension {
std::string ValueToString(const std::optional<DateTime>& value, std::string_view format = {});  // empty if absent
}

namespace ArrayHelper {
// [a, b, c, d] by 1 is [d, a, b, c], by -1 [b, c, d, a].
template <class T>
void Rotate(std::span<T> items, int offset) {
  if (std::size_t(std::abs(offset)) > items.size()) throw std::out_of_range("rotated by more than the whole array");
  const std::size_t first = offset > 0 ? items.size() - std::size_t(offset) : std::size_t(-offset);
  std::rotate(items.begin(), items.begin() + std::ptrdiff_t(first), items.end());
}
}  // namespace ArrayHelper

namespace HexColorHelper {
// Accepts "RRGGBB", also after "#", "0x" or an alpha pair. Anything else is logged and gives white.
Color HexToRGB(std::string_view text);
}  // namespace HexColorHelper
