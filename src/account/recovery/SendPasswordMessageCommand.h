#pragma once
#include "core/commands/TypedBaseCommand.h"

// Requests a message for setting a new password, and tells the player whether it was sent.
class SendPasswordMessageCommand final : public TypedBaseCommand<SendPasswordMessageCommand> {
 public:
  enum class Outcome { Failed, NoAddress, Refused, Sent };  // NoAddress: the account has none to write to

  // `username` may be empty. `preparingKey` is the text shown during the captcha request.
  static Ref<SendPasswordMessageCommand> Create(BaseCommand* parent, const std::string& email,
                                                const std::string& username, const char* preparingKey);
  Outcome outcome = Outcome::Failed;

 private:
  Routine RunInternal() override;

  std::string email, username;
  const char* preparingKey = "";
};
