#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "shop/equipment/EquipmentOption.h"

// Choosing the clubs and the ball in the bag.
class TopEquipmentCommand final : public TypedBaseCommand<TopEquipmentCommand> {
 public:
  enum class Result { Back, ZazUraz };
  Result result = Result::Back;

  static Ref<TopEquipmentCommand> CreateWithoutZazUrazLink(
      BaseCommand* parent, EquipmentOption::OptionType startOption = EquipmentOption::OptionType::Driver);

 private:
  Routine RunInternal() override {
    return NotBuiltFeature(Ref<BaseCommand>(this), "equipment: choosing clubs and balls");
  }
};
