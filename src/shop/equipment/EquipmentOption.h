#pragma once
#include "engine/data/Enumeration.h"
#include "engine/ui/templates/TemplateParts.h"

// The button for a category of equipment in the bag. Holds only the parts from its template.
class EquipmentOption final : public TemplateParts {
 public:
  NESTED_ENUM(OptionType, Driver, Wood, Hybrid, Iron, IronSet, LobWedge, SandWedge, PW, Putter, Bag, Ball, Invalid)
  enum class EquipmentType { Ball, Bag, Club, ClubSet };

  EquipmentType equipmentType = EquipmentType::Ball;
  OptionType optionType = OptionType::Driver;
  bool isActive = false;
  Part<GameObject> clickArea{this, "clickArea"};
  Part<GameObject> background{this, "background"};
  Part<GameObject> label{this, "label"};
  Part<GameObject> leftSelectedShadow{this, "leftSelectedShadow", Optional};
  Part<GameObject> rightSelectedShadow{this, "rightSelectedShadow", Optional};
};
