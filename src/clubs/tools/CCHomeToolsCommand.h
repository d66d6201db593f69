#pragma once
#include "clubs/home/ClubTabCommand.h"
#include "menu/links/NotBuiltFeature.h"

// What members can do with their club, by their title.
class CCHomeToolsCommand final : public ClubTabCommand<CCHomeToolsCommand> {
 public:
  enum class Result { None, Back, LeftClub };
  Result result = Result::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: the tools tab"); }
};
