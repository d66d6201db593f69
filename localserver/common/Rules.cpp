#include "Rules.h"

#include <algorithm>
#include <string>

namespace localserver {

void CheckNames(std::string_view known, const Fields& fields) {
  auto next = fields.begin();
  while (!known.empty()) {
    auto name = known.substr(0, known.find(' '));
    known.remove_prefix(std::min(name.size() + 1, known.size()));
    const char mark = name.back();
    if (mark == '?' || mark == '*') name.remove_suffix(1);
    if (mark == '*') {
      while (next != fields.end() && next->first.starts_with(name)) ++next;
    } else if (next != fields.end() && next->first == name) {
      ++next;
    } else if (mark != '?') {
      throw Violation(std::string(name) + " expected, " +
                      (next == fields.end() ? "none left" : next->first + " found"));
    }
  }
  if (next != fields.end()) throw Violation(next->first + " is not known or out of order");
}

}  // namespace localserver
