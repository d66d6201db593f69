#include "engine/data/Enumeration.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

#include "engine/data/FindFirst.h"
#include "engine/data/Text.h"

namespace {
// Removes the part up to the separator from the text and returns it.
std::string_view TakeUpTo(std::string_view& text, std::string_view separator) {
  const std::size_t end = std::min(text.find(separator), text.size());
  const std::string_view part = Trim(text.substr(0, end));
  text.remove_prefix(std::min(end + separator.size(), text.size()));
  return part;
}

std::int32_t Number(std::string_view text) {
  const bool isHexadecimal = text.starts_with("0x");
  if (isHexadecimal) text.remove_prefix(2);
  std::int64_t value = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, isHexadecimal ? 16 : 10);
  if (error != std::errc() || end != text.data() + text.size()) {
    throw std::logic_error("no value of an enumeration: " + std::string(text));
  }
  return std::int32_t(value);
}
}  // namespace

EnumTable::EnumTable(const char* declaration, std::vector<EnumMember> texts) : texts(std::move(texts)) {
  const auto valueOf = [this](std::string_view term) {
    if (const EnumMember* earlier = Find(term)) return earlier->value;
    if (const std::string_view base = TakeUpTo(term, "<<"); !term.empty())
      return Number(base) << Number(Trim(term));
    else
      return Number(base);
  };
  std::string_view rest = declaration;
  std::int32_t next = 0;
  while (!Trim(rest).empty()) {
    std::string_view value = TakeUpTo(rest, ",");
    const std::string_view name = TakeUpTo(value, "=");
    if (!value.empty()) {
      next = 0;
      while (!value.empty()) next |= valueOf(TakeUpTo(value, "|"));
    }
    members.emplace_back(next, name);
    next = std::int32_t(std::uint32_t(next) + 1);
  }
}

const EnumMember* EnumTable::Find(std::string_view name) const {
  return FindFirst(members, [&](const auto& m) { return m.text == name; });
}
const EnumMember* EnumTable::FindIgnoringCase(std::string_view name) const {
  return FindFirst(members, [&](const auto& m) { return EqualsIgnoringCase(m.text, name); });
}
const EnumMember* EnumTable::FindText(std::string_view text) const {
  const auto found = std::find_if(texts.begin(), texts.end(), [&](const auto& m) { return m.text == text; });
  return found == texts.end() ? Find(text) : &*found;
}

bool EnumTable::IsDefined(std::int32_t value) const {
  return std::any_of(members.begin(), members.end(), [&](const auto& m) { return m.value == value; });
}
std::string EnumTable::Name(std::int32_t value) const {
  for (const EnumMember& member : members) {
    if (member.value == value) return std::string(member.text);
  }
  return std::to_string(value);
}
std::string EnumTable::Text(std::int32_t value) const {
  for (const EnumMember& member : texts) {
    if (member.value == value) return std::string(member.text);
  }
  return Name(value);
}
