#include "engine/input/WindowEvents.h"

#include <SDL2/SDL.h>

#include "engine/device/Application.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"

static KeyCode KeyOf(SDL_Keycode key) {
  static const std::unordered_map<SDL_Keycode, KeyCode> named{
      {SDLK_KP_0, KeyCode::Keypad0},
      {SDLK_KP_PERIOD, KeyCode::KeypadPeriod},
      {SDLK_KP_DIVIDE, KeyCode::KeypadDivide},
      {SDLK_KP_MULTIPLY, KeyCode::KeypadMultiply},
      {SDLK_KP_MINUS, KeyCode::KeypadMinus},
      {SDLK_KP_PLUS, KeyCode::KeypadPlus},
      {SDLK_KP_ENTER, KeyCode::KeypadEnter},
      {SDLK_KP_EQUALS, KeyCode::KeypadEquals},
      {SDLK_UP, KeyCode::UpArrow},
      {SDLK_DOWN, KeyCode::DownArrow},
      {SDLK_RIGHT, KeyCode::RightArrow},
      {SDLK_LEFT, KeyCode::LeftArrow},
      {SDLK_INSERT, KeyCode::Insert},
      {SDLK_HOME, KeyCode::Home},
      {SDLK_END, KeyCode::End},
      {SDLK_PAGEUP, KeyCode::PageUp},
      {SDLK_PAGEDOWN, KeyCode::PageDown},
      {SDLK_NUMLOCKCLEAR, KeyCode::Numlock},
      {SDLK_CAPSLOCK, KeyCode::CapsLock},
      {SDLK_SCROLLLOCK, KeyCode::ScrollLock},
      {SDLK_PAUSE, KeyCode::Pause},
      {SDLK_RSHIFT, KeyCode::RightShift},
      {SDLK_LSHIFT, KeyCode::LeftShift},
      {SDLK_RCTRL, KeyCode::RightControl},
      {SDLK_LCTRL, KeyCode::LeftControl},
      {SDLK_RALT, KeyCode::RightAlt},
      {SDLK_LALT, KeyCode::LeftAlt},
      {SDLK_LGUI, KeyCode::LeftWindows},
      {SDLK_RGUI, KeyCode::RightWindows},
      {SDLK_AC_BACK, KeyCode::Escape},  // a handset's back key
  };
  if (const auto found = named.find(key); found != named.end()) return found->second;
  const auto from = [key](SDL_Keycode first, KeyCode same) { return KeyCode(int(same) + int(key - first)); };
  if (key >= SDLK_KP_1 && key <= SDLK_KP_9) return from(SDLK_KP_1, KeyCode::Keypad1);
  if (key >= SDLK_F1 && key <= SDLK_F12) return from(SDLK_F1, KeyCode::F1);
  if (key >= SDLK_F13 && key <= SDLK_F15) return from(SDLK_F13, KeyCode::F13);
  return IsDefined(KeyCode(key)) ? KeyCode(key) : KeyCode::None;  // all other keys have the same codes
}

// Fingers are numbered from 1, the lowest free number first; 0 is the mouse.
static int NumberOf(SDL_FingerID finger, bool ends) {
  static std::vector<std::optional<SDL_FingerID>> fingers;
  auto place = std::find(fingers.begin(), fingers.end(), finger);
  if (place == fingers.end()) place = std::find(fingers.begin(), fingers.end(), std::nullopt);
  if (place == fingers.end()) place = fingers.emplace(place);
  *place = ends ? std::nullopt : std::optional(finger);
  return int(place - fingers.begin()) + 1;
}

static Vector2 PlaceOf(int x, int y) {
  int width = 0, height = 0;
  SDL_GetWindowSize(Graphics::Now().Window(), &width, &height);
  return Graphics::Now().FromWindow({float(x) / float(std::max(width, 1)), float(y) / float(std::max(height, 1))});
}

// A very wide window has black bars beside the picture. Presses there are ignored, because they could hit hidden
// widgets.
static bool IsInPicture(const Vector2& pixel) { return pixel.x >= 0 && pixel.x <= float(Graphics::Now().Width()); }

static void HandleMouseButton(const SDL_MouseButtonEvent& button) {
  static constexpr KeyCode keys[] = {KeyCode::Mouse0, KeyCode::Mouse2, KeyCode::Mouse1, KeyCode::Mouse3,
                                     KeyCode::Mouse4};
  if (button.which == SDL_TOUCH_MOUSEID || button.button < 1 || button.button > std::size(keys)) return;
  const bool down = button.state == SDL_PRESSED;
  const Vector2 position = PlaceOf(button.x, button.y);
  if (down && !IsInPicture(position)) return;
  Input::InjectKey(keys[button.button - 1], down);
  if (button.button != SDL_BUTTON_LEFT) return;
  Input::InjectTouch(0, down ? Touch::Phase::Began : Touch::Phase::Ended, position);
}

static void HandleFinger(const SDL_TouchFingerEvent& finger) {
  const Vector2 position = Graphics::Now().FromWindow({finger.x, finger.y});
  if (finger.type == SDL_FINGERDOWN && !IsInPicture(position)) return;
  const bool ends = finger.type == SDL_FINGERUP;
  Input::InjectTouch(NumberOf(finger.fingerId, ends),
                     ends                            ? Touch::Phase::Ended
                     : finger.type == SDL_FINGERDOWN ? Touch::Phase::Began
                                                     : Touch::Phase::Moved,
                     position);
}

static void HandleWindow(const SDL_WindowEvent& window) {
  switch (window.event) {
    case SDL_WINDOWEVENT_EXPOSED: Graphics::Now().ShowAgain(); break;
    case SDL_WINDOWEVENT_FOCUS_GAINED: Application::SetFocused(true); break;
    case SDL_WINDOWEVENT_FOCUS_LOST:
      Input::ReleaseAll();
      Application::SetFocused(false);
      break;
    case SDL_WINDOWEVENT_MINIMIZED:
      Application::SetPaused(true);
      Application::OnTrimMemory().Raise("20");
      break;
    case SDL_WINDOWEVENT_RESTORED: Application::SetPaused(false); break;
  }
}

void HandleWindowEvents() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) {
    switch (event.type) {
      case SDL_QUIT: Application::Quit(); break;
      case SDL_WINDOWEVENT: HandleWindow(event.window); break;
      case SDL_KEYDOWN:
      case SDL_KEYUP:
        if (const KeyCode key = KeyOf(event.key.keysym.sym); key != KeyCode::None && !event.key.repeat) {
          Input::InjectKey(key, event.type == SDL_KEYDOWN);
        }
        break;
      case SDL_TEXTINPUT: Input::InjectText(event.text.text); break;
      case SDL_MOUSEWHEEL: Input::InjectWheel(event.wheel.preciseY); break;
      case SDL_MOUSEBUTTONDOWN:
      case SDL_MOUSEBUTTONUP: HandleMouseButton(event.button); break;
      case SDL_MOUSEMOTION:
        if (event.motion.which == SDL_TOUCH_MOUSEID) break;
        if (const Vector2 at = PlaceOf(event.motion.x, event.motion.y); event.motion.state & SDL_BUTTON_LMASK) {
          Input::InjectTouch(0, Touch::Phase::Moved, at);
        } else if (IsInPicture(at)) {
          Input::InjectPointer(at);
        }
        break;
      case SDL_FINGERDOWN:
      case SDL_FINGERUP:
      case SDL_FINGERMOTION: HandleFinger(event.tfinger); break;
    }
  }
}
