#pragma once
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"
#include "engine/input/KeyCode.h"

// Key bindings for play. The player's choices are stored in the settings, one string per action.
namespace KeyBindingManager {
ENUM(Actions, Close, ToggleFlagStick, ToggleAimerVisibility, ToggleClubSelection, ToggleShotType, OpenMiniMap, OpenChat,
     SelectCamera1, SelectCamera2, SelectCamera3, SelectCamera4, SelectCamera5, SelectCamera6)

const std::vector<KeyCode>& AllKeys();  // bindable keys, without the mouse buttons

KeyCode GetKeyCode(Actions action);
std::string GetKeyCodeString(Actions action);  // the name that click listeners use: "LeftShift"
bool IsKeyCodeInUse(KeyCode key);
void BindKeyCode(Actions action, KeyCode key);  // None: the action has no key
void ResetKeyBindings();
std::string GetPrintableString(KeyCode key);  // "Left Shift", "Num 5"
}  // namespace KeyBindingManager
