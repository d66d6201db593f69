/*
 * Turns text into a match rule, falling back to substring matching.
 */
#include "data/MatchRuleNames.h"

namespace EnumConverter {
MaterialDef::MatchRule StringToMatchRule(std::string_view name) {
  return FindEnum<MaterialDef::MatchRule>(name).value_or(MaterialDef::MatchRule::Substring);
}

}  // namespace EnumConverter
