#include "engine/device/Device.h"

#include <fstream>
#include <gmock/gmock.h>

#include "engine/device/AlbumPicker.h"
#include "engine/device/Application.h"
#include "engine/device/OutsideServices.h"
#include "engine/draw/Picture.h"
#include "engine/files/UserFiles.h"
#include "engine/object/World.h"

using testing::ElementsAre;

TEST(Device, OpensOnlyWebAddresses) {
  World world;
  EXPECT_TRUE(Device::OpenUrl("https://example.org/a?b=c&d=$(id)"));
  EXPECT_TRUE(Device::OpenUrl("HTTP://example.org"));
  for (const char* address : {"", "file:///etc/passwd", "javascript:alert(1)", "/bin/sh", "--help", "httpx://a",
                              " http://a", "http://a b", "http://a\nb"}) {
    EXPECT_FALSE(Device::OpenUrl(address)) << address;
  }
  EXPECT_THAT(Device::OpenedUrls(), ElementsAre("https://example.org/a?b=c&d=$(id)", "HTTP://example.org"));
}

TEST(Device, SharesThroughTheClipboard) {
  World world;
  Device::Share("look at this", "my round");
  EXPECT_EQ(Device::Clipboard(), "look at this\nmy round");
  EXPECT_EQ(OutsideServices::Calls().at(0).details.at("subject"), "my round");
}

TEST(AlbumPicker, CopiesTheChosenPicture) {
  World world;
  const auto none = AlbumPicker::Open("profile.png");  // there is no dialog without a display
  EXPECT_FALSE(none->KeepWaiting() || none->Picture());

  const auto album = UserFiles::Folder() / "holiday.png";
  const auto png = Picture(40, 20).EncodePng();
  std::ofstream(album, std::ios::binary).write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
  AlbumPicker::ChooseFromNowOn(album);
  const auto picker = AlbumPicker::Open("profile.png");
  EXPECT_FALSE(picker->KeepWaiting());
  ASSERT_EQ(picker->Picture(), UserFiles::Folder() / "profile.png");
  EXPECT_EQ(Picture::Decode(*UserFiles::Read("profile.png")).Width(), 40);
}

TEST(Application, NotifiesComponentsOfPauseFocusAndQuit) {
  struct Listener final : Component {
    std::vector<std::string> heard;
    void ApplicationPaused(bool paused) override { heard.push_back(paused ? "paused" : "resumed"); }
    void ApplicationFocused(bool focused) override { heard.push_back(focused ? "focused" : "unfocused"); }
    void ApplicationQuitting() override { heard.push_back("quitting"); }
  };
  World world;
  const auto listener = GameObject::Create("listener")->Add<Listener>();
  Application::SetPaused(true);
  Application::SetPaused(true);
  Application::SetPaused(false);
  Application::SetFocused(false);
  EXPECT_FALSE(Application::IsQuitting());
  Application::Quit();
  EXPECT_TRUE(Application::IsQuitting());
  Application::NotifyQuitting();
  EXPECT_THAT(listener->heard, ElementsAre("paused", "resumed", "unfocused", "quitting"));
}
