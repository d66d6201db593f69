#pragma once
#include "engine/input/KeyCode.h"
#include "engine/object/Event.h"

class GameObject;

// The keyboard focus. Tab and the arrow keys move it, Return and Space press the focused control. A covered control
// gets no keys until it is free again.
namespace UiFocus {
void Step();
// Handlers return true to keep a key that was just pressed. Not called while the player types into a text field.
Event<bool(KeyCode)>& OnKey();
bool WasHandled(KeyCode key);      // an `OnKey` handler took it in this frame
bool WasTyped(KeyCode key);        // its last press went to a text field
void HandlePress(GameObject* to);  // a press removes the focus; text fields take it with the click
// The first arrow key focuses this control, or the one that the player has pressed since. Without either, it works like
// Tab.
void SetFirstFocus(GameObject* control);
void StayIn(GameObject* window);  // presses inside leave the focus in the window's text field, as in a chat
}  // namespace UiFocus
