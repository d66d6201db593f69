#include "ui/dialogs/UnsavedChangesCommand.h"

#include "ui/dialogs/UnsavedChangesPanel.h"

Routine UnsavedChangesCommand::RunInternal() {
  const auto panel = Own(CreateUnsavedChangesPanel());
  const auto clicks = ListenTo(panel->yesButton, panel->cancelButton, panel->exitButton);
  const auto clicked = co_await clicks->NextOrBack();
  if (clicked == panel->exitButton) {
    result = Result::Exit;
  } else if (clicked != panel->yesButton) {  // also for the back key
    result = Result::Cancel;
  }
  panel->Destroy();
}
