#pragma once
#include "engine/ui/templates/Attributes.h"

class GameObject;

// Adds the element's control, such as a button or a text input. Its widgets must exist already.
void AddControl(Attributes& read, GameObject* object);
