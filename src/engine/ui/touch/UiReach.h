#pragma once
#include <vector>

class GameObject;

// Everything that a finger on its middle would press now. Cheaper than asking for each by itself.
std::vector<GameObject*> ObjectsInReach();
