#pragma once
#include "core/commands/TypedBaseCommand.h"

// Loads the gear levels and cards of the player, or of another player whose profile is shown.
class GearProgressCommand final : public TypedBaseCommand<GearProgressCommand> {
 public:
  enum class CommandResult { Failure, Success };

  static Ref<GearProgressCommand> CreateForUserId(BaseCommand* parent, const std::string& userId);

  std::string userId;      // empty: the signed-in player
  bool updateBlip = true;  // of the header's profile picture
  bool inSilence = false;  // background request: shows neither progress nor errors
  CommandResult result = CommandResult::Failure;

 private:
  Routine RunInternal() override;
};
