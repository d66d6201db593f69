#pragma once
#include "core/commands/TypedBaseCommand.h"

// Counts down the time that a player may keep the others of a game waiting with a screen of their own. Whoever has
// opened that closes it when the time is up.
class MpTimerCommand final : public TypedBaseCommand<MpTimerCommand> {
 public:
  enum class Result { Back, TimerExpired };
  Result result = Result::Back;

  static Ref<MpTimerCommand> Create(BaseCommand* parent, double seconds);

 private:
  Routine RunInternal() override;

  double timePeriod = 0;
};
