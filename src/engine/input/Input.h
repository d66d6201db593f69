#pragma once
#include <string>
#include <vector>

#include "engine/input/KeyCode.h"
#include "engine/object/Transform.h"

// A finger, or the left mouse button, on the screen. Positions are pixels from the lower left corner.
struct Touch {
  enum class Phase { Began, Moved, Stationary, Ended, Canceled };
  int number = 0;  // the mouse is 0
  Phase phase = Phase::Began;
  Vector2 position{0, 0};
  Vector2 movement{0, 0};  // since the last frame
  Vector2 sincePress{0, 0};
};

// Keys, touches, the wheel and typed text of this frame.
namespace Input {
bool IsDown(KeyCode key);
bool WasPressed(KeyCode key);   // in this frame
bool WasReleased(KeyCode key);  // in this frame; the back key is Escape, on release
bool Take(KeyCode key);         // like `WasReleased`, but hides the key from later calls in this frame
const std::vector<Touch>& Touches();
Vector2 Pointer();               // where the mouse, or the last touch, is
float Wheel();                   // in notches, up positive
const std::string& TypedText();  // UTF-8; keys are separate

// Events from the window or from tests. They take effect in the next frame.
void InjectKey(KeyCode key, bool down);
void InjectTouch(int number, Touch::Phase phase, const Vector2& position);
void InjectPointer(const Vector2& position);
void InjectWheel(float notches);
void InjectText(std::string_view text);
void ReleaseAll();  // when the window loses the keyboard

void NextFrame();  // called once per frame
}  // namespace Input
