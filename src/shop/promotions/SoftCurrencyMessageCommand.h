#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "state/player/ProfileNotices.h"

class WeeklyResultPanel;

// How the player's week in the coin league ended, and what it brings. Without news it ends at once.
class SoftCurrencyMessageCommand final : public TypedBaseCommand<SoftCurrencyMessageCommand> {
 private:
  Routine RunInternal() override;
  RoutineOf<bool> MarkMessageAsRead(SoftCurrencyMessage message);

  Ref<WeeklyResultPanel> displayPanel;
};
