#pragma once
#include "core/commands/TypedBaseCommand.h"

// Fetches the signed-in player's profile whenever balances, level or equipment may have changed.
class LoadProfileCommand final : public TypedBaseCommand<LoadProfileCommand> {
 public:
  enum class Result { Success, Failed };

  bool suppressEvents = false, includeInventory = false, cancelOpenGames = false;
  bool showImmediateLevelUp = true, includeMultiPlayerResults = true;

  Result result = Result::Success;

 private:
  Routine RunInternal() override;
};
