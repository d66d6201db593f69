#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "state/player/ProfileNotices.h"

class WeeklyResultPanel;

// Shows the player's weekly result in the coin league, and hands out the prize. Ends at once if there is no new result.
class SoftCurrencyMessageCommand final : public TypedBaseCommand<SoftCurrencyMessageCommand> {
 private:
  Routine RunInternal() override;
  RoutineOf<bool> MarkMessageAsRead(SoftCurrencyMessage message);

  Ref<WeeklyResultPanel> displayPanel;
};
