#include "engine/input/Input.h"

#include <algorithm>
#include <deque>
#include <set>

#include "engine/object/ProcessWide.h"

namespace Input {
namespace {
struct Keys {
  std::set<KeyCode> pressed, released;
};
struct KeyEvent {
  KeyCode key = KeyCode::None;  // none: text was typed
  bool down = false;
  std::string text;
  int order = 0;  // among all events
};
struct TouchEvent {
  int number;
  Touch::Phase phase;
  Vector2 position;
  int order;
};
struct State {
  Keys now;
  std::set<KeyCode> down;
  std::deque<KeyEvent> waitingKeys;
  std::vector<Touch> touches;
  std::vector<TouchEvent> waiting;
  int events = 0;
  Vector2 pointer{0, 0};
  float wheel = 0, nextWheel = 0;
  std::string text;
};
ProcessWide<State> state;

// Returns false if the event must wait for the next frame: a tap shorter than a frame still has to begin before it
// ends.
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
  if (touch == touches.end()) return true;  // the touch was cancelled before
  const bool ends = event.phase != Phase::Moved;
  if (ends && touch->phase == Phase::Began) return false;
  const Vector2 way = event.position - touch->position;
  touch->position = event.position;
  touch->movement += way;
  touch->sincePress += way;
  if (touch->phase != Phase::Began) touch->phase = event.phase;
  return true;
}

// Keys that edit text or move the cursor.
bool Edits(KeyCode key) {
  return key == KeyCode::Backspace || key == KeyCode::Tab || key == KeyCode::Return || key == KeyCode::Delete ||
         key == KeyCode::KeypadEnter || (key >= KeyCode::UpArrow && key <= KeyCode::PageDown);
}
// Returns false if the event must wait for the next frame, as a second press of a key and text after an editing key do.
bool Apply(const KeyEvent& event) {
  if (event.key == KeyCode::None) {
    if (std::any_of(state->now.pressed.begin(), state->now.pressed.end(), Edits)) return false;
    state->text += event.text;
    return true;
  }
  if (!event.down) {
    state->now.released.insert(event.key);
    state->down.erase(event.key);
    return true;
  }
  state->down.insert(event.key);
  return state->now.pressed.insert(event.key).second;
}

// The order of the next touch that is waiting to begin.
int OrderOfNextTouch() {
  const auto next = std::ranges::find(state->waiting, Touch::Phase::Began, &TouchEvent::phase);
  return next == state->waiting.end() ? std::numeric_limits<int>::max() : next->order;
}
// Returns true if any of the events edits text.
bool ApplyKeys() {
  bool edits = false;
  auto& keys = state->waitingKeys;
  while (!keys.empty() && keys.front().order < OrderOfNextTouch() && Apply(keys.front())) {
    edits |= keys.front().key == KeyCode::None || (keys.front().down && Edits(keys.front().key));
    keys.pop_front();
  }
  return edits;
}

void NextTouches(bool mayBegin) {
  std::erase_if(state->touches, [](const Touch& touch) { return touch.phase >= Touch::Phase::Ended; });
  for (Touch& touch : state->touches) {
    touch.phase = Touch::Phase::Stationary;
    touch.movement = Vector2(0);
  }
  std::set<int> held;
  std::erase_if(state->waiting, [&](const TouchEvent& event) {
    const bool waits = event.phase == Touch::Phase::Began && !mayBegin;
    if (!waits && !held.contains(event.number) && Apply(event)) return true;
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

void InjectKey(KeyCode key, bool down) { state->waitingKeys.push_back({key, down, {}, state->events++}); }
void InjectTouch(int number, Touch::Phase phase, const Vector2& position) {
  state->waiting.push_back({number, phase, position, state->events++});
  state->pointer = position;
}
void InjectPointer(const Vector2& position) { state->pointer = position; }
void InjectWheel(float notches) { state->nextWheel += notches; }
void InjectText(std::string_view text) {
  state->waitingKeys.push_back({KeyCode::None, false, std::string(text), state->events++});
}
void ReleaseAll() {
  std::set<KeyCode> held = state->down;
  for (const KeyEvent& event : state->waitingKeys) {
    if (event.down) {
      held.insert(event.key);
    } else {
      held.erase(event.key);
    }
  }
  for (const KeyCode key : held) InjectKey(key, false);
  for (const Touch& touch : state->touches) InjectTouch(touch.number, Touch::Phase::Canceled, touch.position);
}

void NextFrame() {
  state->now = {};
  state->wheel = std::exchange(state->nextWheel, 0.0f);
  state->text.clear();
  // Keys typed before a touch belong to the text field that the touch leaves, later ones to the next field.
  const bool edits = ApplyKeys();
  const bool someWait = !state->waitingKeys.empty() && state->waitingKeys.front().order < OrderOfNextTouch();
  NextTouches(!edits && !someWait);
  ApplyKeys();
}
}  // namespace Input
