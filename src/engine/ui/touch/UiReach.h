#pragma once
#include <vector>

class GameObject;

// Returns all objects that a touch on their centre would press now. Faster than calling `UiInput::At` for each. For
// tools; not available in optimised builds.
std::vector<GameObject*> ObjectsInReach();
