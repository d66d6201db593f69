#pragma once
#include <functional>

class GameObject;

// Keeps objects with safe="yes" clear of the screen's notch. The game sets the function, because it knows the handset.
using EdgeKeeper = std::function<void(GameObject*)>;
void SetEdgeKeeper(EdgeKeeper keeper);
void KeepFromEdges(GameObject* object);
