/*
 * Keeps one coloured cover for the whole process. CreateAndRun recolours the existing command or
 * creates a new one; the shared reference is weak, so it doesn't keep a destroyed command alive.
 */
#include "ui/look/BackdropCoverCommand.h"

#include "ui/look/BackDropPanel.h"

static ProcessWide<Weak<BackdropCoverCommand>> instance;

BackdropCoverCommand* BackdropCoverCommand::Instance() { return *instance; }
void BackdropCoverCommand::DestroyInstance() {
  if (Instance()) Instance()->gameObject->Destroy();
}
BackdropCoverCommand* BackdropCoverCommand::CreateAndRun(const Color& color) {
  if (Instance()) {
    Instance()->SetBackgroundColor(color);
    return Instance();
  }
  const auto command = Create(nullptr);
  *instance = command;
  // Has to be set before Run, because OnRun hands it to the new panel.
  command->currentColor = color;
  command->Run();
  return command;
}

void BackdropCoverCommand::OnRun() {
  backdropCoverPanel = Own(CreateBackdropCoverPanel());
  backdropCoverPanel->Init(currentColor);
}
void BackdropCoverCommand::SetBackgroundColor(const Color& color) {
  if (backdropCoverPanel) backdropCoverPanel->Init(color);
}
