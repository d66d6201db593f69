/*
 * Formats numbers for display, filters and checks player-facing text, and converts XML entities,
 * HTML and percent codes. Most functions are a single pass of a regular expression, which is
 * static and so built once, on first use. Both directions of the XML conversion share one entity
 * table, and the HTML reduction ends in the printable-character filter.
 */
#include "core/text/StringHelper.h"

#include <charconv>
#include <cmath>

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "engine/data/Utf8.h"

namespace {
// The ampersand must stay first, because encoding replaces in this order. If it came later, the
// "&lt;" made from "<" would turn into "&amp;lt;".
constexpr std::pair<std::string_view, std::string_view> entities[] = {
    {"&", "&amp;"}, {"'", "&apos;"}, {">", "&gt;"}, {"<", "&lt;"}, {"\"", "&quot;"}};

// Takes the part between "#" and ";": both "x41" and "65" give "A". Zero, surrogates, codes above
// 10FFFF and numbers that overflow give an empty text.
std::string CharacterOf(std::string_view number) {
  const bool isHexadecimal = number.starts_with('x');
  if (isHexadecimal) number.remove_prefix(1);
  std::int32_t code = 0;
  const auto [end, error] =
      std::from_chars(number.data(), number.data() + number.size(), code, isHexadecimal ? 16 : 10);
  const bool isCharacter = error == std::errc() && code > 0 && code <= 0x10ffff && (code < 0xd800 || code > 0xdfff);
  return isCharacter ? ToUtf8(char32_t(code)) : "";
}
}  // namespace

namespace StringHelper {
std::string FloatToMathSignString(float number) { return ToText(number, "F1"); }
std::string GetCommaDelimitedNumber(float number) { return ToText(number, "N0"); }
std::string GetCommaDelimitedNumber(std::int64_t number) { return ToText(number, "N0"); }
std::string GetCommaDelimitedNumber(const std::string& number) {
  std::int64_t value = 0;
  return ReadText(number, value) ? GetCommaDelimitedNumber(value) : number;
}
std::string NumberOrDash(float number, std::string_view format) { return number == 0 ? "–" : ToText(number, format); }
std::string GetCommaDelimitedNumberDecimal(float number) { return ToText(number, "N"); }

// The format applies to the shortened value: 2500000 with "F1" gives 2.5 and the word for million.
std::string GetLiteratedNumber(float number, std::string_view format) {
  if (number >= 1e9f) return ToText(number / 1e9f, format) + " " + StringTable::GetString("Generic.Billion");
  if (number >= 1e6f) return ToText(number / 1e6f, format) + " " + StringTable::GetString("Generic.Million");
  return ToText(number, format);
}

std::string ToKMB(const Decimal& number) {
  // Both signs are shortened, and the limit itself is not: 9,999 stays whole, 10,000 is shortened.
  const auto isBeyond = [&](std::int64_t limit) { return number > Decimal(limit) || number < Decimal(-limit); };
  // Each comma before the point divides by a thousand, and "#" omits trailing zeros: 12,345 with
  // "0,.#" gives 12.3.
  if (isBeyond(999'999'999)) return ToText(number, "0,,,.###") + ZuzuStrings::BillionAbv();
  if (isBeyond(999'999)) return ToText(number, "0,,.##") + ZuzuStrings::MillionAbv();
  if (isBeyond(9'999)) return ToText(number, "0,.#") + ZuzuStrings::ThousandAbv();
  return ToText(number);
}

std::string GetAbbreviatedNumber(float number, int maxLength, int decimals, bool omitLetter) {
  float value = std::fabs(number);
  std::string letter;
  const auto shorten = [&](float unit, const char* name) {
    // Without its letter a divided number would be misleading, so the value stays whole.
    if (omitLetter) return;
    value /= unit;
    letter = name;
  };
  if (value > 1'000'000'000)
    shorten(1e9f, "B");
  else if (value > 999'999)
    shorten(1e6f, "M");
  else if (value > 999)
    shorten(1e3f, "K");
  else
    value = std::floor(value);

  const bool isNegative = number < 0, hasPoint = ToText(value).find('.') != std::string::npos;
  // The letter and the minus sign use up the length, but the point of a fractional value is free.
  // For 12345 with length 4, the budget is 4 - 1 + 1 = 4.
  const int budget = maxLength - int(letter.size()) - isNegative + hasPoint;
  // Decimals are dropped one by one: with that budget and two decimals, 12.345 needs five
  // characters, so it ends as "12.3K".
  std::string text = ToText(value, "F" + ToText(decimals));
  while (decimals > 0 && int(text.size()) > budget) text = ToText(value, "F" + ToText(--decimals));
  return (isNegative ? "-" : "") + text + letter;
}

std::string CapitalizeFirstLetters(std::string_view text) {
  // Lowering everything first makes "hELLO wORLD" come out as "Hello World". Only a blank starts a
  // new word, and only the letters a to z are raised, so the bytes of other UTF-8 characters stay
  // intact.
  std::string result = ToLower(text);
  char before = ' ';
  for (char& c : result) {
    if (before == ' ' && c >= 'a' && c <= 'z') c = char(c - 'a' + 'A');
    before = c;
  }
  return result;
}

std::string RemoveNonLetters(std::string_view text) {
  static const Regex others("\\P{Nd}+");
  return others.Remove(text);
}

bool ValidateEmail(std::string_view text) {
  // Requires at least one dot in the domain, and no part of the domain may begin or end with a
  // hyphen.
  static const Regex address(R"([a-z0-9!#$%&'*+/=?^_`{|}~-]+(?:\.[a-z0-9!#$%&'*+/=?^_`{|}~-]+)*)"
                             R"(@(?:[a-z0-9](?:[a-z0-9-]*[a-z0-9])?\.)+[a-z0-9](?:[a-z0-9-]*[a-z0-9])?)",
                             Regex::IgnoreCase);
  return address.MatchesWhole(text);
}

bool GuidTryParse(std::string_view text, Guid& id) {
  id = Guid();
  // Blanks around the id make it invalid.
  return Trim(text).size() == text.size() && ReadText(text, id);
}

std::string DecodeXmlCharacterEntities(std::string_view text) {
  static const Regex entity(R"(&(amp|apos|gt|lt|quot|#x[0-9a-fA-F]+|#[0-9]+);)");
  // Each entity is decoded once: "&amp;lt;" gives "&lt;" and not "<".
  return entity.Replace(text, [](const Regex::Match& match) {
    for (const auto& [character, name] : entities) {
      // Group 0 is the whole match, with "&" and ";" as in the table. Group 1 is the part between
      // them.
      if (match.groups[0] == name) return std::string(character);
    }
    const std::string character = CharacterOf(match.groups[1].substr(1));
    // A number that stands for no character leaves the entity as it was.
    return character.empty() ? match[0] : character;
  });
}

std::string EncodeXmlCharacterEntities(std::string_view text) {
  std::string result(text);
  for (const auto& [character, name] : entities) result = ReplaceAll(result, character, name);
  return result;
}

std::string ReplaceHTMLTagWithConditional(std::string_view text) {
  static const Regex tag("<(.*?)>");
  return tag.Replace(text, [](const Regex::Match& match) { return match.groups[1] == "br/" ? "\n" : ""; });
}

std::string GetPlainTextFromHtml(std::string_view html, std::size_t maxLength) {
  // Scripts and styles must go first, with their content. If the tags went first, the code between
  // them would remain as text.
  static const Regex code("<(script|style).*?</\\1>", Regex::IgnoreCase | Regex::DotMatchesAll), tag("<.*?>"),
      emptyLine("^\\s+$[\\r\\n]*", Regex::MultiLine);
  const std::string text = emptyLine.Remove(tag.Remove(code.Remove(html)));
  return GetPrintableCharacters(ReplaceAll(text, "&nbsp;", ""), maxLength);
}

std::string GetPrintableCharacters(std::string_view text, std::size_t maxLength) {
  // Symbols such as "+", "$" and emoji are dropped. The length is cut afterwards, so it counts
  // only what was kept.
  static const Regex others("[^\\p{L}\\p{Nd}\\s\\p{P}]+");
  return Substring(others.Remove(text), 0, maxLength);
}

std::string EncodeUrl(std::string_view text) {
  std::string result;
  for (const char32_t c : FromUtf8(text)) {
    // Characters above FF stay as they are, since the decoder reads exactly two digits. A blank
    // becomes "%20".
    const bool stays = IsLetter(c) || IsDigit(c) || c == '-' || c == '_' || c == '.' || c == '~' || c > 0xff;
    result += stays ? ToUtf8(c) : "%" + ToText(std::uint32_t(c), "X2");
  }
  return result;
}

std::string DecodeUrl(std::string_view text) {
  static const Regex code("%([0-9A-Fa-f]{2})");
  // Each code is one character, not one UTF-8 byte: "%E9" gives "é". A "+" stays a plus.
  return code.Replace(text, [](const Regex::Match& match) {
    std::uint32_t character = 0;
    // The expression has already ensured two hexadecimal digits, so no error check is needed.
    std::from_chars(match.groups[1].data(), match.groups[1].data() + 2, character, 16);
    return ToUtf8(char32_t(character));
  });
}
}  // namespace StringHelper
