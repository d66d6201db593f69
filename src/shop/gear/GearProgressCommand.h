#pragma once
#include "core/commands/TypedBaseCommand.h"

// Loads how far the pieces of apparel gear have got: the player's own, or those of another one whose profile is shown.
class GearProgressCommand final : public TypedBaseCommand<GearProgressCommand> {
 public:
  enum class CommandResult { Failure, Success };

  static Ref<GearProgressCommand> CreateForUserId(BaseCommand* parent, const std::string& userId);

  std::string userId;      // empty: the player
  bool updateBlip = true;  // of the header's profile picture
  bool inSilence = false;  // for what the player doesn't wait for
  CommandResult result = CommandResult::Failure;

 private:
  Routine RunInternal() override;
};
