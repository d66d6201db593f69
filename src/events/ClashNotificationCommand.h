#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "events/EventDeepLinks.h"

// Tells that a contest of the player's club begins, and offers to play.
class ClashNotificationCommand final : public TypedBaseCommand<ClashNotificationCommand> {
 public:
  enum class Result { None, Close, PlayClashGame, EnterCoinGameScreen };

  static Ref<ClashNotificationCommand> Create(BaseCommand* parent, const ClashNotificationEndDeepLink& /*contest*/) {
    return TypedBaseCommand::Create(parent);
  }

  Result result = Result::None;

 private:
  Routine RunInternal() override {  // of its own accord: no notice
    NotBuilt("contests: the notices of those between clubs");
    co_return;
  }
};
