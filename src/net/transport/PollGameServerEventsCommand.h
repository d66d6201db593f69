/*
 * Runs a command without a parent, whose routine calls NotBuilt and ends without waiting for
 * anything.
 */
#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Asks the game server for news.
class PollGameServerEventsCommand final : public TypedBaseCommand<PollGameServerEventsCommand> {
 public:
  static void Init() { Create(nullptr)->Run(); }

 private:
  Routine RunInternal() override {
    NotBuilt("polling for events");
    co_return;
  }
};
