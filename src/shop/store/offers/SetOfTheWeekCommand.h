#pragma once
#include "core/commands/TypedBaseCommand.h"

class SetOfTheWeekPanel;

// Shows the clubs that all players of a tournament use, one at a time.
class SetOfTheWeekCommand final : public TypedBaseCommand<SetOfTheWeekCommand> {
 public:
  static Ref<SetOfTheWeekCommand> Create(BaseCommand* parent, const std::string& customClubId);

 private:
  Routine RunInternal() override;
  RoutineOf<bool> ShowClub(Ref<GameObject> selectButton);  // false when it can't be fetched

  std::string customClubId;
  Ref<SetOfTheWeekPanel> sotwPanel;
};
