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

// The OpenGL context and the window. Everything is drawn into an offscreen frame that is then copied to the window, so
// the pixels are the same without a display. Only one instance can exist, and drawing needs it.
class Graphics final {
 public:
  struct Options {
    std::string title;
    int width = 1334, height = 750;
    bool headless = false;  // no window, though there may be a display
    bool waitForScreen = true;
  };
  struct UnsupportedGraphics final : std::runtime_error {
    using std::runtime_error::runtime_error;
  };
  explicit Graphics(const Options& options);  // throws UnsupportedGraphics when there is no OpenGL 3.3
  ~Graphics();
  Graphics(const Graphics&) = delete;
  Graphics& operator=(const Graphics&) = delete;
  static Graphics& Now();
  static bool Exists();
  // The widest picture for this height. In a flatter one, the contents of panels would overflow.
  static constexpr int WidestFor(int height) { return height * 9 / 4; }

  // The size of the picture in pixels. It follows the window; without a window it follows the size that was set. In
  // both cases the picture is at most as wide as `WidestFor` allows.
  int Width() const;
  int Height() const;
  void SetSize(int newWidth, int newHeight);
  bool IsHeadless() const { return headless; }
  SDL_Window* Window() const { return window; }
  Vector2 FromWindow(const Vector2& place) const;  // 0 to 1 from the upper left corner, to pixels from the lower left

  void BeginFrame(const Color& color = colors::Black);
  // Reuses the last frame's picture when nothing has changed. Returns false if there is none of this size or something
  // was already drawn.
  bool KeepPicture();
  void ForgetPicture() { hasPicture = false; }  // so that the next frame is drawn as a whole, to measure or compare it
  void BeginOverlay();  // drawing from now on shows in this frame only and leaves the picture unchanged
  bool KeepOverlay();   // reuses the last overlay; false if there is none or the picture below has changed
  void EndFrame();      // shows the picture, unless the window already does
  void ShowAgain() { isShown = false; }  // call after something else has covered the window
  void WaitForScreen(int refreshes);     // screen refreshes to wait for before each picture; 0: none

  Picture Read();  // the current contents, at any time in the frame

  // Counts of this frame, for benchmarks and the debug screen.
  struct Counts {
    int drawCalls = 0;
    int rebuilt = 0;  // batches whose geometry was sent again
  };
  Counts counts;

  // Redirects the following drawing; null: back to the frame's own picture.
  void SetTarget(RenderTarget* newTarget);
  RenderTarget& Target() const;
  void BindTarget() const;  // call after binding another framebuffer
  void Clear(const Color& color);
  void BeginDrawing();  // must be called before anything is drawn

  static constexpr int SpareUnit = 15;    // texture unit for uploads, so that the textures in use stay bound
  int Context() const { return number; }  // unique to this instance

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
  Ref<RenderTarget> withOverlay;                // a copy of `frame` with the overlay
  bool hasOverlay = false, hadOverlay = false;  // in this frame and the one before
  bool isDrawn = false;                         // something was drawn into `frame` in this frame
  Weak<RenderTarget> target;
  std::optional<Color> toClear;  // pending clear; empty once something is drawn
  bool hasPicture = false;
  bool isShown = false;  // the window shows the current picture
  int beside = 0;        // black pixels on either side of the picture, in a very wide window
};
