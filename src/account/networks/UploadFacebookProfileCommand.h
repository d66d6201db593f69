#pragma once
#include "core/commands/TypedBaseCommand.h"

// Offers to use the player's picture from the social network in the game.
class UploadFacebookProfileCommand final : public TypedBaseCommand<UploadFacebookProfileCommand> {
 public:
  static Ref<UploadFacebookProfileCommand> Create(BaseCommand* parent, const std::string& profileUrl);

 private:
  Routine RunInternal() override;

  std::string profileUrl;
};
