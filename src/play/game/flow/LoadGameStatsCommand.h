#pragma once
#include "core/commands/TypedBaseCommand.h"

// Fetches everybody's figures of the game being played. When that fails they stay as they were.
class LoadGameStatsCommand final : public TypedBaseCommand<LoadGameStatsCommand> {
 public:
  bool isLoaded = false;

 private:
  void OnRun() override;
  Routine LoadStats();
};
