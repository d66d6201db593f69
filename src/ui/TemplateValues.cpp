#include "ui/TemplateValues.h"

#include "engine/ui/templates/Attributes.h"

bool ReadTemplateValue(const std::string& text, NumberList& into) {
  std::string blanks = text;
  std::ranges::replace(blanks, ':', ' ');
  NumberList numbers;
  for (const std::string& word : SplitWords(blanks)) {
    const auto number = ReadNumber(word);
    if (!number) return false;
    numbers.push_back(*number);
  }
  into = std::move(numbers);
  return true;
}
