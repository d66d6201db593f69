/*
 * Checks that pictures are downloaded, shared between owners, counted in bytes and freed, with
 * real requests to the test server. Ask records the outcome of a request in arrived, and Wait runs
 * frames until enough outcomes are there. A picture is active while some owner holds it, becomes
 * purgeable once it is released, and leaves memory on a purge or above the byte limit. Tests
 * therefore release and purge before they expect a new download.
 */
#include <thread>

#include "data/images/ImageLoader.h"
#include "engine/draw/Texture.h"
#include "engine/ui/TextureWidget.h"
#include "net/OnlineTest.h"

namespace {
class Images : public OnlineTest {
 protected:
  // The order of declaration matters: url is initialised from path.
  const std::string path = "/media/assets/community/images/jex/flags/png/", url = server.Http() + path + "NZL.png";
  std::vector<std::string> arrived;  // the owners' names, with "-" for no picture

  GameObject* Owner(const std::string& name) { return GameObject::Create(name); }
  void Ask(GameObject* owner, const std::string& address) {
    // The name is copied into the callback, so recording an arrival does not need the owner
    // itself.
    ImageLoader::Load(owner, address, [this, name = owner->name](const std::string&, Texture* texture) {
      arrived.push_back(name + (texture ? "" : "-"));
    });
  }
  // The count is the total in arrived, not the number of further arrivals.
  void Wait(std::size_t count) {
    RunUntil([&] { return arrived.size() >= count; });
  }
};
using Arrivals = std::vector<std::string>;
}  // namespace

TEST_F(Images, AreDownloadedOnceForAllWhoAsk) {
  GameObject *first = Owner("first"), *second = Owner("second"), *gone = Owner("gone");
  Ask(first, url);
  Ask(gone, url);
  Ask(second, url);
  gone->Destroy();
  Wait(2);
  Ask(first, url);
  Ask(first, "");
  // The destroyed owner gets no answer, and of the other two the later one is served first. The
  // last two entries come without waiting: the picture is already in memory, and an empty address
  // is answered at once with no picture.
  EXPECT_EQ(arrived, (Arrivals{"second", "first", "first", "first-"}));
  EXPECT_EQ(CallsOf(path + "NZL.png"), 1);

  const int bytes = ImageLoader::TotalBytes();
  ImageLoader::Remove(first);
  // The second owner still holds the picture, so the purge must not free it.
  ImageLoader::PurgeAll();
  EXPECT_EQ(ImageLoader::ActiveBytes(), bytes);
  second->Destroy();  // also releases the picture
  // Two frames pass before the picture is expected to count as purgeable.
  world.Step();
  world.Step();
  EXPECT_EQ(ImageLoader::PurgeableBytes(), bytes);
  ImageLoader::PurgeAll();
  EXPECT_EQ(ImageLoader::TotalBytes(), 0);
}

TEST_F(Images, AtMostOneLargeImageArrivesPerFrame) {
  GameObject* owner = Owner("one");
  const std::string large =
      server.Http() + "/media/assets/community/images/jex/zazuraz/assets/clubs/ironset-sovereign.png?copy=";
  // The differing query makes four addresses of one file, so the requests are not merged into a
  // single download.
  for (const char* copy : {"1", "2", "3", "4"}) Ask(owner, large + copy);
  // Bounded at 500 frames of 40 ms, about 20 seconds, in case a picture does not arrive.
  for (int frame = 0; frame < 500 && arrived.size() < 4; ++frame) {
    const std::size_t before = arrived.size();
    std::this_thread::sleep_for(std::chrono::milliseconds(40));  // The workers have time for several.
    world.Step();
    EXPECT_LE(arrived.size(), before + 1);
  }
  EXPECT_EQ(arrived, Arrivals(4, "one"));
}

TEST_F(Images, AreNotTakenFromBrokenReplies) {
  GameObject* owner = Owner("one");
  const auto expect = [&](const char* fault, const char* answer) {
    server.Fault("operation=" + path + "NZL.png&" + fault);
    arrived.clear();
    Ask(owner, url);
    Wait(1);
    EXPECT_EQ(arrived, Arrivals{answer}) << fault;
  };
  expect("kind=short", "one");  // a broken reply is requested again
  // The first round left the picture in memory. Without these two calls the next request would be
  // answered from there and not meet the fault.
  ImageLoader::Remove(owner);
  ImageLoader::PurgeAll();
  expect("kind=short&times=4", "one-");
  expect("kind=status&value=404", "one-");
  expect("kind=redirect&value=file:///etc/hostname", "one-");
  expect(("times=0&kind=redirect&value=" + url).c_str(), "one-");  // an endless redirect
  // Five rounds share this bound, so it also shows that the endless redirect was given up soon.
  EXPECT_LT(CallsOf(path + "NZL.png"), 15);

  server.NextReply(path + "AUS.png", "<html>no picture</html>");
  Ask(owner, server.Http() + path + "AUS.png");
  // One arrival is left over from the last round above, so the next ones are the second and third.
  Wait(2);
  EXPECT_EQ(arrived.back(), "one-");
  server.Fault("operation=" + path + "AUT.png&kind=redirect&value=" + server.Http() + path + "BEL.png");
  Ask(owner, server.Http() + path + "AUT.png");
  Wait(3);
  EXPECT_EQ(arrived.back(), "one");
}

TEST_F(Images, WidgetShowsTheFirstAvailableImage) {
  GameObject* owner = Owner("widget");
  const auto widget = owner->Add<TextureWidget>();
  // Starts hidden and transparent, so the checks below show that the flags made the widget
  // visible.
  owner->SetActive(false);
  widget->SetAlpha(0);
  ImageLoader::Load(owner, std::vector{std::string(), server.Http() + "/media/none.png", url}, widget,
                    ImageLoader::PixelPerfect | ImageLoader::SetAlpha | ImageLoader::SetActive);
  RunUntil([&] { return widget->Texture() != nullptr; });
  EXPECT_TRUE(owner->IsActive());
  EXPECT_EQ(widget->Alpha(), 1);
  EXPECT_EQ(widget->Width(), widget->Texture()->Width());
}

TEST_F(Images, WidgetShowsTheImageRequestedLast) {
  const auto widget = Owner("widget")->Add<TextureWidget>();
  const std::string late = server.Http() + path + "AUS.png";
  server.Fault("kind=delay&value=300&operation=" + path + "AUS.png");
  ImageLoader::Load(widget, late, widget);
  ImageLoader::Load(widget, url, widget);
  // Keeps the late picture wanted after the widget has moved on, and its arrival tells when the
  // widget could have been overwritten.
  Ask(Owner("other"), late);
  RunUntil([&] { return widget->Texture() != nullptr; });
  const auto* const last = widget->Texture();
  Wait(1);
  EXPECT_EQ(widget->Texture(), last);

  const int inUse = ImageLoader::ActiveBytes();
  // The late picture is already in memory because "other" holds it. The widget switches to it at
  // once and lets go of the other flag, so fewer bytes are in use.
  ImageLoader::Load(widget, late, widget);
  EXPECT_LT(ImageLoader::ActiveBytes(), inUse) << "the replaced image should no longer be in use";
}

TEST_F(Images, UnusedImagesAreFreedAboveTheMemoryLimit) {
  GameObject* owner = Owner("one");
  for (const char* flag : {"AUS", "AUT", "BEL"}) {
    Ask(owner, server.Http() + path + flag + ".png");
    Wait(arrived.size() + 1);
  }
  ASSERT_EQ(arrived.size(), 3U);
  const int one = ImageLoader::TotalBytes() / 3;
  ImageLoader::ReleaseAll(owner);
  Ask(owner, server.Http() + path + "AUS.png");  // in use again
  ImageLoader::GetLimits().lowBytes = 2 * one;
  // Three pictures exceed the upper limit by one byte. Unused ones are then freed down to the
  // lower limit, which leaves two: AUS, which is in use, and one that is not.
  ImageLoader::GetLimits().highBytes = 3 * one - 1;
  world.Step();
  EXPECT_EQ(ImageLoader::TotalBytes(), 2 * one);
  EXPECT_EQ(ImageLoader::ActiveBytes(), one);
}
