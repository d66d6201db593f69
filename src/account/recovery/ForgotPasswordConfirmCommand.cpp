#include "account/recovery/ForgotPasswordConfirmCommand.h"

#include "account/recovery/ForgotPasswordConfirmPanel.h"

Ref<ForgotPasswordConfirmCommand> ForgotPasswordConfirmCommand::Create(BaseCommand* parent, const std::string& email,
                                                                       bool success) {
  const auto command = TypedBaseCommand::Create(parent);
  command->email = email;
  command->success = success;
  return command;
}

Routine ForgotPasswordConfirmCommand::RunInternal() {
  const auto panel = Own(CreateForgotPasswordConfirmPanel());
  panel->Init(email, success);
  co_await panel->CreateClickListener();
  panel->Destroy();
}
