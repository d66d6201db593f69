#pragma once
#include "core/commands/TypedBaseCommand.h"

// Fetches all players' statistics of the current game. If the request fails, the statistics stay unchanged.
class LoadGameStatsCommand final : public TypedBaseCommand<LoadGameStatsCommand> {
 public:
  bool isLoaded = false;

 private:
  void OnRun() override;
  Routine LoadStats();
};
