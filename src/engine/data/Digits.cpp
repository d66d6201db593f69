#include "engine/data/Digits.h"

#include <algorithm>
#include <charconv>

Digits DigitsOf(std::uint64_t magnitude, bool isNegative) {
  Digits number;
  number.isNegative = isNegative;
  number.count = number.point =
      int(std::to_chars(number.digits, std::end(number.digits), magnitude).ptr - number.digits);
  number.Round(0);
  return number;
}

void Digits::Round(int decimals) {
  const int kept = point + decimals;
  const bool isUp = kept >= 0 && kept < count && digits[kept] >= '5';
  count = std::clamp(kept, 0, count);
  if (isUp) {
    while (count > 0 && digits[count - 1] == '9') --count;
    if (count > 0) {
      ++digits[count - 1];
    } else {
      digits[count++] = '1';
      ++point;
    }
  }
  while (count > 0 && digits[count - 1] == '0') --count;
  if (count == 0) {
    point = 0;
    isNegative = false;
  }
}

namespace {
// The whole part with at least `least` digits.
void AddWhole(std::string& text, const Digits& number, int least, bool isGrouped) {
  const int places = std::max(number.point, least);
  for (int left = places; left > 0; --left) {
    text += number.At(number.point - left);
    if (isGrouped && left > 1 && left % 3 == 1) text += ',';
  }
}

std::string Fixed(Digits number, int decimals, bool isGrouped) {
  number.Round(decimals);
  std::string text(number.isNegative ? "-" : "");
  AddWhole(text, number, 1, isGrouped);
  if (decimals > 0) text += '.';
  for (int i = 0; i < decimals; ++i) text += number.At(number.point + i);
  return text;
}

// One section of a pattern such as 0,.## or "+#". The constructor evaluates all marks before anything is written.
class Pattern {
 public:
  explicit Pattern(std::string_view pattern) : pattern(pattern) {
    int commas = 0;
    bool isFraction = false;
    ForEachMark([&](char mark, bool isLiteral) {
      if (isLiteral) return;
      if (mark == '0' || mark == '#') {
        if (isFraction) {
          ++decimals;
          if (mark == '0') leastDecimals = decimals;
        } else {
          isGrouped |= commas > 0;
          commas = 0;
          ++wholes;
          if (mark == '0' || leastWholes > 0) ++leastWholes;
        }
      } else if (mark == ',') {
        commas += wholes > 0 && !isFraction;
      } else if (mark == '.' && !isFraction) {
        isFraction = true;
        shift -= 3 * std::exchange(commas, 0);
      } else if (mark == '%') {
        shift += 2;
      }
    });
    shift -= 3 * commas;
  }

  Digits Rounded(Digits number) const {
    number.point += shift;
    number.Round(decimals);
    return number;
  }

  std::string Write(const Digits& number) const {
    std::string text;
    bool hasWhole = false, isFraction = false;
    ForEachMark([&](char mark, bool isLiteral) {
      if (isLiteral || mark == '%') {
        text += mark;
      } else if (mark == '.' && !isFraction) {
        isFraction = true;
        const int shown = std::max(leastDecimals, std::min(decimals, number.count - number.point));
        if (shown > 0) text += '.';
        for (int i = 0; i < shown; ++i) text += number.At(number.point + i);
      } else if ((mark == '0' || mark == '#') && !hasWhole) {
        hasWhole = true;
        AddWhole(text, number, leastWholes, isGrouped);
      }
    });
    return text;
  }

 private:
  template <class F>
  void ForEachMark(F&& visit) const {
    char quote = 0;
    for (std::size_t i = 0; i < pattern.size(); ++i) {
      const char c = pattern[i];
      if (quote) {
        if (c == quote)
          quote = 0;
        else
          visit(c, true);
      } else if (c == '\'' || c == '"') {
        quote = c;
      } else if (c == '\\' && i + 1 < pattern.size()) {
        visit(pattern[++i], true);
      } else {
        visit(c, std::string_view("0#,.%").find(c) == std::string_view::npos);
      }
    }
  }

  std::string_view pattern;
  int wholes = 0, leastWholes = 0, decimals = 0, leastDecimals = 0;
  int shift = 0;  // for percent and thousands
  bool isGrouped = false;
};

// "positive;negative;zero"; the last two sections are optional.
std::string ByPattern(const Digits& number, std::string_view format) {
  std::string_view sections[3];
  std::size_t count = 0;
  while (count < 3) {
    const std::size_t end = std::min(format.find(';'), format.size());
    sections[count++] = format.substr(0, end);
    if (end == format.size()) break;
    format.remove_prefix(end + 1);
  }
  const std::size_t chosen = number.isNegative && count > 1 && !sections[1].empty() ? 1 : 0;
  const Pattern pattern(sections[chosen]);
  const Digits rounded = pattern.Rounded(number);
  if (rounded.IsZero() && count > 2) return Pattern(sections[2]).Write(rounded);
  return (rounded.isNegative && chosen == 0 ? "-" : "") + pattern.Write(rounded);
}
}  // namespace

std::string FormatDigits(Digits number, std::string_view format) {
  int places = -1;
  const auto [end, error] = std::from_chars(format.data() + 1, format.data() + format.size(), places);
  if (end != format.data() + format.size() || places > 99) return ByPattern(number, format);
  switch (format[0]) {
    case 'F':
    case 'f': return Fixed(number, places < 0 ? 2 : places, false);
    case 'N':
    case 'n': return Fixed(number, places < 0 ? 2 : places, true);
    case 'P':
    case 'p': number.point += 2; return Fixed(number, places < 0 ? 2 : places, false) + " %";
    case 'D':
    case 'd': {
      number.Round(0);
      std::string text(number.isNegative ? "-" : "");
      AddWhole(text, number, std::max(places, 1), false);
      return text;
    }
    default: return ByPattern(number, format);
  }
}
