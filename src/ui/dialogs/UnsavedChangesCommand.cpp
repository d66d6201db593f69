#include "ui/dialogs/UnsavedChangesCommand.h"

#include "ui/dialogs/UnsavedChangesPanel.h"

Routine UnsavedChangesCommand::RunInternal() {
  const auto panel = Own(CreateUnsavedChangesPanel());
  const auto clicks = ListenTo(panel->yesButton, panel->cancelButton, panel->exitButton);
  clicks->EnableDeviceKeys();
  co_await clicks;
  const auto clicked = clicks->Pop();
  clicks->DisableDeviceKeys();
  if (clicked == panel->cancelButton) result = Result::Cancel;
  if (clicked == panel->exitButton) result = Result::Exit;
  panel->Destroy();
}
