#include "engine/device/Display.h"

#include <SDL2/SDL.h>

#include "engine/draw/Graphics.h"
#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/Screen.h"

namespace Display {
namespace {
struct State {
  Size size;
  Event<void()> onResized;
  Orientation orientation = Orientation::LandscapeLeft;
};
ProcessWide<State> state;

SDL_Window* Window() {
  return Graphics::Exists() && !Graphics::Now().IsHeadless() ? Graphics::Now().Window() : nullptr;
}
Size SizeOf(const SDL_DisplayMode& mode) { return {mode.w, mode.h}; }
}  // namespace

std::vector<Size> Modes() {
  std::vector<Size> modes;
  SDL_Window* const window = Window();
  const int display = window ? SDL_GetWindowDisplayIndex(window) : 0;
  for (int i = 0; window && i < SDL_GetNumDisplayModes(display); ++i) {  // sorted, but once for each refresh rate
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
bool IsFullScreen() { return Window() && (SDL_GetWindowFlags(Window()) & SDL_WINDOW_FULLSCREEN); }

float DotsPerInch() {
  float dots = 0;
  SDL_Window* const window = Window();
  const bool isKnown = window && SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), &dots, nullptr, nullptr) == 0;
  return isKnown && dots > 0 ? dots : 160;
}

bool Set(const Size& size, bool fullScreen) {
  SDL_Window* const window = Window();
  if (!window) return false;
  const auto modes = Modes();
  if (fullScreen && std::find(modes.begin(), modes.end(), size) == modes.end()) return false;
  SDL_DisplayMode before;
  SDL_GetWindowDisplayMode(window, &before);
  const SDL_DisplayMode wanted{
      .format = 0, .w = size.width, .h = size.height, .refresh_rate = 0, .driverdata = nullptr};
  if (fullScreen && SDL_SetWindowDisplayMode(window, &wanted) != 0) return false;
  if (SDL_SetWindowFullscreen(window, fullScreen ? SDL_WINDOW_FULLSCREEN : 0) != 0) {
    Log(LogLevel::Warning, std::string("The screen refused the mode: ") + SDL_GetError());
    SDL_SetWindowDisplayMode(window, &before);
    return false;
  }
  if (!fullScreen) SDL_SetWindowSize(window, size.width, size.height);
  return true;
}

Event<void()>& OnResized() { return state->onResized; }
void FollowSize() {
  const Size now{Screen::Width(), Screen::Height()};
  const Size before = std::exchange(state->size, now);
  if (before != Size{} && before != now) state->onResized.Raise();
}

Orientation HeldAs() { return state->orientation; }
void SetHeldAs(Orientation orientation) { state->orientation = orientation; }
}  // namespace Display
