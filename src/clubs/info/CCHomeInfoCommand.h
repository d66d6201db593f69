#pragma once
#include "clubs/home/ClubTabCommand.h"
#include "menu/links/NotBuiltFeature.h"

// A club at a glance, and the way to what it does.
class CCHomeInfoCommand final : public ClubTabCommand<CCHomeInfoCommand> {
 public:
  enum class Result { None, Back, Tournaments, PlayClashEvent, PlayTurfWarGame, LeaveClub, ZazUraz, ToolsSection };
  Result result = Result::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: the information tab"); }
};
