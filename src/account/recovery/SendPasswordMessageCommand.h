#pragma once
#include "core/commands/TypedBaseCommand.h"

// Has a message sent that leads to a new password, and tells the player whether it is on its way.
class SendPasswordMessageCommand final : public TypedBaseCommand<SendPasswordMessageCommand> {
 public:
  enum class Outcome { Failed, NoAddress, Refused, Sent };  // NoAddress: the account has none to write to

  // The name may be empty. The key is that of the text while the server is asked whether a person calls.
  static Ref<SendPasswordMessageCommand> Create(BaseCommand* parent, const std::string& email,
                                                const std::string& username, const char* preparingKey);
  Outcome outcome = Outcome::Failed;

 private:
  Routine RunInternal() override;

  std::string email, username;
  const char* preparingKey = "";
};
