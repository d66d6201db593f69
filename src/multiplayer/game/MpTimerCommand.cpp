/*
 * Shows a countdown for the given number of seconds and ends when it has run out. The result stays
 * Back until then, so the owner can tell an early end from a timeout.
 */
#include "multiplayer/game/MpTimerCommand.h"

#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

class MpTimerPanel final : public BasePanel {
 public:
  Part<TimerLabel> timer{this, "timer"};
};

PANEL(CreateMpTimerPanel, MpTimerPanel, "MpTimerPanel", FixedSize)

Ref<MpTimerCommand> MpTimerCommand::Create(BaseCommand* parent, double seconds) {
  const auto command = TypedBaseCommand::Create(parent);
  command->timePeriod = seconds;
  return command;
}

Routine MpTimerCommand::RunInternal() {
  const auto panel = Own(CreateMpTimerPanel());
  panel->timer->InitAndStartTimer(timePeriod);
  co_await Until([&panel = *panel] { return panel.timer->HasTimerExpired(); });
  result = Result::TimerExpired;
}
