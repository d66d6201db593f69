#pragma once
#include "engine/input/KeyCode.h"

// Keys that start a tool.
namespace DebugInput {
bool IsTyping();               // a text field or a developers' window has the keyboard
bool IsTypingIntoTools();      // a developers' window has it
void KeepForConsole(bool on);  // while it is open, whatever it shows
bool WasPressed(KeyCode key);  // in this frame, and it wasn't typed
}  // namespace DebugInput
