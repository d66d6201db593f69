#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// The decimal digits of a number, 0.DIGITS × 10^point, from which every number format is written.
struct Digits {
  static constexpr int Most = 40;

  char digits[Most];
  int count = 0;
  int point = 0;
  bool isNegative = false;

  void Round(int decimals);  // half away from zero; drops trailing zeros
  bool IsZero() const { return count == 0; }
  char At(int place) const { return place >= 0 && place < count ? digits[place] : '0'; }
};

Digits DigitsOf(std::uint64_t magnitude, bool isNegative);

// Formats as in Conversion.h, except X and the default, which depend on the type.
std::string FormatDigits(Digits number, std::string_view format);
