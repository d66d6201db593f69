#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Counts down the time that a player may keep others waiting.
class MpTimerCommand final : public TypedBaseCommand<MpTimerCommand> {
 public:
  enum class Result { Back, TimerExpired };
  Result result = Result::Back;

  static Ref<MpTimerCommand> Create(BaseCommand* parent, double /*timerSeconds*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override {
    NotBuilt("the countdown of games with others");
    co_return;
  }
};
