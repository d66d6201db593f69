#include "menu/title/BackdropCoverCommand.h"

#include "menu/title/BackDropPanel.h"

static ProcessWide<Weak<BackdropCoverCommand>> cover;

BackdropCoverCommand* BackdropCoverCommand::Instance() { return *cover; }
void BackdropCoverCommand::DestroyInstance() {
  if (Instance()) Instance()->gameObject->Destroy();
}
BackdropCoverCommand* BackdropCoverCommand::CreateAndRun(const Color& color) {
  if (Instance()) {
    Instance()->SetBackgroundColor(color);
    return Instance();
  }
  const auto command = Create(nullptr);
  *cover = command;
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
