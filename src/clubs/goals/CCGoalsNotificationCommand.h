#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/events/ClubEvents.h"

// The banner for a goal of the player's club that was just reached.
class CCGoalsNotificationCommand final : public TypedBaseCommand<CCGoalsNotificationCommand> {
 public:
  static Ref<CCGoalsNotificationCommand> Create(BaseCommand* parent, const CCGoalsUpdateEvent& goalEvent);

 private:
  Routine RunInternal() override;

  CCGoalsUpdateEvent goalEvent;
};
