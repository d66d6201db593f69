#pragma once
#include "engine/input/Input.h"
#include "engine/object/World.h"

// Presses a key for one frame.
inline void PressKey(KeyCode key) {
  for (const bool isDown : {true, false}) {
    Input::InjectKey(key, isDown);
    World::Now().Step();
  }
}
