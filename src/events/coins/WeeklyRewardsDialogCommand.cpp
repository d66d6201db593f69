/*
 * Builds and fills the rewards panel, then waits until the player closes it or goes back.
 */
#include "events/coins/WeeklyRewardsDialogCommand.h"

#include "events/coins/WeeklyRewardsDialogPanel.h"
#include "ui/ClickListener.h"

Routine WeeklyRewardsDialogCommand::RunInternal() {
  const auto panel = Own(CreateWeeklyRewardsDialogPanel());
  panel->Init();
  const auto clicks = ListenTo(panel->closeButton);
  co_await clicks->NextOrBack();
}
