#pragma once
#include "bench/NewDevice.h"
#include "bench/PlainPicture.h"
#include "engine/web/WebCache.h"
#include "play/RoundTest.h"

// A simulated player whose frames are drawn and timed.
struct TimedPlayer : NewDevice, RoundTest {
  explicit TimedPlayer(const ServersPictures& pictures = {}) : NewDevice(pictures) { UseRealClock(); }
  void TestBody() override {}

  std::optional<Graphics> screen;
  void OpenScreen(int width = 1334, int height = 750) {
    screen.emplace(Graphics::Options{.title = "", .width = width, .height = height, .headless = true});
  }

  // Clears the cache, so that every file is downloaded again.
  static void ForgetFiles() {
    const auto copies = UserFiles::Folder() / "web";
    std::filesystem::remove_all(copies);
    WebCache::Open(copies);
  }

  double DrawFrame(double frameTime) {
    return TimeFrame(*screen, [&] { world.Step(frameTime); });
  }
};
