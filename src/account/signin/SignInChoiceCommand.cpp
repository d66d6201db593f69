/*
 * Waits for one press on a choice or a back button, stores its name in clicked and ends after the
 * fade, so the caller can go on once the panel has faded out.
 */
#include "account/signin/SignInChoiceCommand.h"

#include "account/LoginLogic.h"
#include "account/signin/LoginNavPanel.h"

void SignInChoicePanel::Created() {
  if (deviceId) deviceId->SetText(LoginLogic::GetDeviceLabel());
}
Ref<ClickListener> SignInChoicePanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (Button* choice : choices) clicks->Attach(choice);
  return clicks;
}

Ref<SignInChoiceCommand> SignInChoiceCommand::Create(BaseCommand* parent, const Ref<SignInChoicePanel>& panel,
                                                     const Ref<LoginNavPanel>& navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  // Only the choice panel becomes the command's own; navPanel is just referenced.
  command->panel = command->Own(panel);
  command->navPanel = navPanel;
  return command;
}

Routine SignInChoiceCommand::RunInternal() {
  const auto clicks = panel->CreateClickListener();
  clicks->Append(navPanel->CreateClickListener());
  clicked = (co_await clicks->NextOrBack())->name;
  co_await panel->FadeOut();
}
