#pragma once
#include "core/commands/TypedBaseCommand.h"

// Limits how long a player may keep the others waiting with a screen of their own. The screen's owner closes it when
// the time is up.
class MpTimerCommand final : public TypedBaseCommand<MpTimerCommand> {
 public:
  enum class Result { Back, TimerExpired };
  Result result = Result::Back;

  static Ref<MpTimerCommand> Create(BaseCommand* parent, double seconds);

 private:
  Routine RunInternal() override;

  double timePeriod = 0;
};
