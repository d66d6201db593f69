#pragma once
#include <string>
#include <string_view>

// For a label with marks="yes": a text that is drawn as it stands, whatever it holds. So a colour of our own can stand
// beside what a player wrote. "[[" is drawn as one bracket, and begins no mark.
std::string WithoutMarks(std::string_view text);
