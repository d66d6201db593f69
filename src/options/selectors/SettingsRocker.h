#pragma once
#include "engine/data/Enumeration.h"
#include "engine/ui/templates/TemplateParts.h"

// Marks a button that steps through the values of a setting, and holds its direction.
// Nothing in the game uses it yet.
class SettingsRocker : public TemplateParts {
 public:
  NESTED_ENUM(Direction, Back, Forward)

  Direction GetDirection() const { return FindEnum<Direction>(*direction).value_or(Direction::Back); }

 private:
  Value<std::string> direction{this, "direction", "Back"};
};
