#pragma once
#include "menu/links/NotBuiltFeature.h"

// Choosing the clubs and the ball in the bag.
class TopEquipmentCommand final : public TypedBaseCommand<TopEquipmentCommand> {
 public:
  enum class Result { Back, ZazUraz };

  Result result = Result::Back;

 private:
  Routine RunInternal() override {
    return NotBuiltFeature(Ref<BaseCommand>(this), "equipment: choosing clubs and balls");
  }
};
