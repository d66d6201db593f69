#include "core/app/QuitApplicationCommand.h"

#include "ui/dialogs/ConfirmPanel.h"

void QuitApplicationCommand::OnRun() {
  exitPanel = Own(CreateConfirmPanel());
  exitPanel->SetExitLabels();
  StartRoutine(AskPlayer());
}
Routine QuitApplicationCommand::AskPlayer() {
  const auto clicks = exitPanel->CreateClickListener();
  clicks->EnableDeviceKeys();
  co_await clicks;
  const auto clicked = clicks->Pop();
  clicks->DisableDeviceKeys();
  if (clicked->name == "ButtonConfirm") result = CommandResult::Quit;
  Exit();
}
