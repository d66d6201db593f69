/*
 * Binds a name rule to its XML attributes and tests names against it.
 */
#include "data/NameRule.h"

#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "engine/data/XmlFields.h"

void NameRule::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("matchRule", matchRule);
  f.Attribute("ignoreCase", ignoreCase);
}

bool NameRule::IsMatchingName(std::string_view candidate) const {
  // An empty rule would otherwise be found in every candidate as a substring.
  if (name.empty() || candidate.empty()) return false;
  switch (matchRule) {
    case MatchRule::Substring:
      // The candidate must contain the rule's name, not the reverse: "roof" matches "old_roof_2".
      return ignoreCase ? ContainsIgnoringCase(candidate, name) : candidate.find(name) != candidate.npos;
    case MatchRule::Regex: return Regex(name, ignoreCase ? Regex::IgnoreCase : Regex::None).IsIn(candidate);
    default: return ignoreCase ? EqualsIgnoringCase(candidate, name) : candidate == name;
  }
}
