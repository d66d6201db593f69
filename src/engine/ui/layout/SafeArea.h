#pragma once
#include <functional>

class GameObject;

// Keeps an object with safe="yes" out of the screen's notch. The game knows the handset, and sets how.
using EdgeKeeper = std::function<void(GameObject*)>;
void SetEdgeKeeper(EdgeKeeper keeper);
void KeepFromEdges(GameObject* object);
