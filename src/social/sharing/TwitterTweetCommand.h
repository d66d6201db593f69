#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Offers to post a birdie on a social network.
class TwitterTweetCommand final : public TypedBaseCommand<TwitterTweetCommand> {
 private:
  Routine RunInternal() override {
    NotBuilt("friends: posting a birdie");
    co_return;
  }
};
