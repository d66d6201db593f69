#pragma once
#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

// Texts are UTF-8; lengths and positions count characters.

std::size_t CharacterCount(std::string_view text);
std::string Substring(std::string_view text, std::size_t start, std::size_t count = std::string::npos);

// Removes blanks, tabs and line ends from both ends.
std::string_view Trim(std::string_view text [[clang::lifetimebound]]);
std::vector<std::string> Split(std::string_view text, std::string_view separator);  // keeps empty items
std::string Join(const std::vector<std::string>& items, std::string_view separator);
std::string ReplaceAll(std::string_view text, std::string_view what, std::string_view with);

std::string ToUpper(std::string_view text);  // é becomes É
std::string ToLower(std::string_view text);
bool EqualsIgnoringCase(std::string_view a, std::string_view b);
bool ContainsIgnoringCase(std::string_view text, std::string_view part);

// The order of lists: letters first, then accents, then lower before upper case. Digits count as text: 10, 2, 3.
bool IsBefore(std::string_view a, std::string_view b);

bool IsLetter(char32_t character);
bool IsDigit(char32_t character);
