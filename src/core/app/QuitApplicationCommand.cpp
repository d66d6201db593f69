#include "core/app/QuitApplicationCommand.h"

#include "ui/dialogs/ConfirmPanel.h"

void QuitApplicationCommand::OnRun() {
  exitPanel = Own(CreateConfirmPanel());
  exitPanel->SetExitLabels();
  StartRoutine(AskPlayer());
}
Routine QuitApplicationCommand::AskPlayer() {
  const auto clicks = exitPanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  if (clicked->name == "ButtonConfirm") result = CommandResult::Quit;
  Exit();
}
