#pragma once
#include "menu/links/NotBuiltFeature.h"

// Who wants to join the club and whom it has invited, or which clubs have invited the player.
class CountryClubManageRequestsCommand final : public TypedBaseCommand<CountryClubManageRequestsCommand> {
 public:
  enum class CommandResult { None, ToolsSection };
  CommandResult result = CommandResult::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: requests to join"); }
};
