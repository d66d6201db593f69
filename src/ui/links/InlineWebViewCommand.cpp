#include "ui/links/InlineWebViewCommand.h"

#include "ui/links/ExternalLinkLogic.h"
#include "ui/links/InlineWebViewPanel.h"

Ref<InlineWebViewCommand> InlineWebViewCommand::Create(BaseCommand* parent, const std::string& url,
                                                       DisplayMode displayMode) {
  auto command = TypedBaseCommand::Create(parent);
  command->url = url;
  command->displayMode = displayMode;
  return command;
}

Routine InlineWebViewCommand::RunInternal() {
  ExternalLinkLogic::OpenUrl(url);
  if (displayMode == DisplayMode::FullScreen) co_return;
  const auto panel = Own(CreateInlineWebViewPanel());
  co_await ListenTo(panel->buttonClose);
  panel->Destroy();
}
