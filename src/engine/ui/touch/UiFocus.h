#pragma once
#include "engine/input/KeyCode.h"
#include "engine/object/Event.h"

class GameObject;

// Which control the keyboard works on. Tab and the arrows go from one to the next, Return and Space press it. It does
// only what a finger could: what is covered gets no key before it is free again.
namespace UiFocus {
void Step();
// Who has another use for a key just now answers true, and keeps it. A field that is typed in gets it all the same.
Event<bool(KeyCode)>& OnKey();
bool WasKept(KeyCode key);       // it went down in this frame, and is for somebody else
bool WasTyped(KeyCode key);      // when it last went down, a field took it
void TouchWent(GameObject* to);  // a press takes the keyboard away; a field gets it by the click
// Where the first arrow leads, unless a finger has pressed another control since. Without either it is a Tab.
void BeginAt(GameObject* control);
void StayIn(GameObject* window);  // a press in there leaves it with the window's field: a chat goes on
}  // namespace UiFocus
