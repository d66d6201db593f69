#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/events/EventCode.h"

// Shows the banner for a goal or an achievement until the player closes it or its time is over.
class GoalsAchievementsNotificationCommand final : public TypedBaseCommand<GoalsAchievementsNotificationCommand> {
 public:
  static Ref<GoalsAchievementsNotificationCommand> Create(BaseCommand* parent, EventCode code,
                                                          const std::string& achievementId);

 private:
  Routine RunInternal() override;

  EventCode code{};
  std::string achievementID;
};
