#include "engine/device/Device.h"
#include "ui/ScreenTest.h"
#include "ui/links/BrowserRedirectCommand.h"
#include "ui/links/ExternalLinkLogic.h"

using Links = ScreenTest;

TEST_F(Links, ThePlayerMayStayOutOfTheBrowser) {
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
  ExternalLinkLogic::OpenUrl(" https://zuzu.example/rules ");
  ExternalLinkLogic::OpenUrl("file:///etc/passwd");
  EXPECT_EQ(Device::OpenedUrls(), std::vector<std::string>{"https://zuzu.example/rules"});
}
