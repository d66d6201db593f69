/*
 * Shows a page in the device's web view. Create resolves the address and stores the options, and
 * RunInternal then either hands the page to the full-screen view and ends at once, or keeps a
 * dialog open until its close button is clicked.
 */
#include "ui/links/InlineWebViewCommand.h"

#include "core/util/MathHelper.h"
#include "engine/device/Display.h"
#include "engine/device/WebView.h"
#include "ui/links/ExternalLinkLogic.h"
#include "ui/links/InlineWebViewPanel.h"

Ref<InlineWebViewCommand> InlineWebViewCommand::Create(BaseCommand* parent, const std::string& url,
                                                       DisplayMode displayMode, float borderOffset, float screenSize) {
  auto command = TypedBaseCommand::Create(parent);
  command->url = ExternalLinkLogic::Resolve(url);
  command->displayMode = displayMode;
  command->borderOffset = borderOffset;
  command->screenSize = screenSize;
  return command;
}

Routine InlineWebViewCommand::RunInternal() {
  if (displayMode == DisplayMode::FullScreen) {
    WebView::ShowFullScreen(url);
    co_return;
  }
  const auto panel = Own(CreateInlineWebViewPanel());
  // Scales lengths to a density of 160 dots per inch: at 320, a length of 800 becomes 400.
  const Vector4 place = MathHelper::InlineWebViewSize(borderOffset, screenSize) * 160.0F / Display::DotsPerInch();
  WebView::Show(url, {int(place.x), int(place.y), int(place.z), int(place.w)});
  co_await ListenTo(panel->buttonClose);
  WebView::Close();
  panel->Destroy();
}
