#pragma once
#include "menu/links/NotBuiltFeature.h"

// The contest of two clubs for coins, from the call to arms to its end.
class TurfWarHomeCommand final : public TypedBaseCommand<TurfWarHomeCommand> {
 public:
  enum class Result { None, Activated, PlayTurfWarGame };
  Result result = Result::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "contests: turf wars"); }
};
