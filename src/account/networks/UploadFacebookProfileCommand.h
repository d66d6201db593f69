#pragma once
#include "core/commands/TypedBaseCommand.h"

// Offers the player's picture on the social network as the one in the game. Nothing depends on its outcome.
class UploadFacebookProfileCommand final : public TypedBaseCommand<UploadFacebookProfileCommand> {
 public:
  static Ref<UploadFacebookProfileCommand> Create(BaseCommand* parent, const std::string& profileUrl);

 private:
  Routine RunInternal() override;

  std::string profileUrl;
};
