/*
 * Reads colours from hexadecimal text and packs them into bytes.
 */
#include "engine/draw/Color.h"

#include <charconv>

std::optional<Color> Color::Parse(std::string_view text) {
  if (text.starts_with('#')) text.remove_prefix(1);
  if (text.size() != 6 && text.size() != 8) return std::nullopt;
  std::uint32_t value = 0;
  // Parsing stops at the first character that isn't a hex digit, so the end is checked too:
  // "12345G" reads five digits and is refused.
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, 16);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  return text.size() == 6 ? FromRgb(value) : FromRgb(value >> 8, float(value & 255) / 255);
}

std::uint32_t Color::ToBytes() const {
  // Adding 0.5 rounds to the nearest byte: 0.5 gives 128.
  const auto byte = [](float channel) { return std::uint32_t(std::clamp(channel, 0.0f, 1.0f) * 255 + 0.5f); };
  return byte(r) | byte(g) << 8 | byte(b) << 16 | byte(a) << 24;
}
