/*
 * Shows a confirm panel and stores the player's choice in `result`; AskAndQuit() acts on it once
 * the command has ended.
 */
#include "core/app/QuitApplicationCommand.h"

#include "engine/device/Application.h"
#include "ui/dialogs/ConfirmPanel.h"

Routine QuitApplicationCommand::AskAndQuit(Ref<BaseCommand> parent) {
  const auto question = co_await Call(Create(parent));
  if (question->result == CommandResult::Quit) Application::Quit();
}

void QuitApplicationCommand::OnRun() {
  exitPanel = Own(CreateConfirmPanel());
  exitPanel->SetExitLabels();
  StartRoutine(AskPlayer());
}
Routine QuitApplicationCommand::AskPlayer() {
  const auto clicks = exitPanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  // Another button or going back leaves the default, Back.
  if (clicked->name == "ButtonConfirm") result = CommandResult::Quit;
  Exit();
}
