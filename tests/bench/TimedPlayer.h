#pragma once
#include <epoxy/gl.h>

#include "bench/NewDevice.h"
#include "bench/Timing.h"
#include "engine/draw/UiCanvas.h"
#include "play/RoundTest.h"

// What the main thread works in one frame, in seconds; the software renderer works in it, too.
template <class Action>
double TimeFrame(Graphics& screen, const Action& draw) {
  double work = 0;
  TimeThread(work, [&] {
    screen.BeginFrame();
    draw();
    screen.EndFrame();
    glFinish();
  });
  return work;
}

// A frame with a single picture that fills it: the least that a frame can cost.
class BareScreen {
 public:
  explicit BareScreen(Graphics& screen) : screen(screen) {
    const Vector2 size(screen.Width(), screen.Height());
    canvas.Begin(1);
    canvas.AddPicture(Rect::Around({0, 0}, size),
                      New<Texture>(Picture(screen.Width(), screen.Height(), colors::White)));
    DrawFrame();  // sends the picture to the renderer
  }
  double DrawFrame() {
    return TimeFrame(screen, [&] { canvas.Draw(Matrix4(1)); });
  }

 private:
  Graphics& screen;
  UiCanvas canvas;
};

// Somebody who plays, and whose frames are drawn and timed.
struct TimedPlayer : NewDevice, RoundTest {
  explicit TimedPlayer(const ServersPictures& pictures = {}) : NewDevice(pictures) {}
  void TestBody() override {}

  std::optional<Graphics> screen;
  void OpenScreen(int width = 1334, int height = 750) {
    screen.emplace(Graphics::Options{.title = "", .width = width, .height = height, .headless = true});
  }

  double DrawFrame(double frameTime) {
    return TimeFrame(*screen, [&] { world.Step(frameTime); });
  }
};
