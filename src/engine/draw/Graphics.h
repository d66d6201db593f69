#pragma once
#include <optional>
#include <stdexcept>
#include <string>

#include "engine/draw/Color.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Rect.h"
#include "engine/object/Object.h"

class RenderTarget;
struct SDL_Window;

// The graphics card and the window. Everything is drawn into a picture of our own, which a window then shows: with and
// without a display the pixels are the same. One exists at a time, and what is drawn needs it.
class Graphics final {
 public:
  struct Options {
    std::string title;
    int width = 1334, height = 750;
    bool headless = false;  // no window, though there may be a display
    bool waitForScreen = true;
  };
  struct TooOld final : std::runtime_error {
    using std::runtime_error::runtime_error;
  };
  explicit Graphics(const Options& options);  // throws TooOld when there is no OpenGL 3.3
  ~Graphics();
  Graphics(const Graphics&) = delete;
  Graphics& operator=(const Graphics&) = delete;
  static Graphics& Now();
  static bool Exists();
  // Of a picture in a window. On a flatter one, what stands on the panels would reach out of it.
  static constexpr int WidestFor(int height) { return height * 9 / 4; }

  // Of the picture, in pixels. A window's own size decides from frame to frame; without one it is what was set.
  int Width() const;
  int Height() const;
  void SetSize(int newWidth, int newHeight);
  bool IsHeadless() const { return headless; }
  SDL_Window* Window() const { return window; }
  Vector2 FromWindow(const Vector2& place) const;  // 0 to 1 from its upper left corner, to a pixel, y up

  void BeginFrame(const Color& color = colors::Black);
  // In place of drawing, when nothing has changed: the last frame's picture stands for this one. False when there is
  // none of this size, or something was drawn already.
  bool KeepPicture();
  void ForgetPicture() { hasPicture = false; }  // so that the next frame is drawn as a whole, to measure or compare it
  void BeginOverlay();  // what is drawn from now on is seen in this frame only: the picture stays as it is
  bool KeepOverlay();   // in its place, when it would be the same: false when the picture below has changed
  void EndFrame();      // shows it, unless the window does already
  void ShowAgain() { isShown = false; }  // something else has covered the window
  void WaitForScreen(int refreshes);     // before each picture; 0: not at all

  Picture Read();  // what stands in the picture now, so also at the end of the frame

  // Of this frame, for benches and the debug screen.
  struct Counts {
    int drawCalls = 0;
    int rebuilt = 0;  // batches whose geometry was sent again
  };
  Counts counts;

  // What is drawn into from now on: the frame's own picture when absent.
  void SetTarget(RenderTarget* newTarget);
  RenderTarget& Target() const;
  void BindTarget() const;  // again, after something else was bound
  void Clear(const Color& color);
  void BeginDrawing();  // said by whatever draws, before it does

  static constexpr int SpareUnit = 15;    // textures are sent through this one, so that those in use stay bound
  int Context() const { return number; }  // differs from that of earlier graphics

 private:
  void MakeContext(const Options& options);
  void FollowWindow();
  void Resize(int width, int height);
  RenderTarget& Seen() const;

  const int number;
  SDL_Window* window = nullptr;
  void* context = nullptr;
  bool headless;
  Ref<RenderTarget> frame;
  Ref<RenderTarget> withOverlay;                // a copy of it with what lies over it
  bool hasOverlay = false, hadOverlay = false;  // in this frame and the one before
  bool isDrawn = false;                         // something of this frame's own picture
  Weak<RenderTarget> target;
  std::optional<Color> toClear;  // until something is drawn
  bool hasPicture = false;
  bool isShown = false;  // by the window, as it is
  int beside = 0;        // black pixels on either side of the picture, in a very wide window
};
