#pragma once
#include "core/commands/TypedBaseCommand.h"

// Tells whether the message with the new password is on its way.
class ForgotPasswordConfirmCommand final : public TypedBaseCommand<ForgotPasswordConfirmCommand> {
 public:
  static Ref<ForgotPasswordConfirmCommand> Create(BaseCommand* parent, const std::string& email, bool success);
  bool Success() const { return success; }

 private:
  Routine RunInternal() override;

  std::string email;
  bool success = false;
};
