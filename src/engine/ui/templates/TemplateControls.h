#pragma once
#include "engine/ui/templates/Attributes.h"

class GameObject;

// What the player can press, move or type into, on an element whose widgets stand already.
void AddControl(Attributes& read, GameObject* object);
