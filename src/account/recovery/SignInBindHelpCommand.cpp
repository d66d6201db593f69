/*
 * Runs a SignInChoiceCommand on its own panel and the caller's navigation panel; the clicked
 * button is not looked at, because this command has no result to report.
 */
#include "account/recovery/SignInBindHelpCommand.h"

#include "account/signin/LoginNavPanel.h"
#include "account/signin/SignInChoiceCommand.h"

PANEL(CreateSignInBindDevicePanel, SignInChoicePanel, "SignInBindDevicePanel", BaseWidth)

Ref<SignInBindHelpCommand> SignInBindHelpCommand::Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->navPanel = navPanel;
  return command;
}

Routine SignInBindHelpCommand::RunInternal() {
  co_await Call(SignInChoiceCommand::Create(this, CreateSignInBindDevicePanel(), navPanel));
}
