#include "options/display/ChangeResolutionCommand.h"

#include "engine/device/Display.h"
#include "options/display/ScreenResolutionLogic.h"
#include "options/display/ScreenResolutionPreviewCommand.h"
#include "state/options/OptionsLogic.h"

using OptionsLogic::Options;

Ref<ChangeResolutionCommand> ChangeResolutionCommand::Create(BaseCommand* parent, int index, bool fullscreen) {
  const auto command = TypedBaseCommand::Create(parent);
  command->index = index;
  command->fullscreen = fullscreen;
  return command;
}

Routine ChangeResolutionCommand::RunInternal() {
  const Display::Size before = Display::Current();
  const bool wasFullscreen = Display::IsFullScreen();
  const auto chosen = ScreenResolutionLogic::GetResolutionByIndex(index);
  if (!chosen) co_return;
  co_await ScreenResolutionLogic::SetResolution(chosen->width, chosen->height, fullscreen);
  const auto preview = co_await Call(ScreenResolutionPreviewCommand::Create(this));
  isKept = preview->result == ScreenResolutionPreviewCommand::CommandResult::Keep;
  if (isKept) {
    Options().screenResolution.Set(ScreenResolutionLogic::GetResolutionIndexFromScreenSize());
    Options().fullscreen.Set(fullscreen);
    const Display::Size now = Display::Current();
    ScreenResolutionLogic::SaveResolution(now.width, now.height, fullscreen);
  } else {
    co_await ScreenResolutionLogic::SetResolution(before.width, before.height, wasFullscreen);
  }
}
