/*
 * Shows a panel for a sign-in without an account and turns the player's click into a result.
 * Clicks on this panel and on the caller's navigation panel arrive through one listener, so a
 * single wait covers both.
 */
#include "account/recovery/SignInAppleNoAccountCommand.h"

#include "account/signin/LoginNavPanel.h"
#include "account/signin/SignInChoiceCommand.h"
#include "core/config/EnvironmentConfig.h"
#include "net/transport/ClientSession.h"
#include "ui/links/ExternalLinkLogic.h"

PANEL(CreateSignInAppleNoAccountPanel, SignInChoicePanel, "SignInAppleNoAccountPanel", BaseWidth)

Ref<SignInAppleNoAccountCommand> SignInAppleNoAccountCommand::Create(BaseCommand* parent,
                                                                     const Ref<LoginNavPanel>& navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->navPanel = navPanel;
  return command;
}

Routine SignInAppleNoAccountCommand::RunInternal() {
  const auto panel = Own(CreateSignInAppleNoAccountPanel());
  const auto clicks = panel->CreateClickListener();
  clicks->Append(navPanel->CreateClickListener());
  // The loop exists for helpButton: it opens a feedback page and the panel goes on waiting, as it
  // does after a name not handled here. The back button returns with the result still at Back.
  for (;;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == "backButton") co_return;
    if (clicked == "newAccountButton") {
      result = CommandResult::NewAccount;
      co_return;
    }
    if (clicked == "helpButton") {
      ExternalLinkLogic::OpenUrl(EnvironmentConfig::Instance().userInteraction.GetFeedbackUrl(
          "SignIn-Apple-Fail-NoAccount", ClientSession::Instance().username));
    }
  }
}
