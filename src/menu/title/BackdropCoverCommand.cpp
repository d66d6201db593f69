/*
 * Keeps one shared cover and a list of the screens that asked for it, newest last. Update drops
 * screens that no longer exist, then shows the colour of the newest one left, or destroys the
 * cover if there is none.
 */
#include "menu/title/BackdropCoverCommand.h"

#include "menu/title/BackDropPanel.h"

static ProcessWide<Weak<BackdropCoverCommand>> cover;

void BackdropCoverCommand::CreateAndRun(BaseCommand* screen, const Color& color) {
  if (!*cover) {
    const auto command = Create(nullptr);
    *cover = command;
    // ShowFor uses the panel that OnRun creates, so the command has to run first.
    command->Run();
  }
  (*cover)->ShowFor(screen, color);
}

void BackdropCoverCommand::OnRun() { backdropCoverPanel = Own(CreateBackdropCoverPanel()); }

void BackdropCoverCommand::ShowFor(BaseCommand* screen, const Color& color) {
  // A repeated request moves the screen to the end, so its new colour counts as the latest.
  std::erase_if(screens, [&](const Screen& one) { return one.command == screen; });
  screens.push_back({Weak<BaseCommand>(screen), color});
  backdropCoverPanel->Init(color);
}

void BackdropCoverCommand::Update() {
  if (std::erase_if(screens, [](const Screen& one) { return !one.command; }) == 0) return;
  if (screens.empty()) {
    gameObject->Destroy();
  } else {
    backdropCoverPanel->Init(screens.back().color);
  }
}
