#include "options/display/ChangeResolutionCommand.h"

#include "engine/device/Display.h"
#include "engine/ui/Screen.h"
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
  const int width = Screen::Width(), height = Screen::Height();
  const bool wasFullscreen = Display::IsFullScreen();
  const auto chosen = ScreenResolutionLogic::GetResolutionByIndex(index);
  if (!chosen) co_return;
  co_await ScreenResolutionLogic::SetResolution(chosen->width, chosen->height, fullscreen);
  const auto preview = co_await Call(ScreenResolutionPreviewCommand::Create(this));
  isKept = preview->result == ScreenResolutionPreviewCommand::CommandResult::Keep;
  if (isKept) {
    Options().screenResolution.Set(ScreenResolutionLogic::GetResolutionIndexFromScreenSize());
    Options().fullscreen.Set(fullscreen);
    ScreenResolutionLogic::SaveResolution(Screen::Width(), Screen::Height(), fullscreen);
  } else {
    co_await ScreenResolutionLogic::SetResolution(width, height, wasFullscreen);
  }
}
