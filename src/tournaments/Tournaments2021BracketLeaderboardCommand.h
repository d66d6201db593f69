#pragma once
#include "menu/links/NotBuiltFeature.h"

struct TournamentData;

// Who meets whom in the knock-out tournament that was just played.
class Tournaments2021BracketLeaderboardCommand final
    : public TypedBaseCommand<Tournaments2021BracketLeaderboardCommand> {
 public:
  enum class CommandResult { BACK, PLAY, SIGNUP };

  std::shared_ptr<TournamentData> tournament;  // when its creator has the record
  CommandResult result = CommandResult::BACK;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "tournaments: brackets"); }
};
