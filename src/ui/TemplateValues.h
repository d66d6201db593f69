#pragma once
#include "engine/data/Enumeration.h"
#include "engine/ui/templates/TemplateParts.h"

// Types of <values> that the engine itself can't read.

// "1 2.5 -3", or in pairs "1.5:3 2:4"
struct NumberList : std::vector<float> {
  using vector::vector;
};
bool ReadTemplateValue(const std::string& text, NumberList& into);

// A member of an enumeration by its name
template <NamedEnum E>
bool ReadTemplateValue(const std::string& text, E& into) {
  const auto found = FindEnum<E>(text);
  if (found) into = *found;
  return found.has_value();
}
