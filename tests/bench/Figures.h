#pragma once
#include <string>

// A figure of a benchmark that has a limit, by its name: state.counters[AtMost("many/few", 1.3)] = many / few;
// The report shows the limit beside the figure, and the program fails when one is missed.
std::string AtMost(const std::string& figure, double limit);
std::string AtLeast(const std::string& figure, double limit);
