#pragma once
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"
#include "engine/input/KeyCode.h"

// Which key does what in play. The player's own choices are kept in the settings, one text per action.
namespace KeyBindingManager {
ENUM(Actions, Close, ToggleFlagStick, ToggleAimerVisibility, ToggleClubSelection, ToggleShotType, OpenMiniMap, OpenChat,
     SelectCamera1, SelectCamera2, SelectCamera3, SelectCamera4, SelectCamera5, SelectCamera6)

const std::vector<KeyCode>& AllKeys();  // that can be bound: not the mouse buttons

KeyCode GetKeyCode(Actions action);
std::string GetKeyCodeString(Actions action);  // as click listeners attach it: "LeftShift"
bool IsKeyCodeInUse(KeyCode key);
void BindKeyCode(Actions action, KeyCode key);  // None: the action has no key
void ResetKeyBindings();
std::string GetPrintableString(KeyCode key);  // "Left Shift", "Num 5"
}  // namespace KeyBindingManager
