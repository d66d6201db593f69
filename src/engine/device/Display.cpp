#include "engine/device/Display.h"

#include <SDL2/SDL.h>

#include "engine/draw/Graphics.h"
#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/Screen.h"

namespace Display {
namespace {
ProcessWide<Orientation> orientation{Orientation::LandscapeLeft};

SDL_Window* Window() {
  return Graphics::Exists() && !Graphics::Now().IsHeadless() ? Graphics::Now().Window() : nullptr;
}
Size SizeOf(const SDL_DisplayMode& mode) { return {mode.w, mode.h}; }
}  // namespace

std::vector<Size> Modes() {
  std::vector<Size> modes;
  SDL_Window* const window = Window();
  const int display = window ? SDL_GetWindowDisplayIndex(window) : 0;
  for (int i = 0; window && i < SDL_GetNumDisplayModes(display); ++i) {  // sorted, but repeated for each refresh rate
    SDL_DisplayMode mode;
    if (SDL_GetDisplayMode(display, i, &mode) != 0) continue;
    if (modes.empty() || modes.back() != SizeOf(mode)) modes.push_back(SizeOf(mode));
  }
  return modes;
}
Size Desktop() {
  SDL_DisplayMode mode;
  SDL_Window* const window = Window();
  if (window && SDL_GetDesktopDisplayMode(SDL_GetWindowDisplayIndex(window), &mode) == 0) return SizeOf(mode);
  return {Screen::Width(), Screen::Height()};
}
Size Current() {
  Size size{Screen::Width(), Screen::Height()};
  if (SDL_Window* const window = Window()) SDL_GL_GetDrawableSize(window, &size.width, &size.height);
  return size;
}
bool IsFullScreen() { return Window() && (SDL_GetWindowFlags(Window()) & SDL_WINDOW_FULLSCREEN); }

float DotsPerInch() {
  float dots = 0;
  SDL_Window* const window = Window();
  const bool isKnown = window && SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), &dots, nullptr, nullptr) == 0;
  return isKnown && dots > 0 ? dots : 160;
}

bool Set(const Size& size, bool fullScreen) {
  SDL_Window* const window = Window();
  if (!window) {
    if (fullScreen || !Graphics::Exists()) return false;
    Graphics::Now().SetSize(size.width, size.height);
    return true;
  }
  const bool comesBack = !fullScreen && IsFullScreen() && size == Current();
  const auto modes = Modes();
  const bool isMode = std::find(modes.begin(), modes.end(), size) != modes.end();
  SDL_DisplayMode before;
  SDL_GetWindowDisplayMode(window, &before);
  const SDL_DisplayMode wanted{
      .format = 0, .w = size.width, .h = size.height, .refresh_rate = 0, .driverdata = nullptr};
  if (fullScreen && isMode && SDL_SetWindowDisplayMode(window, &wanted) != 0) return false;
  const auto mode = !fullScreen ? 0 : isMode ? SDL_WINDOW_FULLSCREEN : SDL_WINDOW_FULLSCREEN_DESKTOP;
  if (SDL_SetWindowFullscreen(window, mode) != 0) {
    Log(LogLevel::Warning, std::string("The screen refused the mode: ") + SDL_GetError());
    SDL_SetWindowDisplayMode(window, &before);
    return false;
  }
  if (!fullScreen && !comesBack) SDL_SetWindowSize(window, size.width, size.height);
  return true;
}

Orientation CurrentOrientation() { return *orientation; }
void SetCurrentOrientation(Orientation now) { *orientation = now; }
}  // namespace Display
