#pragma once
#include <optional>
#include <string>
#include <vector>

std::string LowerCase(std::string text);
std::vector<std::string> Split(const std::string& text, char separator);  // empty pieces are left out
std::string Escaped(const std::string& text);  // as it stands in XML and HTML, between two tags or in double quotes
std::string ToHex(const std::string& bytes);
std::optional<std::string> FromHex(const std::string& hex);
