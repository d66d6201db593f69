#include "options/display/ScreenResolutionPreviewCommand.h"

#include "options/display/ScreenResolutionPreviewPanel.h"

Routine ScreenResolutionPreviewCommand::RunInternal() {
  const auto panel = Own(CreateScreenResolutionPreviewPanel());
  const auto clicks = panel->CreateClickListener();
  for (int left = previewTime; left > 0 && clicks->IsEmpty(); --left) {
    panel->ShowTimeRemaining(left);
    const Seconds second(1);
    while (clicks->IsEmpty() && second.KeepWaiting()) co_await NextFrame();
  }
  if (panel->IsKeepButton(clicks->Pop())) result = CommandResult::Keep;
  panel->Destroy();
}
