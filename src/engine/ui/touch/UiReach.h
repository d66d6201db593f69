#pragma once
#include <vector>

class GameObject;

// Everything that a finger on its middle would press now. Cheaper than asking for each by itself. For tools:
// optimised builds have none of this.
std::vector<GameObject*> ObjectsInReach();
