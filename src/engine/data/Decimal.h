#pragma once
#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

// An exact decimal number of up to 28 digits that keeps the digits it was received with: 72.50 stays 72.50.
class Decimal {
 public:
  constexpr Decimal() = default;
  constexpr Decimal(std::int64_t whole) : value(whole) {}

  double ToDouble() const;
  std::int64_t WholePartOf(std::int64_t times) const;            // whole part of times * value: 25 for 100 * 0.255
  std::strong_ordering operator<=>(const Decimal& other) const;  // 72.5 equals 72.50
  bool operator==(const Decimal& other) const { return (*this <=> other) == 0; }

 private:
  friend bool ReadText(std::string_view text, Decimal& value);
  friend std::string ToText(const Decimal& value, std::string_view format);

  __int128 value = 0;  // without the decimal point
  int decimals = 0;
};

bool ReadText(std::string_view text, Decimal& value);
std::string ToText(const Decimal& value, std::string_view format = {});
