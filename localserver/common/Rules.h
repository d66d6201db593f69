#pragma once
#include <stdexcept>
#include <string_view>

#include "http/Http.h"

// What a request does against the rules. The client gets it as an error, the log names it.
struct Violation : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// The names that may come, separated by blanks, in their order. One ending in "?" may be missing, one ending in "*"
// stands for any number of names with that beginning.
void CheckNames(std::string_view known, const Fields& fields);  // throws Violation
