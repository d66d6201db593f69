#pragma once

class GameObject;

// Which control the keyboard works on. Tab and the arrows go from one to the next, Return and Space press it.
namespace UiFocus {
void Step();
void TouchWent(GameObject* to);  // a field under the finger gets the keyboard, and any other press takes it away
}  // namespace UiFocus
