#pragma once
#include <string>

// Sets a figure's limit, and returns its name: state.counters[AtMost("many/few", 1.3)] = many / few;
// The report shows the limit, and the program fails if a figure misses it.
std::string AtMost(const std::string& figure, double limit);
std::string AtLeast(const std::string& figure, double limit);
