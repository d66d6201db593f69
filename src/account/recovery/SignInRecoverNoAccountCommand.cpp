/*
 * Leaves the panel and the wait for a click to SignInChoiceCommand, then maps the name of the
 * clicked button to a result.
 */
#include "account/recovery/SignInRecoverNoAccountCommand.h"

#include "account/signin/LoginNavPanel.h"
#include "account/signin/SignInChoiceCommand.h"

PANEL(CreateSignInRecoverNoAccountPanel, SignInChoicePanel, "SignInRecoverNoAccountPanel", BaseWidth)

Ref<SignInRecoverNoAccountCommand> SignInRecoverNoAccountCommand::Create(BaseCommand* parent,
                                                                         const Ref<LoginNavPanel>& navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->navPanel = navPanel;
  return command;
}

Routine SignInRecoverNoAccountCommand::RunInternal() {
  const auto choice = co_await Call(SignInChoiceCommand::Create(this, CreateSignInRecoverNoAccountPanel(), navPanel));
  // Here anotherDeviceButton becomes BindInfo. The command only reports the choice and opens no
  // further screen; other names keep Back.
  if (choice->clicked == "anotherDeviceButton") result = CommandResult::BindInfo;
  if (choice->clicked == "newAccountButton") result = CommandResult::NewAccount;
}
