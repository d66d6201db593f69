#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

struct CCGoalsUpdateEvent;

// The banner for a goal of the club that has come nearer.
class CCGoalsNotificationCommand final : public TypedBaseCommand<CCGoalsNotificationCommand> {
 public:
  static Ref<CCGoalsNotificationCommand> Create(BaseCommand* parent, const CCGoalsUpdateEvent& /*event*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { co_return NotBuilt("clubs: the banner of a club's goal"); }
};
