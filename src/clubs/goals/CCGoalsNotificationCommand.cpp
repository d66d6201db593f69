/*
 * Shows the banner for one goal event and ends by itself when the banner's time is over, without
 * waiting for a click.
 */
#include "clubs/goals/CCGoalsNotificationCommand.h"

#include "clubs/goals/CCGoalsNotificationPanel.h"
#include "ui/OwnPanel.h"

Ref<CCGoalsNotificationCommand> CCGoalsNotificationCommand::Create(BaseCommand* parent,
                                                                   const CCGoalsUpdateEvent& goalEvent) {
  const auto command = TypedBaseCommand::Create(parent);
  // The event is copied into the command, so RunInternal doesn't depend on the caller's reference.
  command->goalEvent = goalEvent;
  return command;
}

Routine CCGoalsNotificationCommand::RunInternal() {
  const auto banner = OwnPanel(this, CreateCCGoalsNotificationPanel());
  banner->Init(goalEvent);
  co_await banner->ShowForAWhile();
}
