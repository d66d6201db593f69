#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/ClientSession.h"

// Looks up the client's public addresses once per run. Failures aren't shown to the player.
class GetClientIPCommand final : public TypedBaseCommand<GetClientIPCommand> {
 public:
  static bool ShouldRun() { return !ClientSession::Instance().cachedClientIP; }

 private:
  Routine RunInternal() override;
};
