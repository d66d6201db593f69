/*
 * Running the match only hands over to NotBuiltFeature; nothing in this class changes the result
 * from None.
 */
#pragma once
#include "menu/links/NotBuiltFeature.h"

// The match between two clubs.
class BattleCommand final : public TypedBaseCommand<BattleCommand> {
 public:
  enum class Result { None, Fail, PlayGame };
  Result result = Result::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "contests: battles between clubs"); }
};
