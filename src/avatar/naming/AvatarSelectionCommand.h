#pragma once
#include "core/commands/TypedBaseCommand.h"

class MultiLoader;
class TitlePanel;

// Shows a new player the avatar, asks for a name and creates the account. The avatar's look can be changed later.
class AvatarSelectionCommand final : public TypedBaseCommand<AvatarSelectionCommand> {
 public:
  enum class CommandResult { Back, Created };

  using TypedBaseCommand::Create;  // the account belongs to this device
  // The account belongs to the player's identity on the social network.
  static Ref<AvatarSelectionCommand> CreateUsingFacebook(BaseCommand* parent, const std::string& chosenName);

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  Routine InitAvatar();
  void Destroyed() override;
  void HideProgress();

  bool isFacebook = false;
  std::string chosenName;
  Ref<TitlePanel> titlePanel;  // its logo makes room for the avatar
  Ref<MultiLoader> progress;
};
