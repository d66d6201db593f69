#pragma once
#include "core/commands/TypedBaseCommand.h"

class Request;

// A disabled account: offers to reopen it when its deletion was requested. The caller tells the player when that fails.
class ReactivateAccountCommand final : public TypedBaseCommand<ReactivateAccountCommand> {
 public:
  enum class CommandResult { None, Recovered };

  using TypedBaseCommand::Create;  // for the player of the sign-in cookie
  static Ref<ReactivateAccountCommand> Create(BaseCommand* parent, const std::string& username,
                                              const std::string& password);

  CommandResult result = CommandResult::None;
  bool isDeclined = false;    // by the player, who needs no reason
  bool isUnanswered = false;  // it may succeed another time, and the player has read what went wrong

 private:
  Routine RunInternal() override;
  Routine LookUpStatus();
  Routine AskPlayer();
  Routine Reopen();

  std::string username, password;
  bool useGameserverRequest = false;
  bool isDeletionRequested = false, wantsToReopen = false;
};
