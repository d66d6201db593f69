#pragma once
#include "clubs/home/ClubTabCommand.h"
#include "menu/links/NotBuiltFeature.h"

// The contests of a club with others.
class CCHomeEventsCommand final : public ClubTabCommand<CCHomeEventsCommand> {
 public:
  enum class Result { None, Back, PlayTurfWarGame, PlayClashEvent };
  Result result = Result::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: the events tab"); }
};
