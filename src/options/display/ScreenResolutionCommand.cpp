#include "options/display/ScreenResolutionCommand.h"

#include "engine/device/Display.h"
#include "options/display/ScreenResolutionDialogPanel.h"
#include "options/display/ScreenResolutionPreviewCommand.h"
#include "services/EventLogic.h"
#include "ui/Covered.h"

using ScreenResolutionLogic::SetResolution;

Routine ScreenResolutionCommand::RunInternal() {
  if (ScreenResolutionLogic::ShouldPromptForResolution()) co_await ChooseResolution();
  const Display::Size now = Display::Current();
  EventLogic::LogScreenResolution(now.width, now.height, Display::IsFullScreen());
}

Routine ScreenResolutionCommand::ChooseResolution() {
  co_await SetResolution(1024, 768, false);  // a size that every display supports
  const Display::Size before = Display::Current();
  const bool wasFullscreen = Display::IsFullScreen();
  const auto panel = Own(CreateScreenResolutionDialogPanel());
  const auto clicks = panel->CreateClickListener();
  for (;;) {
    co_await clicks;
    clicks->PopAll();
    const ResolutionEntry* selected = panel->SelectedEntry();
    if (!selected) continue;
    const ScreenResolutionLogic::Resolution chosen = selected->Resolution();
    const bool fullscreen = panel->IsFullscreen();
    co_await SetResolution(chosen.width, chosen.height, fullscreen);
    const Covered below{panel};
    const auto preview = co_await Call(ScreenResolutionPreviewCommand::Create(this));
    if (preview->result == ScreenResolutionPreviewCommand::CommandResult::Keep) {
      ScreenResolutionLogic::SaveResolution(chosen.width, chosen.height, fullscreen);
      break;
    }
    co_await SetResolution(before.width, before.height, wasFullscreen);
  }
  panel->Destroy();
}
