/*
 * Checks the ways the game leads to web pages: a prompt before the browser opens, the filter for
 * addresses, and a page shown inside the game. Device and WebView tell what was opened or shown,
 * and the tests compare that with what they expect.
 */
#include "engine/device/Device.h"
#include "engine/device/WebView.h"
#include "engine/ui/Screen.h"
#include "ui/ScreenTest.h"
#include "ui/links/BrowserRedirectCommand.h"
#include "ui/links/ExternalLinkLogic.h"
#include "ui/links/InlineWebViewCommand.h"

using Links = ScreenTest;

TEST_F(Links, PlayersCanDeclineToOpenTheBrowser) {
  using Result = BrowserRedirectCommand::CommandResult;
  for (const auto& [button, result] : {std::pair("ButtonOk", Result::Redirect), {"ButtonCancel", Result::Back}}) {
    const auto command = BrowserRedirectCommand::Create(nullptr, "Credits are sold on our web site.");
    command->Run();
    Step();
    Click(button);
    EXPECT_FALSE(command->Wait().KeepWaiting());
    EXPECT_EQ(command->result, result) << button;
    command->Destroy();
    Step(1);
  }
}

TEST_F(Links, OnlyPagesOfTheWebOpen) {
  // The spaces around the address are removed before it is opened.
  ExternalLinkLogic::OpenUrl(" https://zuzu.example/rules ");
  ExternalLinkLogic::OpenUrl("file:///etc/passwd");
  EXPECT_EQ(Device::OpenedUrls(), std::vector<std::string>{"https://zuzu.example/rules"});
}

TEST_F(Links, EmbeddedPageFillsItsFrameUntilClosed) {
  Screen::SetSize(1000, 500);
  const auto page = InlineWebViewCommand::Create(nullptr, " https://zuzu.example/survey ");
  page->Run();
  Step();
  // A tenth of the screen stays free at every edge.
  EXPECT_EQ(WebView::Shown(), (WebView::Place{100, 50, 800, 400}));
  Click("ButtonClose");
  EXPECT_FALSE(WebView::Shown() || page->Wait().KeepWaiting());
}
