#pragma once
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

// Passes touches and keys on to the objects. The front collider under a touch gets the press, and all drags and the
// release that follow.
namespace UiInput {

struct UiTouch {
  int number = 0;
  Vector2 position{0, 0};                      // pixels from the lower left corner
  Vector2 delta{0, 0};                         // since the last frame
  Vector2 totalDelta{0, 0};                    // since the press
  Weak<GameObject> pressed, dragged, current;  // `current` lies under it now
  bool clicks = true;                          // it hasn't gone far enough for a drag
  bool isMeant = true;                         // false: the pressed object had only just appeared
};
const UiTouch& CurrentTouch();  // the touch whose event is being handled, or the last one
Vector2 LastPosition();

bool IsDragging();                              // any touch has moved far enough
float DragThreshold();                          // pixels: 10 on a screen 750 high
void StopDrag();                                // cancels the current touch's drag, without a drop
void StopScrolling();                           // the current touch no longer moves a list
inline constexpr double doubleClickTime = 0.3;  // seconds

// Raised for every object.
Event<void(GameObject*, bool pressed)>& OnPress();
Event<void(GameObject*)>& OnDragStart();
Event<void(GameObject*, Vector2 delta)>& OnDrag();
Event<void(GameObject*, GameObject* dragged)>& OnDragOver();
Event<void(GameObject*, GameObject* dragged)>& OnDragOut();
Event<void(GameObject*)>& OnClick();

// Receives the touches that hit no widget, through its `PointerEvents`.
void SetFallThrough(GameObject* receiver);

GameObject* At(const Vector2& pixel);  // what a touch here would press

// An object that has just appeared ignores clicks and keys for a moment, because the press was meant for what was there
// before. For a button that spends or deletes something, the delay is a second for keys and for repeated clicks at the
// same place. Drags and held buttons work at once.
inline constexpr double moment = 0.4;  // seconds
bool SpendsOrDeletes(const GameObject& object);
bool IsVisibleLongEnough(const GameObject& object, double thereSince);  // for keys and repeated clicks
bool HasJustAppeared(const GameObject& object);
bool IsMeant(const Vector2& pixel);  // whether a press here would click

// The object with the keyboard focus.
GameObject* Selected();
void Select(GameObject* object);

// Clicks the object as the player would. Returns false if it takes no clicks.
bool Click(GameObject* object);

// Whether the widgets take touches and keys at all.
void SetEnabled(bool on);

void Step();  // the frame's input

}  // namespace UiInput
