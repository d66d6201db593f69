#pragma once
#include <initializer_list>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/Conversion.h"

// Refers to a value with a ToText overload, without copying it. Only for function arguments.
class FormatArgument {
 public:
  template <class T>
    requires requires(const T& value) { ToText(value, std::string_view()); }
  FormatArgument(const T& value)
      : value(&value),
        toText([](const void* v, std::string_view format) { return ToText(*static_cast<const T*>(v), format); }) {}

  std::string Text(std::string_view format) const { return toText(value, format); }

 private:
  const void* value;
  std::string (*toText)(const void*, std::string_view);
};

// "{0} of {1:N0}"; {0,4} is right-aligned in four characters, {{ and }} are braces. A missing argument leaves its
// placeholder.
std::string Format(std::string_view text, std::span<const FormatArgument> arguments);
inline std::string Format(std::string_view text, std::initializer_list<FormatArgument> arguments) {
  return Format(text, std::span(arguments.begin(), arguments.size()));
}
std::string Format(std::string_view text, const std::vector<std::string>& arguments);
