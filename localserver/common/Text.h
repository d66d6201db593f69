#pragma once
#include <optional>
#include <string>
#include <vector>

namespace localserver {

std::string LowerCase(std::string text);  // in UTF-8, with the accented letters of Western Europe
std::vector<std::string> Split(const std::string& text, char separator);  // empty pieces are left out
std::string Escaped(const std::string& text);  // for XML and HTML, as text or in a double-quoted attribute
std::string Unescaped(std::string text);       // replaces the five entities of XML
std::string ToHex(const std::string& bytes);
std::optional<std::string> FromHex(const std::string& hex);

}  // namespace localserver
