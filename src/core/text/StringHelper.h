#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/data/Decimal.h"
#include "engine/data/Guid.h"

// Texts and numbers for screens and invitations
namespace StringHelper {
std::string FloatToMathSignString(float number);    // 2.0, -3.0
std::string GetCommaDelimitedNumber(float number);  // 1,235
std::string GetCommaDelimitedNumber(std::int64_t number);
std::string GetCommaDelimitedNumber(const std::string& number);         // returns other text unchanged
std::string NumberOrDash(float number, std::string_view format = {});   // a dash for 0
std::string GetCommaDelimitedNumberDecimal(float number);               // 1,234.50
std::string GetLiteratedNumber(float number, std::string_view format);  // 1.5 million
std::string ToKMB(const Decimal& number);                               // 12.3K, 1.5M
// 1.23K. Drops decimals to stay within `maxLength` characters, but never other digits.
std::string GetAbbreviatedNumber(float number, int maxLength, int decimals, bool omitLetter = false);

std::string CapitalizeFirstLetters(std::string_view text);  // Hello World
std::string RemoveNonLetters(std::string_view text);        // keeps only digits
bool ValidateEmail(std::string_view text);
bool GuidTryParse(std::string_view text, Guid& id);  // `id` is zero if invalid

std::string DecodeXmlCharacterEntities(std::string_view text);
std::string EncodeXmlCharacterEntities(std::string_view text);
std::string ReplaceHTMLTagWithConditional(std::string_view text);  // removes tags; <br/> becomes a line break
std::string GetPlainTextFromHtml(std::string_view html, std::size_t maxLength = std::string::npos);
std::string GetPrintableCharacters(std::string_view text, std::size_t maxLength = std::string::npos);

// The encoding of invitations: each character by its code, not as UTF-8. For web addresses use EscapeUrl.
std::string EncodeUrl(std::string_view text);
std::string DecodeUrl(std::string_view text);  // a "%" without two hexadecimal digits stays
}  // namespace StringHelper
