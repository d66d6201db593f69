#pragma once
#include <string>
#include <vector>

// Numbers that a template writes as one value: "1 2.5 -3", or in pairs "1.5:3 2:4".
struct NumberList : std::vector<float> {
  using vector::vector;
};
bool ReadTemplateValue(const std::string& text, NumberList& into);
