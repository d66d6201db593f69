#include "engine/input/Input.h"

#include <algorithm>
#include <set>

#include "engine/object/ProcessWide.h"

std::string_view NameOf(KeyCode key) {
  switch (key) {
#define KEY(name, value) \
  case KeyCode::name: return #name;
    KEY_CODES(KEY)
#undef KEY
  }
  return {};
}
KeyCode KeyCodeNamed(std::string_view wanted) {
#define KEY(name, value) \
  if (wanted == #name) return KeyCode::name;
  KEY_CODES(KEY)
#undef KEY
  return KeyCode::None;
}

namespace Input {
namespace {
struct Frame {
  std::set<KeyCode> pressed, released;
  std::vector<Touch> touches;
  float wheel = 0;
  std::string text;
};
struct State {
  Frame now, next;
  std::set<KeyCode> down;
  Vector2 pointer{0, 0};
};
ProcessWide<State> state;
}  // namespace

bool IsDown(KeyCode key) { return state->down.contains(key); }
bool WasPressed(KeyCode key) { return state->now.pressed.contains(key); }
bool WasReleased(KeyCode key) { return state->now.released.contains(key); }
const std::vector<Touch>& Touches() { return state->now.touches; }
Vector2 Pointer() { return state->pointer; }
float Wheel() { return state->now.wheel; }
const std::string& TypedText() { return state->now.text; }

void InjectKey(KeyCode key, bool down) { (down ? state->next.pressed : state->next.released).insert(key); }
void InjectTouch(int number, Touch::Phase phase, Vector2 position) {
  state->next.touches.push_back({number, phase, position});
}
void InjectPointer(Vector2 position) { state->pointer = position; }
void InjectWheel(float notches) { state->next.wheel += notches; }
void InjectText(std::string_view text) { state->next.text += text; }
void ReleaseAll() {
  for (const KeyCode key : state->down) InjectKey(key, false);
}

void NextFrame() {
  state->now = std::exchange(state->next, {});
  for (const KeyCode key : state->now.pressed) state->down.insert(key);
  for (const KeyCode key : state->now.released) state->down.erase(key);
}
}  // namespace Input
