#pragma once
#include <stdexcept>
#include <string_view>

#include "http/Http.h"

namespace localserver {

// Thrown if a request breaks the protocol. The client gets an error reply, and the log names the violation.
struct Violation : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Checks that the fields have the known names, separated by blanks, in this order. A name ending in "?" is optional;
// one ending in "*" matches any number of names with this beginning.
void CheckNames(std::string_view known, const Fields& fields);  // throws Violation

}  // namespace localserver
