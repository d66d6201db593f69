#pragma once
#include <array>
#include <compare>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

// A 128-bit id, all zero when nothing was assigned.
struct Guid {
  std::array<std::uint8_t, 16> bytes{};  // in the order of the text

  static Guid New();  // random, from the secure source
  explicit operator bool() const { return *this != Guid(); }
  auto operator<=>(const Guid&) const = default;
};
template <>
struct std::hash<Guid> {
  std::size_t operator()(const Guid& id) const noexcept {
    return std::hash<std::string_view>()({reinterpret_cast<const char*>(id.bytes.data()), id.bytes.size()});
  }
};

// 32 digits; in groups of 8-4-4-4-12, alone or in braces or parentheses; {0x…,0x…,0x…,{0x…,…}}
bool ReadText(std::string_view text, Guid& value);
std::string ToText(const Guid& value, std::string_view format = {});  // lower case, 8-4-4-4-12
