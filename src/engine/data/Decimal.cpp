#include "engine/data/Decimal.h"

#include <utility>

#include "engine/data/Digits.h"
#include "engine/data/Text.h"

static constexpr int mostDigits = 28;

static __int128 PowerOfTen(int exponent) {
  __int128 power = 1;
  while (exponent-- > 0) power *= 10;
  return power;
}

double Decimal::ToDouble() const { return double(value) / double(PowerOfTen(decimals)); }

std::int64_t Decimal::WholePartOf(std::int64_t times) const {
  const __int128 unit = PowerOfTen(decimals);
  return std::int64_t(value / unit * times + value % unit * times / unit);
}

std::strong_ordering Decimal::operator<=>(const Decimal& other) const {
  // Whole part and fraction are compared separately, because scaled numbers could overflow.
  const auto parts = [](const Decimal& number) {
    const __int128 unit = PowerOfTen(number.decimals);
    return std::pair(number.value / unit, number.value % unit * PowerOfTen(mostDigits - number.decimals));
  };
  const auto [whole, fraction] = parts(*this);
  const auto [otherWhole, otherFraction] = parts(other);
  return whole != otherWhole ? whole <=> otherWhole : fraction <=> otherFraction;
}

bool ReadText(std::string_view text, Decimal& value) {
  text = Trim(text);
  const bool isNegative = text.starts_with('-');
  if (isNegative || text.starts_with('+')) text.remove_prefix(1);
  Decimal number;
  int digits = 0;
  bool isFraction = false, hasDigits = false;
  for (const char c : text) {
    if (c == '.' && !isFraction) {
      isFraction = true;
      continue;
    }
    if (c < '0' || c > '9') return false;
    hasDigits = true;
    if (digits == mostDigits || number.decimals == mostDigits) {
      if (!isFraction) return false;
      continue;  // more precision than needed
    }
    number.value = number.value * 10 + (c - '0');
    digits += number.value != 0;
    number.decimals += isFraction;
  }
  if (!hasDigits) return false;
  if (isNegative) number.value = -number.value;
  value = number;
  return true;
}

std::string ToText(const Decimal& value, std::string_view format) {
  Digits number;
  number.isNegative = value.value < 0;
  char reversed[Digits::Most];
  int count = 0;
  for (auto left = number.isNegative ? -value.value : value.value; left > 0; left /= 10)
    reversed[count++] = char('0' + int(left % 10));
  while (number.count < count) {
    number.digits[number.count] = reversed[count - 1 - number.count];
    ++number.count;
  }
  number.point = count - value.decimals;
  return FormatDigits(number, format.empty() ? "F" + std::to_string(value.decimals) : format);
}
