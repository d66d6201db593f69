/*
 * Leaves the panel and the wait for a click to SignInChoiceCommand, then translates the name of
 * the clicked button into a result.
 */
#include "account/recovery/SignInHelpCommand.h"

#include "account/signin/LoginNavPanel.h"
#include "account/signin/SignInChoiceCommand.h"

PANEL(CreateSignInHelpPanel, SignInChoicePanel, "SignInHelpPanel", BaseWidth)

Ref<SignInHelpCommand> SignInHelpCommand::Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->navPanel = navPanel;
  return command;
}

Routine SignInHelpCommand::RunInternal() {
  const auto choice = co_await Call(SignInChoiceCommand::Create(this, CreateSignInHelpPanel(), navPanel));
  // A name that matches neither line leaves the result at Back, so leaving the panel needs no
  // case.
  if (choice->clicked == "recoverAccountButton") result = CommandResult::RecoverAccount;
  if (choice->clicked == "recoverPasswordButton") result = CommandResult::RecoverPassword;
}
