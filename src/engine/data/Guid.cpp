#include "engine/data/Guid.h"

#include <algorithm>

#include "engine/data/Digest.h"
#include "engine/data/Random.h"
#include "engine/data/Text.h"

namespace {
bool TakeHexDigits(std::string_view& text, std::size_t most, std::string& digits) {
  const std::size_t count = std::min(text.find_first_not_of("0123456789abcdefABCDEF"), text.size());
  if (count == 0 || count > most) return false;
  digits.append(most - count, '0').append(text.substr(0, count));
  text.remove_prefix(count);
  return true;
}
bool Take(std::string_view& text, std::string_view what) {
  const bool isNext = text.starts_with(what);
  if (isNext) text.remove_prefix(what.size());
  return isNext;
}

// {0x01234567,0x89ab,0xcdef,{0x01,0x23,0x45,0x67,0x89,0xab,0xcd,0xef}}
std::string DigitsOfNumbers(std::string_view text) {
  std::string digits;
  for (int number = 0; number < 11; ++number) {
    if (number > 0 && !Take(text, ",")) return {};
    if (number > 0) Take(text, " ");
    if ((number == 0 || number == 3) && !Take(text, "{")) return {};
    if (!Take(text, "0x") || !TakeHexDigits(text, number == 0 ? 8 : number < 3 ? 4 : 2, digits)) return {};
  }
  return text == "}}" ? digits : "";
}

std::string DigitsOfGroups(std::string_view text) {
  const bool isWrapped =
      (text.starts_with('{') && text.ends_with('}')) || (text.starts_with('(') && text.ends_with(')'));
  if (isWrapped)
    text = text.substr(1, text.size() - 2);
  else if (text.size() == 32)
    return std::string(text);
  std::string digits;
  for (const std::size_t length : {8, 4, 4, 4, 12}) {
    if (!digits.empty() && !Take(text, "-")) return {};
    digits += text.substr(0, length);
    text.remove_prefix(std::min(length, text.size()));
  }
  return text.empty() ? digits : "";
}
}  // namespace

Guid Guid::New() {
  Guid id;
  std::ranges::copy(Random::SecureBytes(id.bytes.size()), id.bytes.begin());
  id.bytes[6] = (id.bytes[6] & 0x0f) | 0x40;  // version 4: random
  id.bytes[8] = (id.bytes[8] & 0x3f) | 0x80;
  return id;
}

bool ReadText(std::string_view text, Guid& value) {
  text = Trim(text);
  const std::string bytes = HexToBytes(text.starts_with("{0x") ? DigitsOfNumbers(text) : DigitsOfGroups(text));
  if (bytes.size() != value.bytes.size()) return false;
  std::ranges::copy(bytes, value.bytes.begin());
  return true;
}

std::string ToText(const Guid& value, std::string_view) {
  std::string text = ToHex({reinterpret_cast<const char*>(value.bytes.data()), value.bytes.size()});
  for (const std::size_t place : {20, 16, 12, 8}) text.insert(place, 1, '-');
  return text;
}
