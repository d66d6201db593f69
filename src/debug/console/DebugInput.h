#pragma once
#include "engine/input/KeyCode.h"

namespace DebugInput {
bool IsTyping();                      // a text field or a developer window has the focus
bool IsTypingIntoTools();             // a developer window has the focus
void ReserveKeysForConsole(bool on);  // on: the console is open and takes all keys
bool WasPressed(KeyCode key);         // in this frame, unless the user is typing
}  // namespace DebugInput
