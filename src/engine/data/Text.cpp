#include "engine/data/Text.h"

#include <algorithm>
#include <clocale>
#include <wctype.h>

#include "engine/data/Regex.h"
#include "engine/data/Utf8.h"

namespace {
// Unicode letters and cases, independent of the system's locale.
locale_t Unicode() {
  static const locale_t unicode = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
  return unicode;
}

bool IsContinuation(char c) { return (c & 0xc0) == 0x80; }

std::string Mapped(std::string_view text, wint_t (*map)(wint_t, locale_t)) {
  std::u32string characters = FromUtf8(text);
  for (char32_t& c : characters) c = char32_t(map(wint_t(c), Unicode()));
  return ToUtf8(characters);
}

// Accented Latin letters without accent, in lower case, from À (U+00C0) on.
constexpr char latinLetters[] =
    "aaaaaaaceeeeiiiidnooooo*ouuuuytsaaaaaaaceeeeiiiidnooooo/ouuuuyty"
    "aaaaaaccccccccddddeeeeeeeeeegggggggghhhhiiiiiiiiiiiijjkkklllllll"
    "lllnnnnnnnnnoooooooorrrrrrssssssssttttttuuuuuuuuuuuuwwyyyzzzzzzs";
char32_t PlainLetter(char32_t c) {
  if (c >= 0xc0 && c < 0x180) return char32_t(latinLetters[c - 0xc0]);
  return char32_t(towlower_l(wint_t(c), Unicode()));
}
char32_t Lower(char32_t c) { return char32_t(towlower_l(wint_t(c), Unicode())); }
}  // namespace

std::size_t CharacterCount(std::string_view text) {
  return std::size_t(std::count_if(text.begin(), text.end(), [](char c) { return !IsContinuation(c); }));
}

std::string Substring(std::string_view text, std::size_t start, std::size_t count) {
  const auto skip = [&](std::size_t at, std::size_t characters) {
    for (; characters > 0 && at < text.size(); --characters) {
      do ++at;
      while (at < text.size() && IsContinuation(text[at]));
    }
    return at;
  };
  const std::size_t from = skip(0, start);
  return std::string(text.substr(from, skip(from, count) - from));
}

std::string_view Trim(std::string_view text) {
  constexpr std::string_view blanks = " \t\r\n\v\f";
  const std::size_t start = text.find_first_not_of(blanks);
  return start == text.npos ? "" : text.substr(start, text.find_last_not_of(blanks) + 1 - start);
}

std::vector<std::string> Split(std::string_view text, std::string_view separator) {
  std::vector<std::string> items;
  for (;;) {
    const std::size_t end = separator.empty() ? text.npos : text.find(separator);
    items.emplace_back(text.substr(0, end));
    if (end == text.npos) return items;
    text.remove_prefix(end + separator.size());
  }
}

std::string Join(const std::vector<std::string>& items, std::string_view separator) {
  std::string text;
  for (const std::string& item : items) {
    if (&item != &items.front()) text += separator;
    text += item;
  }
  return text;
}

std::string ReplaceAll(std::string_view text, std::string_view what, std::string_view with) {
  return Join(Split(text, what), with);
}

// "ß" has no common upper-case letter: "Maß" becomes "MASS".
std::string ToUpper(std::string_view text) { return ReplaceAll(Mapped(text, towupper_l), "ß", "SS"); }
std::string ToLower(std::string_view text) { return Mapped(text, towlower_l); }
bool EqualsIgnoringCase(std::string_view a, std::string_view b) { return a == b || ToLower(a) == ToLower(b); }
bool ContainsIgnoringCase(std::string_view text, std::string_view part) {
  return ToLower(text).find(ToLower(part)) != std::string::npos;
}

bool IsBefore(std::string_view first, std::string_view second) {
  const std::u32string a = FromUtf8(first), b = FromUtf8(second);
  const auto compareBy = [&](auto key) {
    return std::lexicographical_compare_three_way(a.begin(), a.end(), b.begin(), b.end(),
                                                  [&](char32_t x, char32_t y) { return key(x) <=> key(y); });
  };
  if (const auto letters = compareBy(PlainLetter); letters != 0) return letters < 0;
  if (const auto accents = compareBy(Lower); accents != 0) return accents < 0;
  return compareBy([](char32_t c) { return c == Lower(c) ? 0 : 1; }) < 0;
}

bool IsLetter(char32_t character) { return iswalpha_l(wint_t(character), Unicode()) && !IsDigit(character); }
bool IsDigit(char32_t character) {
  static const Regex digit("\\p{Nd}");
  return character < 0x80 ? character >= '0' && character <= '9' : digit.IsIn(ToUtf8(character));
}
