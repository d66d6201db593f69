#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "tournaments/TournamentDeepLinks.h"

// Enters a tournament and starts its next round at once.
class TournamentQuickStartCommand final : public TypedBaseCommand<TournamentQuickStartCommand> {
 public:
  enum class Result { None, Error, Play };

  static Ref<TournamentQuickStartCommand> Create(BaseCommand* parent, bool /*isEndOfGame*/,
                                                 const std::string& /*tournamentId*/,
                                                 const std::shared_ptr<GameSession>& /*game*/) {
    return TypedBaseCommand::Create(parent);
  }

  Result result = Result::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "tournaments: playing another round at once"); }
};
