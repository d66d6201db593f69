#pragma once
#include <string>
#include <string_view>

// Escapes a text for a label with marks="yes", such as a player's message beside a coloured name. "[[" is drawn as one
// bracket and begins no mark.
std::string WithoutMarks(std::string_view text);
