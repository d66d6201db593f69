#include "engine/input/Input.h"

#include <algorithm>
#include <set>

#include "engine/object/ProcessWide.h"

namespace Input {
namespace {
struct Keys {
  std::set<KeyCode> pressed, released;
};
struct TouchEvent {
  int number;
  Touch::Phase phase;
  Vector2 position;
};
struct State {
  Keys now, next;
  std::set<KeyCode> down;
  std::vector<Touch> touches;
  std::vector<TouchEvent> waiting;
  Vector2 pointer{0, 0};
  float wheel = 0, nextWheel = 0;
  std::string text, nextText;
};
ProcessWide<State> state;

// What doesn't fit into this frame waits for the next one: a tap shorter than a frame still begins before it ends.
bool Apply(const TouchEvent& event) {
  using Phase = Touch::Phase;
  auto& touches = state->touches;
  const auto touch =
      std::find_if(touches.begin(), touches.end(), [&](auto& one) { return one.number == event.number; });
  if (event.phase == Phase::Began) {
    if (touch != touches.end()) return false;
    touches.push_back({event.number, Phase::Began, event.position});
    return true;
  }
  if (touch == touches.end()) return true;  // the end of a touch that was taken back
  const bool ends = event.phase != Phase::Moved;
  if (ends && touch->phase == Phase::Began) return false;
  const Vector2 way = event.position - touch->position;
  touch->position = event.position;
  touch->movement += way;
  touch->sincePress += way;
  if (touch->phase != Phase::Began) touch->phase = event.phase;
  return true;
}

void NextTouches() {
  std::erase_if(state->touches, [](const Touch& touch) { return touch.phase >= Touch::Phase::Ended; });
  for (Touch& touch : state->touches) {
    touch.phase = Touch::Phase::Stationary;
    touch.movement = Vector2(0);
  }
  std::set<int> held;
  std::erase_if(state->waiting, [&](const TouchEvent& event) {
    if (!held.contains(event.number) && Apply(event)) return true;
    held.insert(event.number);
    return false;
  });
}
}  // namespace

bool IsDown(KeyCode key) { return state->down.contains(key); }
bool WasPressed(KeyCode key) { return state->now.pressed.contains(key); }
bool WasReleased(KeyCode key) { return state->now.released.contains(key); }
bool Take(KeyCode key) {
  state->now.pressed.erase(key);
  return state->now.released.erase(key) > 0;
}
const std::vector<Touch>& Touches() { return state->touches; }
Vector2 Pointer() { return state->pointer; }
float Wheel() { return state->wheel; }
const std::string& TypedText() { return state->text; }

void InjectKey(KeyCode key, bool down) {
  (down ? state->next.pressed : state->next.released).insert(key);
  if (down) {
    state->down.insert(key);
  } else {
    state->down.erase(key);
  }
}
void InjectTouch(int number, Touch::Phase phase, const Vector2& position) {
  state->waiting.push_back({number, phase, position});
  state->pointer = position;
}
void InjectPointer(const Vector2& position) { state->pointer = position; }
void InjectWheel(float notches) { state->nextWheel += notches; }
void InjectText(std::string_view text) { state->nextText += text; }
void ReleaseAll() {
  for (const KeyCode key : std::set(state->down)) InjectKey(key, false);
  for (const Touch& touch : state->touches) InjectTouch(touch.number, Touch::Phase::Canceled, touch.position);
}

void NextFrame() {
  state->now = std::exchange(state->next, {});
  state->wheel = std::exchange(state->nextWheel, 0.0f);
  state->text = std::exchange(state->nextText, {});
  NextTouches();
}
}  // namespace Input
