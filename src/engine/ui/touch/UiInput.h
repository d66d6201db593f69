#pragma once
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

// Brings touches and keys to the objects that they are meant for: the front collider under a touch gets the press and
// keeps its drags and its release.
namespace UiInput {

struct UiTouch {
  int number = 0;
  Vector2 position{0, 0};                      // pixels from the lower left corner
  Vector2 delta{0, 0};                         // since the last frame
  Vector2 totalDelta{0, 0};                    // since the press
  Weak<GameObject> pressed, dragged, current;  // `current` lies under it now
  bool clicks = true;                          // it hasn't gone far enough for a drag
  bool isMeant = true;                         // what it pressed had been there for a moment
};
const UiTouch& CurrentTouch();  // whose event is being told, or the last one
Vector2 LastPosition();

bool IsDragging();      // some touch has gone far enough for that
float DragThreshold();  // pixels: 10 on a screen 750 high
void StopDrag();        // of the current touch, as if it had been taken away: what it carries falls on nothing
void StopScrolling();   // the current touch moves no list any more
inline constexpr double doubleClickTime = 0.3;  // seconds

// Told for every object.
Event<void(GameObject*, bool pressed)>& OnPress();
Event<void(GameObject*)>& OnDragStart();
Event<void(GameObject*, Vector2 delta)>& OnDrag();
Event<void(GameObject*, GameObject* dragged)>& OnDragOver();
Event<void(GameObject*, GameObject* dragged)>& OnDragOut();
Event<void(GameObject*)>& OnClick();

// Gets, through its `PointerEvents`, what hits no widget.
void SetFallThrough(GameObject* receiver);

GameObject* At(const Vector2& pixel);  // what a touch here would press

// What has just appeared takes no click for a moment, neither by a finger nor by a key: nobody has seen it yet, and the
// press was meant for what was there before. What spends or deletes takes none for a second from a key, nor from a
// finger that goes on where it has clicked. Drags and held buttons work at once.
inline constexpr double moment = 0.4;  // seconds
bool SpendsOrDeletes(const GameObject& object);
bool CanBeMeant(const GameObject& object, double thereSince);  // by a key, or by a finger that goes on
bool HasJustAppeared(const GameObject& object);
bool IsMeant(const Vector2& pixel);  // whether a press here would click

// The object that the keyboard belongs to.
GameObject* Selected();
void Select(GameObject* object);

// As if the player had clicked it. False when it takes no click.
bool Click(GameObject* object);

// Whether the widgets take touches and keys at all.
void SetEnabled(bool on);

void Step();  // the frame's input

}  // namespace UiInput
