#pragma once
#include "core/commands/TypedBaseCommand.h"

class Request;

// For a disabled account: offers to reopen it if its deletion was requested. The caller shows a failure.
class ReactivateAccountCommand final : public TypedBaseCommand<ReactivateAccountCommand> {
 public:
  enum class CommandResult { None, Recovered };

  using TypedBaseCommand::Create;  // for the player of the sign-in cookie
  static Ref<ReactivateAccountCommand> Create(BaseCommand* parent, const std::string& username,
                                              const std::string& password);

  CommandResult result = CommandResult::None;
  bool isDeclined = false;    // by the player; needs no message
  bool isUnanswered = false;  // no answer from the server; the player has seen the error

 private:
  Routine RunInternal() override;
  Routine LookUpStatus();
  Routine AskPlayer();
  Routine Reopen();

  std::string username, password;
  bool useGameserverRequest = false;
  bool isDeletionRequested = false, wantsToReopen = false;
};
