#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/Enumeration.h"

class XmlFields;

// Selects parts of a model by name.
struct NameRule {
  NESTED_ENUM(MatchRule, Exact, Substring, Regex)

  std::string name;
  MatchRule matchRule = MatchRule::Exact;
  bool ignoreCase = false;

  bool IsMatchingName(std::string_view candidate) const;
  void Fields(XmlFields& f);
};

// The first that matches, or else the one named "__default".
template <class Def>
const Def* FindByName(const std::vector<Def>& defs, std::string_view name) {
  const Def* found = nullptr;
  for (const Def& def : defs) {
    if (def.IsMatchingName(name)) return &def;
    if (def.name == "__default") found = &def;
  }
  return found;
}
