#pragma once
#include <string_view>

// Parses a text from front to back.
class TextScanner {
 public:
  explicit TextScanner(std::string_view text) : rest(text) {
    while (Mark(' ')) continue;
    while (rest.ends_with(' ')) rest.remove_suffix(1);
  }

  bool IsAtEnd() const { return rest.empty(); }
  bool Mark(char mark) {
    const bool isNext = rest.starts_with(mark);
    if (isNext) rest.remove_prefix(1);
    return isNext;
  }
  bool Word(std::string_view word) {
    const bool isNext = rest.starts_with(word);
    if (isNext) rest.remove_prefix(word.size());
    return isNext;
  }
  bool Number(int& value, int leastDigits, int mostDigits) {
    int digits = 0;
    for (value = 0; digits < mostDigits && !rest.empty() && IsDigit(rest.front()); ++digits) {
      value = value * 10 + (rest.front() - '0');
      rest.remove_prefix(1);
    }
    return digits >= leastDigits;
  }
  // The digits after a decimal point, in units of 1/10,000,000; the rest is ignored.
  bool Fraction(int& value) {
    value = 0;
    if (rest.empty() || !IsDigit(rest.front())) return false;
    for (int unit = 1'000'000; !rest.empty() && IsDigit(rest.front()); unit /= 10) {
      value += unit * (rest.front() - '0');
      rest.remove_prefix(1);
    }
    return true;
  }

 private:
  static bool IsDigit(char c) { return c >= '0' && c <= '9'; }

  std::string_view rest;
};
