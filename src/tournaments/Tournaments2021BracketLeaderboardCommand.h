#pragma once
#include "menu/links/NotBuiltFeature.h"

// Who meets whom in the knock-out tournament that was just played.
class Tournaments2021BracketLeaderboardCommand final
    : public TypedBaseCommand<Tournaments2021BracketLeaderboardCommand> {
 public:
  enum class CommandResult { BACK, PLAY, SIGNUP };

  CommandResult result = CommandResult::BACK;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "knock-out tournaments"); }
};
