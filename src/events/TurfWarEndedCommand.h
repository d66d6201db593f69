#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "net/events/ClubEvents.h"

// How the contest between the player's club and another one ended.
class TurfWarEndedCommand final : public TypedBaseCommand<TurfWarEndedCommand> {
 public:
  static Ref<TurfWarEndedCommand> Create(BaseCommand* parent, const TurfWarEndEvent& /*end*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override {
    NotBuilt("contests: the results of those between clubs");
    co_return;
  }
};
