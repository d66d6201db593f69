#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/data/Decimal.h"
#include "engine/data/Guid.h"

// How texts and numbers are written on screens and in invitations.
namespace StringHelper {
std::string FloatToMathSignString(float number);    // 2.0, -3.0
std::string GetCommaDelimitedNumber(float number);  // 1,235
std::string GetCommaDelimitedNumber(std::int64_t number);
std::string GetCommaDelimitedNumber(const std::string& number);         // as servers write it; any other text stays
std::string NumberOrDash(float number, std::string_view format = {});   // 0: there is none yet
std::string GetCommaDelimitedNumberDecimal(float number);               // 1,234.50
std::string GetLiteratedNumber(float number, std::string_view format);  // 1.5 million
std::string ToKMB(const Decimal& number);                               // 12.3K, 1.5M
// 1.23K: at most `maxLength` characters, as far as fewer decimals can help.
std::string GetAbbreviatedNumber(float number, int maxLength, int decimals, bool omitLetter = false);

std::string CapitalizeFirstLetters(std::string_view text);  // Hello World
std::string RemoveNonLetters(std::string_view text);        // keeps the digits alone
bool ValidateEmail(std::string_view text);
bool GuidTryParse(std::string_view text, Guid& id);  // all zero when it is none

std::string DecodeXmlCharacterEntities(std::string_view text);
std::string EncodeXmlCharacterEntities(std::string_view text);
std::string ReplaceHTMLTagWithConditional(std::string_view text);  // <br/> is a line break, other tags go
std::string GetPlainTextFromHtml(std::string_view html, std::size_t maxLength = std::string::npos);
std::string GetPrintableCharacters(std::string_view text, std::size_t maxLength = std::string::npos);

// Invitations travel in this form: character by character, without UTF-8. Addresses of the web use EscapeUrl.
std::string EncodeUrl(std::string_view text);
std::string DecodeUrl(std::string_view text);  // a "%" without two hexadecimal digits stays
}  // namespace StringHelper
