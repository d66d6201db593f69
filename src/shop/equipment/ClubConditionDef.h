#pragma once
#include "data/DefRepository.h"
#include "engine/data/XmlFields.h"

// Default clubs for a surface, from the shortest shot to the longest.
struct ClubConditionDef {
  struct DefaultCondition {
    std::string clubType, swingType;
    void Fields(XmlFields& f) {
      f.Attribute("clubType", clubType);
      f.Attribute("swingType", swingType);
    }
  };
  std::string id;
  std::vector<DefaultCondition> conditions;
  void Fields(XmlFields& f) {
    f.Attribute("id", id);
    f.List(nullptr, "defaultClubCondition", conditions);
  }
};
using ClubConditionDefRepository = DefRepository<ClubConditionDef>;
