#pragma once
#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/data/Conversion.h"

// Named values in the order in which they are sent; a name may occur more than once. Servers differ in how they write
// flags and enumerations, so each kind has its own derived class.
class WireValues {
 public:
  template <class T>
  void Add(std::string_view name, const T& value) {
    if constexpr (std::is_convertible_v<const T&, std::string_view>)
      Append(name, std::string(std::string_view(value)));
    else if constexpr (std::same_as<T, bool>)
      Append(name, value ? dialect.yes : dialect.no);
    else if constexpr (std::is_enum_v<T>)
      AddEnum(name, value);
    else
      Append(name, ToText(value));
  }
  // Adds nothing for an absent value or an empty text.
  template <class T>
  void AddIfSet(std::string_view name, const std::optional<T>& value) {
    if (value) Add(name, *value);
  }
  void AddIfSet(std::string_view name, const std::string& text) {
    if (!text.empty()) Add(name, text);
  }

  struct Pair {
    std::string name, value;
  };
  const std::vector<Pair>& Pairs() const { return pairs; }

 protected:
  struct Dialect {
    const char *yes, *no;
    bool namesEnums;  // false: sent as numbers
  };
  explicit WireValues(Dialect dialect) : dialect(dialect) {}
  void Append(std::string_view name, std::string value) { pairs.push_back({std::string(name), std::move(value)}); }

 private:
  template <class E>
  void AddEnum(std::string_view name, E value) {
    if constexpr (NamedEnum<E>) {
      if (dialect.namesEnums) return Append(name, TableOf<E>().Text(std::int32_t(value)));
    }
    Append(name, std::to_string(std::int64_t(value)));
  }

  const Dialect dialect;
  std::vector<Pair> pairs;
};
