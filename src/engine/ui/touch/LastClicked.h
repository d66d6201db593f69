#pragma once

class GameObject;

// Who presses on either wants more of the same, as each next card's "Continue", or hasn't read yet what has come there.
namespace LastClicked {
void Keep(const GameObject& object);
bool IsUnread(const GameObject& object);  // it is neither what was clicked last nor like it
}  // namespace LastClicked
