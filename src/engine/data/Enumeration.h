#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// An enumeration that knows its member names. Its values may be set: decimal, hexadecimal, 1 << n, or earlier members
// joined by |.
//   ENUM(Weather, Sunny, Rain, Snow = 5)
// NESTED_ENUM is the same inside a class.
#define ENUM(Name, ...)            \
  enum class Name { __VA_ARGS__ }; \
  constexpr const char* EnumText(Name) { return #__VA_ARGS__; }
#define NESTED_ENUM(Name, ...)     \
  enum class Name { __VA_ARGS__ }; \
  friend constexpr const char* EnumText(Name) { return #__VA_ARGS__; }

// Members that files write with a text of their own: ENUM_TEXTS(Weather, {Weather::Rain, "light rain"})
#define ENUM_TEXTS(Name, ...) \
  inline std::vector<EnumMember> EnumTexts(Name) { return {__VA_ARGS__}; }
#define NESTED_ENUM_TEXTS(Name, ...) \
  friend inline std::vector<EnumMember> EnumTexts(Name) { return {__VA_ARGS__}; }

struct EnumMember {
  std::int32_t value;
  std::string_view text;

  EnumMember(std::int32_t value, std::string_view text) : value(value), text(text) {}
  template <class E>
    requires std::is_enum_v<E>
  EnumMember(E value, std::string_view text) : EnumMember(std::int32_t(value), text) {}
};

class EnumTable {
 public:
  EnumTable(const char* declaration, std::vector<EnumMember> texts);

  const EnumMember* Find(std::string_view name) const;
  const EnumMember* FindIgnoringCase(std::string_view name) const;
  const EnumMember* FindText(std::string_view text) const;  // as files write it
  std::string Name(std::int32_t value) const;               // an undefined value: its number
  std::string Text(std::int32_t value) const;
  bool IsDefined(std::int32_t value) const;

  std::vector<EnumMember> members;  // as declared

 private:
  std::vector<EnumMember> texts;
};

template <class E>
concept NamedEnum = std::is_enum_v<E> && requires(E value) { EnumText(value); };

template <NamedEnum E>
const EnumTable& TableOf() {
  static const EnumTable table(EnumText(E{}), [] {
    if constexpr (requires { EnumTexts(E{}); })
      return EnumTexts(E{});
    else
      return std::vector<EnumMember>();
  }());
  return table;
}

template <NamedEnum E>
std::string NameOf(E value) {
  return TableOf<E>().Name(std::int32_t(value));
}
template <NamedEnum E>
bool IsDefined(E value) {
  return TableOf<E>().IsDefined(std::int32_t(value));
}
template <NamedEnum E>
std::optional<E> FindEnum(std::string_view name) {
  const EnumMember* member = TableOf<E>().Find(name);
  return member ? std::optional(E(member->value)) : std::nullopt;
}
template <NamedEnum E>
std::optional<E> FindEnumIgnoringCase(std::string_view name) {
  const EnumMember* member = TableOf<E>().FindIgnoringCase(name);
  return member ? std::optional(E(member->value)) : std::nullopt;
}
// All members, in the order of their declaration.
template <NamedEnum E>
std::vector<E> AllOf() {
  std::vector<E> all;
  for (const EnumMember& member : TableOf<E>().members) all.push_back(E(member.value));
  return all;
}
