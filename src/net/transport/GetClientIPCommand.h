#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/ClientSession.h"

// Learns the client's public addresses, once a run. It always ends, and never bothers the player.
class GetClientIPCommand final : public TypedBaseCommand<GetClientIPCommand> {
 public:
  static bool ShouldRun() { return !ClientSession::Instance().cachedClientIP; }

 private:
  Routine RunInternal() override;
};
