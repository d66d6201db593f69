/*
 * Leaves the panel and the wait for a click to SignInChoiceCommand, then maps the name of the
 * clicked button to a result.
 */
#include "account/recovery/SignInRecoverNoEmailCommand.h"

#include "account/signin/LoginNavPanel.h"
#include "account/signin/SignInChoiceCommand.h"

PANEL(CreateSignInRecoverNoEmailPanel, SignInChoicePanel, "SignInRecoverNoEmailPanel", BaseWidth)

Ref<SignInRecoverNoEmailCommand> SignInRecoverNoEmailCommand::Create(BaseCommand* parent,
                                                                     const Ref<LoginNavPanel>& navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->navPanel = navPanel;
  return command;
}

Routine SignInRecoverNoEmailCommand::RunInternal() {
  const auto choice = co_await Call(SignInChoiceCommand::Create(this, CreateSignInRecoverNoEmailPanel(), navPanel));
  // Only these two names change the result. With others it keeps its initial Back, which the
  // caller can't tell from a deliberate step back.
  if (choice->clicked == "newAccountButton") result = CommandResult::NewAccount;
  if (choice->clicked == "recoverAccountButton") result = CommandResult::RecoverAccount;
}
