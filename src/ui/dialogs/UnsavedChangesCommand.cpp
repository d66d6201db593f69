#include "ui/dialogs/UnsavedChangesCommand.h"

#include "ui/dialogs/UnsavedChangesPanel.h"

Routine UnsavedChangesCommand::RunInternal() {
  const auto panel = Own(CreateUnsavedChangesPanel());
  const auto clicks = ListenTo(panel->yesButton, panel->cancelButton, panel->exitButton);
  const auto clicked = co_await clicks->NextOrBack();
  if (clicked == panel->exitButton) {
    result = Result::Exit;
  } else if (clicked != panel->yesButton) {  // the back key leads back to the page, too
    result = Result::Cancel;
  }
  panel->Destroy();
}
