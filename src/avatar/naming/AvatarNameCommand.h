/*
 * Declares the command that leads from a proposed name to a new account; callers create it for a
 * device or for Facebook, run it and then read `result`.
 */
#pragma once
#include "account/signup/SignUpErrors.h"
#include "core/commands/TypedBaseCommand.h"

class AvatarNamePanel;
class LoginNavPanel;

// Asks a new player for a name, and creates the account.
class AvatarNameCommand final : public TypedBaseCommand<AvatarNameCommand> {
 public:
  // Back also covers a player who leaves after failed attempts.
  enum class CommandResult { Back, Created };

  static Ref<AvatarNameCommand> Create(BaseCommand* parent, const std::string& chosenName,
                                       const Ref<LoginNavPanel>& navPanel);
  static Ref<AvatarNameCommand> CreateUsingFacebook(BaseCommand* parent, const std::string& chosenName,
                                                    const Ref<LoginNavPanel>& navPanel);

  // Changes only after a successful sign-up, which also ends the command's loop.
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  Routine NameAvatar();
  bool ValidUserName();
  template <class Command>
  Routine SignUp();

  // Only the initial text of the input; the sign-up uses what the panel holds at that time.
  std::string chosenName;
  bool isFacebook = false;
  Ref<LoginNavPanel> navPanel;  // owned by the caller
  Ref<AvatarNamePanel> namePanel;
};
